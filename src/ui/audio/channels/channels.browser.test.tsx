import { host, hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, FunctionId, MonitorOperationModes, PersonalityModule, RouteTypes } from '~/shared/enums';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { changeAudioSide, getAudioSide, type Route, updateAudioSide } from '~/ui/state/audio/store';
import { getUses, setUse } from '~/ui/state/audio/uses';
import { deviceStore } from '~/ui/state/device/store';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { projectStore } from '~/ui/state/project/store';
import { SinkInfoDialog } from './SinkInfoDialog';
import { SourceInfoDialog } from './SourceInfoDialog';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, SPDIF, USB, BMSA } = RouteTypes;

afterAll(startAudioManagers());

const onClose = vi.fn();
beforeEach(() => {
  resetAudio();
  host.forget();
  takeNotices();
  onClose.mockReset();
});

type Preselected = typeof LINE | typeof SPDIF | typeof USB;
const showSinks = (id = BusMonitor, preselectRoute: Preselected = LINE) =>
  render(<SinkInfoDialog functionId={id} open onClose={onClose} preselectRoute={preselectRoute} />);
const showSources = (preselectRoute: Preselected = LINE) =>
  render(<SourceInfoDialog functionId={Emulator1} open onClose={onClose} preselectRoute={preselectRoute} />);
const cell = (channel: string, stream: number) =>
  page.getByRole('checkbox', { name: `${channel}, Stream ${stream}`, exact: true });
const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
const segment = (name: string) => page.getByRole('group', { name: 'Audio Interfaces' }).getByText(name);
const box = (title: string) => page.getByTitle(title, { exact: true });
const headers = () =>
  [...document.querySelectorAll('.ag-header-cell-text, .ag-header-cell b')].map((e) => e.textContent);
const text = (part: string) => page.getByText(part);
const channelsOf = (id: FunctionId, side: AudioFunctionType, route: Route) =>
  getUses(getAudioSide(id, side), route).map(({ streamId, channels }) => [streamId, ...channels]);
/** Another function takes a channel. */
const take = (channel: number) => updateAudioSide(Emulator1, SINK, (audio) => setUse(audio, USB, 2, [channel]));

describe('the channels of sinks', () => {
  it('go to one stream each, and to the analyzer when the user applies them', async () => {
    changeAudioSide(BusMonitor, SINK, { isMuted: true });
    startMonitor(makeStream(1, { Line: [0] }), makeStream(2, { Line: [1] }), makeStream(3));
    await showSinks();
    await expect.element(cell('Left', 1)).toBeChecked();
    await expect.element(cell('Left', 2)).toBeDisabled();
    await expect.element(cell('Left', 3)).not.toBeInTheDocument();
    await cell('Left', 2).hover();
    await expect.element(text('Channel already in use')).toBeVisible();

    await cell('Left', 1).click();
    await expect.element(button('Apply')).toBeDisabled(); // the first stream has none
    await cell('Left', 2).click();
    await cell('Right', 2).click();
    await cell('Right', 1).click();
    await button('Apply').click();
    const routes = [
      { streamId: 101, channelId: 1 },
      { streamId: 102, channelId: 0 },
    ];
    const place = [BusMonitor, PersonalityModule.PM2, SINK, 0];
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')).toEqual([
      [...place, { numRoutes: 2, routes, sources: [] }, LINE, true, LINE, 0, undefined],
    ]);
    expect(channelsOf(BusMonitor, SINK, LINE)).toEqual([
      [1, 1],
      [2, 0],
    ]);
    await expect.element(button('Close')).toBeVisible();
  });

  it('leave those alone that other functions have, also when they take one meanwhile', async () => {
    startMonitor(makeStream(1, { USB: [0] }));
    startEmulator(Emulator1, [makeStream(1, { File: [0], USB: [3] }), makeStream(2)]); // by a recording
    take(1);
    await showSinks(BusMonitor, USB);
    await expect.element(cell('1', 1)).toBeDisabled();
    await expect.element(cell('3', 1)).toBeDisabled();
    await cell('3', 1).hover();
    await expect.element(text('Used by Emulator')).toBeVisible();
    await cell('5', 1).click();
    await cell('2', 1).click();
    await cell('0', 1).click();
    take(5);
    await expect.element(cell('5', 1)).not.toBeChecked();
    await button('Apply').click();
    expect(channelsOf(BusMonitor, SINK, USB)).toEqual([[1, 2]]);
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')[0]?.slice(5, 9)).toEqual([USB, true, USB, 71]);
  });

  it('all go to a stream with one click, and come back with the next', async () => {
    startMonitor(makeStream(1, { SPDIF: [1] }));
    await showSinks(BusMonitor, SPDIF);
    await expect.element(cell('Right', 1)).toBeChecked();
    await box('1 of 2 channels used').click();
    await expect.element(cell('Left', 1)).toBeChecked();
    await box('2 of 2 channels used').click();
    await expect.element(cell('Left', 1)).not.toBeChecked();
    await expect.element(cell('Right', 1)).not.toBeChecked();
  });

  it('are shown page by page on USB, without the used ones if wanted', async () => {
    startMonitor(makeStream(1, { USB: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11] }));
    await showSinks(BusMonitor, USB);
    const next = button('Next channels');
    await next.click();
    await next.click();
    await next.click();
    await expect.poll(headers).toEqual(['Stream', '24', '25', '26', '27', '28', '29', '30', '31']);
    await expect.element(next).toBeDisabled();
    await text('Hide used channels').click();
    await expect.poll(headers).toEqual(['Stream', '24', '25', '26', '27', '28', '29', '30', '31']);
    await button('Previous channels').click();
    await button('Previous channels').click();
    await expect.poll(headers).toEqual(['Stream', '12', '13', '14', '15', '16', '17', '18', '19']);
    await next.click();
    await next.click();
    await expect.element(next).toBeDisabled();
    await box('12 of 32 channels used').click();
    await expect.element(text('All channels filtered out')).toBeVisible();
  });

  it('cannot change on USB while a file is recorded', async () => {
    startMonitor(makeStream(1, { USB: [0] }));
    updateAudioSide(BusMonitor, SINK, ({ file }) => {
      file.isRunning = true;
    });
    await showSinks(BusMonitor, USB);
    await expect.element(cell('0', 1)).toBeChecked();
    await cell('0', 1).click({ force: true });
    await box('1 of 32 channels used').click({ force: true });
    await expect.element(cell('0', 1)).toBeChecked();
    await expect.element(button('Close')).toBeVisible(); // nothing to discard
  });

  it('are forgotten only when the user says so', async () => {
    startMonitor(makeStream(1, { Line: [0], SPDIF: [0] }));
    await showSinks();
    await cell('Right', 1).click();
    await userEvent.keyboard('{Escape}');
    await expect.element(button('Keep Editing')).toBeVisible();
    expect(document.body.textContent).toContain('Do you want to discard these changes and close?');
    await userEvent.keyboard('{Escape}');
    await segment('SPDIF').click();
    expect(document.body.textContent).toContain('Do you want to discard these changes and switch?');
    await button('Keep Editing').click();
    const refusal = { rc: { rtn: 1, sinkRouteType: SPDIF }, id: BusMonitor, audioFunctionId: SINK };
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_CONTROL_NOT_STARTED', refusal);
    await expect.element(cell('Right', 1)).toBeChecked();
    expect(onClose).not.toHaveBeenCalled();

    await segment('SPDIF').click();
    await button('Discard').click();
    await expect.element(text('No selected streams.')).toBeVisible();
    await segment('Line').click();
    await expect.element(cell('Right', 1)).not.toBeChecked();
    await cell('Right', 1).click();
    await button('Discard').click();
    await button('Discard').click();
    expect(onClose).toHaveBeenCalledOnce();
  });
});

describe('standalone recording', () => {
  beforeEach(() => {
    const transceiver = getTransceiverFromPart(PartNumber.QN132);
    changeMonitorConnectedStatus({ transceiver });
  });

  it('takes eight streams', async () => {
    const up = { direction: 'UP' };
    startMonitor(...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map((id) => makeStream(id, {}, id < 2 ? up : {})));
    await showSinks();
    await segment('BMSA').click();
    await expect.element(text('Select up to 8 streams')).toBeVisible();
    await box('0 of 10 channels used').click();
    await expect.element(text('Maximum number of streams reached (8)')).toBeVisible();
    await cell('Select', 1).click();
    await expect.element(text('Select up to 8 streams')).toBeVisible();
    await button('Apply').click();
    expect(hub.sent('VEXA_ANALYZER_BMSA_SETUP')).toEqual([
      [PersonalityModule.PM2, [100], [102, 103, 104, 105, 106, 107], 1, 6],
    ]);

    hub.emit('VEXA_ANALYZER_BMSA_SETUP_SUCCESS', 0);
    expect(deviceStore.getState().statusText).toContain('Standalone stream setup succeeded');
    await expect.element(cell('Select', 2)).toBeChecked();
    hub.emit('VEXA_ANALYZER_BMSA_SETUP_FAILED', 1);
    expect(takeNotices().map(({ message }) => message)).toEqual(['Standalone stream setup failed']);
    await expect.element(cell('Select', 2)).not.toBeChecked();
  });

  it('counts no stream that has gone from the bus', async () => {
    startMonitor(makeStream(1), makeStream(2));
    await showSinks();
    await segment('BMSA').click();
    await box('0 of 2 channels used').click();
    startMonitor(makeStream(2));
    await expect.element(box('1 of 1 channels used')).toBeVisible();
  });

  it.each([
    { state: 'is running', id: BusMonitor, mode: MonitorOperationModes.QEL_ANALYZER_STANDALONE },
    { state: 'belongs to another function', id: Emulator1, mode: MonitorOperationModes.QEL_ANALYZER_NORMAL },
  ])('is not offered while it $state', async ({ id, mode }) => {
    const { projectState: project, setProjectState } = projectStore.getState();
    setProjectState({ ...project, monitorDevice: { ...project.monitorDevice, mode } });
    await showSinks(id, BMSA as Preselected);
    await expect.element(segment('File')).toBeVisible();
    await expect.element(segment('BMSA')).not.toBeInTheDocument();
    await expect.element(text('No selected streams.')).toBeVisible();
  });
});

describe('the channels of sources', () => {
  it('feed any number of streams, which join and leave the route with them', async () => {
    startEmulator(
      Emulator1,
      [],
      [makeStream(1, { Line: [0] }), makeStream(2, { USB: [4] }), makeStream(3), makeStream(4)],
    );
    await showSources();
    await expect.element(cell('Right', 1)).toBeDisabled();
    await cell('Right', 1).hover();
    await expect.element(text('Stream already assigned to another channel')).toBeVisible();
    await cell('Left', 2).hover();
    await expect.element(text('Stream already assigned to a different audio interface')).toBeVisible();

    await cell('Left', 1).click();
    await expect.element(text('At least one selection is required')).toBeVisible();
    await cell('Right', 3).click();
    await cell('Right', 4).click();
    await button('Apply').click();
    const sources = [
      { streamId: 203, channelId: 1 },
      { streamId: 204, channelId: 1 },
    ];
    const place = [Emulator1, PersonalityModule.PM1, SOURCE, 0];
    expect(hub.sent('VEXA_ANALYZER_AUDIO_CONTROL')).toEqual([
      [...place, { numRoutes: 2, routes: [], sources }, LINE, true, LINE, 100, expect.anything()],
    ]);
    expect(channelsOf(Emulator1, SOURCE, LINE)).toEqual([
      [3, 1],
      [4, 1],
    ]);
  });

  it('leave a stream to the file that it plays by way of USB', async () => {
    startEmulator(Emulator1, [], [makeStream(1, { File: [0], USB: [3] }), makeStream(2, { USB: [0] })]);
    updateAudioSide(Emulator1, SOURCE, ({ file }) => {
      file.isRunning = true;
    });
    await showSources(USB);
    await expect.element(cell('0', 2)).toBeChecked();
    await expect.element(cell('3', 1)).not.toBeChecked();
    await cell('3', 1).hover();
    await expect.element(text('Stream already assigned to a different audio interface')).toBeVisible();
    await cell('0', 2).click();
    await cell('1', 2).click();
    await button('Apply').click();
    const [[, , , , routes]] = hub.sent('VEXA_ANALYZER_AUDIO_CONTROL');
    expect(routes).toMatchObject({ sources: [{ streamId: 202, channelId: 1 }] });
  });

  it('go to all free streams with one click, up to 119', async () => {
    startEmulator(
      Emulator1,
      [],
      [makeStream(0, { Line: [1] }), ...Array.from({ length: 120 }, (_, index) => makeStream(index + 1))],
    );
    await showSources();
    await box('0 of 121 selected').click();
    await expect.element(box('118 of 121 selected')).toBeVisible();
    document.querySelector('.ag-grid-viewport')!.scrollBy(0, 5000);
    await cell('Left', 120).click({ force: true });
    await expect.element(page.getByRole('status').getByText('Maximum number of streams reached (119)')).toBeVisible();
    await box('118 of 121 selected').click();
    await expect.element(text('Checking a channel assigns all available streams')).toBeVisible();
    await expect.element(cell('Left', 118)).not.toBeChecked();
  });

  it('are hidden with the streams that have any use', async () => {
    startEmulator(Emulator1, [], [makeStream(1, { SPDIF: [0] }), makeStream(2, { Line: [0] }), makeStream(3)]);
    await showSources();
    await text('Hide used streams').click();
    await expect.element(cell('Left', 2)).not.toBeInTheDocument();
    await cell('Left', 3).click();
    await expect.element(text('All streams filtered out')).toBeVisible();
  });

  it('are forgotten only when the user says so', async () => {
    startEmulator(Emulator1, [], [makeStream(1, { Line: [0] }), makeStream(2)]);
    await showSources();
    await cell('Left', 2).click();
    await segment('Tone').click();
    await userEvent.keyboard('{Escape}');
    await expect.element(cell('Left', 2)).toBeChecked();
    await segment('Tone').click();
    await button('Discard').click();
    await expect.element(text('Test tones can only be configured in the Test Tone dialog')).toBeVisible();
  });
});
