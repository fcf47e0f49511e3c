import { produce } from 'immer';
import { type KeyboardEvent, useState } from 'react';
import type { AudioStream } from '~/shared/audio';
import { useTransceiver } from '~/ui/audio/function';
import { getAudioSide } from '~/ui/state/audio/store';
import { getStreamAliases } from '~/ui/state/audio/streams';
import { projectStore } from '~/ui/state/project/store';
import { notify } from '~/ui/state/report';
import styles from './InputStreamNameCell.module.css';

/** The name of a stream. Where the network has none of its own, a click lets the user write one. */
export function InputStreamNameCell({ stream }: { stream: AudioStream }) {
  const { functionId, audioFunctionId, streamId, name } = stream;
  const { streamAliasSupported } = useTransceiver(functionId);
  const [isEdited, setIsEdited] = useState(false);
  const place = `${functionId}-${audioFunctionId}-${streamId}`;
  const fieldId = `stream-name-edit-field-${place}`;
  if (streamId === -1) return name;
  if (!streamAliasSupported) {
    return (
      <span id={`stream-name-${place}`} className={styles.name}>
        {name}
      </span>
    );
  }

  function end() {
    setIsEdited(false);
    // The keyboard goes on from here.
    setTimeout(() => document.getElementById(fieldId)?.querySelector('button')?.focus());
  }

  function handleKey({ key, currentTarget }: KeyboardEvent<HTMLInputElement>) {
    if (key === 'Escape') end();
    if (key !== 'Enter') return;
    const wanted = currentTarget.value.trim();
    if (isNameFree(stream, wanted)) {
      rename(stream, wanted);
      end();
    } else notify('error', functionId, 'Invalid stream name.');
  }

  return (
    <div id={fieldId} className={styles.editor}>
      {isEdited ? (
        <input
          type="text"
          aria-label={`New name of ${name}`}
          defaultValue={name}
          ref={selectText}
          onKeyDown={handleKey}
          onBlur={() => setIsEdited(false)}
        />
      ) : (
        <button type="button" className={styles.name} onClick={() => setIsEdited(true)}>
          {name}
        </button>
      )}
    </div>
  );
}

function selectText(input: HTMLInputElement | null) {
  input?.select();
}

/** No other stream of the table has it, neither from the bus nor from the user. */
function isNameFree({ functionId, audioFunctionId, streamId }: AudioStream, wanted: string) {
  const aliases = getStreamAliases(projectStore.getState().projectState, functionId, audioFunctionId);
  const taken = [
    ...getAudioSide(functionId, audioFunctionId).streams,
    ...aliases.map(({ streamId, nameAlias }) => ({ streamId, name: nameAlias })),
  ];
  return wanted !== '' && !taken.some((other) => other.streamId !== streamId && other.name.trim() === wanted);
}

function rename({ functionId, audioFunctionId, streamId }: AudioStream, nameAlias: string) {
  projectStore.getState().setProjectState(
    produce((project) => {
      const aliases = getStreamAliases(project, functionId, audioFunctionId);
      const alias = aliases.find((each) => each.streamId === streamId);
      if (alias) alias.nameAlias = nameAlias;
      else aliases.push({ streamId, idAlias: streamId, nameAlias });
    }),
  );
}
