import { DEFAULT_LINE_FAULT, DEFAULT_SUBNODES } from '~/shared/constants';
import { DiscStatusValues, type FunctionId, LogLevels } from '~/shared/enums';
import { StatusErrorCode } from '~/shared/interrupts';
import { NO_NODE } from '~/shared/names';
import { SDKCodes } from '~/shared/sdk-codes';
import type { EmulatorStatus as ReportedStatus } from '~/shared/sdk-records';
import { joinStops, listenToHub } from '~/ui/bridge/listen';
import { getDescribedNodes, getDiscoveryError, getWarningText, NO_WARNING } from '~/ui/state/emulator/emulator-status';
import { offerNode } from '~/ui/state/emulator/node-registers';
import type { EmulatorStatusRecord } from '~/ui/state/emulator/status-record';
import {
  changeEmulatorRegister,
  EMULATORS,
  emulatorStore,
  getEmulatorRegister,
  getEmulatorStatus,
  isEmulatorRunning,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { notify, report } from '~/ui/state/report';

const { ERROR, WARN, INFO } = LogLevels;
const { QEL_ANALYZER_DISCOVERY_SUCCESS, QEL_ANALYZER_DISCOVERY_NOT_STARTED, QEL_ANALYZER_DISCOVERY_FAILED } =
  DiscStatusValues;

const VOLTAGE_WARNING = 2;

const NO_FAULT = { errorCode: StatusErrorCode.NO_ERROR, lineFaultCode: DEFAULT_LINE_FAULT };

/** Follows how the running emulators are doing, and tells of each discovery once. */
export function startEmulatorStatus() {
  /** The emulators whose status has arrived since their start. */
  const known = new Set<FunctionId>();

  return joinStops([
    listenToHub({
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
          Object.assign(status, { active: false, nodeNum: NO_NODE });
          Object.assign(status.network, { discoveryStatus: QEL_ANALYZER_DISCOVERY_NOT_STARTED, ...NO_FAULT });
        });
      },
    }),
    emulatorStore.subscribe(
      ({ emulatorConnectedStatus }) => emulatorConnectedStatus,
      () => {
        for (const id of EMULATORS) if (!isEmulatorRunning(id)) known.delete(id);
      },
    ),
  ]);
}

function takeStatus(id: FunctionId, { status: node, mainStatus }: ReportedStatus) {
  const { discoveryStatus, nodeNum } = node;
  const before = getEmulatorStatus(id);
  const hasChanged = discoveryStatus !== before.network.discoveryStatus;
  const isNewlyDiscovered = hasChanged && discoveryStatus === QEL_ANALYZER_DISCOVERY_SUCCESS;
  if (isNewlyDiscovered) notify('success', id, describeDiscovery(mainStatus?.numDiscSubNodes));

  // A refused status has no pins; one of each kind that is needed gives no warning.
  const { warning = 0, txPins = 1, rxPins = 1, pdmPins = 0 } = node;
  updateEmulatorStatus(id, (status) => {
    const { network } = status;
    network.discoveryStatus = discoveryStatus;
    network.lostNodes.length = 0;
    Object.assign(network, mainStatus ? toNetwork(mainStatus) : NO_FAULT);
    Object.assign(status, { nodeNum, warning, active: node.active === 1 });
    status.warningMsg = getWarningText(status, { txPins, rxPins, pdmPins }, (warning & VOLTAGE_WARNING) !== 0);
  });
  warnOnce(id);
  logErrors(id, before);

  if (!isNewlyDiscovered) return;
  changeEmulatorRegister(id, { nodeNum });
  const { chosenNode } = getEmulatorRegister(id);
  const isThere = nodeNum === -1 && getDescribedNodes(getEmulatorStatus(id)).includes(chosenNode);
  offerNode(id, isThere ? chosenNode : nodeNum);
}

function describeDiscovery(subNodes = 0) {
  const found = subNodes > 0 ? ` ${subNodes} sub ${subNodes === 1 ? 'node' : 'nodes'} discovered.` : '';
  return `Discovery Successful!${found}`;
}

/** Of the network of a main node. The analyzer leaves out what it does not know. */
function toNetwork(reported: Partial<NonNullable<ReportedStatus['mainStatus']>>) {
  return {
    errorCode: reported.errCode ?? StatusErrorCode.NO_ERROR,
    lineFaultCode: reported.lineFaultErr ?? 0,
    lineFaultNode: reported.faultNodeNum ?? 0,
    numDiscSubNodes: reported.numDiscSubNodes ?? DEFAULT_SUBNODES,
    mainPwr: reported.mainPwr ?? 0,
    mainDevice: reported.mainDevice ?? 'UNKNOWN',
  };
}

/** Notices are gone after a night. The error of a failed discovery tells of the lost nodes too. */
function logErrors(id: FunctionId, before: EmulatorStatusRecord) {
  const known = getDiscoveryError(before, id);
  const error = getDiscoveryError(getEmulatorStatus(id), id);
  const untold = error || known ? [error] : before.network.lostNodes;
  for (const text of untold) if (text && text !== known) report(id, WARN, text, { statusBar: false });
}

/** After a discovery, whatever its outcome. A weak supply stays weak, and one notice a run says so. */
function warnOnce(id: FunctionId) {
  const { network, warning, warningMsg } = getEmulatorStatus(id);
  const isDiscoveryOver = [QEL_ANALYZER_DISCOVERY_SUCCESS, QEL_ANALYZER_DISCOVERY_FAILED].includes(
    network.discoveryStatus,
  );
  if (!isDiscoveryOver || warning === 0 || warningMsg === NO_WARNING || warningMsg === network.toldWarning) return;
  report(id, WARN, ` - ${warningMsg}`, { notice: true });
  updateEmulatorStatus(id, (status) => {
    status.network.toldWarning = warningMsg;
  });
}
