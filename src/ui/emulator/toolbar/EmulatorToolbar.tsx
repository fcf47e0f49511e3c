import type { FunctionId } from '~/shared/enums';
import { FunctionToolbar } from '~/ui/common/start/FunctionToolbar';
import { EmulatorToolbarControls } from './EmulatorToolbarControls';
import { EmulatorToolbarStatus } from './EmulatorToolbarStatus';

/** What the emulator plays, start and stop, and how its network is doing. */
export function EmulatorToolbar({ id }: { id: FunctionId }) {
  return (
    <FunctionToolbar label="Emulator" status={<EmulatorToolbarStatus id={id} />}>
      <EmulatorToolbarControls key={id} id={id} />
    </FunctionToolbar>
  );
}
