import { produce } from 'immer';
import { getAnalyzerByType } from '~/shared/analyzers';
import type { EmulatorRequest } from '~/shared/emulator';
import { AnalyzerType, EmulatorType, type FunctionId, NetworkType } from '~/shared/enums';
import { MAIN_NODE } from '~/shared/names';
import {
  getNetworkType,
  getTransceiverFromPart,
  type PartNumber,
  supportsEmulatedData,
  Transceivers,
} from '~/shared/transceivers';
import { type DeviceRecord, getConnectedModule } from '~/ui/state/device/device-status';
import { updateEmulatorSettings } from '~/ui/state/emulator/settings';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { findPage, PAGES } from '~/ui/state/project/pages';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { projectStore } from '~/ui/state/project/store';

/** Which node of a network the emulator plays: the part, and its place. */

const { MAIN, SUB } = EmulatorType;

export function getTransceiverOptions(id: FunctionId, { powerMode }: EmulatorRequest, device: DeviceRecord) {
  return Transceivers.map((part) => ({
    value: String(part.partNumber),
    label: part.displayName,
    isDisabled: isTransceiverError(part.partNumber, id, device) || part.powerMode !== powerMode,
  }));
}

/** The connected analyzer has no emulator, or one of another generation of the bus than the part. */
export function isTransceiverError(part: PartNumber | undefined, id: FunctionId, device: DeviceRecord) {
  if (!device.isConnected) return false;
  if (getAnalyzerByType(device.analyzerType).emulatorSupported.length === 0) return true;
  const isFirstGeneration = (each: PartNumber | undefined) => getNetworkType(each) === NetworkType.Vexa_10;
  const modulePart = getConnectedModule(device, getCurrentPM(id)).Transceiver;
  const isAnalyzerFirst = device.analyzerType === AnalyzerType.VexaA_10 || isFirstGeneration(modulePart);
  return isAnalyzerFirst !== isFirstGeneration(part);
}

export function getEmulatorNodeNumberOptions(part: PartNumber | undefined) {
  const { maxSubNodeCount, emuTypeSupported } = getTransceiverFromPart(part);
  const isDisabled = (role: EmulatorType) => !emuTypeSupported.includes(role);
  const subNodes = Array.from({ length: maxSubNodeCount }, (_, node) => ({
    value: String(node),
    label: `Sub ${node}`,
    isDisabled: isDisabled(SUB),
  }));
  return [{ value: String(MAIN_NODE), label: 'Main', isDisabled: isDisabled(MAIN) }, ...subNodes];
}

export function updateEmulateValue(id: FunctionId, option: unknown) {
  const node = Number.parseInt(String(option), 10);
  if (!Number.isNaN(node)) updateEmulatorSettings(id, placeAt(node));
}

/** A part that can't play the chosen node gets one that it can play. */
export function updateTransceiverValue(id: FunctionId, option: unknown) {
  const part = Number.parseInt(String(option), 10);
  if (Number.isNaN(part)) return;
  const { emuTypeSupported, maxSubNodeCount } = getTransceiverFromPart(part);
  projectStore.getState().setProjectState(
    produce((project) => {
      const settings = project.emulatorDevice[getEmulatorIndex(id)];
      if (!settings) return;
      settings.vexaTransceiver = part;
      if (!emuTypeSupported.includes(settings.emulatorType)) {
        Object.assign(settings, placeAt(emuTypeSupported.includes(MAIN) ? MAIN_NODE : 0));
      } else if (settings.emulatorNodeNumber >= maxSubNodeCount) {
        Object.assign(settings, placeAt(0));
      }

      const { feature, view } = PAGES[project.activePage];
      if (view === 'data' && !supportsEmulatedData(part)) {
        project.activePage = findPage((page) => page.feature === feature && page.view === 'device');
      }
    }),
  );
}

function placeAt(emulatorNodeNumber: number) {
  return { emulatorNodeNumber, emulatorType: emulatorNodeNumber === MAIN_NODE ? MAIN : SUB };
}
