import type { FunctionId } from '~/shared/enums';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { isMaximized, PanelLayout, panel, row, toggleMaximize } from '~/ui/common/PanelLayout';
import { DataControlsPanel } from '~/ui/emulator/tunnels/DataControlsPanel';
import { DataTrafficFilterPanel } from '~/ui/emulator/tunnels/DataTrafficFilterPanel';
import { EthernetTunnelPanel } from '~/ui/emulator/tunnels/EthernetTunnelPanel';
import { useEmulatorSettings } from '~/ui/state/emulator/settings';

/** The data that passes through the SPI tunnel, beside what sends it. */
const SPI_LAYOUT = row(
  panel('Data Traffic Filter Panel', 'DataTrafficFilterPanel', 70),
  panel('Data Controls', 'DataControlsPanel', 30),
);

const ETHERNET_LAYOUT = row(panel('Ethernet Tunnel Panel', 'EthernetTunnelPanel'));

/** The tunnel of the emulated part, of which there are two kinds. */
export function EmulatorDataPage({ id }: { id: FunctionId }) {
  const { vexaTransceiver } = useEmulatorSettings(id);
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
