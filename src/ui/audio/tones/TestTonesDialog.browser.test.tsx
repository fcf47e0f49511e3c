import { socket } from '~/ui/bridge/bridge';
import { hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { produce } from 'immer';
import { flushSync } from 'react-dom';
import { afterAll, beforeEach, describe, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, ControlConstants, FunctionId } from '~/shared/enums';
import { makeStream, resetAudio, startAudioManagers, startEmulator } from '~/ui/audio/streams.fake';
import { AudioControlToolbar } from '~/ui/audio/toolbar/AudioControlToolbar';
import { getAudioSide } from '~/ui/state/audio/store';
import { findFeed } from '~/ui/state/audio/uses';
import { projectStore } from '~/ui/state/project/store';

const { Emulator1 } = FunctionId;
const { SourceAudioData: SOURCE } = AudioFunctionType;
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;

afterAll(startAudioManagers());

/** Stream 3 is on USB. */
beforeEach(async () => {
  resetAudio();
  const streams = [1, 2, 3, 4].map((streamId) => makeStream(streamId, streamId === 3 ? { USB: [0] } : {}));
  startEmulator(Emulator1, [], streams);
  await render(<AudioControlToolbar id={Emulator1} side={SOURCE} />);
  await button('Test Tone').click();
});

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
const stream = (id: number) => page.getByText(`Stream ${id}`, { exact: true }).last();
const started = () => hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE');
const answer = (toneId: number, toneIdx = 0) =>
  hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_STARTED', {
    id: Emulator1,
    toneIdx,
    toneInfo: started().at(-1)![2],
    askedBy: socket.id!,
    rc: { rtn: 0, toneId },
  });
const usedBy = (id: number) => findFeed(getAudioSide(Emulator1, SOURCE), id);

it('starts, updates and stops a tone', async () => {
  await expect.element(button('Start')).toBeDisabled();
  await button('No Streams').click();
  await stream(2).click();
  await stream(1).click();
  await button('Start').click();
  const tone = { numStreams: 2, streamId: [201, 202], toneId: -1, tone: [{ type: 0, amplitude: 0, frequency: 1000 }] };
  expect(started()).toMatchObject([[Emulator1, START, tone, 0, {}]]);
  expect([1, 2].map(usedBy)).toEqual(['Tone', 'Tone']);

  answer(7);
  await expect.element(button('Update')).toBeDisabled();
  await page.getByLabelText('Gain(dB)').last().fill('-12.5');
  await button('Update').click();
  const [[, update]] = hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TEST_TONE_UPDATE');
  expect(update).toMatchObject({ toneId: 7, tone: [{ amplitude: -1250 }] });
  expect(started()).toHaveLength(1);

  await stream(1).click();
  await stream(2).click();
  await button('Update').click();
  expect(started()[1]).toMatchObject([Emulator1, STOP, { toneId: 7 }, 0, {}]);
  expect([1, 2].map(usedBy)).toEqual([undefined, undefined]);
  answer(-1);
  await expect.element(button('Start')).toBeDisabled();
});

describe('the streams of a tone', () => {
  it('are those that nothing else feeds', async () => {
    await button('Add Tone').click();
    await button('No Streams').first().click();
    await stream(1).click();
    await button('No Streams').click();
    const box = (id: number) => page.getByRole('checkbox', { name: `Stream ${id}` });
    await expect.element(box(1)).toBeDisabled();
    await expect.element(box(3)).toBeDisabled();
    await page.getByText('Hide used streams').click();
    await expect.element(box(3)).not.toBeInTheDocument();
    await page.getByRole('checkbox', { name: 'All streams' }).last().click();
    await expect.element(button('2 Streams')).toBeVisible();
  });

  it('have the names that the user has given them, and their own beside the tone', async () => {
    projectStore.getState().setProjectState(
      produce(({ audioTrafficStreams }) => {
        const [, sources] = audioTrafficStreams[Emulator1]!.streamAliases;
        sources!.streamIdNames = [{ streamId: 2, idAlias: 2, nameAlias: 'Driver' }];
      }),
    );
    await button('No Streams').click();
    await page.getByRole('checkbox', { name: 'Driver' }).click();
    await expect.element(button('Stream 2')).toBeVisible();
  });

  it('are free again when the analyzer refuses it', async () => {
    await page.getByRole('checkbox', { name: 'All streams' }).click();
    await button('Start').click();
    expect(usedBy(4)).toBe('Tone');
    hub.emit('VEXA_ANALYZER_AUDIO_SOURCE_CONTROL_TEST_TONE_NOT_STARTED', { id: Emulator1, toneIdx: 0, rc: 1 });
    await expect.element(button('No Streams')).toBeVisible();
    expect(usedBy(4)).toBeUndefined();
  });

  it('unfold from their beginning, and fold at Escape before the dialog closes', async () => {
    const streams = Array.from({ length: 40 }, (_, index) => makeStream(index + 1));
    flushSync(() => startEmulator(Emulator1, [], streams));
    await button('Add Tone').click();
    await button('No Streams').first().click();
    await stream(40).click();
    await button('No Streams').click();
    await expect.element(stream(1)).toBeInViewport();

    await stream(1).click();
    await userEvent.keyboard('{Escape}');
    await expect.element(stream(2)).not.toBeInTheDocument();
    await expect.element(button('Stream 1')).toHaveFocus();
    await userEvent.keyboard('{Escape}');
    await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  });
});

it.each([
  { gain: '-120', frequency: '20', isValid: true },
  { gain: '0.5', frequency: '1000', isValid: false },
  { gain: '-', frequency: '1000', isValid: false },
  { gain: 'loud', frequency: '1000', isValid: false },
  { gain: '-1', frequency: '20001', isValid: false },
  { gain: '-1', frequency: '20001', isNoise: true, isValid: true },
])('takes $gain dB at $frequency Hz: $isValid', async ({ gain, frequency, isNoise, isValid }) => {
  await page.getByRole('checkbox', { name: 'All streams' }).click();
  await page.getByLabelText('Frequency(Hz)').last().fill(frequency);
  await page.getByLabelText('Gain(dB)').last().fill(gain);
  if (isNoise) {
    await page.getByRole('combobox').click();
    await page.getByRole('option', { name: 'White Noise' }).click();
  }
  await (isValid ? expect.element(button('Start')).toBeEnabled() : expect.element(button('Start')).toBeDisabled());
});

it('deletes a tone with its generator, and forgets what was not applied', async () => {
  await page.getByRole('checkbox', { name: 'All streams' }).click();
  await button('Start').click();
  answer(7);
  await button('Add Tone').click();
  await button('Delete tone').first().click();
  expect(hub.sent('VEXA_ANALYZER_AUDIO_SOURCE_TONE_DELETE')).toMatchObject([[Emulator1, 7, {}]]);
  await page.getByLabelText('Gain(dB)').last().fill('-3');
  await page.getByRole('checkbox', { name: 'All streams' }).click();
  await expect.element(page.getByText('have been modified but not started')).toBeVisible();
  await button('Close').last().click();
  await button('Test Tone').click();
  await expect.element(button('No Streams')).toBeVisible();
  await expect.element(page.getByLabelText('Gain(dB)').last()).toHaveValue('0');
});
