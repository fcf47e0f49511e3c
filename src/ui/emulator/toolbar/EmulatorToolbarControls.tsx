import { useState } from 'react';
import { getAnalyzerByType } from '~/shared/analyzers';
import type { EmulatorRequest } from '~/shared/emulator';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getToolbarIdName } from '~/shared/names';
import { getDeviceNameFromPart } from '~/shared/transceivers';
import { StartStop } from '~/ui/common/start/StartStop';
import { StyledDropdown, ToolbarButton, ToolbarLabel } from '~/ui/common/toolbar';
import { CvnDropdownOption2 } from '~/ui/kit/react';
import { useAppState } from '~/ui/state/application/store';
import { useDevice } from '~/ui/state/device/store';
import { isStarting } from '~/ui/state/emulator/connected-status';
import { getEmulatorFullName, useEmulatorSettings, usesNetworkFile } from '~/ui/state/emulator/settings';
import { startEmulator, stopEmulator } from '~/ui/state/emulator/start';
import { useEmulatorConnectedStatus, useEmulatorStatus } from '~/ui/state/emulator/store';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';
import { useMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { useProject } from '~/ui/state/project/store';
import styles from './EmulatorToolbar.module.css';
import { NetworkFileField, RegisterFileField } from './FileFields';
import { useNetworkFile, useRegisterFile } from './files';
import { NetworkDat } from './NetworkDat';
import {
  getEmulatorNodeNumberOptions,
  getTransceiverOptions,
  isTransceiverError,
  updateEmulateValue,
  updateTransceiverValue,
} from './node-choice';
import { checkStart } from './start-check';

/** What the emulator plays, with which files, and its start and stop. */
export function EmulatorToolbarControls({ id }: { id: FunctionId }) {
  const project = useProject().projectState;
  const device = useDevice().deviceState;
  const settings = useEmulatorSettings(id);
  const connection = useEmulatorConnectedStatus(id);
  const isRunning = connection.isConnected || isStarting(connection);
  const networkFile = useNetworkFile(id, settings, device.isConnected, isRunning);
  const registerFile = useRegisterFile(id, settings, isRunning);
  const monitor = useMonitorConnectedStatus().monitorConnectedStatus;
  const start = checkStart({
    id,
    project,
    device,
    settings,
    networkFile,
    registerFile,
    versionWarning: useAppState().versionWarning,
    isRunning,
    isStandalone: monitor.isConnected && isStandaloneMode(project),
  });

  const { vexaTransceiver, emulatorNodeNumber } = settings;
  const isMain = settings.emulatorType === EmulatorType.MAIN;
  const isDisabled = isRunning || !device.isConnected;
  const field = { id, settings, isDisabled };
  return (
    <>
      <ToolbarLabel>{getToolbarIdName(id, getAnalyzerByType(project.analyzerType), getCurrentPM(id))} </ToolbarLabel>
      <ChoiceList
        className={styles.part}
        title="Select the emulated node Vexa transceiver"
        value={vexaTransceiver}
        hasError={isTransceiverError(vexaTransceiver, id, device)}
        options={getTransceiverOptions(id, settings, device)}
        isDisabled={isDisabled}
        onChoose={(part) => updateTransceiverValue(id, part)}
      />
      <ChoiceList
        className={styles.node}
        title="Select the emulated node position in the network"
        value={emulatorNodeNumber}
        options={getEmulatorNodeNumberOptions(vexaTransceiver)}
        isDisabled={isDisabled}
        onChoose={(node) => updateEmulateValue(id, node)}
      />
      {usesNetworkFile(settings) && <NetworkFileField {...field} file={networkFile} />}
      {!isMain && <RegisterFileField {...field} file={registerFile} />}
      <StartStop
        name="emulator"
        hints={{ start: describeStart(settings), stop: `Disconnects ${getEmulatorFullName(id)}.` }}
        isStarted={connection.isConnected}
        isStartDisabled={start.isDisabled}
        reason={start.reason}
        onStart={() => startEmulator(id)}
        onStop={() => stopEmulator(id)}
      />
      {isMain && <NetworkFileSettings id={id} />}
    </>
  );
}

function ChoiceList({
  value,
  options,
  hasError = false,
  onChoose,
  ...list
}: {
  className: string | undefined;
  title: string;
  value: number | undefined;
  options: { value: string; label: string; isDisabled: boolean }[];
  hasError?: boolean;
  isDisabled: boolean;
  onChoose: (value: unknown) => void;
}) {
  return (
    <StyledDropdown
      {...list}
      aria-label={list.title}
      size="xs"
      value={String(value)}
      status={hasError ? 'error' : 'normal'}
      onChanged={({ detail }) => onChoose(detail.value)}
    >
      {options.map((option) => (
        <CvnDropdownOption2 key={option.value} size="xs" value={option.value} isDisabled={option.isDisabled}>
          {option.label}
        </CvnDropdownOption2>
      ))}
    </StyledDropdown>
  );
}

/** What a running main node has read from its network file. */
function NetworkFileSettings({ id }: { id: FunctionId }) {
  const [isOpen, setIsOpen] = useState(false);
  const isConnected = useEmulatorConnectedStatus(id).isConnected;
  const hasDatInfo = useEmulatorStatus(id).hasDatInfo;
  return (
    <div className={styles.settings}>
      <ToolbarButton size="xs" kind="tertiary" isDisabled={!isConnected || !hasDatInfo} onClick={() => setIsOpen(true)}>
        Network File Settings
      </ToolbarButton>
      <NetworkDat id={id} open={isOpen} onClose={() => setIsOpen(false)} />
    </div>
  );
}

function describeStart({ emulatorType, vexaTransceiver }: EmulatorRequest) {
  const name = getDeviceNameFromPart(vexaTransceiver);
  if (emulatorType === EmulatorType.MAIN) {
    return `Configures Analyzer as ${name} Main node and initiates discovery as per the network config file provided.`;
  }
  if (emulatorType === EmulatorType.SUB) {
    return `Configures Analyzer as ${name} Sub node to be discovered by a network host.`;
  }
  return 'Unknown emulator type. Please choose one of the options.';
}
