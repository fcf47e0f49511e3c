import type { FunctionId } from '~/shared/enums';
import { isMaximized, PanelLayout, toggleMaximize } from '~/ui/common/PanelLayout';
import { EmulatorDeviceLogging } from '~/ui/emulator/logger/EmulatorDeviceLogging';
import { EmulatorDeviceRegisterViewPanel } from '~/ui/emulator/registers/EmulatorDeviceRegisterViewPanel';

/** The registers above the log of what configures the network. */
const LAYOUT = {
  type: 'row',
  weight: 100,
  children: [
    {
      type: 'row',
      weight: 100,
      children: [
        {
          type: 'row',
          weight: 51,
          children: [
            {
              type: 'tabset',
              weight: 50,
              selected: 0,
              enableMaximize: true,
              children: [{ type: 'tab', name: 'Device Register View', component: 'EmulatorDeviceRegisterViewPanel' }],
            },
          ],
        },
        {
          type: 'row',
          weight: 49,
          children: [
            {
              type: 'tabset',
              weight: 100,
              selected: 0,
              enableMaximize: true,
              children: [{ type: 'tab', name: 'Device Logging', component: 'EmulatorDeviceLogging' }],
            },
          ],
        },
      ],
    },
  ],
};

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
