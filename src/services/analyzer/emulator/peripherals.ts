import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { RequestHandlers } from '~/services/analyzer/requests';
import { callSdk, failureOf } from '~/services/analyzer/sdk-call';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import { followRun } from './control';
import { moduleOf } from './module-of';

/** The I2C devices behind the nodes of an emulated network. */
export const peripheralHandlers = {
  async VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION({ hub }, transaction) {
    try {
      const outTransaction = await callSdk(sdk.vexa_analyzer_emulator_peri_transaction, transaction.power, transaction);
      const rc = { rtn: SDKCodes.QEL_SDK_SUCCESS, outTransaction };
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_DONE, { rc });
    } catch (error) {
      const rc = reported('I2C Peripheral Transaction', error);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_PERI_TRANSACTION_NOT_DONE, { rc });
    }
  },

  /** The analyzer reads the commands from one file and writes the results into the other. */
  async VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START({ hub }, id, fileType, node, inFile, outFile) {
    const pm = moduleOf(id);
    const now = new Date().toISOString();
    const markOf = followRun(id);
    try {
      await callSdk(sdk.vexaa2_sdk_peri_file, pm, fileType, node, inFile, outFile);
      const answer = { rc: SDKCodes.QEL_SDK_SUCCESS, id, now, ...markOf() };
      const input = { fileType, inFile, outFile };
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_DONE, { ...answer, input });
    } catch (error) {
      const rc = reported('I2C Peripheral Transaction from File', error);
      hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_NOT_DONE, { rc, id, now, ...markOf() });
    }
  },
} satisfies Partial<RequestHandlers>;

function reported(what: string, error: unknown): number {
  const { code, isRefused } = failureOf(error);
  if (isRefused) console.error(`${what} failed ${code}`);
  return code;
}
