import { describe, expect, it, vi } from 'vitest';
import type { Device } from '~/shared/device';
import { AnalyzerType, EndpointType, IpMode, ResetAction } from '~/shared/enums';
import { testBench } from './bench.fake';

const { call, ask, connect } = testBench();

describe('connection', () => {
  const tcp = (hostname: string, port = '12345'): Device => ({
    product: '',
    serialNumber: '',
    analyzerType: AnalyzerType.VexaA_UNKNOWN,
    endpointType: EndpointType.ENDPOINT_TYPE_TCP,
    endpoint: { hostname, port },
  });

  it('finds one analyzer of each model, and none that could be taken for hardware', async () => {
    const devices = await ask('vexaa2_sdk_device_find', EndpointType.ENDPOINT_TYPE_USB);
    expect(devices.map(({ analyzerType }) => analyzerType)).toEqual([2, 1, 3]);
    expect(devices.every(({ product }) => product.startsWith('Simulated'))).toBe(true);
  });

  it('refuses what needs an analyzer while none is connected', async () => {
    await expect(call('vexa_analyzer_device_cpu_usage')).rejects.toBe(8);
    const device = await connect(AnalyzerType.VexaA_10);
    await ask('vexa_analyzer_device_cpu_usage');
    expect(await call('vexaa2_sdk_device_connect_props', device, false, false)).toEqual([7]);
    await ask('vexa_analyzer_device_disconnect');
    await expect(call('vexa_analyzer_device_cpu_usage')).rejects.toBe(8);
  });

  it('answers at one network address, which a reset can change', async () => {
    expect(await call('vexaa2_sdk_device_connect_props', tcp('192.0.2.11'), false, false)).toEqual([8]);
    expect(await call('vexaa2_sdk_device_connect_props', tcp('192.0.2.10'), false, false)).toMatchObject([{ rc: 0 }]);

    const networkConfig = {
      IPMode: IpMode.STATIC,
      IPAddress: '192.0.2.77',
      NetMask: '255.255.255.0',
      Gateway: '192.0.2.1',
      Port: 4000,
      HostName: 'bench',
    };
    expect(await ask('vexaa2_sdk_device_all_props_set', { networkConfig }, ResetAction.NO_RESET)).toBe(true);
    expect(await ask('vexaa2_sdk_device_network_config_get')).toMatchObject({ IPAddress: '192.0.2.10' });
    await ask('vexaa2_sdk_device_reset', tcp('192.0.2.10'));
    expect(await call('vexaa2_sdk_device_connect_props', tcp('192.0.2.77', '4000'), false, false)).toMatchObject([
      { rc: 0, networkConfig: { DHCPStatus: 'Dynamic', HostName: 'bench' } },
    ]);
  });

  it('answers to its host name too, as soon as the network has given it an address', async () => {
    const analyzer = tcp('Simulated-Analyzer-2');
    expect(await call('vexaa2_sdk_device_connect_props', tcp('simulated-analyzer-3'), false, false)).toEqual([8]);
    expect(await call('vexaa2_sdk_device_connect_props', analyzer, false, false)).toMatchObject([
      { rc: 0, networkConfig: { HostName: 'simulated-analyzer-2' } },
    ]);
    await ask('vexaa2_sdk_device_reset', analyzer);
    expect(await call('vexaa2_sdk_device_connect_props', analyzer, false, false)).toEqual([8]);
    vi.advanceTimersByTime(3_000);
    expect(await call('vexaa2_sdk_device_connect_props', analyzer, false, false)).toMatchObject([{ rc: 0 }]);
  });

  it('runs new firmware after a reset, once its checksum fits', async () => {
    const device = await connect(AnalyzerType.VexaA_10);
    const image = [...Buffer.from('firmware 4.9.1 '), ...Array(600).fill(7)];
    await ask('vexa_analyzer_device_flash_lock');
    const handle = await ask('vexa_analyzer_device_file_open', 1, 256, 25);
    for (let offset = 0; offset < image.length; offset += 448) {
      const chunk = { fileHandler: handle, offset, seekOption: 1, bytes: image.slice(offset, offset + 448) };
      await ask('vexa_analyzer_device_file_write', 1, chunk);
    }
    await ask('vexa_analyzer_device_file_close', 1, handle);
    expect(await call('vexa_analyzer_device_file_crc', 1, 256, image.with(50, 8))).toEqual([1]);
    expect(await call('vexa_analyzer_device_flash_write')).toEqual([1]);
    await ask('vexa_analyzer_device_file_crc', 1, 256, image);
    await ask('vexa_analyzer_device_flash_write');

    await ask('vexaa2_sdk_device_reset', device);
    await connect(AnalyzerType.VexaA_10);
    expect(await call('vexa_analyzer_device_fw_version')).toEqual(['4.9.1']);
  });
});
