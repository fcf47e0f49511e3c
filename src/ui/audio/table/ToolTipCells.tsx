import { useStore } from 'zustand';
import type { AudioStream } from '~/shared/audio';
import { useTransceiver } from '~/ui/audio/function';
import { InfoIcon } from '~/ui/common/toolbar';
import { CVNPortalMultiTooltip } from '~/ui/common/tooltips';
import { useStandaloneMode } from '~/ui/state/monitor/standalone';
import { monitorStore } from '~/ui/state/monitor/store';
import { describeStream } from './stream-details';

/** An icon that tells more about the stream than its row has room for. */
export function ToolTipCells({ stream }: { stream: AudioStream }) {
  const names = useStore(monitorStore, ({ monitorConnectedStatus }) => monitorConnectedStatus);
  const isStandalone = useStandaloneMode();
  const { networkType } = useTransceiver(stream.functionId);
  const lines = describeStream(stream, { networkType, names, isStandalone });
  if (lines.length === 0) return null;
  const id = `audio-controls-info-icon-${stream.functionId}-${stream.audioFunctionId}-${stream.streamHandle}`;
  return (
    <>
      <InfoIcon id={id} role="img" aria-label={`Details of ${stream.name}`} />
      <CVNPortalMultiTooltip triggerId={id} placement="right" tooltipString={lines.join('\n')} />
    </>
  );
}
