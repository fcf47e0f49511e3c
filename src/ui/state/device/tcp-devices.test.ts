import { beforeEach, expect, it, vi } from 'vitest';
import { host } from '~/ui/bridge/bridge.fake';
import { applicationStore } from '~/ui/state/application/store';
import { resetStore } from '~/ui/state/slices';
import { getTcpAddress } from './device-status';
import { deviceStore } from './store';
import { addTcpDevice, changeTcpDevice, findAddressProblem, forgetTcpDevice } from './tcp-devices';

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
