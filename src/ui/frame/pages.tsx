import type { ComponentType } from 'react';
import { Page } from '~/shared/project';
import { EmulatorPage } from '~/ui/emulator/pages/EmulatorPage';
import { MonitorEventPage } from '~/ui/monitor/events/MonitorEventPage';
import { MonitorPage } from '~/ui/monitor/MonitorPage';
import { Home } from './home/Home';

interface PageEntry {
  /** What the user calls it when it fails. */
  feature: string;
  component: ComponentType;
}

const home = { feature: 'Home', component: Home };
/** Finds out by itself which emulator and which of its views the project shows. */
const emulator = { feature: 'Emulator', component: EmulatorPage };

/** What the content area shows. A page is taken down when the user leaves it. */
export const PAGES: Record<Page, PageEntry> = {
  [Page.Home]: home,
  [Page.Monitor]: { feature: 'Monitor', component: MonitorPage },
  [Page.MonitorEvent]: { feature: 'Monitor Events', component: MonitorEventPage },
  [Page.EmulatorDevice1]: emulator,
  [Page.EmulatorAudio1]: emulator,
  [Page.EmulatorData1]: emulator,
  [Page.EmulatorDevice2]: emulator,
  [Page.EmulatorAudio2]: emulator,
  [Page.EmulatorData2]: emulator,
};
