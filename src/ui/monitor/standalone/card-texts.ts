import { getTextsOfSet } from '~/shared/sdk-codes';
import type { CardErrors, StandaloneSessionRecord } from '~/ui/state/monitor/defaults';

// In the order in which they are told
const CARD_ERRORS = {
  undetectedCard: 'No SD card.',
  incorrectCardFormat: 'Invalid SD card format.',
  maxSessionsReached: 'Max sessions in SD card.',
  fullCard: 'SD card Full.',
};
const SESSION_ERRORS = {
  maxDiscoveries: ' Maximum discoveries detected in session.',
  maxTriggersReached: ' Maximum triggers detected in session.',
  powerOff: 'Power was cut off during session',
};

export function getErrorStr(errors: CardErrors) {
  return getTextsOfSet(CARD_ERRORS, errors).join('') || 'None';
}

export function getSessionErrorStr(errors: StandaloneSessionRecord['errors']) {
  return getTextsOfSet(SESSION_ERRORS, errors).join('') || 'None';
}

/** "1:02:03:04.005" */
export function mSToDaysHoursMin(durationMs: number) {
  const count = (unitMs: number, most: number, digits: number) =>
    String(Math.floor(durationMs / unitMs) % most).padStart(digits, '0');
  const days = Math.floor(durationMs / 86_400_000);
  return `${days}:${count(3_600_000, 24, 2)}:${count(60_000, 60, 2)}:${count(1_000, 60, 2)}.${count(1, 1_000, 3)}`;
}
