import type { ReactNode } from 'react';
import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import type { EnetTunnelInfo } from '~/shared/sdk-records';
import { socket } from '~/ui/bridge/bridge';
import { VerticalDivider } from '~/ui/common/layout';
import { InfoIcon } from '~/ui/common/toolbar';
import { CVNPortalMultiTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnIcon2, CvnToggleButton2 } from '~/ui/kit/react';
import { changeEthernetTunnel, useEmulatorReady, useEthernetTunnel } from '~/ui/state/emulator/store';
import { getCurrentPM } from '~/ui/state/project/personality-module';
import { AnalyzerToggle } from './controls';
import { EthernetAddressTable } from './EthernetAddressTable';
import { EthernetBridgeStatistics, EthernetMacStatistics } from './EthernetStatistics';
import styles from './EthernetTunnelPanel.module.css';

/** The Ethernet tunnel of an emulated node: what it is like, which frames it takes, and the bridge to Ethernet. */
export function EthernetTunnelPanel({ id, name }: { id: FunctionId; name: string }) {
  const info = useEthernetTunnel(id).properties;
  const isReady = useEmulatorReady(id);
  if (!isReady || !info.tunnelEnabled) return <p className={styles.disabled}>Ethernet Tunnel Disabled</p>;
  return <EthernetTunnel key={id} id={id} name={name} info={info} />;
}

const PLACES = { mac: styles.besideTable, bridge: styles.besideAll };

function EthernetTunnel({ id, name, info }: { id: FunctionId; name: string; info: EnetTunnelInfo }) {
  const { sidePanel, isBridging, editedFilter } = useEthernetTunnel(id);
  const toggle = (panel: 'mac' | 'bridge') =>
    changeEthernetTunnel(id, { sidePanel: sidePanel === panel ? undefined : panel });

  return (
    <div className={styles.panel}>
      <header className={styles.heading}>
        <h2 className={styles.title}>{info.tunnelName || name}</h2>
        <BridgingToggle id={id} isOn={isBridging} />
        <VerticalDivider />
        <CvnToggleButton2
          id={`emulator-enet-bridge-statistics-button-${id}`}
          size="xs"
          title="Bridge Statistics"
          isActive={sidePanel === 'bridge'}
          onToggled={() => toggle('bridge')}
        >
          Bridge Statistics
        </CvnToggleButton2>
      </header>
      <TunnelProperties info={info} />
      <div className={`${styles.content} ${sidePanel ? PLACES[sidePanel] : ''}`}>
        <div className={styles.tableHeading}>
          <h3 className={styles.tableTitle}>Address Filter Table</h3>
          <VerticalDivider />
          <CvnButton2
            id={`emulator-enet-read-address-filter-button-${id}`}
            kind="ghost"
            size="xs"
            isIconOnly
            title="Read Address Filter Table"
            isDisabled={isBridging}
            onClick={() => socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ, getCurrentPM(id), id)}
          >
            <CvnIcon2 name="refresh-s" role="img" aria-label="Read Address Filter Table" />
          </CvnButton2>
          <CvnToggleButton2
            id={`emulator-enet-mac-statistics-button-${id}`}
            className={styles.last}
            size="xs"
            title="MAC Statistics"
            isActive={sidePanel === 'mac'}
            onToggled={() => toggle('mac')}
          >
            <CvnIcon2 name="bar-chart-m" />
            MAC Statistics
          </CvnToggleButton2>
        </div>
        <div className={styles.table}>
          {editedFilter.length === 0 ? (
            <p className={styles.failure}>
              Failed to retrieve Address Filter Table Data. Click the reload icon to try again.
            </p>
          ) : (
            <EthernetAddressTable id={id} rows={editedFilter} />
          )}
        </div>
        {sidePanel && (
          <aside className={styles.statistics}>
            {sidePanel === 'mac' ? <EthernetMacStatistics id={id} /> : <EthernetBridgeStatistics id={id} />}
          </aside>
        )}
      </div>
    </div>
  );
}

const BRIDGING_HINT = 'Editing the filter table is disabled \nwhile bridging. Any pending \nchanges are discarded.';

function BridgingToggle({ id, isOn }: { id: FunctionId; isOn: boolean }) {
  const hintId = `emulator-enet-bridging-hint-${id}`;
  function toggle() {
    const request = isOn ? 'VEXA_ANALYZER_EMULATOR_ENET_STOP_BRIDGING' : 'VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING';
    socket.emit(ipcMessage[request], getCurrentPM(id), id);
  }
  return (
    <>
      <AnalyzerToggle
        id={`emulator-enet-bridging-toggle-${id}`}
        label="Bridging"
        size="xs"
        isChecked={isOn}
        onToggle={toggle}
      >
        <InfoIcon id={hintId} slot="hint" name="info-xs" />
      </AnalyzerToggle>
      <CVNPortalMultiTooltip triggerId={hintId} placement="bottom" tooltipString={BRIDGING_HINT} />
    </>
  );
}

function TunnelProperties({ info }: { info: EnetTunnelInfo }) {
  const properties: [label: string, value: ReactNode][] = [
    ['Mode:', info.tunnelMode],
    ['Frame offset:', `${info.upOffset} Up, ${info.dnOffset} Down`],
    ['Size:', info.tunnelLength],
    ['Role:', info.role],
  ];
  return (
    <div className={styles.properties}>
      <b>{info.spiInterface}</b>
      {properties.map(([label, value]) => (
        <span key={label} className={styles.property}>
          <b>{label}</b> {value}
        </span>
      ))}
    </div>
  );
}
