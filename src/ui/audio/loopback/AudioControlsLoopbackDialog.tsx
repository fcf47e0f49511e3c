import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { AudioStream } from '~/shared/audio';
import { getStreamOptions, type StreamOption } from '~/shared/audio-streams';
import { AudioFunctionType, type FunctionId, NetworkType } from '~/shared/enums';
import { areArraysEqual } from '~/shared/lists';
import { getNetworkType } from '~/shared/transceivers';
import { MAX_LOOPBACK_VEXA1, MAX_LOOPBACK_VEXA2, MAX_STREAMS_VEXA2 } from '~/shared/ui-constants';
import { useAudioStreams } from '~/ui/audio/function';
import { myEnv } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { CvnModalWrapper, VexaModal, VexaModalBar, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnCheckbox2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import { type AudioSide, changeAudioSide, getAudioSide, type Loopback, useAudioSide } from '~/ui/state/audio/store';
import { LOOPBACKS_REFUSED, requestLoopbacks } from '~/ui/state/audio/tone-request';
import { findFeed, isCompleteLoopback } from '~/ui/state/audio/uses';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import styles from './AudioControlsLoopbackDialog.module.css';

const { SinkAudioData, SourceAudioData } = AudioFunctionType;

/** Leads sink streams of an emulator back into its source streams. */
export function AudioControlsLoopbackDialog({
  id,
  open,
  onClose,
}: {
  id: FunctionId;
  open: boolean;
  onClose: () => void;
}) {
  const audio = useAudioSide(id, SourceAudioData);
  const sinks = useAudioStreams(id, SinkAudioData);
  const sources = useAudioStreams(id, SourceAudioData);
  const maxLoopbacks = getMaxLoopback(useEmulatorSettings(id).vexaTransceiver);
  const [hideUsedStreams, setHideUsedStreams] = useState(false);
  const [isRefused, setIsRefused] = useRefusal(id);
  if (!open) return null;

  const rows = audio.loopbacks;
  const choose = (position: number, streamId: number, changes: Loopback) =>
    setLoopbacks(id, rows.with(position, streamId === -1 ? {} : { ...rows[position], ...changes }));

  function close() {
    if (rows.length === 0) setLoopbacks(id, [{}]); // there is always one to begin with
    setIsRefused(false);
    onClose();
  }

  const isFull = rows.length >= Math.min(maxLoopbacks, sources.length);
  const sinkOptions = getStreamOptions(sinks);
  const sourceOptions = getStreamOptions(sources);
  const addButton = (
    <span title={rows.length === sources.length ? 'No more streams available' : ''}>
      <CvnButton2
        kind="secondary"
        size="sm"
        title="Add Loopback"
        isDisabled={isFull}
        onClick={() => setLoopbacks(id, [...rows, {}])}
      >
        Add Loopback
      </CvnButton2>
    </span>
  );
  return (
    <CvnModalWrapper width="714px" height="409px">
      <VexaModal isOpen density="medium" onModalCloseRequest={close}>
        <VexaModalHeader slot="modal-header" density="medium" heading="Loopback" />
        {rows.length > 0 ? (
          <>
            <VexaModalBar>
              {addButton}
              <CvnCheckbox2
                size="sm"
                label="Hide used source streams"
                isChecked={hideUsedStreams}
                onChanged={({ detail }) => setHideUsedStreams(detail.checked)}
              />
            </VexaModalBar>
            <div className={styles.loopbacks}>
              <b>From Sink Streams</b>
              <b className={styles.to}>To Source Streams</b>
              {rows.map((row, position) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: loopbacks go by their place
                <div key={position} className={styles.loopback}>
                  <StreamList
                    label={`Sink of loopback ${position + 1}`}
                    value={row.sinkId}
                    name={findName(sinks, row.sinkId)}
                    options={sinkOptions}
                    onChoose={({ value }) => choose(position, value, { sinkId: value })}
                  />
                  <CvnIcon2 name="arrow-right-m" />
                  <StreamList
                    label={`Source of loopback ${position + 1}`}
                    value={row.sourceId}
                    name={findName(sources, row.sourceId)}
                    options={getStreams(audio, row, sourceOptions, hideUsedStreams)}
                    onChoose={({ value }) => choose(position, value, { sourceId: value })}
                  />
                  <CvnButton2
                    kind="ghost"
                    size="xs"
                    isIconOnly
                    title="Delete loopback"
                    onClick={() => setLoopbacks(id, rows.toSpliced(position, 1))}
                  >
                    <CvnIcon2 name="delete-m" role="img" aria-label="Delete loopback" />
                  </CvnButton2>
                  <CvnButton2
                    kind="ghost"
                    size="xs"
                    isIconOnly
                    title={'Duplicate loopback \nSource stream cannot be duplicated because it is already in use'}
                    isDisabled={isFull}
                    onClick={() => setLoopbacks(id, [...rows, { sinkId: row.sinkId }])}
                  >
                    <CvnIcon2 name="copy-m" role="img" aria-label="Duplicate loopback" />
                  </CvnButton2>
                </div>
              ))}
            </div>
            {isRefused && (
              <div role="alert" className={styles.error}>
                {LOOPBACKS_REFUSED}
              </div>
            )}
          </>
        ) : (
          <div className={styles.empty}>
            {addButton}
            <span>
              Click the <b>Add Loopback</b> button to add a new loopback.
            </span>
          </div>
        )}
        <VexaModalFooter slot="modal-footer">
          <CvnButton2 kind="tertiary" onClick={close}>
            Close
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

function StreamList({
  label,
  value = -1,
  name,
  options,
  onChoose,
}: {
  label: string;
  value?: number;
  name: string;
  options: readonly StreamOption[];
  onChoose: (option: StreamOption) => void;
}) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <CvnDropdown2
      aria-label={label}
      size="sm"
      forcePlacement="bottom"
      title={name}
      value={value}
      selectedText={options.find((option) => option.value === value)?.text}
      onToggled={({ detail }) => {
        if (detail.isActive)
          flushSync(() => setIsOpen(true)); // the keyboard goes on to the options at once
        else setIsOpen(false);
      }}
      onChanged={({ detail }) => onChoose(options.find((option) => option.value === detail.value)!)}
    >
      {/* With a hundred loopbacks of a hundred streams each, all lists together would take seconds to draw. */}
      {isOpen &&
        options.map((option) => (
          <CvnDropdownOption2 key={option.key} size="sm" value={option.value} isDisabled={option.disabled}>
            <span title={option.title}>{option.text}</span>
          </CvnDropdownOption2>
        ))}
    </CvnDropdown2>
  );
}

/** Whether the analyzer has refused the loopbacks, until it runs some or the dialog is closed. */
function useRefusal(id: FunctionId) {
  const [isRefused, setIsRefused] = useState(false);
  useEffect(
    () =>
      listenToHub({
        VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED(answer) {
          if (answer.id === id) setIsRefused(false);
        },
        VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED(answer) {
          if (answer.id === id) setIsRefused(true);
        },
      }),
    [id],
  );
  return [isRefused, setIsRefused] as const;
}

/** What a loopback can feed: a source takes one use at a time. */
function getStreams(
  audio: AudioSide,
  { sourceId }: Loopback,
  options: readonly StreamOption[],
  hideUsedStreams: boolean,
): StreamOption[] {
  const offered = options
    .map((option) => {
      const feed = findFeed(audio, option.value);
      const isFree = feed === undefined || (feed === 'Loopback' && option.value === sourceId);
      return { ...option, disabled: !isFree, title: feed ? `Used by ${feed}` : option.text };
    })
    .filter(({ disabled }) => !(hideUsedStreams && disabled));
  const [none, ...others] = offered;
  return hideUsedStreams && others.length === 0 ? [{ ...none!, text: 'No unused streams' }] : offered;
}

function findName(streams: readonly AudioStream[], wanted?: number) {
  return streams.find(({ streamId }) => streamId === wanted)?.name ?? 'Unknown Stream';
}

/**
 * Every change takes effect at once: where it completes, alters or removes a pair, the analyzer gets the whole set again. The same
 * pairs again must not interrupt what is heard.
 */
function setLoopbacks(id: FunctionId, loopbacks: Loopback[]) {
  const before = getAudioSide(id, SourceAudioData).loopbacks.filter(isCompleteLoopback);
  changeAudioSide(id, SourceAudioData, { loopbacks });
  if (!areArraysEqual(before, loopbacks.filter(isCompleteLoopback))) requestLoopbacks(id);
}

/** How many loopbacks an emulator with this part can have. */
function getMaxLoopback(part: Parameters<typeof getNetworkType>[0]) {
  const generation = getNetworkType(part);
  if (generation === NetworkType.Vexa_10) return MAX_LOOPBACK_VEXA1;
  const isUnlimited = generation === NetworkType.Vexa_20 && myEnv.ALLOW_UNLIMITED_LOOPBACK === 'true';
  return isUnlimited ? MAX_STREAMS_VEXA2 : MAX_LOOPBACK_VEXA2;
}
