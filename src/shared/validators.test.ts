import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { HostnameType } from './ui-constants';
import {
  isValidHostname,
  isValidIpAddress,
  isValidMacAddress,
  isValidPort,
  isValidSubnetMask,
  validateAudioChipArray,
  validateEventChipArray,
} from './validators';

const isDeviceName = (text: string) => isValidHostname(text, HostnameType.DEVICE);
const isHostName = (text: string) => isValidHostname(text, HostnameType.GENERAL);

it.each([
  {
    check: isValidIpAddress,
    valid: ['192.168.0.1', '0.0.0.0', '255.255.255.255'],
    invalid: ['192.168.0', '1.2.3.4.5', '1.2.3.256', '01.2.3.4', '1..2.3', '1.2.3.4x', ' 1.2.3.4', '-0.1.2.3', ''],
  },
  {
    check: isValidSubnetMask,
    valid: ['255.255.255.0', '255.255.255.255', '128.0.0.0', '255.254.0.0'],
    invalid: ['0.0.0.0', '255.0.255.0', '255.255.255.1', '255.255.255'],
  },
  {
    check: isDeviceName,
    valid: ['a'.repeat(23), 'my-host.local', '123'],
    invalid: ['a'.repeat(24), ''],
  },
  {
    check: isHostName,
    valid: ['a'.repeat(63), 'a', `${'a.'.repeat(127)}a`],
    invalid: [
      '-host',
      'host-',
      'host.',
      '.host',
      'a..b',
      'a-.b',
      'my_host',
      'a'.repeat(64),
      `${'a.'.repeat(127)}aa`,
      '',
    ],
  },
  {
    check: isValidMacAddress,
    valid: ['00:1A:2b:3C:4d:5E', '00-1A-2B-3C-4D-5E', '00 1A:2B-3C 4D:5E', '  00:1A:2B:3C:4D:5E '],
    invalid: [
      '001A.2B3C.4D5E',
      '0:1A:2B:3C:4D:5E',
      '00:1A:2B:3C:4D:5E:6F',
      '00  1A:2B:3C:4D:5E',
      '0g:1A:2B:3C:4D:5E',
      '',
    ],
  },
  {
    check: isValidPort,
    valid: ['1', '080', '65535'],
    invalid: ['0', '65536', '80abc', '+80', '-1', '8.0', ''],
  },
])('$check.name accepts $valid and refuses $invalid', ({ check, valid, invalid }) => {
  expect(valid.filter((text) => !check(text))).toEqual([]);
  expect(invalid.filter((text) => check(text))).toEqual([]);
});

describe('layouts from a project', () => {
  beforeEach(() => {
    vi.spyOn(console, 'warn').mockImplementation(() => {});
  });
  afterEach(() => {
    vi.restoreAllMocks();
  });
  const removed = 'valid items (max supported). Invalid items were already removed.';

  it.each([
    [
      validateAudioChipArray,
      ['vertical', 'HORIZONTAL'],
      ['Vertical'],
      `Audio chips array truncated from 2 to 1 ${removed}`,
    ],
    [
      validateAudioChipArray,
      [5, 'diagonal'],
      ['Horizontal'],
      'Unknown audio table type "diagonal" found in project. Using fallback value.',
    ],
    [
      validateEventChipArray,
      ['Trace', 'SPITUNNEL', 'mailbox'],
      ['trace', 'spiTunnel'],
      `Event chips array truncated from 3 to 2 ${removed}`,
    ],
    [validateEventChipArray, ['mailbox', ''], ['mailbox'], undefined],
    [validateEventChipArray, undefined, ['trace'], undefined],
  ])('%o makes %j to %j', (validate, stored, usable, warning) => {
    expect(validate(stored)).toEqual(usable);
    expect(vi.mocked(console.warn).mock.calls).toEqual(warning ? [[warning]] : []);
  });

  it('fall back to what the caller names', () => {
    expect(validateEventChipArray([], ['enetTunnel'])).toEqual(['enetTunnel']);
  });
});
