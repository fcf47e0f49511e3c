import { PeriFileType } from '~/shared/enums';
import { path, userDirectory } from '~/ui/bridge/bridge';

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
