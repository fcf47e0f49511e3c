import { EmulatorType, type FunctionId } from '../../../shared/enums';
import { RegisterDiagram } from '../../registers/RegisterDiagram';
import { useEmulatorSettings } from '../../state/emulator/settings';
import { useEmulatorRegister } from '../../state/emulator/store';
import { RegisterTable } from './RegisterTable';
import styles from './RegisterView.module.css';

/** The registers of the emulated node, or the register access sequence for any node. */
export function RegisterView({ id }: { id: FunctionId }) {
  const { emulatorType = EmulatorType.SUB } = useEmulatorSettings(id);
  const registers = useEmulatorRegister(id);
  if (registers.getActiveRegisterTabIndex() !== 0) return null;
  return (
    <div className={styles.node}>
      <RegisterTable id={id} registers={registers.getActiveRegisters(emulatorType)} />
      <div className={styles.diagram}>
        <RegisterDiagram register={registers.getSelectedRegister(emulatorType)} />
      </div>
    </div>
  );
}
