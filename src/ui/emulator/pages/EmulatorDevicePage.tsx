import type { FunctionId } from '~/shared/enums';
import { isMaximized, PanelLayout, panel, row, toggleMaximize } from '~/ui/common/PanelLayout';
import { EmulatorDeviceLogging } from '~/ui/emulator/logger/EmulatorDeviceLogging';
import { EmulatorDeviceRegisterViewPanel } from '~/ui/emulator/registers/EmulatorDeviceRegisterViewPanel';

/** The registers above the log of what configures the network. */
const LAYOUT = row(
  row(
    panel('Device Register View', 'EmulatorDeviceRegisterViewPanel', 51),
    panel('Device Logging', 'EmulatorDeviceLogging', 49),
  ),
);

const PANELS: Record<string, typeof EmulatorDeviceRegisterViewPanel | undefined> = {
  EmulatorDeviceRegisterViewPanel,
  EmulatorDeviceLogging,
};

export function EmulatorDevicePage({ id }: { id: FunctionId }) {
  return (
    <PanelLayout
      name={`emulator-device-${id + 1}`} // the numbers that saved projects have
      config={LAYOUT}
      factory={(tab) => {
        const ShownPanel = PANELS[tab.getComponent() ?? ''];
        return (
          ShownPanel && <ShownPanel id={id} maximized={isMaximized(tab)} toggleMaximize={() => toggleMaximize(tab)} />
        );
      }}
    />
  );
}
