import type { MonitorStatusRecord } from './defaults';

/** Changes a working copy of what the analyzer reports of the bus. */
export class MonitorStatus {
  constructor(private readonly status: MonitorStatusRecord) {}

  setDetectedMonitorState(detected: boolean) {
    this.status.detectedMonitorState = detected;
  }

  setStatus(
    bias: boolean,
    locked: boolean,
    active: boolean,
    valid: boolean,
    upEn: boolean,
    dnEn: boolean,
    dataOutOnMonitorEn: boolean,
  ) {
    Object.assign(this.status, { bias, locked, active, valid, upEn, dnEn, dataOutOnMonitorEn });
  }

  resetStatus() {
    this.status.bias = false;
    this.status.locked = false;
    this.status.active = false;
    this.resetValidCheck();
  }

  /** The slot settings are to be checked once more. */
  resetValidCheck() {
    this.status.valid = false;
    this.status.upEn = false;
    this.status.dnEn = false;
    this.status.dataOutOnMonitorEn = false;
    this.status.detectedMonitorState = false;
  }
}
