import { PeriFileType } from '~/shared/enums';
import { path, userDirectory } from '~/ui/bridge/bridge';
import { EmulatorAccessor } from './accessor';

/** Peripheral commands that the analyzer runs from a file. */
export interface PeriProgramRecord {
  /** Receives the results. */
  outFileName: string;
  /** -1 for the main node. */
  targetNode: number;
  inFileName: string;
  /** Of both files. */
  fileType: PeriFileType;
  /** The outcome of a run is awaited. */
  running: boolean;
  /** The last run failed. */
  error: boolean;
}

const defaultPeriProgram: PeriProgramRecord = {
  outFileName: path.join(userDirectory, 'peri_output.xml'),
  targetNode: 0,
  inFileName: '',
  fileType: PeriFileType.XML,
  running: false,
  error: false,
};

/** Shared: never change one in place. */
export const defaultPeriProgramState: PeriProgramRecord[] = [defaultPeriProgram, defaultPeriProgram];

/** Reads the peripheral commands of an emulator, or changes a working copy. */
export class PeriProgramStatus extends EmulatorAccessor<PeriProgramRecord> {
  reset() {
    this.setInOutFileName('', true);
    this.setRunning(false);
  }

  getInOutFileName(input: boolean) {
    return input ? this.record.inFileName : this.record.outFileName;
  }

  setInOutFileName(fileName: string, input: boolean) {
    if (input) this.record.inFileName = fileName;
    else this.record.outFileName = fileName;
  }

  getTargetNode() {
    return this.record.targetNode;
  }

  setTargetNode(targetNode: number) {
    this.record.targetNode = targetNode;
  }

  getFileType() {
    return this.record.fileType;
  }

  setFileType(fileType: PeriFileType) {
    this.record.fileType = fileType;
  }

  getRunning() {
    return this.record.running;
  }

  setRunning(running: boolean) {
    this.record.running = running;
  }

  getError() {
    return this.record.error;
  }
}
