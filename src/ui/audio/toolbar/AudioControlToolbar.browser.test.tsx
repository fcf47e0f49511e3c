import { files, host, hub } from '~/ui/bridge/bridge.fake';
import { joinStops } from '~/ui/bridge/listen';
import '~/ui/common/global.css';
import { produce } from 'immer';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, ControlConstants, FunctionId, PersonalityModule, RouteTypes } from '~/shared/enums';
import { makeStream, resetAudio, startAudioManagers, startEmulator, startMonitor } from '~/ui/audio/streams.fake';
import type { CvnTooltip } from '~/ui/kit/tooltip/tooltip';
import { startAudioFiles } from '~/ui/managers/audio-files';
import { setStreamRoute } from '~/ui/state/audio/route-request';
import { type AudioSide, changeAudioSide, type Route, updateAudioSide } from '~/ui/state/audio/store';
import { projectStore } from '~/ui/state/project/store';
import { AudioControlToolbar } from './AudioControlToolbar';

const { BusMonitor, Emulator1 } = FunctionId;
const { PM1 } = PersonalityModule;
const { SinkAudioData: SINK, SourceAudioData: SOURCE } = AudioFunctionType;
const { LINE_IN_OUT: LINE, USB, FILE } = RouteTypes;

afterAll(joinStops([startAudioManagers(), startAudioFiles()]));

beforeEach(() => {
  resetAudio();
  host.forget();
  files.clear();
  host.onFileCheck((path) => {
    const directoryExists = !path.startsWith('/gone');
    return { directoryExists, isFile: path !== '' && directoryExists, fileExists: files.has(path) };
  });
});

const show = (id: FunctionId, side = SINK) => render(<AudioControlToolbar id={id} side={side} />);
const button = (name: string) => page.getByRole('button', { name, exact: true });
const put = (id: FunctionId, side: AudioFunctionType, route: Route) =>
  setStreamRoute(id, side, route, { streamId: 1, isOn: true });
const changeFile = (id: FunctionId, side: AudioFunctionType, changes: Partial<AudioSide['file']>) =>
  updateAudioSide(id, side, ({ file }) => {
    Object.assign(file, changes);
  });
const volumes = () => hub.sent('VEXA_ANALYZER_AUDIO_CONTROL_GAIN').map(([, , , , volume]) => volume);

it('shows what the running function has in use', async () => {
  await show(BusMonitor);
  expect(page.getByRole('button').elements()).toEqual([]);
  startMonitor(makeStream(1));
  put(BusMonitor, SINK, FILE);
  await expect.element(button('Record file')).toBeVisible();
  await expect.element(button('Mute')).not.toBeInTheDocument();
  projectStore.getState().setProjectState(
    produce((project) => {
      project.monitorDevice.audioChips = ['Vertical'];
    }),
  );
  await expect.element(button('Record file')).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'File' }).click();
  await expect.element(button('Record file')).toBeVisible();
});

it('sets the volume once for each change, and keeps it while muted', async () => {
  startMonitor(makeStream(1));
  put(BusMonitor, SINK, LINE);
  await show(BusMonitor);
  const slider = page.getByRole('slider');
  await expect.element(slider).toBeVisible();
  (slider.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowLeft}');
  await button('Mute').click();
  await expect.element(slider).toHaveAttribute('aria-valuenow', '0');
  await button('Unmute').click();
  await expect.element(slider).toHaveAttribute('aria-valuenow', '99');
  (slider.element() as HTMLElement).focus();
  await userEvent.keyboard('{Home}{Home}');
  expect(volumes()).toEqual([99, 0, 99, 0]);
});

describe('a recording', () => {
  beforeEach(async () => {
    startMonitor(makeStream(1));
    put(BusMonitor, SINK, FILE);
    await show(BusMonitor);
  });

  it('starts with a usable path, and stops whatever has happened to it', async () => {
    await page.getByRole('textbox').fill('/gone/new.wav');
    await expect.element(button('Record file')).toBeDisabled();
    await page.getByRole('textbox').fill('/music/new.wav');
    await button('Record file').dblClick();
    await expect.element(page.getByRole('textbox')).toBeDisabled();
    changeFile(BusMonitor, SINK, { path: '/gone/new.wav' });
    await button('End Recording').click();
    const requests = hub.sent('VEXA_ANALYZER_AUDIO_DATA_CONTROL').map(([, , , { enable }]) => enable);
    expect(requests).toEqual([true, false]);
  });

  it('lies beside the project', async () => {
    await page.getByRole('textbox').fill('drive.wav');
    await button('Record file').click();
    const file = '/home/user/Vexa Analyzer Studio/drive.wav'; // the project has no folder yet
    expect(hub.sent('VEXA_ANALYZER_AUDIO_DATA_CONTROL')[0]![3].fileStreamName).toBe(file);
    await expect.element(page.getByRole('textbox')).toHaveValue(file);
  });

  it('of a script keeps its path when the user chooses another one meanwhile, which is back afterwards', async () => {
    const answer = { id: BusMonitor, pm: PM1, audioFunctionId: SINK, askedBy: 'script' };
    host.on('COMMON_FILE_DIALOG', (identifier, _options, _isSave, functionId, direction) => {
      const fileStream = { fileStreamName: '/script.wav', sampleRate: 48_000, enable: true, repeat: false };
      const rc = { fileControl: ControlConstants.QEL_ANALYZER_CONTROL_START };
      hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', {
        ...answer,
        rc,
        fileStream: { ...fileStream, selectedStreams: [{ isChecked: true, streamHandle: 1, channel: -1 }] },
      });
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/mine.wav', functionId, direction });
    });
    await button('Select file...').click();
    await expect.element(button('End Recording')).toBeVisible();
    await expect.element(page.getByRole('textbox')).toHaveValue('/script.wav');
    const rc = { fileControl: ControlConstants.QEL_ANALYZER_CONTROL_STOP };
    hub.emit('VEXA_ANALYZER_AUDIO_SINK_DATA_CONTROL_STARTED', { ...answer, rc });
    await expect.element(page.getByRole('textbox')).toHaveValue('/mine.wav');
  });

  it('can be ended after its streams have left the bus', async () => {
    await button('Record file').click();
    startMonitor(makeStream(2));
    await button('End Recording').click();
    await expect.element(button('Record file')).not.toBeInTheDocument();
  });
});

describe('a playback', () => {
  const header = {
    sampleRate: 48_000,
    bitDepth: 24,
    numChannels: 2,
    audioFormat: 1,
    wavFormatSupported: true,
    wavSampleRateSupported: true,
  };

  it('says what is wrong with the file', async () => {
    files.set('/music.WAV', '');
    host.on('VALIDATE_WAV_FILE', () => header);
    startEmulator(Emulator1, [], [makeStream(1), makeStream(2)]);
    put(Emulator1, SOURCE, FILE);
    await show(Emulator1, SOURCE);
    await page.getByRole('textbox').fill('/none.wav');
    await expect.element(button('Play file')).toBeDisabled();
    const isTold = () => (page.getByText('File does not exist').element() as CvnTooltip).isOpen;
    await userEvent.keyboard('{Tab}{Tab}'); // over the folder
    await expect.poll(isTold).toBe(true);
    await userEvent.tab();
    await expect.poll(isTold).toBe(false);
    await button('Play file').hover({ force: true });
    await expect.poll(isTold).toBe(true);

    host.on('COMMON_FILE_DIALOG', (identifier, _options, _isSave, functionId, direction) =>
      host.answer('COMMON_FILE_DIALOG_DONE', identifier, { path: '/music.WAV', functionId, direction }),
    );
    await button('Select file...').click();
    await expect.element(page.getByText('24-bit file will be converted')).toBeInTheDocument();
    await button("Don't Repeat").click();
    await button('Play file').click();
    const [[, , , request]] = hub.sent('VEXA_ANALYZER_AUDIO_DATA_CONTROL');
    expect(request).toMatchObject({ fileStreamName: '/music.WAV', repeat: true, enable: true });

    const rc = { fileControl: ControlConstants.QEL_ANALYZER_CONTROL_STOP };
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_DATA_CONTROL_STARTED', { id: Emulator1, rc, audioFunctionId: SOURCE });
    changeAudioSide(Emulator1, SOURCE, { running: { [USB]: true } });
    await expect.element(page.getByText('To start File In, USB Source must be disabled')).toBeInTheDocument();
    await expect.element(button('Play file')).toBeDisabled();
  });
});
