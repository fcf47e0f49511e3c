import { expect, it } from 'vitest';
import { defaultNetworkConfig } from './device-status';
import { differsFrom, readNetworkConfig } from './network-config';

it.each([
  { reported: { IPMode: 'STATIC', LinkStatus: 'UP' }, ipMode: 'Static', linkStatus: 'Up' },
  { reported: { IPMode: 'dynamic' }, ipMode: 'Dynamic', linkStatus: 'Down' },
  { reported: { IPMode: 3 as never, LinkStatus: 'lost' }, ipMode: 'Unknown', linkStatus: 'Down' },
])('reads $reported', ({ reported, ...expected }) => {
  expect(readNetworkConfig(reported)).toEqual({ ...defaultNetworkConfig, ...expected });
});

const known = {
  ...defaultNetworkConfig,
  ipMode: 'Static',
  ipAddress: '10.0.0.7',
  subnetMask: '255.0.0.0',
  port: 12_345,
};
it.each([
  { what: 'nothing saved', saved: defaultNetworkConfig, differs: false },
  { what: 'another port', saved: { ...known, port: 4000 }, differs: true },
  { what: 'another address', saved: { ...known, ipAddress: '10.0.0.8' }, differs: true },
  { what: 'another gateway', saved: { ...known, gateway: '10.0.0.1' }, differs: false },
  { what: 'another mode', saved: { ...known, ipMode: 'Dynamic' }, differs: true },
])('with $what differs: $differs', ({ saved, differs }) => {
  expect(differsFrom(saved, known)).toBe(differs);
});

it('expects no address of its own in dynamic mode', () => {
  const asking = { ...known, ipMode: 'Dynamic', ipAddress: '0.0.0.0' };
  expect(differsFrom(asking, { ...asking, ipAddress: '192.0.2.10' })).toBe(false);
});
