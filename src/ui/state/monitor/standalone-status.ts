import { produce } from 'immer';
import { type CardErrors, defaultBMSASession, defaultCardErrors, type StandaloneRecord } from './defaults';
import { monitorStore } from './store';

type Session = StandaloneRecord['currSession'];

/** Changes a working copy of the standalone record. */
export class MonitorBMSAStatus {
  constructor(private readonly record: StandaloneRecord) {}

  // -------------------------------------------------------------------------------------------------------------- card

  setBMSACardErrors(errors: CardErrors) {
    this.record.errors = errors;
  }

  setBMSASchema(schema: number) {
    this.record.schema = schema;
  }

  setBMSASessions(sessions: number[]) {
    this.record.sessions = sessions;
  }

  setBMSANumSessions(numSessions: number) {
    this.record.numSessions = numSessions;
  }

  /** Standalone mode stays chosen. */
  clearBMSA() {
    this.record.numSessions = 0;
    this.record.sessions = [];
    this.record.errors = { ...defaultCardErrors };
    this.record.schema = -1;
    this.clearBMSACurrSession();
  }

  // ------------------------------------------------------------------------------------------------- connected session

  clearBMSACurrSession() {
    this.record.currSession = structuredClone(defaultBMSASession);
  }

  setBMSACurrSessionNum(sessionNum: number) {
    this.record.currSession.sessionNum = sessionNum;
  }

  setBMSACurrSessionEnabled(enabled: boolean) {
    this.record.currSession.enabled = enabled;
  }

  setBMSACurrSessionErrors(errors: Session['errors']) {
    this.record.currSession.errors = errors;
  }

  setBMSACurrSessionTriggers(triggers: Session['triggers']) {
    this.record.currSession.triggers = triggers;
  }

  setBMSASessionTime(time: number) {
    this.record.currSession.time = time;
  }

  setBMSASessionTimeError(timeError: boolean) {
    this.record.currSession.timeError = timeError;
  }
}

/** Changes the record in the store. */
export function updateStandalone(change: (standalone: MonitorBMSAStatus) => void) {
  monitorStore.getState().setMonitorBMSAStatus(produce((record) => change(new MonitorBMSAStatus(record))));
}
