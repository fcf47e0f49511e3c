import { hub } from '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, ControlConstants, FunctionId } from '~/shared/enums';
import { makeStream, resetAudio, startAudioManagers, startEmulator } from '~/ui/audio/streams.fake';
import { AudioControlToolbar } from '~/ui/audio/toolbar/AudioControlToolbar';
import { getAudioSide } from '~/ui/state/audio/store';
import { findFeed } from '~/ui/state/audio/uses';

const { Emulator1 } = FunctionId;
const { SourceAudioData: SOURCE } = AudioFunctionType;
const { QEL_ANALYZER_CONTROL_START: START, QEL_ANALYZER_CONTROL_STOP: STOP } = ControlConstants;

afterAll(startAudioManagers());

beforeEach(async () => {
  resetAudio();
  const streams = [1, 2].map((streamId) => makeStream(streamId));
  startEmulator(Emulator1, streams, streams);
  await render(<AudioControlToolbar id={Emulator1} side={SOURCE} />);
  await button('Loopback').click();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
async function choose(end: 'Sink' | 'Source', row: number, option: string) {
  await page.getByRole('combobox', { name: `${end} of loopback ${row}` }).click();
  await page.getByRole('option', { name: option }).click();
}
const answer = (routeStarted: boolean) =>
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_STARTED', {
    id: Emulator1,
    rc: { rtn: 0, routeStarted },
    audioFunctionId: SOURCE,
  });
/** Mode, pairs, and whether the route is said to run. */
const takeRequests = () => {
  const requests = hub
    .sent('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK')
    .map(([, , mode, { sources }, , isStarted]) => [mode, sources, isStarted]);
  hub.forget();
  return requests;
};

it('sends the whole set with every change of a pair', async () => {
  const first = { streamId: 101, channelId: 201 };
  const second = { streamId: 101, channelId: 202 };
  await choose('Sink', 1, 'Stream 1');
  expect(takeRequests()).toEqual([]);
  await choose('Source', 1, 'Stream 1');
  expect(takeRequests()).toEqual([[START, [first], false]]);
  answer(true);

  await button('Duplicate loopback').click();
  await page.getByRole('combobox', { name: 'Source of loopback 2' }).click();
  await expect.element(page.getByRole('option', { name: 'Stream 1' })).toHaveAttribute('aria-disabled', 'true');
  await page.getByRole('option', { name: 'Stream 2' }).click();
  expect(takeRequests()).toEqual([[START, [first, second], true]]);
  answer(true);
  await expect.element(button('Add Loopback')).toBeDisabled();

  await choose('Sink', 1, 'No Audio Stream');
  expect(takeRequests()).toEqual([[START, [second], true]]);
  answer(true);
  expect(findFeed(getAudioSide(Emulator1, SOURCE), 1)).toBeUndefined();
  await button('Delete loopback').last().click();
  expect(takeRequests()).toEqual([[STOP, [], true]]);
  answer(false);
  await button('Delete loopback').click();
  await expect.element(page.getByText('to add a new loopback')).toBeVisible();
  expect(takeRequests()).toEqual([]);
  await button('Close').last().click();
  await button('Loopback').click();
  await expect.element(button('Delete loopback')).toBeVisible();
});

it('starts afresh when the analyzer refuses', async () => {
  (page.getByRole('combobox', { name: 'Sink of loopback 1' }).element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('option', { name: 'No Audio Stream' })).toHaveFocus();
  await userEvent.keyboard('{ArrowDown}{Enter}');
  await choose('Source', 1, 'Stream 2');
  await page.getByText('Hide used source streams').click();
  const refusal = { id: Emulator1, rc: { rc: 1 }, audioFunctionId: SOURCE };
  hub.emit('VEXA_ANALYZER_AUDIO_CONTROL_LOOPBACK_NOT_STARTED', refusal);
  await expect.element(page.getByRole('alert')).toHaveTextContent('Audio loopback could not be set!');
  await page.getByRole('combobox', { name: 'Source of loopback 1' }).click();
  await expect.element(page.getByRole('option', { name: 'Stream 2' })).toBeVisible();
});
