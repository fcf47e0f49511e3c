import { type ComponentProps, useEffect, useMemo, useRef } from 'react';
import { AudioFunctionType, FileType, type FunctionId, InOutType } from '~/shared/enums';
import type { FileDialogRequest } from '~/shared/host-channels';
import { fs } from '~/ui/bridge/bridge';
import { commonDialog } from '~/ui/bridge/dialogs';
import { Input, Label, TextArea } from '~/ui/common/form';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import type { DataTunnelsRecord, OwnerTransfer } from '~/ui/state/emulator/data-tunnel-status';
import { getAnyNodeName } from '~/ui/state/emulator/emulator-status';
import { getTargetNode, getTargetNodes, startOwnerTransfer, stopOwnerTransfer } from '~/ui/state/emulator/spi-tunnel';
import {
  changeEmulatorDataTunnels,
  getEmulatorDataTunnels,
  useEmulatorDataTunnels,
  useEmulatorStatus,
} from '~/ui/state/emulator/store';
import { locateTypedFile } from '~/ui/state/project/locate-file';
import { notify } from '~/ui/state/report';
import { Choice, FileLine, Line } from './controls';
import styles from './controls.module.css';
import { usePaced } from './paced';
import { hasBytesError, isSendDisabled, numWithinLimit, wouldSpoilSentFile } from './spi-rules';
import { useUsablePath } from './use-usable-path';

const { TEXT, FILE } = InOutType;
const { DAT, BIN } = FileType;

/** How the host's dialogs and checks tell the two files apart. */
const SEND = AudioFunctionType.SinkAudioData;
const RECEIVE = AudioFunctionType.SourceAudioData;

const TRANSFER_MODES = {
  atomic: 'Atomic',
  'full-duplex': 'Full Duplex',
  'full-duplex-extended': 'Full Duplex Extended',
  bulk: 'Bulk',
  'bulk-extended': 'Bulk Extended',
};

/** Sends bytes or a file to a node through the SPI data tunnel, and keeps what comes back. */
export function DataControlsOwner({ id }: { id: FunctionId }) {
  const tunnel = useEmulatorDataTunnels(id);
  const usable = {
    receive: useUsablePath('1', tunnel.outFileName, id, RECEIVE),
    send: useUsablePath('0', tunnel.inFileName, id, SEND),
  };
  const change = (changes: Partial<DataTunnelsRecord>) => changeEmulatorDataTunnels(id, changes);
  const parts = { id, tunnel, change };
  return (
    <div className={styles.controls}>
      <Addressing {...parts} />
      <Receiving {...parts} />
      <Sending {...parts} />
      <Buttons id={id} transfer={tunnel.transfer} isSendDisabled={isSendDisabled(tunnel, usable)} />
    </div>
  );
}

interface PartProperties {
  id: FunctionId;
  tunnel: DataTunnelsRecord;
  change: (changes: Partial<DataTunnelsRecord>) => void;
}

const idOf = (control: string, id: FunctionId) => `emulator-data-owner-${control}-${id}`;

function Addressing({ id, tunnel, change }: PartProperties) {
  const status = useEmulatorStatus(id);
  const { transferMode, writeRead } = tunnel;
  return (
    <div className={styles.group}>
      <Line label="Target Node">
        <CvnDropdown2
          id={idOf('target-node', id)}
          aria-label="Target Node"
          size="sm"
          value={String(getTargetNode(tunnel, status))}
          onChanged={({ detail }) => change({ targetNode: Number(detail.value) })}
        >
          {getTargetNodes(status).map((node) => (
            <CvnDropdownOption2 key={node} size="sm" value={String(node)}>
              {getAnyNodeName(status, node)}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
      </Line>
      <Line label="SPI Peri. Select">
        <ByteInput
          id={idOf('peripheral-select', id)}
          aria-label="SPI Peri. Select"
          value={tunnel.spiPeriSelect}
          onEnter={(spiPeriSelect) => change({ spiPeriSelect })}
        />
      </Line>
      <Line label="Transfer Mode">
        <CvnDropdown2
          id={idOf('transfer-mode', id)}
          aria-label="Transfer Mode"
          size="sm"
          value={transferMode}
          onChanged={({ detail }) => change(chooseMode(String(detail.value)))}
        >
          {Object.entries(TRANSFER_MODES).map(([mode, name]) => (
            <CvnDropdownOption2 key={mode} size="sm" value={mode}>
              {name}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
      </Line>
      <Choice
        id={idOf('write-read', id)}
        label="Type"
        value={writeRead}
        options={[
          { value: 'write', label: 'Write', isDisabled: transferMode.includes('full-duplex') },
          { value: 'write-read', label: 'Write-Read', isDisabled: transferMode.includes('bulk') },
        ]}
        onChoose={(type) => change({ writeRead: type })}
      />
    </div>
  );
}

type ByteInputProperties = ComponentProps<typeof Input> & { value: string; onEnter: (text: string) => void };

/** Takes numbers up to 255. What it refuses leaves the cursor where it was. */
function ByteInput({ value, onEnter, ...properties }: ByteInputProperties) {
  function edit(field: HTMLInputElement) {
    if (numWithinLimit(field.value)) {
      onEnter(field.value);
      return;
    }
    const cursor = field.selectionEnd! - (field.value.length - value.length);
    field.value = value;
    field.setSelectionRange(cursor, cursor);
  }
  return <Input value={value} onChange={({ target }) => edit(target)} {...properties} />;
}

function chooseMode(transferMode: string): Partial<DataTunnelsRecord> {
  return {
    transferMode,
    asserted: transferMode.includes('-extended'),
    ...(transferMode.includes('full-duplex') && { writeRead: 'write-read' }),
    ...(transferMode.includes('bulk') && { writeRead: 'write' }),
  };
}

function Receiving({ id, tunnel, change }: PartProperties) {
  const { writeRead, receiveBytes, outFileName } = tunnel;
  const isOnlyWriting = writeRead === 'write';

  async function browse() {
    const path = await chooseFile(id, RECEIVE, {
      title: 'Save Data',
      filters: [{ name: 'Save file as type', extensions: ['dat'] }],
      defaultPath: locateTypedFile(outFileName),
    });
    if (path) change({ outFileName: path });
  }

  const actions = [
    { key: 'clear', title: 'Clear received bytes', icon: 'delete-m', act: () => change({ receiveBytes: '' }) },
    { key: 'save', title: 'Save received bytes', icon: 'save-m', act: () => saveReceivedBytes(id) },
  ].map(({ key, title, icon, act }) => (
    <CvnButton2
      key={key}
      id={idOf(`${key}-received`, id)}
      kind="ghost"
      size="xs"
      isIconOnly
      title={title}
      isDisabled={receiveBytes === ''}
      onClick={act}
    >
      <CvnIcon2 name={icon} role="img" aria-label={title} />
    </CvnButton2>
  ));
  return (
    <div className={styles.group}>
      <Choice
        id={idOf('receive-type', id)}
        label="Receive Type"
        value={tunnel.receiveType}
        options={[
          { value: TEXT, label: 'Bytes' },
          { value: FILE, label: 'File' },
        ]}
        onChoose={(type) => change({ receiveType: type })}
      />
      <Line label="Receive Count">
        <ByteInput
          id={idOf('receive-count', id)}
          aria-label="Receive Count"
          value={tunnel.numReadBytes}
          disabled={isOnlyWriting || tunnel.transferMode !== 'atomic'}
          onEnter={(numReadBytes) => change({ numReadBytes })}
        />
      </Line>
      {tunnel.receiveType === TEXT ? (
        <Line label="Receive Bytes" action={actions}>
          <ReceivedBytes id={id} bytes={receiveBytes} isDisabled={isOnlyWriting} />
        </Line>
      ) : (
        <FileLine
          id={idOf('receive-file', id)}
          label="Receive File"
          path={outFileName}
          problem={wouldSpoilSentFile(tunnel) ? 'What is received would be added to the file that is sent.' : ''}
          isDisabled={isOnlyWriting}
          onChange={(path) => change({ outFileName: path })}
          onBrowse={browse}
        />
      )}
    </div>
  );
}

/** More text takes the page too long to lay out. */
const MOST_SHOWN = 8_000;
/** "0x12" and what follows it. */
const BYTE_LENGTH = 5;

/** Follows what comes in, at a pace that leaves the page its time when a large file is sent. */
function ReceivedBytes({ id, bytes, isDisabled }: { id: FunctionId; bytes: string; isDisabled: boolean }) {
  const isLong = bytes.length > MOST_SHOWN * BYTE_LENGTH; // and takes a while to lay out
  const text = usePaced(bytes, isLong ? 1000 : 250);
  const shown = text.slice(1 - MOST_SHOWN * BYTE_LENGTH);
  const count = (text.length + 1) / BYTE_LENGTH;
  const area = useRef<HTMLTextAreaElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new lines move the text
  useEffect(() => {
    area.current!.scrollTop = area.current!.scrollHeight;
  }, [shown]);
  return (
    <>
      <TextArea
        ref={area}
        id={idOf('received-bytes', id)}
        aria-label="Receive Bytes"
        rows={4}
        readOnly
        disabled={isDisabled}
        value={shown}
      />
      {count > MOST_SHOWN && (
        <span className={styles.amount}>
          The newest {MOST_SHOWN / 1000} kB of {Math.round(count / 1000)} kB
        </span>
      )}
    </>
  );
}

function Sending({ id, tunnel, change }: PartProperties) {
  const { sendType, bytes, inFileName } = tunnel;
  const hasError = useMemo(() => hasBytesError(bytes), [bytes]); // each piece that is sent draws this again

  async function browse() {
    const path = await chooseFile(id, SEND, {
      title: 'Send Data',
      filters: [{ name: 'Open file as type', extensions: ['*'] }],
      defaultPath: locateTypedFile(inFileName),
    });
    if (path) change({ inFileName: path });
  }

  return (
    <div className={styles.group}>
      <Choice
        id={idOf('send-type', id)}
        label="Send Type"
        value={sendType}
        options={[
          { value: TEXT, label: 'Bytes' },
          { value: FILE, label: 'File' },
        ]}
        onChoose={(type) => change(chooseSendType(type))}
      />
      {sendType === TEXT ? (
        <Line label="Send Bytes">
          <TextArea
            id={idOf('send-bytes', id)}
            aria-label="Send Bytes"
            aria-invalid={hasError}
            rows={4}
            error={String(hasError)}
            value={bytes}
            onChange={({ target }) => change({ bytes: target.value })}
          />
          {hasError && (
            <Label>Payload expected in hex with data separated by spaces or commas e.g. 0x1, 0x2 or 0xFF 0xAB</Label>
          )}
        </Line>
      ) : (
        <FileLine
          id={idOf('send-file', id)}
          label="Send File"
          path={inFileName}
          onChange={(path) => change({ inFileName: path, ...(!path && chooseSendType(TEXT)) })}
          onBrowse={browse}
        />
      )}
      <Choice
        id={idOf('file-type', id)}
        label="File Type"
        value={tunnel.fileType}
        options={[
          { value: DAT, label: 'DAT' },
          { value: BIN, label: 'BIN', isDisabled: sendType === TEXT },
        ]}
        onChoose={(type) => change({ fileType: type })}
      />
    </div>
  );
}

function Buttons({
  id,
  transfer,
  isSendDisabled,
}: {
  id: FunctionId;
  transfer: OwnerTransfer;
  isSendDisabled: boolean;
}) {
  return (
    <div className={styles.buttons}>
      <CvnButton2
        id={idOf('stop', id)}
        kind="secondary"
        size="sm"
        isFullWidth
        isDisabled={transfer.sendState !== 'Downloading' || transfer.request === 'stop'}
        onClick={() => stopOwnerTransfer(id)}
      >
        Stop
      </CvnButton2>
      <CvnButton2
        id={idOf('send', id)}
        kind="primary"
        size="sm"
        isFullWidth
        isDisabled={isSendDisabled}
        onClick={() => startOwnerTransfer(id)}
      >
        <SendLabel {...transfer} />
      </CvnButton2>
    </div>
  );
}

function SendLabel({ sendState, progress }: OwnerTransfer) {
  if (sendState === 'Downloading') return `${progress.percent}%`;
  return (
    <>
      {sendState === 'Error' && <CvnIcon2 name="warning-m" />}
      Send
    </>
  );
}

/** Chooses between typed bytes and a file. Typed ones are text, as in DAT files. */
function chooseSendType(sendType: InOutType): Partial<DataTunnelsRecord> {
  return { sendType, ...(sendType === TEXT && { fileType: DAT }) };
}

/** Saves all received bytes, also those that are no longer shown. */
async function saveReceivedBytes(id: FunctionId) {
  const path = await chooseFile(id, RECEIVE, {
    title: 'Save Received Bytes',
    filters: [{ name: 'Save file as type', extensions: ['dat'] }],
    defaultPath: locateTypedFile(getEmulatorDataTunnels(id).outFileName),
  });
  if (!path) return;
  try {
    fs.writeFileContent(path, getEmulatorDataTunnels(id).receiveBytes);
  } catch (error) {
    notify('error', id, `The received bytes could not be saved. ${(error as Error).message}`);
  }
}

async function chooseFile(id: FunctionId, direction: AudioFunctionType, options: FileDialogRequest) {
  const identifier = `emulator-data-tunnels-owner-${id}-${direction}`;
  return (await commonDialog(identifier, options, direction === RECEIVE, id, direction)).path;
}
