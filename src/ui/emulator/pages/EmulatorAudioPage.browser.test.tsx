import '~/ui/bridge/bridge.fake';
import '~/ui/common/global.css';
import { beforeEach, expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FunctionId } from '~/shared/enums';
import { projectStore } from '~/ui/state/project/store';
import { resetStore } from '~/ui/state/slices';
import { EmulatorAudioPage } from './EmulatorAudioPage';

beforeEach(() => {
  resetStore(projectStore);
});

const show = () =>
  render(
    <div style={{ height: 700 }}>
      <EmulatorAudioPage id={FunctionId.Emulator2} />
    </div>,
  );
const boxOf = (title: string) => page.getByText(title, { exact: true }).element().getBoundingClientRect();

it('shows sinks above sources, or both as level bars in one panel', async () => {
  await show();
  await expect.element(page.getByText('Source Audio', { exact: true })).toBeVisible();
  expect(boxOf('Sink Audio').bottom).toBeLessThan(boxOf('Source Audio').top);
  await page.getByRole('button', { name: 'Vertical' }).click();
  await expect.element(page.getByText('Emulator Audio', { exact: true })).toBeVisible();
  expect(boxOf('Sink Audio').top).toBe(boxOf('Source Audio').top);
  const [other, { audioChips }] = projectStore.getState().projectState.emulatorDevice;
  expect([other.audioChips, audioChips]).toEqual([['Horizontal'], ['Vertical']]);
});

it('reads the arrangement of an earlier version, with a layout in the place of a panel', async () => {
  const tabset = (component: string, weight: number) => ({
    type: 'tabset',
    weight,
    children: [{ type: 'tab', component }],
  });
  const children = [tabset('subAudioSinkLayout', 30), tabset('SourceAudioTrafficFilterPanel', 70)];
  const layout = { [`emulator-audio-${FunctionId.Emulator2}`]: { type: 'row', children } };
  projectStore.setState(({ projectState }) => ({ projectState: { ...projectState, layout } }));
  await show();
  await expect.element(page.getByText('Sink Audio', { exact: true })).toBeVisible();
  expect(boxOf('Sink Audio').right).toBeLessThan(boxOf('Source Audio').left);
});
