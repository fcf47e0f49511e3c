import type { StandaloneInfo, StandaloneSession } from '~/shared/sdk-records';

export interface RecordedSession {
  durationMs: number;
  triggers: { startMs: number; endMs: number }[];
  error: StandaloneSession['error'];
}

/** The card on which an analyzer records when no computer is there. */
export interface SdCard {
  isEnabled: boolean;
  sessions: RecordedSession[];
  errors: StandaloneInfo['error'];
  /** Handles of the streams that recordings take. */
  streams: ReadonlySet<number>;
  /** The session that is read. */
  connected?: RecordedSession;
}

const untroubled = { powerOff: false, maxTriggersReached: false, maxDiscoveries: false };

export function newCard(): SdCard {
  return {
    isEnabled: false,
    sessions: [
      { durationMs: 60_000, triggers: [{ startMs: 12_000, endMs: 14_500 }], error: untroubled },
      {
        durationMs: 185_500,
        triggers: [
          { startMs: 8_200, endMs: 9_000 },
          { startMs: 95_000, endMs: 101_300 },
        ],
        error: untroubled,
      },
      { durationMs: 22_750, triggers: [], error: { ...untroubled, powerOff: true } },
    ],
    errors: {
      fullCard: false,
      maxSessionsReached: false,
      incompatibleCard: false,
      incorrectCardFormat: false,
      undetectedCard: false,
    },
    streams: new Set(),
  };
}
