import { AudioFunctionType, FileType, type FunctionId } from '~/shared/enums';
import type { FileDialogRequest } from '~/shared/host-channels';
import { commonDialog } from '~/ui/bridge/dialogs';
import { Input, Label } from '~/ui/common/form';
import { CvnIcon2 } from '~/ui/kit/react';
import { toggleResponderRecording } from '~/ui/state/emulator/spi-tunnel';
import { changeEmulatorDataTunnels, getEmulatorDataTunnels, useEmulatorDataTunnels } from '~/ui/state/emulator/store';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { AnalyzerToggle, Choice, FileLine, Line } from './controls';
import styles from './controls.module.css';
import { hasPatternError } from './spi-rules';
import { useUsablePath } from './use-usable-path';

const { DAT, BIN } = FileType;

/** Answers the owner of the SPI data tunnel with a pattern, and records what the owner sends. */
export function DataControlsResponder({ id }: { id: FunctionId }) {
  const tunnel = useEmulatorDataTunnels(id);
  const { bytes, working, receiving } = tunnel;
  const { outFileName, fileType } = tunnel.fileOfOther ?? tunnel;
  const isPathUsable = useUsablePath('responder', outFileName);
  const hasError = hasPatternError(bytes);
  const idOf = (control: string) => `emulator-data-responder-${control}-${id}`;

  function changeFile(path: string) {
    changeEmulatorDataTunnels(id, { outFileName: path });
  }

  /** Also called when the file of another client is shown. */
  function chooseType(type: FileType) {
    if (!getEmulatorDataTunnels(id).working) changeEmulatorDataTunnels(id, { fileType: type });
  }

  async function browse() {
    const options: FileDialogRequest = {
      title: 'Save data options',
      filters: [{ name: 'Save file as type', extensions: ['dat'] }],
      properties: ['neverReplaces'], // each recording gets a file of its own
      defaultPath: locateTypedFile(outFileName),
    };
    const identifier = `emulator-data-tunnels-save-${id}`;
    const { path } = await commonDialog(identifier, options, true, id, AudioFunctionType.SinkAudioData);
    if (path) changeFile(path);
  }

  return (
    <div className={styles.controls}>
      <div className={styles.group}>
        <Line label="Send Bytes">
          <Input
            id={idOf('send-bytes')}
            aria-label="Send Bytes"
            aria-invalid={hasError}
            value={bytes}
            disabled={working}
            onChange={({ target }) => changeEmulatorDataTunnels(id, { bytes: target.value })}
          />
          {hasError && (
            <Label>Pattern format expected in hex with data separated by commas e.g. 0x1, 0x2. Max. 8 bytes</Label>
          )}
        </Line>
        <FileLine
          id={idOf('receive-file')}
          label="Receive File"
          path={outFileName}
          isDisabled={working}
          onChange={changeFile}
          onBrowse={browse}
        />
        <Choice
          id={idOf('file-type')}
          label="File Type"
          value={fileType}
          options={[
            { value: DAT, label: 'DAT', isDisabled: working },
            { value: BIN, label: 'BIN', isDisabled: working },
          ]}
          onChoose={chooseType}
        />
        <Line label="Enable">
          <div className={styles.recording}>
            <AnalyzerToggle
              id={idOf('enable')}
              aria-label="Enable"
              isChecked={working}
              isDisabled={!working && (outFileName === '' || hasError || !isPathUsable)}
              onToggle={() => toggleResponderRecording(id)}
            />
            <CvnIcon2
              name="circle-xs"
              role="img"
              title={receiving ? 'Receiving data' : 'No data received'}
              color={`var(--theme-accent-${working && receiving ? 'success' : 'fault'}-indicator)`}
              style={{ opacity: working ? 1 : 0.5 }}
            />
          </div>
        </Line>
      </div>
    </div>
  );
}
