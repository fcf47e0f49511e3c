import { produce } from 'immer';
import { type CardErrors, defaultBMSASession, defaultCardErrors, type StandaloneRecord } from './defaults';
import { monitorStore } from './store';

type Session = StandaloneRecord['currSession'];

/** Reads a standalone record, or changes a working copy. */
export class MonitorBMSAStatus {
  constructor(private readonly record: StandaloneRecord) {}

  isStandaloneEnabled() {
    return this.record.enabled;
  }

  setStandalone(enabled: boolean) {
    this.record.enabled = enabled;
  }

  // -------------------------------------------------------------------------------------------------------------- card

  getBMSACardErrors() {
    return this.record.errors;
  }

  setBMSACardErrors(errors: CardErrors) {
    this.record.errors = errors;
  }

  getBMSASchema() {
    return this.record.schema;
  }

  setBMSASchema(schema: number) {
    this.record.schema = schema;
  }

  /** The duration of each. */
  getBMSASessions() {
    return this.record.sessions;
  }

  setBMSASessions(sessions: number[]) {
    this.record.sessions = sessions;
  }

  getBMSANumSessions() {
    return this.record.numSessions;
  }

  setBMSANumSessions(numSessions: number) {
    this.record.numSessions = numSessions;
  }

  /** Options of a list. */
  getBMSASessionsList(sessionNums: readonly number[]) {
    return sessionNums.map((sessionNum) => ({ key: sessionNum, value: sessionNum, text: `Session ${sessionNum}` }));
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

  getBMSACurrSessionNum() {
    return this.record.currSession.sessionNum;
  }

  setBMSACurrSessionNum(sessionNum: number) {
    this.record.currSession.sessionNum = sessionNum;
  }

  getBMSACurrSessionEnabled() {
    return this.record.currSession.enabled;
  }

  setBMSACurrSessionEnabled(enabled: boolean) {
    this.record.currSession.enabled = enabled;
  }

  getBMSACurrSessionErrors() {
    return this.record.currSession.errors;
  }

  setBMSACurrSessionErrors(errors: Session['errors']) {
    this.record.currSession.errors = errors;
  }

  getBMSACurrSessionTriggers() {
    return this.record.currSession.triggers;
  }

  setBMSACurrSessionTriggers(triggers: Session['triggers']) {
    this.record.currSession.triggers = triggers;
  }

  getBMSASessionTime() {
    return this.record.currSession.time;
  }

  setBMSASessionTime(time: number) {
    this.record.currSession.time = time;
  }

  isBMSASessionTimeError() {
    return this.record.currSession.timeError;
  }

  setBMSASessionTimeError(timeError: boolean) {
    this.record.currSession.timeError = timeError;
  }
}

/** Changes the record in the store. */
export function updateStandalone(change: (standalone: MonitorBMSAStatus) => void) {
  monitorStore.getState().setMonitorBMSAStatus(produce((record) => change(new MonitorBMSAStatus(record))));
}
