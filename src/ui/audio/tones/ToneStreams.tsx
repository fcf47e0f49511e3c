import { type ReactNode, type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { MAX_TONE_STREAMS } from '~/shared/ui-constants';
import { useAudioStreams } from '~/ui/audio/function';
import { Checkbox } from '~/ui/common/form';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnIcon2 } from '~/ui/kit/react';
import type { AudioSide, Tone } from '~/ui/state/audio/store';
import { findFeed } from '~/ui/state/audio/uses';
import styles from './ToneStreams.module.css';
import { isStreamTaken, type ToneChoice } from './tone-rules';

const LONGEST_SUMMARY = 20;
const CUT_SUMMARY = 16;

/** Says which streams a tone is to play into, and unfolds into a list of all. */
export function ToneStreams({
  id,
  audio,
  choices,
  position,
  hideUsedStreams,
  isOpen,
  onToggle,
  onChange,
}: {
  id: FunctionId;
  audio: AudioSide;
  /** Of all tones; a stream can be in one only. */
  choices: readonly ToneChoice[];
  position: number;
  hideUsedStreams: boolean;
  isOpen: boolean;
  onToggle: () => void;
  onChange: (streams: Tone['streams']) => void;
}) {
  const streams = useAudioStreams(id, AudioFunctionType.SourceAudioData);
  const chosen = choices[position]!.streams;
  const options = streams.map((stream) => ({
    ...stream,
    isChecked: chosen.some(({ streamId }) => streamId === stream.streamId),
    isTaken: isStreamTaken(audio, choices, position, stream.streamId),
    feed: findFeed(audio, stream.streamId),
  }));
  const free = options.filter(({ isTaken }) => !isTaken);
  const isAny = chosen.length > 0;
  const summary = describe();
  const isCut = summary.length > LONGEST_SUMMARY;

  function describe() {
    const [first] = chosen;
    if (!first) return 'No Streams';
    if (chosen.length > 1) return `${chosen.length} Streams`;
    return audio.streams.find(({ streamId }) => streamId === first.streamId)?.name ?? 'Unknown Stream';
  }

  function tickAll() {
    onChange(isAny ? [] : free.slice(0, MAX_TONE_STREAMS).map(pick));
  }

  const title = useRef<HTMLButtonElement>(null);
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
        <button ref={title} type="button" aria-expanded={isOpen} onClick={onToggle}>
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
        <StreamList title={title} onClose={onToggle}>
          {options
            .filter(({ isTaken }) => !(hideUsedStreams && isTaken))
            .map(({ name, isChecked, isTaken, feed, ...stream }) => (
              <div key={stream.streamId} id={`tone-stream-${key}-${stream.streamId}`} title={name}>
                <Checkbox
                  label={name}
                  checked={isChecked}
                  disabled={isTaken}
                  onChange={(isTicked) =>
                    onChange(
                      isTicked
                        ? [...chosen, pick(stream)].sort((a, b) => a.streamId - b.streamId)
                        : chosen.filter((each) => each.streamId !== stream.streamId),
                    )
                  }
                />
                {feed && (
                  <CVNPortalTooltip triggerId={`tone-stream-${key}-${stream.streamId}`} placement="bottom">
                    {`Used by ${feed}`}
                  </CVNPortalTooltip>
                )}
              </div>
            ))}
        </StreamList>
      )}
    </>
  );
}

/** Escape closes it from anywhere in the dialog. */
function StreamList({
  title,
  onClose,
  children,
}: {
  title: RefObject<HTMLElement | null>;
  onClose: () => void;
  children: ReactNode;
}) {
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    list.current!.scrollIntoView(); // another list may have folded above this one, and left the view amid it
  }, []);
  useEffect(() => {
    const closeAtEscape = (press: KeyboardEvent) => {
      // A list of tone types that is open too takes the key first.
      if (press.key !== 'Escape' || press.defaultPrevented) return;
      press.preventDefault(); // the dialog around it stays open
      if (list.current!.contains(document.activeElement)) title.current!.focus();
      onClose();
    };
    document.addEventListener('keydown', closeAtEscape);
    return () => document.removeEventListener('keydown', closeAtEscape);
  }, [title, onClose]);
  return (
    <div ref={list} className={styles.list}>
      {children}
    </div>
  );
}

function pick({ streamId, streamHandle }: Tone['streams'][number]) {
  return { streamId, streamHandle };
}
