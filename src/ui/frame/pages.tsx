import { type ComponentType, lazy } from 'react';
import { Page } from '~/shared/project';
import { Home } from './home/Home';

// The window opens with the home page; the others are loaded when they are first shown.
const MonitorPage = lazy(async () => ({ default: (await import('~/ui/monitor/MonitorPage')).MonitorPage }));
const MonitorEventPage = lazy(async () => ({
  default: (await import('~/ui/monitor/events/MonitorEventPage')).MonitorEventPage,
}));
const EmulatorPage = lazy(async () => ({ default: (await import('~/ui/emulator/pages/EmulatorPage')).EmulatorPage }));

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
