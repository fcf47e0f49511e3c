import type { FunctionId } from '~/shared/enums';
import { FunctionToolbar } from '~/ui/common/start/FunctionToolbar';
import { MonitorToolbarControls } from './MonitorToolbarControls';
import { MonitorToolbarStatus } from './MonitorToolbarStatus';

/** How the monitor attaches to the bus, start and stop, and whether it sees the bus. */
export function MonitorToolbar({ id }: { id: FunctionId }) {
  return (
    <FunctionToolbar label="Bus monitor" status={<MonitorToolbarStatus />}>
      <MonitorToolbarControls id={id} />
    </FunctionToolbar>
  );
}
