import { type FunctionId, InOutType, LogLevels } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getSdkErrStr, SDKCodes } from '~/shared/sdk-codes';
import { ipc } from '~/ui/bridge/bridge';
import { isOfOther, listenToHub } from '~/ui/bridge/listen';
import { findRole, NO_PROGRESS, type OwnerTransfer } from '~/ui/state/emulator/data-tunnel-status';
import { getEmulatorFullName } from '~/ui/state/emulator/settings';
import {
  changeEmulatorDataTunnels as change,
  getEmulatorDataTunnels,
  updateEmulatorDataTunnels,
} from '~/ui/state/emulator/store';
import { report } from '~/ui/state/report';
import { isFunctionEnding } from '~/ui/state/running';

const { ERROR, INFO } = LogLevels;

/**
 * Keeps what each discovery finds of an SPI data tunnel, and follows what goes through it. That goes on while the user looks
 * at another page, and nothing that comes back is lost.
 */
export function startDataTunnel() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED: ({ data: { role, info }, id }) =>
      change(id, { role: findRole(role), dataTunnels: info }),
    VEXA_ANALYZER_EMULATOR_SPI_INFO_NOT_RETRIEVED: ({ id }) =>
      report(id, ERROR, `Could not retrieve SPI Data Tunnels for ${getEmulatorFullName(id)}!`),

    VEXA_ANALYZER_EMULATOR_SPI_OWNER_STARTED({ id }) {
      changeTransfer(id, { sendState: 'Downloading', request: undefined, progress: NO_PROGRESS });
      report(id, INFO, 'SPI Owner - transactions started');
    },
    VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STARTED({ id }) {
      changeTransfer(id, { sendState: 'Error', request: undefined });
      report(id, ERROR, 'SPI Owner - could not start transactions');
    },
    VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION({ progress, received, outputType, id }) {
      const { receiveBytes } = getEmulatorDataTunnels(id);
      if (received && outputType === InOutType.TEXT) {
        change(id, { receiveBytes: receiveBytes ? `${receiveBytes}\n${received}` : received });
      }
      changeTransfer(id, { sendState: 'Downloading', progress });
      ipc.send(ipcMessage.LOG_MESSAGE, INFO, ` SPI Owner - performing transactions: ${progress.percent}%`);
    },
    VEXA_ANALYZER_EMULATOR_SPI_OWNER_FINISHED({ rc, id, progress, err }) {
      const failure = err || (rc === SDKCodes.QEL_SDK_SUCCESS ? '' : getSdkErrStr(rc));
      if (failure) report(id, ERROR, `SPI Owner - ${failure}`);
      else report(id, INFO, 'SPI Owner - transactions stopped');
      changeTransfer(id, failure ? { sendState: 'Error' } : { sendState: 'Available', progress });
    },
    VEXA_ANALYZER_EMULATOR_SPI_OWNER_STOPPED({ id }) {
      changeTransfer(id, { sendState: 'Available', request: undefined });
      report(id, INFO, 'SPI Owner - transactions stopped');
    },
    VEXA_ANALYZER_EMULATOR_SPI_OWNER_NOT_STOPPED({ id }) {
      const { sendState } = getEmulatorDataTunnels(id).transfer;
      changeTransfer(id, { sendState: 'Available', request: undefined });
      // Else another client has asked in vain.
      if (sendState === 'Downloading') report(id, ERROR, 'SPI Owner - could not stop transactions');
    },

    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED({ id, control: { outFileName, fileType }, askedBy }) {
      setRecording(id, true);
      const file = { outFileName, fileType };
      change(id, isOfOther(askedBy) || isFunctionEnding(id) ? { fileOfOther: file } : file);
      report(id, INFO, 'SPI Responder - record to file started');
    },
    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STARTED: ({ id }) =>
      report(id, ERROR, 'SPI Responder - could not record to file'),
    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_TRANSACTION: (receiving, id) => change(id, { receiving }),
    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_FINISHED({ rc, id }) {
      setRecording(id, false);
      const text = 'SPI Responder - finished recording to file';
      if (rc === SDKCodes.QEL_SDK_SUCCESS) report(id, INFO, text, { notice: true });
      else report(id, ERROR, `${text}: ${getSdkErrStr(rc)}`);
    },
    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED({ id }) {
      setRecording(id, false);
      report(id, INFO, 'SPI Responder - record to file stopped');
    },
    VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_NOT_STOPPED({ id }) {
      const { working } = getEmulatorDataTunnels(id);
      setRecording(id, false); // the service has ended its part
      // Else another client has asked in vain.
      if (working) report(id, ERROR, 'SPI Responder - could not stop recording to file');
    },
  });
}

function changeTransfer(id: FunctionId, changes: Partial<OwnerTransfer>) {
  updateEmulatorDataTunnels(id, ({ transfer }) => Object.assign(transfer, changes));
}

/** The analyzer tells only when bytes begin or cease to come in: each recording starts without. */
function setRecording(id: FunctionId, working: boolean) {
  change(id, { working, receiving: false, fileOfOther: undefined });
}
