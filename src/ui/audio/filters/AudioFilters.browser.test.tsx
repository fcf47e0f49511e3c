import '~/ui/common/global.css';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AudioFunctionType, FunctionId, NetworkType } from '~/shared/enums';
import { streamFilterStore } from '~/ui/state/audio/filters';
import { resetStore } from '~/ui/state/slices';
import { AudioFilters } from './AudioFilters';

const { BusMonitor, Emulator1 } = FunctionId;
const { SinkAudioData, SourceAudioData } = AudioFunctionType;

beforeEach(() => {
  resetStore(streamFilterStore);
});

const filtersOf = (id: FunctionId, side: AudioFunctionType) => (
  <AudioFilters id={id} side={side} networkType={NetworkType.Vexa_20} />
);
const sections = () =>
  [...document.querySelectorAll('cvn-accordion [slot=header]')].map((each) => each.textContent.trim());
const labels = () =>
  [...document.querySelectorAll('cvn-checkbox')].map((box) => (box as unknown as { label: string }).label);

const directions = ['Up', 'Down', 'Up/Down'];
const routes = ['Line', 'SPDIF', 'USB', 'File'];

it.each([
  {
    name: 'the monitor',
    id: BusMonitor,
    side: SinkAudioData,
    titles: ['Direction', 'Bus Slot', 'Type', 'Selected Controls', 'Stream name'],
    boxes: [...directions, 'Audio', 'Data', 'Ethernet', 'Mailbox', ...routes, 'None'],
  },
  {
    name: 'the sinks of an emulator',
    id: Emulator1,
    side: SinkAudioData,
    titles: ['Direction', 'Channel #', 'Selected Controls', 'Stream name'],
    boxes: [...directions, ...routes, 'Loopback', 'None'],
  },
  {
    name: 'the sources of an emulator',
    id: Emulator1,
    side: SourceAudioData,
    titles: ['Direction', 'Channel #', 'Selected Controls', 'Stream name'],
    boxes: [...directions, ...routes, 'Test Tone', 'Loopback', 'None'],
  },
])('offers what $name can have', async ({ id, side, titles, boxes }) => {
  await render(filtersOf(id, side));
  expect(sections()).toEqual(titles);
  expect(labels()).toEqual(boxes);
});

it('keeps the filters of each side apart', async () => {
  const { rerender } = await render(filtersOf(Emulator1, SinkAudioData));
  await page.getByText('Selected Controls').click();
  await page.getByText('Line').click();
  expect(sections()).toContain('Selected Controls (1 of 6)');
  await rerender(filtersOf(Emulator1, SourceAudioData));
  expect(sections()).toContain('Selected Controls');
  await page.getByRole('button', { name: 'Clear all' }).click();
  await rerender(filtersOf(Emulator1, SinkAudioData));
  expect(sections()).toContain('Selected Controls (1 of 6)');
});
