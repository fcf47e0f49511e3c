import { files, host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, FunctionId, PersonalityModule, RouteTypes } from '~/shared/enums';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { takeNotices } from '~/ui/notices/notices.fake';
import { streamFilterStore } from '~/ui/state/audio/filters';
import { audioStore, getAudioSide } from '~/ui/state/audio/store';
import { getTakenOutputs, getUses } from '~/ui/state/audio/uses';
import { setVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { AudioTrafficFilterPanel } from './AudioTrafficFilterPanel';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from './streams.fake';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE, SinkAndSource: BOTH } = AudioFunctionType;

afterAll(startAudioManagers());

beforeEach(() => {
  resetAudio();
  resetStore(streamFilterStore);
  host.forget();
  files.clear();
  takeNotices();
});

const show = (id = BusMonitor, side = SINK) =>
  render(
    <div style={{ height: 700 }}>
      <AudioTrafficFilterPanel id={id} name="Streams" side={side} />
    </div>,
  );
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();
const routesOf = (stream: string) => button(new RegExp(`routes of ${stream}$`));
const box = (route: string) => page.getByText(route, { exact: true });
const errors = () => takeNotices().map(({ message }) => message);

describe('the stream table', () => {
  it('puts a stream on a route, and takes it off everywhere when the analyzer refuses', async () => {
    startMonitor(makeStream(1), makeStream(2));
    await show();
    await routesOf('Stream 2').click();
    await box('Line').click();
    const request = [
      BusMonitor,
      PersonalityModule.PM2,
      SINK,
      0,
      expect.anything(),
      RouteTypes.LINE_IN_OUT,
      false,
      -1,
      100,
    ];
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')).toEqual([[...request, undefined]]);
    const [[, , , , routes]] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL');
    expect(routes).toEqual({ numRoutes: 1, routes: [{ streamId: 102, channelId: 0 }], sources: [] });
    await expect.element(page.getByRole('checkbox', { name: 'Line' })).toBeChecked();

    const refusal = { rc: { rtn: 1, sinkRouteType: RouteTypes.LINE_IN_OUT }, id: BusMonitor, audioFunctionId: SINK };
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED', refusal);
    await expect.element(page.getByRole('checkbox', { name: 'Line' })).not.toBeChecked();
    expect(getTakenOutputs(RouteTypes.LINE_IN_OUT)).toEqual([]);
    expect(errors()).toEqual(['Audio output could not be set!']);

    await page.getByText('Stream 1').first().click();
    await expect.element(page.getByRole('checkbox', { name: 'Line' })).not.toBeInTheDocument();
  });

  it('works by keyboard', async () => {
    startMonitor(makeStream(1), makeStream(2));
    await show();
    await expect.element(routesOf('Stream 1')).toBeVisible();
    (routesOf('Stream 1').element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}{Tab}{Tab}{Tab} ');
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')).toHaveLength(1);
    const list = page.getByRole('checkbox', { name: 'Line' });
    await userEvent.keyboard('{Escape}');
    await expect.element(list).not.toBeInTheDocument();
    await userEvent.keyboard('{Enter}{Tab}{Tab}{Tab}{Tab}');
    await expect.element(list).toBeVisible();
    await userEvent.keyboard('{Tab}'); // to the next stream, which the list covers
    await expect.element(list).not.toBeInTheDocument();
  });

  it('shows what a stream is used for, and how loud it is', async () => {
    startMonitor(
      makeStream(1, { Line: [0, 1], USB: [3] }),
      makeStream(2, {}, { type: 'Mailbox' }),
      makeStream(3, {}, { usedIn: '', sourceNode: 2, destinationNodes: [0, 1], sampleRateKHz: 48 }),
    );
    const levels = [
      { streamId: 1, streamHandle: 101, level: -95 },
      { streamId: 3, streamHandle: 103, level: 0 },
    ];
    audioStore.getState().setLevels((latest) => latest.with(BusMonitor, levels));
    await show();
    await expect.element(routesOf('Stream 1')).toHaveTextContent('USB');
    await expect.element(page.getByText('N/A', { exact: true })).toBeVisible();
    expect([...document.querySelectorAll('meter')].map((meter) => meter.value)).toEqual([-80, 0]);
    await page.getByRole('img', { name: 'Details of Stream 3' }).hover();
    await expect.element(page.getByText('Source Node: 2: Sub2')).toBeVisible();
  });

  it('lets the user name the streams of a network without names', async () => {
    startMonitor(makeStream(1), makeStream(2));
    const transceiver = getTransceiverFromPart(PartNumber.QN132);
    changeMonitorConnectedStatus({ transceiver });
    await show();
    await button('Stream 1').click();
    await userEvent.keyboard(' Stream 2 {Enter}');
    expect(errors()).toEqual(['Invalid stream name.']);
    await userEvent.keyboard('{Escape}');
    await button('Stream 1').click();
    await userEvent.keyboard(' Radio {Enter}');
    await expect.element(button('Radio')).toBeVisible();
    const [{ streamIdNames }] = projectStore.getState().projectState.audioTrafficStreams[BusMonitor].streamAliases;
    expect(streamIdNames).toEqual([{ streamId: 1, idAlias: 1, nameAlias: 'Radio' }]);
  });

  it('shows only what the filters let pass', async () => {
    startMonitor(makeStream(1), makeStream(2, {}, { direction: 'UP' }));
    await show();
    await button('Filter').click();
    await page.getByText('Direction').last().click();
    await page.getByText('Up', { exact: true }).click();
    await expect.element(routesOf('Stream 1')).not.toBeInTheDocument();
    await expect.element(routesOf('Stream 2')).toBeVisible();
    startMonitor(makeStream(1));
    await expect.element(page.getByText('No stream matches the filters.')).toBeVisible();
    startMonitor();
    await expect.element(page.getByText('No data available')).toBeVisible();
  });
});

describe('the level bars', () => {
  it('are one for each stream on the bus, also without a network file', async () => {
    const streams = Array.from({ length: 30 }, (_, index) =>
      makeStream(index, {}, { direction: index ? 'UP' : 'DOWN' }),
    );
    startMonitor(...streams);
    await show();
    await button('Vertical').click();
    for (const row of ['0-23', '24-28', '0-0']) await expect.element(page.getByText(`Streams ${row}`)).toBeVisible();
    for (const name of ['Stream 0', 'Stream 29']) await expect.element(button(name)).toBeVisible();
  });

  it('put streams on the selected route', async () => {
    startEmulator(Emulator1, [makeStream(1), makeStream(2, { Line: [0] })], [makeStream(1)]);
    await show(Emulator1);
    await button('Vertical').click();
    await expect.element(page.getByText('Streams 0-1')).toBeVisible();
    await expect.element(button('Stream 2')).not.toHaveAttribute('aria-pressed');
    setVerticalSelectedRoute(Emulator1, VerticalSelectedRoute.LINE);
    await expect.element(button('Stream 2')).toHaveAttribute('aria-pressed', 'true');
    await page.getByRole('button', { name: 'Stream 1' }).last().click();
    const streams = getUses(getAudioSide(Emulator1, SOURCE), RouteTypes.LINE_IN_OUT);
    expect(streams.map(({ streamId }) => streamId)).toEqual([1]);
  });

  it('are pale where the filters reject their stream, also beside a source of the same number', async () => {
    const [up, down] = [{ direction: 'UP' }, { direction: 'DOWN' }];
    startEmulator(Emulator1, [makeStream(0, {}, up), makeStream(1, {}, down)], [makeStream(0, {}, down)]);
    await show(Emulator1);
    await button('Vertical').click();
    await button('Filter').click();
    await page.getByText('Direction').click();
    await page.getByText('Up', { exact: true }).click();
    const readOpacities = () =>
      [...document.querySelectorAll<HTMLElement>('[id^=audio-stream-td-]')].map(({ style }) => style.opacity);
    await expect.poll(readOpacities).toEqual(['1', '0.4', '0.4']);
  });
});

describe('an audio interface file', () => {
  const interfaceFile = JSON.stringify({
    schema: { name: 'com.quellon.vexa.analyzer.audioInterface_v2', version: [2] },
    'Output/Sink': { Line: { Volume: 60 } },
    'Input/Source': { Line: {}, Tone: [] },
  });

  beforeEach(() => {
    projectStore.getState().setProjectState((project) => ({
      ...project,
      monitorDevice: { ...project.monitorDevice, projectBasePath: '/projects' },
      emulatorDevice: project.emulatorDevice.map((emulator) => ({ ...emulator, projectBasePath: '/projects' })),
    }));
    host.onFileCheck((path) => ({ directoryExists: true, isFile: true, fileExists: files.has(path) }));
  });

  it('is chosen, applied, saved to and stopped', async () => {
    files.set('/projects/car.json', interfaceFile);
    files.set('/home/user/Vexa Analyzer Studio/car-output.json', 'old results');
    startMonitor(makeStream(1));
    await show();
    await expect.element(button('Apply file')).toBeDisabled();
    await button('Options').click();
    await page.getByText('Add Audio Interfaces File').click();
    const field = page.getByLabelText('Add your settings file');
    await field.fill('bus.json');
    await expect.element(page.getByText('File does not exist')).toBeVisible();
    await expect.element(button('Apply')).toBeDisabled();
    await field.fill('car.json');
    await expect.element(page.getByText('Sink interfaces will be added/applied.')).toBeVisible();
    await button('Apply').click();

    const results = '/home/user/Vexa Analyzer Studio/car-output.json';
    const place = [BusMonitor, PersonalityModule.PM2, SINK];
    await expect
      .poll(() => hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY'))
      .toEqual([[...place, '/projects/car.json', results]]);
    expect(files.has(results)).toBe(false);
    expect(projectStore.getState().projectState.monitorDevice.audioInterfaceFileLocation).toBe('car.json');

    await button('Audio Interface Save').click();
    const file = '/projects/car.json';
    await expect
      .poll(() => hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE'))
      .toEqual([[...place, file, file, 'car.json']]);
    files.delete(file);
    await button('Audio Interface Save').click();
    await expect.element(page.getByText('Save sink file as')).toBeVisible();
    await userEvent.keyboard('{Escape}');

    await button('Options').click();
    await page.getByText('Stop Audio Interfaces').click();
    expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_STOP')).toEqual([place]);
  });

  it('is left alone where it holds nothing for the panel', async () => {
    files.set('/projects/car.json', interfaceFile);
    const project = projectStore.getState().projectState;
    const [emulator, ...others] = project.emulatorDevice;
    const emulatorDevice = [{ ...emulator!, sourceAudioInterfaceFileLocation: 'car.json' }, ...others];
    projectStore.getState().setProjectState({ ...project, emulatorDevice });
    startEmulator(Emulator1, [], [makeStream(1)]);
    await show(Emulator1, SOURCE);
    await button('Apply file').click();
    expect(errors()).toEqual(['“car.json” holds no source interfaces. Nothing was changed.']);
    expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_APPLY')).toEqual([]);
  });

  it('is replaced only when the user says so, and never where it is something else', async () => {
    files.set('/projects/car.json', interfaceFile);
    files.set('/projects/network.json', '{}');
    const answers = [1, 0]; // "Cancel", then "Replace"
    host.on('COMMON_MSG_DIALOG', (identifier) => host.answer('COMMON_MSG_DIALOG_DONE', identifier, answers.shift()!));
    startMonitor(makeStream(1));
    await show();
    await button('Options').click();
    await page.getByText('Save Audio file as').click();
    const field = page.getByLabelText('Save your settings file');
    await field.fill('network.json');
    await expect.element(page.getByText('This file holds something else')).toBeVisible();
    await expect.element(button('Save')).toBeDisabled();
    await field.fill('car.json');
    await button('Save').click();
    await expect.poll(() => answers).toEqual([0]);
    expect(hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE')).toEqual([]);
    await button('Save').click();
    await expect.poll(() => hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE')).toHaveLength(1);
  });

  it('serves both sides of an emulator that shows level bars', async () => {
    startEmulator(Emulator1, [makeStream(1)], [makeStream(1)]);
    await show(Emulator1);
    await button('Vertical').click();
    await button('Options').click();
    await expect.element(page.getByText('Audio Sink and Source Settings')).toBeVisible();
    await page.getByText('Save Audio file as').click();
    await expect.poll(() => document.activeElement?.localName).toBe('cvn-input-field');
    await userEvent.keyboard('both.json');
    const press = () =>
      document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    press();
    press(); // before the file has been looked at
    await expect
      .poll(() => hub.sent('VEXA_ANALYZER_AUDIO_INTERFACE_SAVE'))
      .toEqual([[Emulator1, PersonalityModule.PM1, BOTH, '', '/projects/both.json', 'both.json']]);
  });
});
