import { useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { StartStop } from '~/ui/common/start/StartStop';
import { ToolbarLabel } from '~/ui/common/toolbar';
import { startVexaA2EventDataTraffic, stopVexaA2EventDataTraffic } from '~/ui/monitor/capture';
import { hasModes } from '~/ui/monitor/mode';
import { getMonPartNumber, getMonToolbarName } from '~/ui/monitor/monitor-part';
import { useNetworkFile } from '~/ui/monitor/network-file';
import { EraseCard } from '~/ui/monitor/standalone/EraseCard';
import { startPlayback, stopPlayback } from '~/ui/monitor/standalone/playback';
import { checkEnableSwitch, isPlayButtonDisabled } from '~/ui/monitor/standalone/rules';
import { StandaloneCard } from '~/ui/monitor/standalone/StandaloneCard';
import { StandaloneControls } from '~/ui/monitor/standalone/StandaloneControls';
import { TriggerButtons } from '~/ui/monitor/standalone/TriggerButtons';
import { checkStart } from '~/ui/monitor/start-check';
import { type ToolbarState, useToolbarState } from '~/ui/monitor/toolbar-state';
import { isStandaloneMode } from '~/ui/state/monitor/standalone';
import { ModeList } from './ModeList';
import styles from './MonitorToolbar.module.css';
import { NetworkFileField } from './NetworkFileField';
import { NodePositionList } from './NodePositionList';

const MONITOR = {
  name: 'monitor',
  hints: {
    start: 'Start capturing audio and event traffic data.',
    stop: 'Stop capturing audio and event traffic data.',
  },
};

export function MonitorToolbarControls({ id }: { id: FunctionId }) {
  const { judgeAgain, ...networkFile } = useNetworkFile(id);
  const state = useToolbarState(networkFile);
  const [isCardShown, setIsCardShown] = useState(false);

  const part = getTransceiverFromPart(getMonPartNumber(state));
  const usesNetworkFile = part.monitorCfgNeeded || part.supportsJsonNames;
  const isStandalone = isStandaloneMode(state.project);
  const name = getMonToolbarName(id, state);
  const start = checkStart(state);
  const enableSwitch = checkEnableSwitch(state, start.reason);

  return (
    <>
      {name && <ToolbarLabel className={styles.name}>{name}</ToolbarLabel>}
      {usesNetworkFile && <NetworkFileField state={state} onChooseAgain={judgeAgain} />}
      {hasModes(state, part) && <ModeList state={state} />}
      {usesNetworkFile && !isStandalone && <NodePositionList state={state} />}
      {isStandalone ? (
        <>
          <StandaloneControls
            state={state}
            isSwitchDisabled={enableSwitch.isDisabled}
            onShowCard={() => setIsCardShown(true)}
          />
          <StartStop
            {...MONITOR}
            isStarted={isStarted(state)}
            isStartDisabled={isPlayButtonDisabled(state)}
            reason={start.reason && enableSwitch.reason}
            onStart={startPlayback}
            onStop={stopPlayback}
          />
          <TriggerButtons isDisabled={isPlayButtonDisabled(state)} />
        </>
      ) : (
        <StartStop
          {...MONITOR}
          isStarted={isStarted(state)}
          isStartDisabled={start.isDisabled}
          reason={start.reason}
          onStart={() => startVexaA2EventDataTraffic(id)}
          onStop={() => stopVexaA2EventDataTraffic(id)}
        />
      )}
      <EraseCard state={state} />
      <StandaloneCard open={isCardShown} onClose={() => setIsCardShown(false)} />
    </>
  );
}

/** Captures, or plays back a session of the card; and no request is on its way. */
function isStarted({ project, connection, standalone }: ToolbarState) {
  const { isConnected, isCommunicating, isCapturing } = connection;
  return (
    isConnected &&
    !isCommunicating &&
    isCapturing &&
    !(isStandaloneMode(project) && standalone.currSession.sessionNum === -1)
  );
}
