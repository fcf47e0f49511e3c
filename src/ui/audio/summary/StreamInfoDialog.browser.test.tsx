import { host } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { produce } from 'immer';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, FunctionId, MonitorOperationModes } from '~/shared/enums';
import { ToneTypeValue, VerticalSelectedRoute } from '~/shared/ui-constants';
import { AudioTrafficFilterPanel } from '~/ui/audio/AudioTrafficFilterPanel';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { changeAudioSide, newTone, updateAudioSide } from '~/ui/state/audio/store';
import { setVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';
import { changeEmulatorStatus } from '~/ui/state/emulator/store';
import { monitorStore } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';

const { QEL_ANALYZER_NORMAL, QEL_ANALYZER_STANDALONE } = MonitorOperationModes;
const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;

afterAll(startAudioManagers());

beforeEach(() => {
  resetAudio();
  host.forget();
  setProject((project) => {
    project.activeFeatures = { monitor: true, emulator1: true, emulator2: false };
  });
});

type Project = ReturnType<typeof projectStore.getState>['projectState'];
const setProject = (change: (project: Project) => void) => projectStore.getState().setProjectState(produce(change));
const button = (name: string) => page.getByRole('button', { name, exact: true }).first();
const dialog = (name: string) => page.getByRole('dialog', { name, exact: true });

const panelOf = (id: FunctionId, side: AudioFunctionType) => (
  <div style={{ height: 700 }}>
    <AudioTrafficFilterPanel id={id} name="Streams" side={side} />
  </div>
);

async function choose(id: FunctionId, side: AudioFunctionType, option: string) {
  const screen = await render(panelOf(id, side));
  await button('Options').click();
  await page.getByText(option, { exact: true }).click();
  return screen;
}

/** The shown tables, without their headers. */
const rows = () =>
  [...document.querySelectorAll('cvn-tab-panel.selected .ag-row')].map((row) =>
    [...row.querySelectorAll('.ag-cell')].map((cell) => cell.textContent).join('|'),
  );

it('tells what the streams of all functions are used for, while it changes', async () => {
  startMonitor(makeStream(1, { Line: [1, 0], USB: [3, 1, 2], File: [2, 1] }), makeStream(2, { File: [0] }));
  startEmulator(
    Emulator1,
    [makeStream(1, { Loopback: [2] }), makeStream(2, { Loopback: [1, 2, 3] })],
    [makeStream(1, { Tone: [7, 9, 5] }), makeStream(2, { Loopback: [1], SPDIF: [0], File: [4] })],
  );
  setProject((project) => {
    const { streamAliases } = project.audioTrafficStreams[Emulator1]!;
    streamAliases[SOURCE]!.streamIdNames = [{ streamId: 2, idAlias: 2, nameAlias: 'Passenger Seat' }];
  });
  const pink = { ...newTone(), generatorId: 9, type: ToneTypeValue.PINK };
  changeAudioSide(Emulator1, SOURCE, { tones: [pink, { ...newTone(), generatorId: 7 }] });
  await choose(BusMonitor, SINK, 'Channel Summary');
  await expect.poll(rows).toEqual(['Stream 1|Right, Left||1, 2, 3||N/A', 'Stream 2|||||N/A']);
  updateAudioSide(BusMonitor, SINK, ({ file }) => {
    file.isRunning = true;
  });
  await expect.poll(rows).toContain('Stream 1|Right, Left||1, 2, 3|1, 2|N/A');

  await page.getByRole('tab', { name: 'Emulator PM1' }).click();
  await expect
    .poll(rows)
    .toEqual([
      'Stream 1|||||N/A|Passenger ...',
      'Stream 2|||||N/A|3',
      'Stream 1|||||Sine Wave, Pink Noise, unknown|',
      'Passenger Seat||Left||||Stream 1',
    ]);
  await page.getByText('Passenger ...').hover();
  await expect.element(page.getByText('Passenger Seat').last()).toBeVisible();
});

it.each([
  { what: 'will be saved', told: ['Yes', 'No', 'Unknown'], title: 'Will be saved' },
  { what: 'the user has chosen', streams: [3], told: ['No', 'No', 'Yes'], title: 'Will be saved' },
  { what: 'were saved', mode: QEL_ANALYZER_STANDALONE, told: ['Yes', '', ''], title: 'Was saved' },
  { what: 'cannot be saved', standaloneEn: false, told: ['N/A', 'N/A', 'N/A'], title: 'Will be saved' },
])(
  'tells which streams $what in standalone sessions',
  async ({ standaloneEn = true, mode = QEL_ANALYZER_NORMAL, streams, told, title }) => {
    startMonitor(
      makeStream(1, {}, { bmsaSaved: true }),
      makeStream(2, {}, { bmsaSaved: false }),
      makeStream(3), // nothing is reported of it
    );
    const { setMonitorConnectedStatus, setStandalone } = monitorStore.getState();
    setMonitorConnectedStatus(({ transceiver, ...latest }) => ({
      ...latest,
      transceiver: { ...transceiver, standaloneEn },
    }));
    setStandalone((latest) => ({ ...latest, streams }));
    setProject(({ monitorDevice }) => {
      monitorDevice.mode = mode;
    });
    await choose(BusMonitor, SINK, 'Channel Summary');
    await expect.poll(rows).toEqual(told.map((text, index) => `Stream ${index + 1}|||||${text}`));
    await expect.element(page.getByTitle(title)).toBeVisible();
  },
);

it('leads to the channels of each table and back', async () => {
  startMonitor(makeStream(1));
  startEmulator(Emulator1, [makeStream(1)], [makeStream(1)]);
  await choose(BusMonitor, SINK, 'Channel Summary');
  await page.getByRole('tab', { name: 'Emulator PM1' }).click();
  const edit = page.getByRole('button', { name: 'Edit channel numbers' });
  await expect.element(edit.first()).toBeDisabled();
  changeEmulatorStatus(Emulator1, { active: true });
  await edit.last().click();
  await expect.element(dialog('Edit Source Channels')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await edit.first().click();
  await expect.element(dialog('Edit Sink Channels')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Edit Sink Channels')).not.toBeInTheDocument();
  await expect.element(page.getByRole('tab', { name: 'Emulator PM1' })).toHaveAttribute('aria-selected', 'true');
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog('Audio Interfaces Summary')).not.toBeInTheDocument();
});

it('is one way to the channels; the panel and the level bars have their own', async () => {
  startEmulator(Emulator1, [makeStream(1)], [makeStream(1, { USB: [0] })]);
  const { rerender } = await choose(Emulator1, SOURCE, 'Edit Channels');
  await expect.element(dialog('Edit Source Channels')).toBeVisible();
  await userEvent.keyboard('{Escape}');

  await rerender(panelOf(Emulator1, SINK));
  await button('Vertical').click();
  setVerticalSelectedRoute(Emulator1, VerticalSelectedRoute.USB);
  await page.getByRole('button', { name: 'Edit channel assignments for selected route' }).last().click();
  await expect.element(page.getByRole('checkbox', { name: '0, Stream 1', exact: true })).toBeChecked();
});
