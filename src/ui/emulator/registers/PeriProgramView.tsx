import { EmulatorType, type FunctionId, LogLevels, PeriFileType } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { socket } from '~/ui/bridge/bridge';
import { commonDialog } from '~/ui/bridge/dialogs';
import { StatusIndicator } from '~/ui/common/status-indicator';
import { InfoIcon } from '~/ui/common/toolbar';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { useFileCheck } from '~/ui/common/use-file-check';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnIcon2, CvnInputField2 } from '~/ui/kit/react';
import { getNodeName } from '~/ui/state/emulator/emulator-status';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorPeriProgram,
  getEmulatorPeriProgram,
  useEmulatorPeriProgram,
  useEmulatorReady,
  useEmulatorStatus,
} from '~/ui/state/emulator/store';
import { isSameFile, locateTypedFile } from '~/ui/state/project/locate-file';
import { report } from '~/ui/state/report';
import styles from './PeriProgramView.module.css';

const FILE_TYPES = [
  { value: PeriFileType.XML, label: 'XML', extension: 'xml' },
  { value: PeriFileType.JSON, label: 'JSON', extension: 'json' },
];

/** Runs the accesses to peripherals that a file describes, on one node of the network. */
export function PeriProgramView({ id }: { id: FunctionId }) {
  const isActive = useEmulatorStatus(id).active;
  const isMain = useEmulatorSettings(id).emulatorType === EmulatorType.MAIN;
  const isReady = useEmulatorReady(id) && isActive;
  if (!isMain || !isReady) return <p className={styles.hint}>Emulator not discovered or Emulating Sub Node</p>;
  return <PeripheralForm id={id} />;
}

function PeripheralForm({ id }: { id: FunctionId }) {
  const status = useEmulatorStatus(id);
  const program = useEmulatorPeriProgram(id);
  // A file that is not there yet counts too, in a folder that is.
  const { isFile: isInputUsable } = useFileCheck(`peripheralInput-${id}`, program.inFileName);
  const { isFile: isOutputUsable } = useFileCheck(`peripheralOutput-${id}`, program.outFileName);
  const isReplacing = isSameFile(locateTypedFile(program.inFileName), locateTypedFile(program.outFileName));
  const nodes = [-1, ...Array(status.network.numDiscSubNodes).keys()];
  // A node that this network lacks is neither shown nor used.
  const node = nodes.includes(program.targetNode) ? program.targetNode : -1;

  return (
    <div className={styles.form}>
      <h2 className={styles.heading}>
        Access Peripheral with a File
        <StatusIndicator
          id={`emulator-peripheral-file-status-${id}`}
          title=""
          tooltip={program.error ? 'The last run failed' : undefined}
          active={!program.error}
          disabled={program.running}
        />
      </h2>
      <div className={styles.choices}>
        <label htmlFor={`emulator-peripheral-access-file-node-${id}`}>Peripheral Node</label>
        <label htmlFor={`emulator-peripheral-access-file-type-${id}`}>File Format</label>
        <CvnDropdown2
          id={`emulator-peripheral-access-file-node-${id}`}
          size="sm"
          aria-label="Peripheral Node"
          title={getNodeName(status, node)}
          value={String(node)}
          onChanged={({ detail }) => changeEmulatorPeriProgram(id, { targetNode: Number(detail.value) })}
        >
          {nodes.map((each) => (
            <CvnDropdownOption2 key={each} size="sm" value={String(each)}>
              {getNodeName(status, each)}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
        <CvnDropdown2
          id={`emulator-peripheral-access-file-type-${id}`}
          size="sm"
          aria-label="File Format"
          value={String(program.fileType)}
          onChanged={({ detail }) => changeEmulatorPeriProgram(id, { fileType: Number(detail.value) })}
        >
          {FILE_TYPES.map(({ value, label }) => (
            <CvnDropdownOption2 key={value} size="sm" value={String(value)}>
              {label}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
      </div>
      <div className={styles.files}>
        <PathField id={id} isInput isUsable={isInputUsable} />
        <PathField
          id={id}
          isInput={false}
          isUsable={isOutputUsable && !isReplacing}
          problem={isReplacing ? 'The results would replace the commands.' : ''}
        />
      </div>
      <CvnButton2
        id={`emulator-peripheral-access-file-button-${id}`}
        title="Run the peripheral accesses from the file"
        size="sm"
        kind="primary"
        isDisabled={!isInputUsable || !isOutputUsable || isReplacing || program.running}
        onClick={() => run(id, node)}
      >
        Run File Commands
      </CvnButton2>
    </div>
  );
}

const PATHS = {
  input: {
    field: 'inFileName',
    label: 'Input File',
    key: 'in',
    placeholder: 'Select peripheral input file...',
    help: 'File which describes the peripheral accesses to be performed. In the case of XML this is the same format produced by Tessaplan.',
    browse: 'Select a file which describes the peripheral accesses to run',
    dialog: 'Select the File which describes the peripheral accesses',
  },
  output: {
    field: 'outFileName',
    label: 'Output File',
    key: 'out',
    placeholder: 'Select peripheral output file...',
    help: 'File which describes the output of peripheral accesses performed. In the case of XML this is an extended format from the files produced by Tessaplan.',
    browse: 'Select a file for storing the result of the peripheral accesses',
    dialog: 'Select the File for the result of the peripheral transaction',
  },
} as const;

function PathField({
  id,
  isInput,
  isUsable,
  problem = '',
}: {
  id: FunctionId;
  isInput: boolean;
  isUsable: boolean | undefined;
  problem?: string;
}) {
  const { field, label, key, placeholder, help, browse, dialog } = PATHS[isInput ? 'input' : 'output'];
  const path = useEmulatorPeriProgram(id)[field];
  const infoId = `emulator-peripheral-access-${key}-file-info-${id}`;
  const keep = (changed: string) => changeEmulatorPeriProgram(id, { [field]: changed });

  async function choose() {
    const { extension } = FILE_TYPES.find(({ value }) => value === getEmulatorPeriProgram(id).fileType)!;
    const options = {
      title: dialog,
      filters: [{ name: 'Type', extensions: [extension] }],
      defaultPath: locateTypedFile(path),
    };
    const answer = await commonDialog(`emulator-peripheral-access-load-${id}`, options, !isInput, id);
    if (answer.path) keep(answer.path);
  }

  return (
    <div>
      <div className={styles.label}>
        {label}
        <InfoIcon id={infoId} />
        <CVNPortalTooltip triggerId={infoId} placement="right" longText>
          {help}
        </CVNPortalTooltip>
      </div>
      <div className={styles.path}>
        <CvnInputField2
          id={`emulator-peripheral-access-${key}-file-location-${id}`}
          size="sm"
          isFullWidth
          aria-label={label}
          placeholder={placeholder}
          title={path}
          status={path && isUsable === false ? 'error' : 'normal'}
          helperText={problem}
          value={path}
          onCvnInput={({ detail }) => keep(detail.value)}
        />
        <CvnButton2
          id={`emulator-peripheral-access-${key}-emu-${id}`}
          title={browse}
          kind="tertiary"
          size="sm"
          isIconOnly
          onClick={choose}
        >
          <CvnIcon2 name="folder-open-m" role="img" aria-label={browse} />
        </CvnButton2>
      </div>
    </div>
  );
}

function run(id: FunctionId, node: number) {
  const { fileType, inFileName, outFileName } = getEmulatorPeriProgram(id);
  const input = locateTypedFile(inFileName);
  const output = locateTypedFile(outFileName);
  changeEmulatorPeriProgram(id, { running: true, inFileName: input, outFileName: output });
  report(id, LogLevels.INFO, `Peripheral Commands requested In ${input} Out ${output} `);
  const { VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START } = ipcMessage;
  socket.emit(VEXA_ANALYZER_EMULATOR_PERIPHERAL_FILE_START, id, fileType, node, input, output);
}
