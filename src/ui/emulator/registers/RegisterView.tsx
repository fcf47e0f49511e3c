import { useState } from 'react';
import { EmulatorType, type FunctionId } from '~/shared/enums';
import { getGroupRegisters } from '~/ui/state/emulator/register-status';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';
import { useEmulatorRegister } from '~/ui/state/emulator/store';
import { RegisterDiagram } from './RegisterDiagram';
import { RegisterTable } from './RegisterTable';
import styles from './RegisterView.module.css';
import { type RegisterSearch, SequenceView } from './SequenceView';

/** What the first two tabs of the register panel show. */
export function RegisterView({ id }: { id: FunctionId }) {
  const [search, setSearch] = useState<RegisterSearch>({ isOn: false, text: '' });
  const tab = useEmulatorRegister(id).tab;
  if (tab === 0) return <EmulatedNode id={id} />;
  return tab === 1 && <SequenceView id={id} search={search} onSearch={setSearch} />;
}

function EmulatedNode({ id }: { id: FunctionId }) {
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);
  const { model, group, selectedAddress } = useEmulatorRegister(id);
  const registers = getGroupRegisters(model, group, emulatorType);
  return (
    <div className={styles.node}>
      <RegisterTable id={id} registers={registers} />
      <div className={styles.diagram}>
        <RegisterDiagram register={registers.find(({ address }) => address === selectedAddress)} />
      </div>
    </div>
  );
}
