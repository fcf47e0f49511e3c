import { expect, it } from 'vitest';
import { defaultVersionInfo } from '~/ui/state/application/store';
import { FirmwareDownloadState } from '~/ui/state/device/firmware-update';
import { getFirmwareImage, getFirmwareView } from './firmware-view';

const { Available, Unavailable, Downloading } = FirmwareDownloadState;
const hp = { ...defaultVersionInfo, vexaaVersion: '2', appFw1Version: '1.0.0', appFw2Version: '4.2.0' };
const idle = [false, false, false];

it.each([
  {
    installed: '4.1.3',
    action: 'Update',
    text: 'Do you want to update the firmware from version 4.1.3 to version 4.2.0?',
  },
  {
    installed: '4.3.0',
    action: 'Rollback',
    text: 'Do you want to rollback the firmware from version 4.3.0 to version 4.2.0?',
  },
  { installed: '4.2.0', action: 'Re-apply', text: 'Do you want to re-apply firmware version 4.2.0?' },
  {
    installed: 'Unknown',
    action: 'Update',
    text: 'Do you want to update the firmware from version Unknown to version 4.2.0?',
  },
])('offers "$action" over $installed', ({ installed, action, text }) => {
  expect(getFirmwareView(Available, { ...hp, fwVersion: installed }, idle, '')).toEqual({ action, text });
});

it.each([
  { running: [true, false, false], vexaaVersion: '2', names: 'Bus Monitor is' },
  { running: [true, true, true], vexaaVersion: '2', names: 'Bus Monitor, Emulator PM1 and Emulator PM2 are' },
  { running: [false, true, true], vexaaVersion: '1', names: 'Standard-Power Emulator and High-Power Emulator are' },
])('waits for "$names"', ({ running, vexaaVersion, names }) => {
  const { text } = getFirmwareView(Unavailable, { ...hp, vexaaVersion }, running, '');
  expect(text).toBe(`Firmware cannot be updated. Ensure that ${names} disabled`);
});

it('knows no image for another analyzer', () => {
  const mini = { ...hp, vexaaVersion: '3' };
  expect(getFirmwareImage(mini).path).toBe('Unknown');
  expect(getFirmwareView(Downloading, mini, idle, '').text).toBe('Firmware image cannot be found');
});
