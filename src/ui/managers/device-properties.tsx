import { shallow } from 'zustand/shallow';
import type { ReportedNetworkConfig } from '~/shared/device';
import { AnalyzerType, FunctionId, LogLevels, ResetAction } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import { joinStops, listenToHub } from '~/ui/bridge/listen';
import { CvnButton2 } from '~/ui/kit/react';
import { checkAnyPendingChanges } from '~/ui/state/device/audio-props';
import { connectionStore } from '~/ui/state/device/connection';
import { type DeviceRecord, isProjectFor } from '~/ui/state/device/device-status';
import { readNetworkConfig } from '~/ui/state/device/network-config';
import { changeDevice, deviceStore } from '~/ui/state/device/store';
import { projectStore } from '~/ui/state/project/store';
import { report } from '~/ui/state/report';

const { AllFunction } = FunctionId;
const { ERROR, WARN, INFO } = LogLevels;

/** Follows the analyzer's audio and network settings, and compares them with what the project wants. */
export function startDeviceProperties() {
  return joinStops([
    listenToHub({
      VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_SUCCESS({ resetAfterSet, sampleRateHz, usbResolution }) {
        takeSetProperties('audio', resetAfterSet, { audioProps: { sampleRateHz, usbResolution } });
      },
      VEXA_ANALYZER_DEVICE_AUDIO_PROPS_SET_FAILURE: () => reportFailure('Failed to set device audio properties'),

      VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_SUCCESS({ resetAfterSet, allProps }) {
        takeSetProperties('network', resetAfterSet, { networkConfig: readNetworkConfig(allProps.networkConfig) });
      },
      VEXA_ANALYZER_DEVICE_ALL_PROPS_SET_FAILURE() {
        reportFailure('Failed to set device properties');
        changeDevice({ pendingNetworkConfig: deviceStore.getState().deviceState.networkConfig }); // no others wait there
      },

      VEXA_ANALYZER_DEVICE_NETWORK_CONFIG_GET_SUCCESS({ data: { rtn, config } }) {
        if (rtn === SDKCodes.QEL_SDK_SUCCESS) takeNetworkConfig(config);
      },
    }),
    deviceStore.subscribe(
      ({ deviceState }) => deviceState.isConnected,
      (isConnected) => {
        if (isConnected) notifyDeviceProjectMismatch();
      },
    ),
    projectStore.subscribe(({ isProjectOpen }) => isProjectOpen, notifyDeviceProjectMismatch),
  ]);
}

/** As the analyzer reports it while it is connected. */
export function takeNetworkConfig(config: Partial<ReportedNetworkConfig>) {
  const current = deviceStore.getState().deviceState.networkConfig;
  const reported = readNetworkConfig({ LinkStatus: current.linkStatus, ...config });
  if (shallow(current, reported)) return;
  if (current.ipMode === 'Dynamic' && reported.ipMode === 'Static') {
    const text = 'Dynamic IP assignment timed out. Reverting to previously saved static IP address.';
    report(AllFunction, INFO, text, { notice: true });
  }
  changeDevice({ networkConfig: reported });
}

/** With a reset the new settings hold, and the connection has ended. */
function takeSetProperties(kind: 'audio' | 'network', resetAfterSet: ResetAction, changes: Partial<DeviceRecord>) {
  if (resetAfterSet === ResetAction.RESET_DEVICE) {
    changeDevice({ isCommunicating: false, isConnected: false, ...changes });
    report(AllFunction, INFO, `Device ${kind} properties with reset requested.`);
  } else {
    if (changes.audioProps) changeDevice({ savedAudioProps: changes.audioProps });
    report(AllFunction, INFO, `Device ${kind} properties saved. They apply after the next reset.`);
  }
}

function reportFailure(text: string) {
  changeDevice({ isCommunicating: false });
  report(AllFunction, ERROR, text);
}

function notifyDeviceProjectMismatch() {
  const { deviceState } = deviceStore.getState();
  const { isConnected, analyzerType, audioProps } = deviceState;
  const project = projectStore.getState();
  if (!isConnected || !project.isProjectOpen || analyzerType === AnalyzerType.VexaA_10) return;
  if (!isProjectFor(deviceState, project.projectState)) return;
  if (!checkAnyPendingChanges(project.projectState.deviceProjectInfo, audioProps)) return;
  report(AllFunction, WARN, "Device reset required: project USB settings don't match your device.", {
    notice: true,
    content: (
      <CvnButton2 size="sm" kind="tertiary" onClick={showAudioSettings}>
        Audio Settings
      </CvnButton2>
    ),
  });
}

function showAudioSettings() {
  if (deviceStore.getState().deviceState.isConnected) connectionStore.setState({ shownProperties: 'audio' });
}
