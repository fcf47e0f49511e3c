import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { simulationControls as controls } from '~/platform/sdk';
import { FakeHub } from '~/services/analyzer/hub.fake';
import type { Device, TcpDevice } from '~/shared/device';
import { AnalyzerType, EndpointType, ResetAction } from '~/shared/enums';
import { getSdkErrStr } from '~/shared/sdk-codes';

const { NO_RESET, RESET_DEVICE } = ResetAction;
const hub = new FakeHub();
const [first, second] = controls.analyzers.map(({ device }) => device) as [Device, Device];
/** An address that the user has typed. */
const typed: TcpDevice = {
  product: '',
  serialNumber: '',
  analyzerType: AnalyzerType.VexaA_20,
  endpointType: EndpointType.ENDPOINT_TYPE_TCP,
  endpoint: { hostname: '192.0.2.10', port: '' },
};

beforeEach(() => {
  for (const output of ['log', 'error'] as const) vi.spyOn(console, output).mockImplementation(() => {});
  controls.reset();
  controls.recordCalls();
});
afterEach(async () => {
  controls.reset();
  await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
  // As if they had long been running: the service may know of no session, and a restart costs the network address.
  for (const analyzer of controls.analyzers) {
    Object.assign(analyzer, { isConnected: false, startedMs: Number.NEGATIVE_INFINITY });
  }
  hub.sent.length = 0;
});

const connect = (device = first) => hub.request('VEXA_ANALYZER_DEVICE_CONNECT', device);
/** Without what the CPU poller says meanwhile. */
const answers = () => hub.sent.filter(([, key]) => !/CPU_USAGE|NETWORK_CONFIG/.test(key));
const callsOf = (name: string) => controls.calls.filter((call) => call.name === name);

describe('a search', () => {
  it('answers the sender with the analyzers, or says that there are none', async () => {
    await hub.request('VEXA_ANALYZER_DEVICE_FIND');
    controls.answer('vexaa2_sdk_device_find', []);
    await hub.request('VEXA_ANALYZER_DEVICE_FIND');
    controls.refuse('vexaa2_sdk_device_find', 2);
    await hub.request('VEXA_ANALYZER_DEVICE_FIND');
    controls.fail('vexaa2_sdk_device_find', 3);
    await hub.request('VEXA_ANALYZER_DEVICE_FIND');
    const devices = controls.analyzers.map(({ device }) => device);
    expect(hub.sent).toEqual([
      ['sender', 'VEXA_ANALYZER_DEVICE_FOUND', { rtn: 0, devices }],
      ['sender', 'VEXA_ANALYZER_DEVICE_NOT_FOUND', 0],
      ['sender', 'VEXA_ANALYZER_DEVICE_NOT_FOUND', 2],
      ['sender', 'VEXA_ANALYZER_DEVICE_NOT_FOUND', 1],
    ]);
  });
});

describe('a connect', () => {
  it('cuts off what lists show behind the product, and tells everybody', async () => {
    await connect({ ...first, product: `${first.product} (${first.serialNumber})` });
    const [[to, key, { rc, device }]] = hub.of('VEXA_ANALYZER_DEVICE_CONNECTED');
    expect([to, key, device]).toEqual(['all', 'VEXA_ANALYZER_DEVICE_CONNECTED', first]);
    expect(rc).toMatchObject({
      rc: 0,
      extraInfo: '',
      audioProps: { usbResolution: 16 },
      networkConfig: { IPMode: 'Dynamic' },
      versionResult: { analyzerBoxType: '2' },
    });
    expect(callsOf('vexa_analyzer_cpu_usage_set_trace_skip')).toMatchObject([{ args: [10] }]);
    await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND')).toHaveLength(1));
  });

  it('goes to the usual port of a network address, and fills in what the analyzer leaves out', async () => {
    controls.answer('vexaa2_sdk_device_connect_props', { rc: 0 });
    controls.refuse('vexaa2_sdk_analyzer_type');
    await connect(typed);
    const device = { ...typed, endpoint: { hostname: '192.0.2.10', port: '12345' } };
    expect(callsOf('vexaa2_sdk_device_connect_props')).toMatchObject([{ args: [device, false, false] }]);
    const nothing = { extraInfo: '', audioProps: {}, networkConfig: {} };
    expect(hub.of('VEXA_ANALYZER_DEVICE_CONNECTED')).toMatchObject([
      [{}, {}, { rc: { rc: 0, ...nothing, versionResult: { analyzerBoxType: 'Unknown' } }, device }],
    ]);
  });

  it.each([
    { how: 'fail' as const, code: 7 },
    { how: 'fail' as const, code: 16 },
    { how: 'refuse' as const, code: 2 },
  ])('that ends with $code ($how) leaves the earlier session as it is', async ({ how, code }) => {
    await connect();
    hub.sent.length = 0;
    controls[how]('vexaa2_sdk_device_connect_props', code);
    await connect(second);
    expect(answers()).toEqual([
      ['all', 'VEXA_ANALYZER_DEVICE_NOT_CONNECTED', { rc: { rc: code, extraInfo: '' }, isRest: false }],
    ]);
    await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
    expect(hub.of('VEXA_ANALYZER_DEVICE_DISCONNECTED')).toHaveLength(1);
  });

  it('by force tells everybody that the earlier session has ended', async () => {
    await connect();
    hub.sent.length = 0;
    await hub.request('VEXA_ANALYZER_DEVICE_FORCE_CONNECT', second);
    expect(answers()).toMatchObject([
      ['all', 'VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false, false],
      ['all', 'VEXA_ANALYZER_DEVICE_CONNECTED', { device: second }],
    ]);
  });

  it.each([
    { what: 'waits for the end of the old session', code: 0 },
    { what: 'is made also when the old session ends badly', code: 3 },
  ])('right after a disconnect $what', async ({ code }) => {
    await connect();
    if (code) controls.fail('vexa_analyzer_device_disconnect', code, 1);
    const end = controls.hold('vexa_analyzer_device_disconnect');
    hub.sent.length = 0;
    const disconnecting = hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
    const connecting = connect(second);
    await vi.waitFor(() => expect(end.waiting).toBe(1));
    for (const analyzer of controls.analyzers) analyzer.isConnected = false;
    end.release();
    await Promise.all([disconnecting, connecting]);
    expect(answers().map(([, key]) => key.replace('VEXA_ANALYZER_DEVICE_', ''))).toEqual([
      code ? 'NOT_DISCONNECTED' : 'DISCONNECTED',
      'CONNECTED',
    ]);
    await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND')).toHaveLength(1));

    controls.reset();
    await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false, serial: second.serialNumber });
    expect(answers().at(-1)).toEqual(['all', 'VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, false]);
  });

  it('of a script names a serial number, or takes the first analyzer', async () => {
    await hub.request('API_COMMON_DEVICE_CONNECT', second.serialNumber);
    await hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', { unplugged: false });
    await hub.request('API_COMMON_DEVICE_CONNECT', '');
    expect(hub.of('VEXA_ANALYZER_DEVICE_CONNECTED').map(([, , { device }]) => device)).toEqual([second, first]);

    hub.sent.length = 0;
    await hub.request('API_COMMON_DEVICE_CONNECT', '123');
    expect(answers()).toEqual([['sender', 'API_COMMON_DEVICE_NOT_FOUND']]);
    expect(console.log).toHaveBeenCalledWith('No Analyzer with serial no. 123 found!');
    await hub.request('API_COMMON_DEVICE_CONNECT', second.serialNumber); // while the first is connected
    expect(hub.of('VEXA_ANALYZER_DEVICE_NOT_CONNECTED')).toMatchObject([['all', {}, { rc: { rc: 7 }, isRest: true }]]);
  });
});

describe('a disconnect', () => {
  const acknowledge = vi.fn();
  beforeEach(() => acknowledge.mockClear());
  const disconnect = (request: unknown) =>
    hub.request('VEXA_ANALYZER_DEVICE_DISCONNECT', request as { unplugged: boolean }, acknowledge);

  it('answers everybody and then the sender', async () => {
    await connect();
    hub.sent.length = 0;
    await disconnect({ unplugged: true, serial: first.serialNumber });
    expect(answers()).toEqual([['all', 'VEXA_ANALYZER_DEVICE_DISCONNECTED', 0, true]]);
    expect(acknowledge.mock.calls).toEqual([[{ success: true, rc: 0 }]]);
  });

  const noDevice = { rc: 8, reason: 'no_device', message: getSdkErrStr(8), uiErrorRequired: false };
  it.each([
    { name: 'nothing', serial: undefined, request: 'now', error: noDevice },
    { name: 'an analyzer without a serial number', serial: '', request: { serial: '1' }, error: noDevice },
    {
      name: 'another analyzer',
      serial: '900001',
      request: { serial: '1' },
      error: {
        rc: 1,
        reason: 'serial_mismatch',
        connectedSerial: '900001',
        uiErrorRequired: false,
        message: 'Device connected, but serial does not match.',
      },
    },
  ])('changes nothing while $name is connected', async ({ serial, request, error }) => {
    if (serial !== undefined) {
      controls.answer('vexaa2_sdk_device_connect_props', { rc: 0 });
      await connect({ ...first, serialNumber: serial });
    }
    hub.sent.length = 0;
    await disconnect(request);
    expect(answers()).toEqual([['all', 'VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error, false]]);
    expect(acknowledge.mock.calls).toEqual([[{ success: false, ...error }]]);
    expect(callsOf('vexa_analyzer_device_disconnect')).toEqual([]);
  });

  it.each([
    { how: 'refuse' as const, reason: 'shim_error', isKept: true },
    { how: 'fail' as const, reason: 'sdk_error', isKept: false },
  ])('that goes wrong ($reason) stops the pollers', async ({ how, reason, isKept }) => {
    await connect();
    controls[how]('vexa_analyzer_device_disconnect', 3);
    hub.sent.length = 0;
    await disconnect({ unplugged: false });
    const error = { rc: 3, reason, message: getSdkErrStr(3), uiErrorRequired: true };
    expect(answers()).toEqual([['all', 'VEXA_ANALYZER_DEVICE_NOT_DISCONNECTED', error, false]]);

    controls.answer('vexa_analyzer_device_disconnect', undefined);
    await disconnect({ unplugged: false });
    expect(hub.of('VEXA_ANALYZER_DEVICE_DISCONNECTED')).toHaveLength(isKept ? 1 : 0);
  });
});

describe('new properties', () => {
  const allProps = {
    networkConfig: { IPMode: 'Static', IPAddress: '', NetMask: '', Gateway: '', Port: 1, HostName: 'bench' },
  };
  const { VexaA_20 } = AnalyzerType;

  it('are set, and answered to everybody or to the sender', async () => {
    controls.answer('vexaa2_sdk_device_audio_props_set', true);
    controls.answer('vexaa2_sdk_device_all_props_set', false);
    await hub.request('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', VexaA_20, 96_000, 32, NO_RESET);
    await hub.request('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET', VexaA_20, allProps, RESET_DEVICE);
    expect(hub.sent).toEqual([
      [
        ...['all', 'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS'],
        { rc: { rtn: 0, resetNeeded: true }, resetAfterSet: NO_RESET, sampleRateHz: 96_000, usbResolution: 32 },
      ],
      [
        ...['sender', 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS'],
        { rc: { rtn: 0, resetNeeded: false }, resetAfterSet: RESET_DEVICE, allProps },
      ],
    ]);
  });

  it.each([
    { reset: RESET_DEVICE, readings: 1 }, // stopped for the reset, and started again
    { reset: NO_RESET, readings: 0 },
  ])('that are refused leave the CPU usage poller running (reset: $reset)', async ({ reset, readings }) => {
    await connect(second);
    await vi.waitFor(() => expect(hub.of('VEXA_ANALYZER_DEVICE_CPU_USAGE_FOUND')).toHaveLength(1));
    controls.refuse('vexaa2_sdk_device_audio_props_set', 524);
    controls.calls.length = 0;
    await hub.request('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', VexaA_20, 1, 32, reset);
    expect(answers().at(-1)).toEqual(['sender', 'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_FAILURE', 524]);
    expect(callsOf('vexa_analyzer_device_cpu_usage')).toHaveLength(readings);
  });
});

describe('a restart of the analyzer', () => {
  const { VexaA_20 } = AnalyzerType;
  const reset = () => hub.request('VEXA_ANALYZER_DEVICE_RESET', { ...first, product: `${first.product} (#1)` });

  it.each([
    { by: 'a reset', ask: reset, answer: ['sender', 'VEXA_ANALYZER_DEVICE_RESETTING'] },
    {
      by: 'a reset at its network address',
      device: typed,
      ask: () => hub.request('VEXA_ANALYZER_DEVICE_RESET', typed),
      answer: ['sender', 'VEXA_ANALYZER_DEVICE_RESETTING'],
    },
    {
      by: 'audio properties',
      ask: () => hub.request('VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET', VexaA_20, 96_000, 32, RESET_DEVICE),
      answer: ['all', 'VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS'],
    },
    {
      by: 'network properties',
      ask: () => hub.request('VEXA_ANALYZER_DEVICE_ALL_PROPS_SET', VexaA_20, {} as never, RESET_DEVICE),
      answer: ['sender', 'VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS'],
    },
  ])('by $by tells everybody that the session has ended', async ({ device, ask, answer }) => {
    await connect(device);
    hub.sent.length = 0;
    await ask();
    expect(answers().map((message) => message.slice(0, 2))).toEqual([
      ['all', 'VEXA_ANALYZER_DEVICE_DISCONNECTED'],
      answer,
    ]);
  });

  it('that fails is told to the sender alone', async () => {
    await connect();
    hub.sent.length = 0;
    controls.fail('vexaa2_sdk_device_reset', 3, 1);
    await reset();
    controls.refuse('vexaa2_sdk_device_reset', 3, 1);
    await reset();
    expect(answers()).toEqual([
      ['sender', 'VEXA_ANALYZER_DEVICE_NOT_RESET', 1],
      ['sender', 'VEXA_ANALYZER_DEVICE_NOT_RESET', 3],
    ]);
    expect(callsOf('vexaa2_sdk_device_reset')[0]!.args).toEqual([first]);
  });
});
