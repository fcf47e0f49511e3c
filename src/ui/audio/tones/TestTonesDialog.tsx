import { type ReactNode, useRef, useState } from 'react';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import {
  MAX_TESTTONE,
  MAX_TONE_GAIN_DB,
  MIN_TONE_GAIN_DB,
  ToneFreqMax,
  ToneFreqMin,
  ToneTypes,
  ToneTypeValue,
} from '~/shared/ui-constants';
import { useAudioStreams } from '~/ui/audio/function';
import { CvnInput } from '~/ui/common/form';
import { CvnModalWrapper, VexaModal, VexaModalBar, VexaModalFooter, VexaModalHeader } from '~/ui/common/modal';
import { InfoIcon, ToolbarMessageIcon } from '~/ui/common/toolbar';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnCheckbox2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import { changeAudioSide, newTone, type Tone, useAudioSide } from '~/ui/state/audio/store';
import styles from './TestTonesDialog.module.css';
import { ToneStreams } from './ToneStreams';
import { applyTone, deleteTone } from './tone-changes';
import { canApply, getChoice, hasFrequencyError, hasGainError, type ToneChoice } from './tone-rules';

const { SourceAudioData } = AudioFunctionType;

const toneOptions = ToneTypes.toSorted((a, b) => a.value - b.value);

/** Test tones that the analyzer plays into source streams of an emulator. Each is applied for itself. */
export function TestTonesDialog({ id, open, onClose }: { id: FunctionId; open: boolean; onClose: () => void }) {
  const audio = useAudioSide(id, SourceAudioData);
  const streams = useAudioStreams(id, SourceAudioData);
  const [drafts, setDrafts] = useState<Record<Tone['key'], Partial<ToneChoice>>>({});
  const [hideUsedStreams, setHideUsedStreams] = useState(false);
  const [unfolded, setUnfolded] = useState<Tone['key']>();
  const rows = useRef<HTMLTableSectionElement>(null);
  if (!open) return null;

  const { tones } = audio;
  const setTones = (next: Tone[]) => changeAudioSide(id, SourceAudioData, { tones: next });
  const choices = tones.map((tone) => ({ ...getChoice(tone), ...drafts[tone.key] }));
  const isApplicable = tones.map((tone, position) => canApply(tone, choices[position]!));
  const edit = ({ key }: Tone, changes: Partial<ToneChoice>) =>
    setDrafts((latest) => ({ ...latest, [key]: { ...latest[key], ...changes } }));

  function apply(tone: Tone, choice: ToneChoice) {
    applyTone(id, tone, choice);
    // A tone that stops keeps the type that it was applied with.
    setDrafts((latest) => ({ ...latest, [tone.key]: { type: choice.type } }));
  }

  function add() {
    setTones([...tones, newTone()]);
    setTimeout(() => rows.current?.lastElementChild?.scrollIntoView({ block: 'nearest' }));
  }

  function close() {
    setDrafts({});
    if (tones.length === 0) setTones([newTone()]); // there is always one to begin with
    onClose();
  }

  const addButton = (
    <span title={tones.length >= streams.length ? 'No more streams available' : ''}>
      <CvnButton2
        kind="secondary"
        size="sm"
        title={tones.length > 0 ? 'Add Tone' : 'Add Testtone'}
        isDisabled={tones.length >= Math.min(MAX_TESTTONE, streams.length)}
        onClick={add}
      >
        Add Tone
      </CvnButton2>
    </span>
  );
  return (
    <CvnModalWrapper width="820px" height="409px">
      <VexaModal isOpen density="medium" onModalCloseRequest={close}>
        <VexaModalHeader slot="modal-header" density="medium" heading="Test Tones" />
        {tones.length > 0 ? (
          <>
            <VexaModalBar>
              {addButton}
              <CvnCheckbox2
                className={styles.hide}
                size="sm"
                label="Hide used streams"
                isChecked={hideUsedStreams}
                onChanged={({ detail }) => setHideUsedStreams(detail.checked)}
              />
            </VexaModalBar>
            <table className={styles.tones}>
              <thead>
                <tr>
                  <th className={styles.type}>Tone Type</th>
                  <Heading id={`tone-stream-info-${id}`} text="Stream">
                    Streams where tone will be used. Unselect all streams and click update to stop the tone.
                  </Heading>
                  <Heading id={`tone-gain-info-${id}`} text="Gain(dB)" className={styles.gain}>
                    {`Peak to Peak Gain between ${MIN_TONE_GAIN_DB} and ${MAX_TONE_GAIN_DB}. Up to cdB precision`}
                  </Heading>
                  <Heading id={`tone-frequency-info-${id}`} text="Frequency(Hz)" className={styles.frequency}>
                    {`Frequency between ${ToneFreqMin} and ${ToneFreqMax} (sine only)`}
                  </Heading>
                  <th className={styles.apply} />
                  <th className={styles.icon} />
                  <th className={styles.icon} />
                </tr>
              </thead>
              <tbody ref={rows}>
                {tones.map((tone, position) => {
                  const choice = choices[position]!;
                  return (
                    <ToneRow
                      key={tone.key}
                      choice={choice}
                      isPlaying={tone.generatorId !== -1}
                      isApplicable={isApplicable[position]!}
                      onEdit={(changes) => edit(tone, changes)}
                      onApply={() => apply(tone, choice)}
                      onDelete={() => deleteTone(id, tone)}
                    >
                      <ToneStreams
                        id={id}
                        audio={audio}
                        choices={choices}
                        position={position}
                        hideUsedStreams={hideUsedStreams}
                        isOpen={unfolded === tone.key}
                        onToggle={() => setUnfolded(unfolded === tone.key ? undefined : tone.key)}
                        onChange={(chosen) => edit(tone, { streams: chosen })}
                      />
                    </ToneRow>
                  );
                })}
              </tbody>
            </table>
          </>
        ) : (
          <div className={styles.empty}>
            <span>
              Click the <b>Add Tone</b> button to add a new test tone.
            </span>
            {addButton}
          </div>
        )}
        <VexaModalFooter slot="modal-footer">
          {isApplicable.includes(true) && (
            <div className={styles.warning}>
              <ToolbarMessageIcon />
              Tone(s) have been modified but not started/updated. Any changes that have not been applied will be
              discarded.
            </div>
          )}
          <CvnButton2 kind="tertiary" onClick={close}>
            Close
          </CvnButton2>
        </VexaModalFooter>
      </VexaModal>
    </CvnModalWrapper>
  );
}

interface ToneRowProperties {
  choice: ToneChoice;
  isPlaying: boolean;
  isApplicable: boolean;
  onEdit: (changes: Partial<ToneChoice>) => void;
  onApply: () => void;
  onDelete: () => void;
  /** The list of streams. */
  children: ReactNode;
}

function ToneRow({ choice, isPlaying, isApplicable, onEdit, onApply, onDelete, children }: ToneRowProperties) {
  const { type, gain, frequency } = choice;
  return (
    <tr>
      <td>
        <CvnDropdown2
          aria-label="Tone Type"
          forcePlacement="bottom"
          value={type}
          onChanged={({ detail }) => onEdit({ type: detail.value as ToneTypeValue })}
        >
          {toneOptions.map(({ value, str }) => (
            <CvnDropdownOption2 key={value} value={value}>
              {str}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
      </td>
      <td>{children}</td>
      <td>
        <CvnInput
          aria-label="Gain(dB)"
          isFullWidth
          value={gain}
          {...markError(hasGainError(gain))}
          onCvnInput={({ detail }) => onEdit({ gain: detail.value })}
        />
      </td>
      <td>
        {type === ToneTypeValue.SINE ? (
          <CvnInput
            aria-label="Frequency(Hz)"
            isFullWidth
            value={frequency}
            {...markError(hasFrequencyError(frequency))}
            onCvnInput={({ detail }) => onEdit({ frequency: detail.value })}
          />
        ) : (
          <span className={styles.none}>N/A</span>
        )}
      </td>
      <td>
        <CvnButton2 kind="primary" isFullWidth isDisabled={!isApplicable} onClick={onApply}>
          {isPlaying ? 'Update' : 'Start'}
        </CvnButton2>
      </td>
      <td>
        <CvnButton2 kind="ghost" size="xs" isIconOnly title="Delete tone" onClick={onDelete}>
          <CvnIcon2 name="delete-m" role="img" aria-label="Delete tone" />
        </CvnButton2>
      </td>
      <td>
        {isApplicable && <CvnIcon2 name="info-m" role="img" aria-label="Not applied yet" title="Not applied yet" />}
      </td>
    </tr>
  );
}

function markError(hasError: boolean) {
  return { status: hasError ? 'error' : 'normal', className: hasError ? styles.invalid : undefined } as const;
}

/** The head of a column, with help. */
function Heading({
  id,
  text,
  className,
  children,
}: {
  id: string;
  text: string;
  className?: string;
  children: ReactNode;
}) {
  return (
    <th className={className}>
      {text} <InfoIcon id={id} role="img" aria-label={`About ${text}`} />
      <CVNPortalTooltip triggerId={id} placement="top" isFixedWidth>
        {children}
      </CVNPortalTooltip>
    </th>
  );
}
