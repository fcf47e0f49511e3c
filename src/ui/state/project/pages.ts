import {
  EMULATOR1_AUDIO,
  EMULATOR1_DEVICE,
  EMULATOR2_AUDIO,
  EMULATOR2_DEVICE,
  HOME,
  MONITOR,
} from '~/shared/constants';
import { type ActiveFeatures, Page } from '~/shared/project';
import { MONITOR_EVENT } from '~/shared/ui-constants';

export type Feature = keyof Pick<ActiveFeatures, 'monitor' | 'emulator1' | 'emulator2'>;
export type View = 'audio' | 'events' | 'device' | 'data';

interface PageRecord {
  /** The function that the page is there for, and what it shows of it; the home page has neither. */
  feature?: Feature;
  view?: View;
  /** What scripts call the page. Pages without one open for the user alone. */
  id?: string;
}

export const PAGES: Record<Page, PageRecord> = {
  [Page.Home]: { id: HOME },
  [Page.Monitor]: { feature: 'monitor', view: 'audio', id: MONITOR },
  [Page.MonitorEvent]: { feature: 'monitor', view: 'events', id: MONITOR_EVENT },
  [Page.EmulatorDevice1]: { feature: 'emulator1', view: 'device', id: EMULATOR1_DEVICE },
  [Page.EmulatorAudio1]: { feature: 'emulator1', view: 'audio', id: EMULATOR1_AUDIO },
  [Page.EmulatorData1]: { feature: 'emulator1', view: 'data' },
  [Page.EmulatorDevice2]: { feature: 'emulator2', view: 'device', id: EMULATOR2_DEVICE },
  [Page.EmulatorAudio2]: { feature: 'emulator2', view: 'audio', id: EMULATOR2_AUDIO },
  [Page.EmulatorData2]: { feature: 'emulator2', view: 'data' },
};

/** The home page when there is no such page. */
export function findPage(isWanted: (page: PageRecord) => boolean): Page {
  const found = Object.entries(PAGES).find(([, record]) => isWanted(record));
  return found ? Number(found[0]) : Page.Home;
}
