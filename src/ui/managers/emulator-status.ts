import { DEFAULT_LINE_FAULT, DEFAULT_SUBNODES } from '~/shared/constants';
import { DiscStatusValues, type FunctionId, LogLevels } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStatus as ReportedStatus } from '~/shared/sdk-records';
import { listenToHub } from '~/ui/bridge/listen';
import { type EmulatorStatus, NO_WARNING } from '~/ui/state/emulator/emulator-status';
import { chooseSequenceNode } from '~/ui/state/emulator/node-registers';
import { NO_NODE, StatusErrorCode } from '~/ui/state/emulator/status-record';
import {
  EMULATORS,
  emulatorStore,
  getEmulatorStatus,
  isEmulatorRunning,
  updateEmulatorRegister,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { notify, report } from '~/ui/state/report';

const { ERROR, WARN, INFO } = LogLevels;
const { QEL_ANALYZER_DISCOVERY_SUCCESS, QEL_ANALYZER_DISCOVERY_NOT_STARTED, QEL_ANALYZER_DISCOVERY_FAILED } =
  DiscStatusValues;

const VOLTAGE_WARNING = 2;

/** Follows how the running emulators are doing, and tells of each discovery once. */
export function startEmulatorStatus() {
  /** The emulators whose status has arrived since their start. */
  const known = new Set<FunctionId>();

  const stopListening = listenToHub({
    VEXA_ANALYZER_EMULATOR_RETRIEVED_STATUS({ id, state }) {
      if (!isEmulatorRunning(id)) return;
      if (!known.has(id)) report(id, INFO, ' status retrieved');
      known.add(id);
      takeStatus(id, state);
    },

    VEXA_ANALYZER_EMULATOR_NOT_RETRIEVED_STATUS({ id, state }) {
      if (!isEmulatorRunning(id)) {
        report(id, WARN, ' - Could not retrieve status');
      } else if (state.result === SDKCodes.QEL_ANALYZER_SDK_MULTI_USB_ERR) {
        report(id, ERROR, 'Multiple errors retrieving status. Stop and start your emulator to continue');
      }
      known.delete(id);
      updateEmulatorStatus(id, (status) => {
        status.setActive(false);
        status.setDiscStatus(QEL_ANALYZER_DISCOVERY_NOT_STARTED);
        status.setNodeNum(NO_NODE);
        clearFaults(status);
      });
    },
  });

  const stopFollowing = emulatorStore.subscribe(
    ({ emulatorConnectedStatus }) => emulatorConnectedStatus,
    () => {
      for (const id of EMULATORS) if (!isEmulatorRunning(id)) known.delete(id);
    },
  );

  return () => {
    stopListening();
    stopFollowing();
  };
}

function takeStatus(id: FunctionId, { status: node, mainStatus }: ReportedStatus) {
  const { discoveryStatus, nodeNum } = node;
  const hasChanged = discoveryStatus !== getEmulatorStatus(id).getDiscStatus();
  const isNewlyDiscovered = hasChanged && discoveryStatus === QEL_ANALYZER_DISCOVERY_SUCCESS;
  const hasNewlyFailed = hasChanged && discoveryStatus === QEL_ANALYZER_DISCOVERY_FAILED;
  if (isNewlyDiscovered) notify('success', id, describeDiscovery(mainStatus?.numDiscSubNodes));

  // A refused status has no pins; one of each kind that is needed gives no warning.
  const { warning = 0, txPins = 1, rxPins = 1, pdmPins = 0 } = node;
  updateEmulatorStatus(id, (status) => {
    if (isNewlyDiscovered) status.setNewlyDiscovered(true);
    if (isNewlyDiscovered || hasNewlyFailed) status.setNewWarningsDisplayed(false);
    status.setDiscStatus(discoveryStatus);
    status.setNodeNum(nodeNum);
    status.setActive(node.active === 1);
    status.setWarning(warning);
    const hasVoltageWarning = (warning & VOLTAGE_WARNING) !== 0;
    status.setWarningMsg(txPins, rxPins, pdmPins, hasVoltageWarning, nodeNum, status.getTransceiverDisplayName());
    if (mainStatus) takeNetwork(status, mainStatus);
    else clearFaults(status);
  });
  warnOnce(id, hasNewlyFailed);

  if (!isNewlyDiscovered) return;
  updateEmulatorRegister(id, (registers) => registers.setNodeNum(nodeNum));
  chooseSequenceNode(id, nodeNum);
}

function describeDiscovery(subNodes = 0) {
  const found = subNodes > 0 ? ` ${subNodes} sub ${subNodes === 1 ? 'node' : 'nodes'} discovered.` : '';
  return `Discovery Successful!${found}`;
}

/** Of the network of a main node. The analyzer leaves out what it does not know. */
function takeNetwork(status: EmulatorStatus, network: Partial<NonNullable<ReportedStatus['mainStatus']>>) {
  status.setNetworkError(network.errCode ?? StatusErrorCode.NO_ERROR);
  status.setLineFault(network.lineFaultErr ?? 0);
  status.setLineFaultNode(network.faultNodeNum ?? 0);
  status.setDiscSubNodes(network.numDiscSubNodes ?? DEFAULT_SUBNODES);
  status.setMainPwr(network.mainPwr ?? 0);
  status.setMainDevice(network.mainDevice ?? 'UNKNOWN');
  status.setMainRev(network.mainSiRev ?? 0);
  status.setSubNodeType(Array.isArray(network.subDevices) ? network.subDevices : []);
}

function clearFaults(status: EmulatorStatus) {
  status.setNetworkError(StatusErrorCode.NO_ERROR);
  status.setLineFault(DEFAULT_LINE_FAULT);
}

/** Each discovery shows its warning at most once, also when the warning comes later than the discovery. */
function warnOnce(id: FunctionId, hasNewlyFailed: boolean) {
  const status = getEmulatorStatus(id);
  if (!hasNewlyFailed && !status.getNewlyDiscovered()) return;
  if (status.getNewWarningsDisplayed() || status.getWarning() === 0 || status.getWarningMsg() === NO_WARNING) return;
  report(id, WARN, ` - ${status.getWarningMsg()}`, { notice: true });
  updateEmulatorStatus(id, (draft) => draft.setNewWarningsDisplayed(true));
}
