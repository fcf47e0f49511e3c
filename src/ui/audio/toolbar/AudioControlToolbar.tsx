import { useState } from 'react';
import { useStore } from 'zustand';
import { getAnalyzerByType } from '~/shared/analyzers';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { isMonitor } from '~/shared/names';
import { AudioTableType, VerticalSelectedRoute } from '~/shared/ui-constants';
import { useAudioTableType } from '~/ui/audio/AudioTrafficChips';
import { useIsConnected } from '~/ui/audio/function';
import { AudioControlsLoopbackDialog } from '~/ui/audio/loopback/AudioControlsLoopbackDialog';
import { TestTonesDialog } from '~/ui/audio/tones/TestTonesDialog';
import { InfoIcon } from '~/ui/common/toolbar';
import { CVNPortalMultiTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnSegmentedButton2, CvnSegmentedControl2 } from '~/ui/kit/react';
import { useAudioSide } from '~/ui/state/audio/store';
import { getUses, ROUTES } from '~/ui/state/audio/uses';
import { setVerticalSelectedRoute, useVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';
import { projectStore } from '~/ui/state/project/store';
import { AudioFileControls } from './AudioFileControls';
import { hasFileControls } from './file-state';
import { LineVolumeControl } from './LineVolumeControl';
import styles from './toolbar.module.css';

const { LINE, FILE, NONE } = VerticalSelectedRoute;

/**
 * What can be set for the audio of a running function, beyond the streams that it puts on routes. Above the level bars of an
 * emulator, volume and file have a place of their own for each side.
 */
export function AudioControlToolbar({ id, side }: { id: FunctionId; side: AudioFunctionType }) {
  const isVertical = useAudioTableType(id) === AudioTableType.VERTICAL;
  const selectedRoute = useVerticalSelectedRoute(id);
  const audio = useAudioSide(id, side);
  if (!useIsConnected(id)) return null;

  const isShown = (route: VerticalSelectedRoute) => !isVertical || (isMonitor(id) && selectedRoute === route);
  return (
    <>
      {!isVertical && side === AudioFunctionType.SourceAudioData && <SourceButtons id={id} />}
      {isVertical && <RouteSelector id={id} selectedRoute={selectedRoute} />}
      {isShown(LINE) && getUses(audio, RouteTypes.LINE_IN_OUT).length > 0 && <LineVolumeControl id={id} side={side} />}
      {isShown(FILE) && hasFileControls(audio) && <AudioFileControls id={id} side={side} />}
    </>
  );
}

/** The dialogs go with the buttons when the emulator stops. */
function SourceButtons({ id }: { id: FunctionId }) {
  const [dialog, setDialog] = useState<'tones' | 'loopback'>();
  const close = () => setDialog(undefined);
  return (
    <div className={styles.section}>
      <CvnButton2 kind="tertiary" size="xs" title="Test Tones" onClick={() => setDialog('tones')}>
        Test Tone
      </CvnButton2>
      <CvnButton2 kind="tertiary" size="xs" title="Loopback" onClick={() => setDialog('loopback')}>
        Loopback
      </CvnButton2>
      <TestTonesDialog id={id} open={dialog === 'tones'} onClose={close} />
      <AudioControlsLoopbackDialog id={id} open={dialog === 'loopback'} onClose={close} />
    </div>
  );
}

const HELP = [
  'Select a route and click on streams to assign or remove them to that route.',
  'Channels are assigned automatically to the next available one.',
  'Channels can be modified in Audio Interfaces - Edit Channels.',
];

/** The route that a click on a level bar is about. */
function RouteSelector({ id, selectedRoute }: { id: FunctionId; selectedRoute: VerticalSelectedRoute }) {
  const analyzerType = useStore(projectStore, ({ projectState }) => projectState.analyzerType);
  const { routesSupported } = getAnalyzerByType(analyzerType);
  const helpId = `audio-route-selector-info-${id}`;
  return (
    <div className={styles.section}>
      Assign/Remove:
      <InfoIcon id={helpId} role="img" aria-label="About routes" />
      <CVNPortalMultiTooltip triggerId={helpId} placement="bottom-start" tooltipString={HELP.join('\n')} />
      <CvnSegmentedControl2
        value={selectedRoute}
        onSegmentChanged={({ detail }) => setVerticalSelectedRoute(id, detail.value as VerticalSelectedRoute)}
      >
        {ROUTES.filter(({ key }) => routesSupported[key]).map(({ key, label }) => (
          <CvnSegmentedButton2 key={key} value={key} size="xs" title={label}>
            {label}
          </CvnSegmentedButton2>
        ))}
        <CvnSegmentedButton2 value={NONE} size="xs" title="No route selected">
          None
        </CvnSegmentedButton2>
      </CvnSegmentedControl2>
    </div>
  );
}
