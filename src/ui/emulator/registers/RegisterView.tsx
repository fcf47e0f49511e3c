import { useState } from 'react';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { RegisterDiagram } from '~/ui/registers/RegisterDiagram';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import { useEmulatorRegister } from '~/ui/state/emulator/store';
import { RegisterTable } from './RegisterTable';
import styles from './RegisterView.module.css';
import { type RegisterSearch, SequenceView } from './SequenceView';

/** What the first two tabs of the register panel show. */
export function RegisterView({ id }: { id: FunctionId }) {
  const [search, setSearch] = useState<RegisterSearch>({ isOn: false, text: '' });
  const tab = useEmulatorRegister(id).getActiveRegisterTabIndex();
  if (tab === 0) return <EmulatedNode id={id} />;
  return tab === 1 && <SequenceView id={id} search={search} onSearch={setSearch} />;
}

function EmulatedNode({ id }: { id: FunctionId }) {
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);
  const registers = useEmulatorRegister(id);
  return (
    <div className={styles.node}>
      <RegisterTable id={id} registers={registers.getActiveRegisters(emulatorType)} />
      <div className={styles.diagram}>
        <RegisterDiagram register={registers.getSelectedRegister(emulatorType)} />
      </div>
    </div>
  );
}
