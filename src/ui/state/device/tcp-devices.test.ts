import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EndpointType } from '~/shared/enums';
import { host } from '~/ui/bridge/bridge.fake';
import { applicationStore } from '~/ui/state/application/store';
import { resetStore } from '~/ui/state/slices';
import { defaultNetworkConfig, getTcpAddress } from './device-status';
import { changeDevice, deviceStore } from './store';
import { addTcpDevice, changeTcpDevice, findAddressProblem, forgetTcpDevice, moveTcpDevice } from './tcp-devices';

it.each([
  { address: '192.168.1.10:4000', problem: '' },
  { address: '10.0.0.1a', problem: '' },
  { address: '192.168.1.10', problem: 'already in use' },
  { address: '192.168.1.256', problem: 'Invalid IP address' },
  { address: '10.0.0', problem: 'Invalid IP address' },
  { address: 'my_host', problem: 'Invalid hostname' },
  { address: ':4000', problem: 'Invalid hostname' },
  { address: 'a:b:c', problem: 'Invalid format' },
  { address: 'host:0', problem: 'Invalid port' },
  { address: 'host:', problem: 'Invalid port' },
])('finds "$problem" in $address', ({ address, problem }) => {
  const found = findAddressProblem(address, ['192.168.1.10']);
  if (problem) expect(found).toContain(problem);
  else expect(found).toBe('');
});

vi.stubGlobal('document', { documentElement: { className: 'light' } });

const addresses = () => applicationStore.getState().preferences.ipAddress;
const selected = () => getTcpAddress(deviceStore.getState().deviceState);

beforeEach(() => {
  resetStore(applicationStore);
  resetStore(deviceStore);
  host.forget();
});

describe('an analyzer with other network settings', () => {
  const from = {
    ...defaultNetworkConfig,
    ipMode: 'Static',
    ipAddress: '10.0.0.7',
    port: 12_345,
    deviceHostName: 'bench',
  };

  it.each([
    { what: 'port', to: { port: 4000 }, list: ['10.0.0.7:4000', 'bench:4000', '10.0.0.7:5000', 'rack'] },
    { what: 'address', to: { ipAddress: '10.0.0.8' }, list: ['10.0.0.8', 'bench', '10.0.0.7:5000', 'rack'] },
    { what: 'name', to: { deviceHostName: 'desk' }, list: ['10.0.0.7', 'desk', '10.0.0.7:5000', 'rack'] },
    {
      what: 'way to its address',
      to: { ipMode: 'Dynamic', ipAddress: '--', port: 5000 },
      list: ['10.0.0.7:5000', 'bench:5000', 'rack'],
    },
  ])('is listed with its new $what', ({ to, list }) => {
    for (const address of ['10.0.0.7', 'bench:12345', '10.0.0.7:5000', 'rack']) addTcpDevice(address);
    moveTcpDevice(from, from);
    expect(addresses()).toEqual(['10.0.0.7', 'bench:12345', '10.0.0.7:5000', 'rack']);
    moveTcpDevice(from, { ...from, ...to });
    expect([addresses(), selected()]).toEqual([list, list[0]]);
  });

  it('stays selected under a name that only the user knows', () => {
    addTcpDevice('rack');
    changeDevice({ selectedEndpointType: EndpointType.ENDPOINT_TYPE_TCP });
    moveTcpDevice(from, { ...from, port: 4000 });
    expect([addresses(), selected()]).toEqual([['rack:4000'], 'rack:4000']);
  });
});

it('keeps the selection in step with the list', () => {
  addTcpDevice('bench:4000');
  addTcpDevice('rack');
  expect([addresses(), selected()]).toEqual([['bench:4000', 'rack'], 'bench:4000']);
  expect(host.sent('PREFERENCES_SAVE').at(-1)).toEqual([applicationStore.getState().preferences]);

  changeTcpDevice('rack', 'bench:5000');
  expect([addresses(), selected()]).toEqual([['bench:4000', 'bench:5000'], 'bench:4000']);
  forgetTcpDevice('bench:5000');
  expect(selected()).toBe('bench:4000');
  changeTcpDevice('bench:4000', 'bench');
  expect(selected()).toBe('bench');
  addTcpDevice('rack');
  forgetTcpDevice('bench');
  expect([addresses(), selected()]).toEqual([['rack'], 'rack']);
  forgetTcpDevice('rack');
  expect([addresses(), selected()]).toEqual([[], 'No devices found']);
});
