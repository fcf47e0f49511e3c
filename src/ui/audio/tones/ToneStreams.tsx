import { getStreamOptions, MaxRouteChannel } from '~/shared/audio-streams';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { useReportedStreams } from '~/ui/audio/function';
import { Checkbox } from '~/ui/common/form';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnIcon2 } from '~/ui/kit/react';
import type { AudioStreamInfo } from '~/ui/state/audio/controls-record';
import type { AudioControlsStatus } from '~/ui/state/audio/controls-status';
import styles from './ToneStreams.module.css';
import { isStreamTaken, type ToneChoice, toToneStream } from './tone-rules';

const LONGEST_SUMMARY = 20;
const CUT_SUMMARY = 16;

/** Says which streams a tone is to play into, and unfolds into a list of all. */
export function ToneStreams({
  id,
  controls,
  choices,
  position,
  hideUsedStreams,
  isOpen,
  onToggle,
  onChange,
}: {
  id: FunctionId;
  controls: AudioControlsStatus;
  /** Of all tones; a stream can be in one only. */
  choices: readonly ToneChoice[];
  position: number;
  hideUsedStreams: boolean;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (streams: AudioStreamInfo[]) => void;
}) {
  const { streams, aliases } = useReportedStreams(id, AudioFunctionType.SourceAudioData);
  const chosen = choices[position]!.streams;
  const options = getStreamOptions(streams, aliases)
    .filter(({ value }) => value !== -1)
    .map(({ value: streamId, text }) => ({
      streamId,
      text,
      stream: streams.find((each) => each.streamId === streamId)!,
      isChecked: chosen.some((each) => each.streamId === streamId),
      isTaken: isStreamTaken(controls, choices, position, streamId),
    }));
  const free = options.filter(({ isTaken }) => !isTaken);
  const isAny = chosen.length > 0;
  const summary = describe();
  const isCut = summary.length > LONGEST_SUMMARY;

  function describe() {
    const [first] = chosen;
    if (!first) return 'No Streams';
    if (chosen.length > 1) return `${chosen.length} Streams`;
    return streams.find(({ streamId }) => streamId === first.streamId)?.name ?? 'Unknown Stream';
  }

  function tickAll() {
    onChange(isAny ? [] : free.slice(0, MaxRouteChannel.TESTTONE).map(({ stream }) => toToneStream(stream)));
  }

  const key = `${id}-${position}`;
  return (
    <>
      <div id={`tone-streams-${key}`} className={styles.title}>
        <Checkbox
          aria-label="All streams"
          checked={isAny}
          indeterminate={isAny && free.some(({ isChecked }) => !isChecked)}
          disabled={!isAny && free.length === 0}
          onChange={tickAll}
        />
        <button type="button" aria-expanded={isOpen} onClick={onToggle}>
          <span>{isCut ? `${summary.slice(0, CUT_SUMMARY)}...` : summary}</span>
          <CvnIcon2 name={isOpen ? 'chevron-up-s' : 'chevron-down-s'} />
        </button>
      </div>
      {isCut && (
        <CVNPortalTooltip triggerId={`tone-streams-${key}`} placement="top">
          {summary}
        </CVNPortalTooltip>
      )}
      {isOpen && (
        <div className={styles.list}>
          {options
            .filter(({ isTaken }) => !(hideUsedStreams && isTaken))
            .map(({ streamId, text, stream, isChecked, isTaken }) => (
              <div key={streamId} id={`tone-stream-${key}-${streamId}`} title={text}>
                <Checkbox
                  label={text}
                  checked={isChecked}
                  disabled={isTaken}
                  onChange={(isTicked) =>
                    onChange(
                      isTicked
                        ? [...chosen, toToneStream(stream)].sort((a, b) => a.streamId - b.streamId)
                        : chosen.filter((each) => each.streamId !== streamId),
                    )
                  }
                />
                {controls.isUserSelectedStreamDisabled(streamId) && (
                  <CVNPortalTooltip triggerId={`tone-stream-${key}-${streamId}`} placement="bottom">
                    {controls.getUserStreamTitle(streamId)}
                  </CVNPortalTooltip>
                )}
              </div>
            ))}
        </div>
      )}
    </>
  );
}
