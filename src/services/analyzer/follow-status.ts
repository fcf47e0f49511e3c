import { WAIT_STATUS_MS } from '~/shared/constants';
import type { Run } from './job';

/** More than eleven days. */
const MAX_STATUS_ERRORS = 1_000_000;
const PRINT_EVERY_ERRORS_NUM = 10;

/** Reads a status every second, and ends after too many failures in a row. `read` answers whether it has succeeded. */
export async function followStatus(run: Run, name: string, read: () => Promise<boolean>) {
  for (let errors = 0; errors < MAX_STATUS_ERRORS; await run.pause(WAIT_STATUS_MS)) {
    errors = (await read()) ? 0 : errors + 1;
    if (errors > 0 && errors % PRINT_EVERY_ERRORS_NUM === 0) {
      console.error(`${name} Status Consecutive errors: ${errors}`);
    }
  }
}
