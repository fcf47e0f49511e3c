import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, codeOf, failureOf } from '~/services/analyzer/sdk-call';
import { MAX_REGS_TO_ACCESS } from '~/shared/constants';
import type {
  EmulatorRequest,
  RegisterAddress,
  RegisterResults,
  RegisterSequenceResult,
  RegisterWrite,
} from '~/shared/emulator';
import { EmulatorType, type FunctionId, PowerMode } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { RegisterAccess } from '~/shared/sdk-records';
import { followRun, startedEmulators } from './control';

const rtn = SDKCodes.QEL_SDK_SUCCESS;

/**
 * Registers of all nodes of an emulated network. A main node keeps a log of its own; what is done through any other
 * emulator goes to the event database from here.
 */
export const registerHandlers = {
  async VEXA_ANALYZER_DEVICE_GET_REGISTERS({ hub }, id, emulator, nodeNum, regs) {
    const running = runningEmulator(id, emulator);
    const now = new Date().toISOString();
    try {
      const rc = { rtn, regInfo: await readRegisters(emulator, nodeNum, regs) };
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_GET_REGISTERS_DONE, { rc, id, now, nodeNum });
      if (isMainNode(running)) return;
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_REGISTER_READ, { rc, id, now, emulator: running, nodeNum });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_GET_REGISTERS_NOT_DONE, { rc: codeOf(error), id, nodeNum });
    }
  },

  async VEXA_ANALYZER_DEVICE_SET_REGISTERS({ hub }, id, emulator, nodeNum, regs) {
    const running = runningEmulator(id, emulator);
    const now = new Date().toISOString();
    try {
      const rc = { rtn, regInfo: await writeRegisters(emulator, nodeNum, regs) };
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SET_REGISTERS_DONE, { rc, id, now, nodeNum });
      if (isMainNode(running)) return;
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_REGISTER_WRITE, { rc, id, now, emulator: running, nodeNum });
    } catch (error) {
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_SET_REGISTERS_NOT_DONE, { rc: codeOf(error), id, nodeNum });
    }
  },

  async VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS({ hub }, id, emulator, regs, firstGlbIdx, isRest = false) {
    const now = new Date().toISOString();
    const running = runningEmulator(id, emulator);
    const markOf = followRun(id);
    const rc = await accessRegisters(regs);
    const log = () => {
      if (isMainNode(running)) return;
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_LOG_REGISTER_ACCESS, { rc, id, now, emulator: running });
    };
    if (typeof rc === 'object' && rc.rtn === SDKCodes.QEL_SDK_SUCCESS) {
      const answer = { rc, id, now, firstGlbIdx, ...markOf() };
      hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_ALL_DONE, id, isRest, answer);
      log();
      if (isRest === true) hub.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_APPLIED, SDKCodes.QEL_SDK_SUCCESS);
      return;
    }
    log();
    hub.emit(ipcMessage.VEXA_ANALYZER_DEVICE_ACCESS_REGISTERS_NOT_DONE, { rc, id, now, ...markOf() });
    if (isRest === true) {
      hub.emit(ipcMessage.VEXA_ANALYZER_REGS_FILE_NOT_APPLIED, rc, id, 'Failure applying sequence');
    }
  },
} satisfies Partial<RequestHandlers>;

/** What runs is what was started: a script names no role, and the project may have been set up for the next start. */
function runningEmulator(id: FunctionId, asked: EmulatorRequest): EmulatorRequest {
  return startedEmulators.get(id)?.emulator ?? asked;
}

function isMainNode({ emulatorType }: EmulatorRequest) {
  return emulatorType === EmulatorType.MAIN;
}

/** Long lists go to the analyzer in pieces, all at once. The answer has the order of the request. */
async function readRegisters(
  { powerMode: power = PowerMode.STANDARD }: EmulatorRequest,
  nodeNum: number,
  registers: RegisterAddress[],
): Promise<RegisterResults> {
  const reads = registers.map(({ regAddr, width }): RegisterAccess => {
    return { power, nodeNum, accessType: 'read', regAddr, width, status: 0, value: 0 };
  });
  const chunks: Promise<RegisterResults>[] = [];
  for (let start = 0; start < reads.length; start += MAX_REGS_TO_ACCESS) {
    chunks.push(accessNode(power, reads.slice(start, start + MAX_REGS_TO_ACCESS)));
  }
  const regInfo = (await Promise.all(chunks)).flatMap((chunk) => chunk.regInfo);
  return { numRegs: regInfo.length, regInfo };
}

function writeRegisters(
  { powerMode: power = PowerMode.STANDARD }: EmulatorRequest,
  nodeNum: number,
  registers: RegisterWrite[],
): Promise<RegisterResults> {
  const writes = registers.map(({ regAddr, width, value }): RegisterAccess => {
    return { power, nodeNum, accessType: 'write', regAddr, width, value };
  });
  return accessNode(power, writes);
}

/** A sequence runs as one list, pauses included. Its failure brings the results up to there, a refusal only the code. */
async function accessRegisters(accesses: RegisterAccess[]): Promise<RegisterSequenceResult | number> {
  const [first] = accesses;
  if (!first) return { rtn, accessInfo: { accessInfo: accesses } };
  const untried = accesses.map((access) => ({ ...access, status: 0 }));
  try {
    const accessInfo = await callSdk(sdk.vexaa2_sdk_register_access, first.power, accesses.length, untried);
    return { rtn, accessInfo };
  } catch (error) {
    const { code, isRefused, payload } = failureOf(error);
    const accessInfo = (payload as RegisterSequenceResult['accessInfo'] | undefined) ?? { accessInfo: [] };
    return isRefused ? code : { rtn: code, accessInfo };
  }
}

/** Every access has the same emulator, node and kind, so the results leave them out. */
async function accessNode(power: PowerMode, accesses: RegisterAccess[]): Promise<RegisterResults> {
  const { accessInfo } = await callSdk(sdk.vexaa2_sdk_register_access, power, accesses.length, accesses);
  const regInfo = accessInfo.map(({ regAddr, width, status, value }) => ({ regAddr, width, status, value }));
  return { numRegs: regInfo.length, regInfo };
}
