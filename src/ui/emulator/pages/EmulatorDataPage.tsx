import type { FunctionId } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { isMaximized, PanelLayout, toggleMaximize } from '~/ui/common/PanelLayout';
import { DataControlsPanel } from '~/ui/emulator/tunnels/DataControlsPanel';
import { DataTrafficFilterPanel } from '~/ui/emulator/tunnels/DataTrafficFilterPanel';
import { EthernetTunnelPanel } from '~/ui/emulator/tunnels/EthernetTunnelPanel';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { useProject } from '~/ui/state/project/store';

/** The data that passes through the SPI tunnel, beside what sends it. */
const SPI_LAYOUT = {
  type: 'row',
  weight: 100,
  children: [
    {
      type: 'row',
      weight: 100,
      children: [
        {
          type: 'row',
          weight: 100,
          children: [
            {
              type: 'tabset',
              weight: 70,
              selected: 0,
              enableMaximize: true,
              children: [{ type: 'tab', name: 'Data Traffic Filter Panel', component: 'DataTrafficFilterPanel' }],
            },
            {
              type: 'tabset',
              weight: 30,
              selected: 0,
              enableMaximize: true,
              children: [{ type: 'tab', name: 'Data Controls', component: 'DataControlsPanel' }],
            },
          ],
        },
      ],
    },
  ],
};

const ETHERNET_LAYOUT = {
  type: 'row',
  weight: 100,
  children: [
    {
      type: 'row',
      weight: 100,
      children: [
        {
          type: 'row',
          weight: 100,
          enableResize: false,
          children: [
            {
              type: 'tabset',
              weight: 100,
              selected: 0,
              enableMaximize: false,
              children: [{ type: 'tab', name: 'Ethernet Tunnel Panel', component: 'EthernetTunnelPanel' }],
            },
          ],
        },
      ],
    },
  ],
};

/** The tunnel of the emulated part, of which there are two kinds. */
export function EmulatorDataPage({ id }: { id: FunctionId }) {
  const { vexaTransceiver } = useProject().projectState.emulatorDevice[getEmulatorIndex(id)] ?? {};
  const { enetTunnelSupported } = getTransceiverFromPart(vexaTransceiver);
  return (
    <PanelLayout
      name={enetTunnelSupported ? `emulator-data-hp-${id}` : `emulator-data-${id}`}
      config={enetTunnelSupported ? ETHERNET_LAYOUT : SPI_LAYOUT}
      factory={(tab) => {
        switch (tab.getComponent()) {
          case 'DataTrafficFilterPanel':
            return (
              <DataTrafficFilterPanel
                id={id}
                name="Data"
                maximized={isMaximized(tab)}
                toggleMaximize={() => toggleMaximize(tab)}
              />
            );
          case 'DataControlsPanel':
            return <DataControlsPanel id={id} name="Data Tunnel - Controls" />;
          case 'EthernetTunnelPanel':
            return <EthernetTunnelPanel id={id} name="Ethernet Tunnel Panel" />;
        }
      }}
    />
  );
}
