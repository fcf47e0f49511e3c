/*
 * Works through a list of register accesses and delays in order and answers each entry with its
 * status. The run is caught up before every entry, since time passes during delays.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { DELAY, RegisterStates } from '~/shared/registers/model';
import { SDKCodes } from '~/shared/sdk-codes';
import type { RegisterAccess } from '~/shared/sdk-records';
import { catchUp, runOf } from './emulator-run';
import { Failed } from './failures';
import type { Functions } from './functions';
import { accessRegister, canReach } from './register-access';
import type { SimulatedAnalyzer } from './state';

export const registerFunctions = {
  async vexaa2_sdk_register_access(analyzer, power, _count, accesses) {
    const run = runOf(analyzer, power);
    const accessInfo: RegisterAccess[] = [];
    for (const access of accesses) {
      catchUp(analyzer, run);
      const { accessType, nodeNum, regAddr, value } = access;
      if (accessType === DELAY) {
        await pause(value);
        // The failure takes along the results of the entries that were done before the run ended.
        if (run.hasEnded) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE, { accessInfo });
        accessInfo.push({ ...access, status: RegisterStates.ACCESS_SUCCESS });
      } else {
        const written = accessType === 'write' ? value : undefined;
        // Passed on instead of skipped: accessRegister then leaves the registers alone but can
        // still log the attempt.
        const isLost = !canReach(run, nodeNum);
        // Spread last, so that the value read replaces the one in the request.
        accessInfo.push({ ...access, ...accessRegister(analyzer, run, nodeNum, regAddr, written, { isLost }) });
      }
    }
    return { accessInfo };
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;
