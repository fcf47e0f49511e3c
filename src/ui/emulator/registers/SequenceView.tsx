import { type ComponentProps, useState } from 'react';
import type { FunctionId } from '~/shared/enums';
import { AdvancedRegisterAccessTypes } from '~/shared/registers/model';
import { REGISTER_DIAGRAM_HEADING } from '~/shared/ui-constants';
import { commonDialog } from '~/ui/bridge/dialogs';
import { ConfirmationDialog } from '~/ui/common/ConfirmationDialog';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnIcon2, CvnInputField2 } from '~/ui/kit/react';
import { getDescribedNodes, getNodeName } from '~/ui/state/emulator/emulator-status';
import { chooseSequenceNode } from '~/ui/state/emulator/node-registers';
import { createDelay, getGroupRegisters, getRegisters } from '~/ui/state/emulator/register-status';
import {
  hasUnsavedSteps,
  loadAdvancedRegistersFile,
  saveAdvancedRegistersFile,
} from '~/ui/state/emulator/sequence-file';
import { applyRegisterAccessSequence } from '~/ui/state/emulator/sequence-run';
import { getEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorRegister,
  updateEmulatorRegister,
  useEmulatorReady,
  useEmulatorRegister,
  useEmulatorStatus,
} from '~/ui/state/emulator/store';
import { AdvancedRegisterList } from './AdvancedRegisterList';
import { AdvancedRegisterTable } from './AdvancedRegisterTable';
import { RegisterDiagram } from './RegisterDiagram';
import styles from './SequenceView.module.css';

/** What the user looks for among the registers of all groups. */
export interface RegisterSearch {
  isOn: boolean;
  text: string;
}

interface SequenceViewProperties {
  id: FunctionId;
  search: RegisterSearch;
  onSearch: (search: RegisterSearch) => void;
}

/** Where accesses to registers of any node are put together and run. */
export function SequenceView({ id, search, onSearch }: SequenceViewProperties) {
  const isReady = useEmulatorReady(id);
  const { steps } = useEmulatorRegister(id);
  const isWide = useEmulatorStatus(id).transceiver.family === 'QN20x'; // with longer names
  const isFilled = steps.length > 0;
  return (
    <div className={`${styles.view} ${isWide ? styles.wide : ''} ${isFilled ? styles.filled : ''}`}>
      <div className={styles.column}>
        <NodeChoice id={id} />
        <SearchRow id={id} search={search} onSearch={onSearch} />
        {isReady && <PickList id={id} search={search} />}
      </div>
      <div className={styles.column}>
        <SequenceToolbar id={id} />
        <AdvancedRegisterTable id={id} />
      </div>
      {isReady && isFilled && (
        <div className={styles.diagram}>
          <AdvancedRegisterDiagram id={id} />
        </div>
      )}
    </div>
  );
}

function PickList({ id, search }: { id: FunctionId; search: RegisterSearch }) {
  const { listModel, listGroup, listNode } = useEmulatorRegister(id);
  const wanted = search.text.toLowerCase();
  const shown = search.isOn
    ? getRegisters(listModel).filter(({ name }) => name.toLowerCase().includes(wanted))
    : getGroupRegisters(listModel, listGroup);
  const subject = search.isOn ? `search ${wanted}` : `group ${listGroup} of ${listNode}`;
  return <AdvancedRegisterList id={id} registers={shown} subject={subject} />;
}

function NodeChoice({ id }: { id: FunctionId }) {
  const status = useEmulatorStatus(id);
  const chosen = useEmulatorRegister(id).listNode;
  const isReady = useEmulatorReady(id);
  const nodes = getDescribedNodes(status);
  if (nodes.length < 2) return null;
  return (
    <CvnDropdown2
      id={`emulator-device-config-node-type-dropdown-${id}`}
      size="sm"
      placeholder="Nodes"
      title={getNodeName(status, chosen)}
      isDisabled={!isReady}
      value={String(chosen)}
      onChanged={({ detail }) => chooseSequenceNode(id, Number(detail.value))}
    >
      {nodes.map((node) => (
        <CvnDropdownOption2 key={node} size="sm" value={String(node)} title={getNodeName(status, node)}>
          {getNodeName(status, node)}
        </CvnDropdownOption2>
      ))}
    </CvnDropdown2>
  );
}

function SearchRow({ id, search, onSearch }: SequenceViewProperties) {
  const isReady = useEmulatorReady(id);
  const { listModel, listGroup } = useEmulatorRegister(id);
  const help = search.isOn ? 'Switch to register group dropdown' : 'Switch to register search textbox';
  const fieldId = `emulator-device-config-register-search-textbox-${id}`;
  function toggle() {
    onSearch({ ...search, isOn: !search.isOn });
    setTimeout(() => document.getElementById(fieldId)?.focus()); // where there is one now
  }

  return (
    <div className={styles.search}>
      {search.isOn ? (
        <CvnInputField2
          id={fieldId}
          size="sm"
          placeholder="Search Registers"
          isClearable
          isDisabled={!isReady}
          value={search.text}
          onCvnInput={({ detail }) => onSearch({ ...search, text: detail.value })}
        />
      ) : (
        <CvnDropdown2
          id={`emulator-device-config-register-group-dropdown-${id}`}
          size="sm"
          placeholder="Groups"
          isDisabled={!isReady}
          value={String(listGroup)}
          onChanged={({ detail }) => changeEmulatorRegister(id, { listGroup: Number(detail.value) })}
        >
          {listModel.groups.map(
            ({ name }, index) =>
              getGroupRegisters(listModel, index).length > 0 && (
                <CvnDropdownOption2 key={name} size="sm" value={String(index)}>
                  {name}
                </CvnDropdownOption2>
              ),
          )}
        </CvnDropdown2>
      )}
      <CvnButton2
        id={`emulator-device-config-register-search-toggle-button-${id}`}
        title={help}
        kind="tertiary"
        size="sm"
        isIconOnly
        onClick={toggle}
      >
        <CvnIcon2 name={search.isOn ? 'chevron-right-s' : 'search-s'} role="img" aria-label={help} />
      </CvnButton2>
    </div>
  );
}

function SequenceToolbar({ id }: { id: FunctionId }) {
  const registers = useEmulatorRegister(id);
  const isLocked = !useEmulatorReady(id) || registers.isSequenceRunning;
  const isEmpty = registers.steps.length === 0;
  const [isReplacing, setReplacing] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  return (
    <div className={styles.toolbar}>
      <ToolButton
        id={`emulator-device-config-register-add-delay-button-${id}`}
        title="Add a delay"
        icon="time-m"
        isDisabled={isLocked}
        onClick={() => updateEmulatorRegister(id, (draft) => draft.steps.push(createDelay(id, draft.nodeNum)))}
      />
      <CvnButton2
        id={`emulator-device-config-register-adv-apply-button-${id}`}
        title="Apply the sequence of items"
        kind="secondary"
        size="sm"
        isDisabled={isLocked || isEmpty}
        onClick={() => applyRegisterAccessSequence(id, false)}
      >
        Run
      </CvnButton2>
      <div className={styles.files}>
        <ToolButton
          id={`emulator-device-config-register-file-load-button-${id}`}
          title="Load a sequence from a file"
          icon="folder-open-m"
          isDisabled={isLocked}
          onClick={() => (hasUnsavedSteps(registers) ? setReplacing(true) : onLoadAdvancedRegistersFile(id))}
        />
        <ToolButton
          id={`emulator-device-config-register-file-save-button-${id}`}
          title="Save the sequence to a file"
          icon="save-m"
          isDisabled={isLocked || isEmpty}
          onClick={() => saveAdvancedRegistersFile(id)}
        />
        <ToolButton
          id={`emulator-device-config-register-remove-all-button-${id}`}
          title="Remove all items"
          icon="delete-m"
          isDisabled={isLocked || isEmpty}
          onClick={() => setRemoving(true)}
        />
      </div>
      <ConfirmationDialog
        open={isReplacing}
        titleText="Replace Unsaved Steps"
        confirmationText="This sequence has changes that are not saved."
        confirmationSubText="Do you want to load another one in its place?"
        primaryButtonText="Yes"
        secondaryButtonText="No"
        onPrimaryAction={() => {
          setReplacing(false);
          void onLoadAdvancedRegistersFile(id);
        }}
        onSecondaryAction={() => setReplacing(false)}
      />
      <ConfirmationDialog
        open={isRemoving}
        titleText="Remove All"
        confirmationText="Are you sure you want to remove all items in this sequence?"
        confirmationSubText=""
        primaryButtonText="Yes"
        secondaryButtonText="No"
        onPrimaryAction={() => {
          changeEmulatorRegister(id, { steps: [], selectedStep: -1 });
          setRemoving(false);
        }}
        onSecondaryAction={() => setRemoving(false)}
      />
    </div>
  );
}

function ToolButton({ icon, title, ...properties }: ComponentProps<typeof CvnButton2> & { icon: string }) {
  return (
    <CvnButton2 title={title} kind="ghost" size="sm" isIconOnly {...properties}>
      <CvnIcon2 name={icon} role="img" aria-label={title} />
    </CvnButton2>
  );
}

async function onLoadAdvancedRegistersFile(id: FunctionId) {
  const { path } = await commonDialog(
    `emulator-registers-load-${id}`,
    {
      title: 'Select the register sequence file',
      filters: [{ name: 'Type', extensions: ['json'] }],
      defaultPath: getEmulatorSettings(id).advancedRegisterFileLocation,
    },
    false,
    id,
  );
  if (path) loadAdvancedRegistersFile(id, path, false);
}

function AdvancedRegisterDiagram({ id }: { id: FunctionId }) {
  const { steps, selectedStep } = useEmulatorRegister(id);
  const step = steps[selectedStep];
  if (step?.accessType === AdvancedRegisterAccessTypes.DELAY) {
    return <p className={styles.hint}>No register details available for delay.</p>;
  }
  return (
    <>
      {step && <h2 className={styles.heading}>{REGISTER_DIAGRAM_HEADING}</h2>}
      <RegisterDiagram register={step} />
    </>
  );
}
