import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import type { FileDialogRequest } from '~/shared/host-channels';
import { commonDialog } from '~/ui/bridge/dialogs';
import { once } from '~/ui/common/once';
import { ToolbarTextbox } from '~/ui/common/toolbar';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { requestFile } from '~/ui/state/audio/file-request';
import { updateAudioSide, useAudioSide } from '~/ui/state/audio/store';
import { getEmulatorIndex, useEmulatorFileInPlaybackProgress } from '~/ui/state/emulator/store';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { useFileState } from './file-state';
import styles from './toolbar.module.css';

interface Properties {
  id: FunctionId;
  side: AudioFunctionType;
}

/** Records the sink streams that are on the file route, or plays a WAV file into such source streams. */
export function AudioFileControls({ id, side }: Properties) {
  const { path, isRunning } = useAudioSide(id, side).file;
  const { isPathOkay, isRecordDisabled, problem, obstacle } = useFileState(id, side);
  const isSource = side === AudioFunctionType.SourceAudioData;
  const look = LOOKS[side]![isRunning ? 'running' : 'idle'];
  const isWarning = isSource && (isRecordDisabled || problem !== undefined);
  const isLocked = isRecordDisabled && !isRunning; // what runs can always be stopped
  const idOf = (part: string) => `audio-file-${part}-${id}-${side}`;
  return (
    <div className={`${styles.section} ${styles.file}`}>
      <span id={idOf('title')} className={styles.title}>
        File
      </span>
      <CVNPortalTooltip triggerId={idOf('title')} placement="bottom">
        {`${isRunning ? 'Running' : 'Selected'}: ${path}`}
      </CVNPortalTooltip>
      <ToolbarTextbox
        className={`${styles.path} ${isPathOkay ? '' : styles.invalid}`}
        aria-label="File"
        size="xs"
        isFullWidth
        isEndInView
        placeholder="Select file..."
        title={path}
        value={path}
        isDisabled={isRunning}
        status={isPathOkay ? 'normal' : 'error'}
        onCvnInput={({ detail }) => setPath({ id, side }, detail.value)}
      />
      <CvnButton2
        kind="ghost"
        size="xs"
        isIconOnly
        title="Select file..."
        isDisabled={isRunning}
        onClick={() => void browse({ id, side }, path)}
      >
        <CvnIcon2 name="folder-open-s" role="img" aria-label="Select file..." />
      </CvnButton2>
      {isSource && <RepeatButton id={id} isDisabled={isRecordDisabled || isRunning} />}
      {obstacle && <span className={styles.obstacle}>{obstacle}</span>}
      {/* A disabled button hears no pointer and takes no focus, but has the most to tell. */}
      <span
        id={idOf('toggle')}
        className={styles.toggle}
        {...(isLocked && problem && { tabIndex: 0, role: 'note', 'aria-label': problem })}
      >
        <CvnButton2
          kind="tertiary"
          size="xs"
          isDisabled={isLocked}
          onClick={once(() => requestFile(id, side, !isRunning))}
        >
          {isWarning ? (
            <CvnIcon2 slot="icon-left" name="warning-s" color="var(--theme-system-warning-default)" />
          ) : (
            <CvnIcon2 slot="icon-left" name={look.icon} />
          )}
          {look.text}
        </CvnButton2>
      </span>
      {problem && (
        <CVNPortalTooltip triggerId={idOf('toggle')} placement="bottom">
          {problem}
        </CVNPortalTooltip>
      )}
      {isSource && <Progress id={id} isRunning={isRunning} />}
    </div>
  );
}

/** By side: what the button does. */
const LOOKS = [
  {
    idle: { icon: 'circle-outline-xs', text: 'Record file' },
    running: { icon: 'circle-xs', text: 'End Recording' },
  },
  {
    idle: { icon: 'play-s', text: 'Play file' },
    running: { icon: 'stop-s', text: 'Stop Playing' },
  },
];

function RepeatButton({ id, isDisabled }: { id: FunctionId; isDisabled: boolean }) {
  const { SourceAudioData } = AudioFunctionType;
  const { isRepeated } = useAudioSide(id, SourceAudioData).file;
  const title = isRepeated ? 'Repeat' : "Don't Repeat";
  return (
    <CvnButton2
      kind={isRepeated ? 'secondary' : 'ghost'}
      size="xs"
      isIconOnly
      title={title}
      isDisabled={isDisabled}
      onClick={() =>
        updateAudioSide(id, SourceAudioData, ({ file }) => {
          file.isRepeated = !isRepeated;
        })
      }
    >
      <CvnIcon2 name="repeat-s" role="img" aria-label={title} />
    </CvnButton2>
  );
}

function Progress({ id, isRunning }: { id: FunctionId; isRunning: boolean }) {
  const { fileInPlaybackProgress } = useEmulatorFileInPlaybackProgress();
  const percent = fileInPlaybackProgress[getEmulatorIndex(id)];
  return <span className={`${styles.progress} ${isRunning ? '' : styles.idle}`}>{percent}%</span>;
}

/**
 * A file may have started since the user began to choose. If it is his own, the choice is dropped. If it is another client's,
 * the choice shows once that file has ended.
 */
function setPath({ id, side }: Properties, path: string) {
  updateAudioSide(id, side, ({ file, fileChoice }) => {
    if (fileChoice) fileChoice.path = path;
    else if (!file.isRunning) file.path = path;
  });
}

async function browse({ id, side }: Properties, typed: string) {
  const defaultPath = locateTypedFile(typed);
  const isSaving = side === AudioFunctionType.SinkAudioData;
  const options: FileDialogRequest = isSaving
    ? {
        title: 'File save options',
        filters: [{ name: 'Save file as type', extensions: ['*'] }],
        properties: ['neverReplaces'], // each recording gets a file of its own
      }
    : { title: 'File stream options', filters: [{ name: 'Open file as type', extensions: ['wav'] }] };
  const identifier = `${id}-${side}`;
  const { path } = await commonDialog(identifier, { ...options, defaultPath }, isSaving, id, side);
  if (path) setPath({ id, side }, path);
}
