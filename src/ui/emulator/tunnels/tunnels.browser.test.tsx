import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DiscStatusValues, FileType, FunctionId, InOutType, PersonalityModule } from '~/shared/enums';
import { startDataTunnel } from '~/ui/managers/data-tunnel';
import { startEthernetTunnel } from '~/ui/managers/ethernet-tunnel';
import { noTunnel } from '~/ui/state/emulator/data-tunnel-status';
import {
  changeEmulatorDataTunnels,
  emulatorStore,
  getEmulatorDataTunnels,
  updateEmulatorStatus,
} from '~/ui/state/emulator/store';
import { resetStore } from '~/ui/state/slices';
import { DataControlsPanel } from './DataControlsPanel';
import { DataTrafficFilterPanel } from './DataTrafficFilterPanel';
import { EthernetTunnelPanel } from './EthernetTunnelPanel';

const { Emulator1, Emulator2 } = FunctionId;

const stops: (() => void)[] = [];
beforeEach(async () => {
  await page.viewport(1365, 768);
  resetStore(emulatorStore);
  hub.forget();
  host.onFileCheck((path) => ({ directoryExists: true, isFile: path.includes('.') }));
  stops.push(startDataTunnel(), startEthernetTunnel());
  emulatorStore.setState({ emulatorConnectedStatus: [1, 2].map(() => ({ isConnected: true })) });
  for (const id of [Emulator1, Emulator2])
    updateEmulatorStatus(id, ({ network }) => {
      network.discoveryStatus = DiscStatusValues.QEL_ANALYZER_DISCOVERY_SUCCESS;
    });
});
afterEach(() => {
  for (const stop of stops.splice(0)) stop();
});

const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
const textbox = (name: string) => page.getByRole('textbox', { name, exact: true });
const text = (shown: string) => page.getByText(shown, { exact: true }).last();
const cell = (shown: string) => page.getByRole('gridcell', { name: shown, exact: true });

/** Faster than anything is drawn, as on a busy machine. */
function enterAtOnce(field: HTMLInputElement, entered: string) {
  field.focus();
  field.value = entered;
  field.dispatchEvent(new InputEvent('input', { bubbles: true, composed: true }));
  field.blur();
}

const streams = ['DOWN', 'UP'].map((direction, streamId) => ({
  functionId: 0,
  streamId,
  name: `Data stream ${streamId + 1}`,
  direction,
  slotsUsed: 2,
  busSlot: direction === 'UP' ? '10, 11' : '4, 5',
  type: 'DATA',
  dataRate: 0,
}));
const findTunnel = (role: string, id = Emulator1) =>
  hub.emit('VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED', { data: { retcode: 0, role, info: streams }, id });

describe('an SPI tunnel', () => {
  const show = (id: FunctionId) => <DataControlsPanel id={id} name="Data Tunnel - Controls" />;

  it('sends what its owner has set, and keeps it from the other emulator', async () => {
    findTunnel('initiator');
    findTunnel('initiator', Emulator2);
    const { rerender } = await render(show(Emulator1));
    await page.getByRole('combobox', { name: 'Transfer Mode' }).click();
    await page.getByRole('option', { name: 'Full Duplex Extended' }).click();
    await userEvent.fill(textbox('SPI Peri. Select'), '7');
    await userEvent.type(textbox('SPI Peri. Select'), '77'); // no byte
    await userEvent.keyboard('{Home}x1'); // no digit, which leaves the cursor where it is
    await userEvent.fill(textbox('Send Bytes'), 'hello');
    await expect.element(page.getByText('Payload expected in hex')).toBeVisible();
    await expect.element(button('Send')).toBeDisabled();
    await userEvent.fill(textbox('Send Bytes'), '0xFF ab');
    await button('Send').click();
    const [[id, , control]] = hub.sent('VEXA_ANALYZER_EMULATOR_SPI_OWNER_START');
    expect([id, control.transaction]).toEqual([
      Emulator1,
      {
        transactionMode: 'full-duplex',
        ssPeri: 177,
        numReadBytes: 0,
        numWriteBytes: 2,
        writeData: [255, 171],
        config: { ssStayAsserted: 1, writeMode: 'write-read' },
      },
    ]);

    const progress = { total: 2, transferred: 1, percent: 50, remaining: 1 };
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_OWNER_TRANSACTION', {
      id: Emulator1,
      progress,
      received: '0x12',
      now: '',
      outputType: InOutType.TEXT,
    });
    await expect.element(button('50%')).toBeDisabled();
    await expect.element(textbox('Receive Bytes')).toHaveValue('0x12');
    await rerender(show(Emulator2));
    await expect.element(textbox('Receive Bytes')).toHaveValue('');
    await expect.element(button('Send')).toBeEnabled();
    expect(getEmulatorDataTunnels(Emulator2)).toMatchObject({
      transferMode: 'atomic',
      writeRead: 'write',
      spiPeriSelect: '0',
    });
  });

  it('records to a file as its responder, and locks the settings meanwhile', async () => {
    findTunnel('responder');
    const { rerender } = await render(show(Emulator1));
    const toggle = page.getByRole('switch', { name: 'Enable' });
    await userEvent.fill(textbox('Receive File'), 'out');
    await expect.element(toggle).toBeDisabled();
    await userEvent.fill(textbox('Receive File'), 'out.dat');
    await expect.element(toggle).toBeEnabled();
    await toggle.dblClick();
    const asked = hub.sent('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_START');
    expect(asked).toHaveLength(1);
    await expect.element(toggle).not.toBeChecked(); // until the analyzer has answered
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED', { rc: 0, id: Emulator1, control: asked[0]![2] });
    await expect.element(toggle).toBeChecked();
    for (const name of ['Send Bytes', 'Receive File']) await expect.element(textbox(name)).toBeDisabled();

    await rerender(<div />);
    host.onFileCheck(() => ({}));
    await rerender(show(Emulator1));
    await toggle.click(); // a folder that has gone meanwhile keeps nobody from ending it
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOP')).toHaveLength(1);
  });

  it('shows the file of another program while that records, and then the one of the user', async () => {
    findTunnel('responder');
    await render(show(Emulator1));
    await userEvent.fill(textbox('Receive File'), 'out.dat');
    const control = {
      sdkPatternEn: 0,
      patternLength: 0,
      pattern: [],
      outFileName: 'script.bin',
      fileType: FileType.BIN,
    };
    const answer = { rc: 0, id: Emulator1 };
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STARTED', { ...answer, control, askedBy: 'script' });
    await expect.element(textbox('Receive File')).toHaveValue('script.bin');
    await expect.element(page.getByRole('radio', { name: 'BIN' })).toBeChecked();
    hub.emit('VEXA_ANALYZER_EMULATOR_SPI_RESPONDER_STOPPED', answer);
    await expect.element(textbox('Receive File')).toHaveValue('out.dat');
    await expect.element(page.getByRole('radio', { name: 'DAT' })).toBeChecked();
  });

  it('lists its streams by direction and slot', async () => {
    await render(
      <div style={{ height: 500 }}>
        <DataTrafficFilterPanel id={Emulator1} name="Data" maximized={false} toggleMaximize={() => {}} />
      </div>,
    );
    await expect.element(cell('No data available')).toBeVisible();
    await expect.element(button('Filter')).toBeDisabled();
    findTunnel('spectator');
    await button('Filter').click();
    await text('Up').click();
    await expect.element(cell('UP')).not.toBeInTheDocument();
    await expect.element(page.getByRole('checkbox', { name: 'Down' })).toBeDisabled(); // one direction stays
    await text('Up').click();
    await text('Enable').click();
    await textbox('Bus Slot').click();
    await userEvent.keyboard('1'); // in the place of the example
    await expect.element(cell('DOWN')).not.toBeInTheDocument();
    await expect.element(cell('UP')).toBeVisible();
    changeEmulatorDataTunnels(Emulator1, noTunnel);
    await expect.element(cell('No data available')).toBeVisible();
  });
});

describe('an Ethernet tunnel', () => {
  const addresses = ['02-00-00-00-00-01', '02-00-00-00-00-02', '02-00-00-00-00-03'];
  const readTable = () =>
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_READ_SUCCESS', {
      data: {
        retcode: 0,
        addressFilterTable: addresses.map((macAddr, index) => ({
          macAddr,
          mask: index < 2 ? 'FF-FF-FF-FF-FF-FF' : '',
          acceptFrames: 1,
          enabled: 0,
        })),
      } as never,
      id: Emulator2,
    });

  beforeEach(async () => {
    await render(
      <div style={{ height: 600 }}>
        <EthernetTunnelPanel id={Emulator2} name="Ethernet Tunnel Panel" />
      </div>,
    );
    await expect.element(text('Ethernet Tunnel Disabled')).toBeVisible();
    const enetInfo = {
      tunnelEnabled: true,
      tunnelName: '',
      tunnelMode: 'Full Duplex',
      tunnelLength: 8,
      role: 'Hub',
      spiInterface: 'SPI1',
      dnOffset: 17,
      upOffset: 14,
    };
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_PROPS_RETRIEVED', { data: { retcode: 0, enetInfo }, id: Emulator2 });
    readTable();
    await expect.element(text('Ethernet Tunnel Panel')).toBeVisible();
  });

  it('writes one row of its address filter at a time, and keeps what is typed while answers come in', async () => {
    const address = textbox('MAC Address 2');
    await userEvent.fill(address, '02-00');
    readTable();
    await expect.element(address).toHaveValue('02-00');
    await userEvent.tab();
    await expect.element(button('Write filter 2')).toBeDisabled();
    enterAtOnce(address.element() as HTMLInputElement, '02-00-00-00-00-77');
    await page.getByRole('checkbox', { name: 'Enabled 0' }).click();
    await button('Write filter 2').click();
    const row = { functionId: Emulator2, macAddr: '02-00-00-00-00-77', mask: '', acceptFrames: 1 as const };
    const written = { ...row, enabled: 0 as const, filterIdx: 2 };
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE')).toEqual([
      [PersonalityModule.PM2, Emulator2, [written]],
    ]);
    const data = { retcode: 0, addressFilterTableRow: [written] };
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_ADDR_FILTER_WRITE_SUCCESS', { data, id: Emulator2 });
    await expect.element(button('Write filter 2')).not.toBeInTheDocument();
    await button('Revert filter 0').click();
    await expect.element(page.getByRole('checkbox', { name: 'Enabled 0' })).not.toBeChecked();
  });

  it('has the buttons of an edited row in view, also beside the counters in a small window', async () => {
    await page.viewport(860, 768);
    await button('Bridge Statistics').click();
    await page.getByRole('checkbox', { name: 'Enabled 0' }).click();
    await expect.element(button('Revert filter 0')).toBeInViewport({ ratio: 1 });
  });

  it('locks the filter while it bridges, and shows one kind of counters at a time', async () => {
    const toggle = page.getByRole('switch', { name: 'Bridging' });
    await text('Bridging').click();
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING')).toEqual([[PersonalityModule.PM2, Emulator2]]);
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_FAILURE', { rc: 1, id: Emulator2 });
    await expect.element(toggle).not.toBeChecked();
    await userEvent.fill(textbox('MAC Address 0'), '02-00-00-00-00-77');
    hub.emit('VEXA_ANALYZER_EMULATOR_ENET_START_BRIDGING_SUCCESS', { rtn: { retcode: 0 }, id: Emulator2 });
    await expect.element(textbox('MAC Address 0')).not.toBeInTheDocument();
    await expect.element(cell(addresses[0]!)).toBeVisible(); // and not what was never written
    await expect.element(button('Read Address Filter Table')).toBeDisabled();

    await button('Bridge Statistics').click();
    await expect.element(text('Ethernet To Vexa')).toBeVisible();
    await button('MAC Statistics').click();
    await expect.element(text('Ethernet To Vexa')).not.toBeInTheDocument();
    await button('Refresh MAC Statistics').click();
    expect(hub.sent('VEXA_ANALYZER_EMULATOR_ENET_MAC_STATS_REFRESH')).toHaveLength(1);
    await button('MAC Statistics').click();
    await expect.element(text('Received frames')).not.toBeInTheDocument();
  });
});
