import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { AudioStream } from '~/shared/audio';
import { getStreamOptions, type StreamOption } from '~/shared/audio-streams';
import { AudioFunctionType, type FunctionId, NetworkType } from '~/shared/enums';
import { getNetworkType } from '~/shared/transceivers';
import { MAX_LOOPBACK_VEXA1, MAX_LOOPBACK_VEXA2, MAX_STREAMS_VEXA2 } from '~/shared/ui-constants';
import { useReportedStreams } from '~/ui/audio/function';
import { myEnv } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { CvnModalWrapper, VexaModal, VexaModalBar, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { CvnButton2, CvnCheckbox2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import type { AudioLoopbackStreamInfo } from '~/ui/state/audio/controls-record';
import { type AudioControlsStatus, useAudioControls } from '~/ui/state/audio/controls-status';
import { deviceStore } from '~/ui/state/device/store';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import styles from './AudioControlsLoopbackDialog.module.css';
import {
  addLoopback,
  CONTROLS_TAG,
  chooseSink,
  chooseSource,
  removeLoopback,
  restoreFirstRow,
} from './loopback-changes';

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
  const controls = useAudioControls(id, SourceAudioData);
  const sinks = useReportedStreams(id, SinkAudioData);
  const sources = useReportedStreams(id, SourceAudioData);
  const maxLoopbacks = getMaxLoopback(useEmulatorSettings(id).vexaTransceiver);
  const [hideUsedStreams, setHideUsedStreams] = useState(false);
  const [error, setError] = useLoopbackError(id);
  if (!open) return null;

  function close() {
    restoreFirstRow(id);
    setError('');
    onClose();
  }

  const rows = controls.getLoopbackStreams();
  const isFull = rows.length >= Math.min(maxLoopbacks, sources.streams.length);
  const sinkOptions = getStreamOptions(sinks.streams, sinks.aliases);
  const sourceOptions = getStreamOptions(sources.streams, sources.aliases);
  const addButton = (
    <span title={rows.length === sources.streams.length ? 'No more streams available' : ''}>
      <CvnButton2 kind="secondary" size="sm" title="Add Loopback" isDisabled={isFull} onClick={() => addLoopback(id)}>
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
                <div key={row.numId} className={styles.loopback}>
                  <StreamList
                    label={`Sink of loopback ${row.numId}`}
                    value={row.sinkId}
                    name={findName(sinks.streams, row.sinkId)}
                    options={sinkOptions}
                    onChoose={({ value }) => chooseSink(id, position, value)}
                  />
                  <CvnIcon2 name="arrow-right-m" />
                  <StreamList
                    label={`Source of loopback ${row.numId}`}
                    value={row.sourceId}
                    name={findName(sources.streams, row.sourceId)}
                    options={getStreams(controls, row, sourceOptions, hideUsedStreams)}
                    onChoose={({ value, text }) => chooseSource(id, position, value, text)}
                  />
                  <CvnButton2
                    kind="ghost"
                    size="xs"
                    isIconOnly
                    title="Delete loopback"
                    onClick={() => removeLoopback(id, position)}
                  >
                    <CvnIcon2 name="delete-m" role="img" aria-label="Delete loopback" />
                  </CvnButton2>
                  <CvnButton2
                    kind="ghost"
                    size="xs"
                    isIconOnly
                    title={'Duplicate loopback \nSource stream cannot be duplicated because it is already in use'}
                    isDisabled={isFull}
                    onClick={() => addLoopback(id, position)}
                  >
                    <CvnIcon2 name="copy-m" role="img" aria-label="Duplicate loopback" />
                  </CvnButton2>
                </div>
              ))}
            </div>
            {error && (
              <div role="alert" className={styles.error}>
                {error}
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
  value,
  name,
  options,
  onChoose,
}: {
  label: string;
  value: number;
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

/** Why the analyzer refused the loopbacks, until it runs some or the dialog is closed. */
function useLoopbackError(id: FunctionId) {
  const [error, setError] = useState('');
  useEffect(
    () =>
      listenToHub({
        VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED(answer) {
          if (answer.id === id) setError('');
        },
        VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED(answer) {
          if (answer.id === id) setError(deviceStore.getState().statusText);
        },
      }),
    [id],
  );
  return [error, setError] as const;
}

/** What a loopback can feed: a source takes one use at a time. */
function getStreams(
  controls: AudioControlsStatus,
  { sourceId }: AudioLoopbackStreamInfo,
  options: readonly StreamOption[],
  hideUsedStreams: boolean,
): StreamOption[] {
  const isTaken = (streamId: number) =>
    controls.isStreamDisabled(streamId, CONTROLS_TAG) ||
    (streamId !== sourceId && controls.isUserSelectedStreamDisabled(streamId));
  const offered = options
    .map((option) => ({
      ...option,
      disabled: isTaken(option.value),
      title: controls.getUserStreamTitle(option.value) || option.text,
    }))
    .filter(({ disabled }) => !(hideUsedStreams && disabled));
  const [none, ...others] = offered;
  return hideUsedStreams && others.length === 0 ? [{ ...none!, text: 'No unused streams' }] : offered;
}

function findName(streams: readonly AudioStream[], wanted: number) {
  return streams.find(({ streamId }) => streamId === wanted)?.name ?? 'Unknown Stream';
}

/** How many loopbacks an emulator with this part can have. */
function getMaxLoopback(part: Parameters<typeof getNetworkType>[0]) {
  const generation = getNetworkType(part);
  if (generation === NetworkType.Vexa_10) return MAX_LOOPBACK_VEXA1;
  const isUnlimited = generation === NetworkType.Vexa_20 && myEnv.ALLOW_UNLIMITED_LOOPBACK === 'true';
  return isUnlimited ? MAX_STREAMS_VEXA2 : MAX_LOOPBACK_VEXA2;
}
