import { useState } from 'react';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { Preferences } from '~/shared/preferences';
import { FAVORITES, RegisterStates, SELECTED } from '~/shared/registers/model';
import { REGISTER_DIAGRAM_HEADING } from '~/shared/ui-constants';
import { ipc } from '~/ui/bridge/bridge';
import { DataExportDialog } from '~/ui/common/DataExportDialog';
import { CvnButton2, CvnDropdown2, CvnDropdownOption2, CvnIcon2 } from '~/ui/kit/react';
import { readSelectedRegisters, writeSelectedRegisters } from '~/ui/state/emulator/register-access';
import { getGroupRegisters, getRegisters } from '~/ui/state/emulator/register-status';
import { getEmulatorSettings, useEmulatorSettings } from '~/ui/state/emulator/settings';
import {
  changeEmulatorRegister,
  getEmulatorRegister,
  useEmulatorReady,
  useEmulatorRegister,
} from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';
import styles from './SimpleRegisterControls.module.css';

const { PENDING, NOT_WRITTEN } = RegisterStates;

/** What can be done with the registers of the emulated node. */
export function SimpleRegisterControls({ id }: { id: FunctionId }) {
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);
  const { model, group, isSequenceRunning } = useEmulatorRegister(id);
  const isReady = useEmulatorReady(id);
  const isLocked = !isReady || isSequenceRunning;
  const [isExporting, setExporting] = useState(false);
  const isPending = getRegisters(model, emulatorType).some(({ state }) => state === PENDING || state === NOT_WRITTEN);

  return (
    <div className={styles.toolbar}>
      <div className={styles.controls}>
        <CvnDropdown2
          id={`emulator-device-config-register-group-dropdown-${id}`}
          size="xs"
          placeholder="Groups"
          isDisabled={!isReady}
          value={String(group)}
          onChanged={({ detail }) => changeEmulatorRegister(id, { group: Number(detail.value) })}
        >
          {model.groups.map(({ name }, index) => {
            const isEmpty = getGroupRegisters(model, index, emulatorType).length === 0;
            if (isEmpty && name !== SELECTED && name !== FAVORITES) return null;
            return (
              <CvnDropdownOption2 key={name} size="xs" value={String(index)} isDisabled={isEmpty}>
                {name}
              </CvnDropdownOption2>
            );
          })}
        </CvnDropdown2>
        <CvnButton2
          id={`emulator-device-config-register-read-button-${id}`}
          title="Read all selected registers"
          kind="tertiary"
          size="xs"
          isDisabled={isLocked}
          onClick={() => readSelectedRegisters(id)}
        >
          Read selected
        </CvnButton2>
        <CvnButton2
          id={`emulator-device-config-register-write-button-${id}`}
          title="Write all selected registers"
          kind={isPending ? 'primary' : 'tertiary'}
          size="xs"
          isDisabled={isLocked}
          onClick={() => writeSelectedRegisters(id)}
        >
          Write selected
        </CvnButton2>
        <CvnButton2
          id={`emulator-device-config-register-export-button-${id}`}
          title="Export all registers on this node"
          className={styles.export}
          kind="ghost"
          size="xs"
          isIconOnly
          isDisabled={!isReady}
          onClick={() => setExporting(!isExporting)}
        >
          <CvnIcon2 name="download-s" role="img" aria-label="Export all registers on this node" />
        </CvnButton2>
      </div>
      <h2 className={styles.heading}>{REGISTER_DIAGRAM_HEADING}</h2>
      <DataExportDialog
        dialogKey="simple-reg-export-dialog"
        functionId={id}
        open={isExporting}
        onClose={() => setExporting(false)}
        onExport={(preferences) => {
          exportRegisters(id, preferences);
          setExporting(false);
        }}
      />
    </div>
  );
}

function exportRegisters(id: FunctionId, preferences: Preferences) {
  const settings = getEmulatorSettings(id);
  const registers = getRegisters(getEmulatorRegister(id).model, settings.emulatorType ?? EmulatorType.SUB);
  const { projectName } = projectStore.getState().projectState;
  ipc.send(ipcMessage.VEXA_ANALYZER_DEVICE_EXPORT_REGISTERS, settings, registers, id, projectName, preferences);
}
