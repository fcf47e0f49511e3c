import '~/ui/bridge/bridge.fake';
import { expect, it } from 'vitest';
import { PersonalityModule } from '~/shared/enums';
import { PartNumber } from '~/shared/transceivers';
import { checkStart } from '~/ui/monitor/start-check';
import { type Change, change, firstGeneration } from '~/ui/monitor/toolbar-state.fake';
import { defaultCardErrors } from '~/ui/state/monitor/defaults';
import { getErrorStr, getSessionErrorStr, mSToDaysHoursMin } from './card-texts';
import { checkEnableSwitch } from './rules';

const { assign } = Object;
const disabled: Change = ({ connection }) => assign(connection, { isConnected: false });

it.each<{ what: string; changes: Change[]; reasons: string[]; isFree?: boolean }>([
  {
    what: 'is free',
    changes: [disabled],
    reasons: ['Monitor is disabled. Toggle enable to start monitoring'],
    isFree: true,
  },
  {
    what: 'waits for the emulators to stop',
    changes: [disabled, (state) => assign(state, { isEmulatorRunning: true })],
    reasons: [
      'Monitor is disabled. Toggle enable to start monitoring',
      'Emulator is running. Standalone is not supported when emulator is enabled',
    ],
  },
  {
    what: 'can end a playback beside an emulator',
    changes: [
      ({ connection }) => assign(connection, { isCapturing: true }),
      (state) => assign(state, { isEmulatorRunning: true }),
    ],
    reasons: [],
    isFree: true,
  },
  {
    what: 'needs an analyzer',
    changes: [({ device }) => assign(device, { isConnected: false })],
    reasons: ['Device is not connected'],
  },
  {
    what: 'needs a module that can monitor, and says so once',
    changes: [({ device }) => assign(device.pmType1, { MonitorCapable: false })],
    reasons: ['The connected Personality Module does not support monitor'],
  },
  {
    what: 'needs a newer module',
    changes: [disabled, ({ versionWarning }) => assign(versionWarning, { unsupportedPM: [PersonalityModule.PM1] })],
    reasons: ['Unsupported Personality Module Version'],
  },
  {
    what: 'needs newer firmware',
    changes: [({ versionWarning }) => assign(versionWarning, { fwVersionLessThanMonitor: true })],
    reasons: ['Firmware version does not support monitoring. Update your firmware to at least version 4.0.0'],
  },
  {
    what: 'needs a part that can record',
    changes: [({ device }) => assign(device.pmType1, { Transceiver: PartNumber.QN201 })],
    reasons: ['Selected mode is not supported'],
  },
])('the switch for standalone recording $what', ({ changes, reasons, isFree = false }) => {
  const state = change(firstGeneration, ...changes);
  const verdict = checkEnableSwitch(state, checkStart(state).reason);
  expect(verdict).toEqual({ isDisabled: !isFree, reason: reasons.join('\n') });
});

it('tells what is wrong with the card and its session', () => {
  const none = { undetectedCard: 0, incorrectCardFormat: 0, incompatibleCard: 0, fullCard: 0, maxSessionsReached: 0 };
  expect(getErrorStr({ ...none, incompatibleCard: 1 })).toBe('None');
  expect(getErrorStr({ ...none, undetectedCard: 1, fullCard: 1 })).toBe('No SD card.SD card Full.');
  expect(getErrorStr(defaultCardErrors)).toBe(
    'No SD card.Invalid SD card format.Max sessions in SD card.SD card Full.',
  );
  expect(getSessionErrorStr({ maxDiscoveries: 1, maxTriggersReached: 0, powerOff: 1 })).toBe(
    ' Maximum discoveries detected in session.Power was cut off during session',
  );
});

it.each([
  [0, '0:00:00:00.000'],
  [90_061_001, '1:01:01:01.001'],
  [1_036_799_999, '11:23:59:59.999'],
])('writes %d ms as %s', (duration, text) => expect(mSToDaysHoursMin(duration)).toBe(text));
