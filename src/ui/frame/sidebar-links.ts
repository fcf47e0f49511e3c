import type { EmulatorRequest } from '~/shared/emulator';
import { FunctionId, PersonalityModule } from '~/shared/enums';
import { getSidebarIdName } from '~/shared/names';
import { Page, type ProjectFile } from '~/shared/project';
import { supportsEmulatedData } from '~/shared/transceivers';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { findPage, type View } from '~/ui/state/project/pages';

export interface PageLink {
  title: string;
  icon: 'home' | 'volume' | 'events' | 'tools' | 'exchange';
  page: Page;
  /** Id of the element that shows the title. */
  uid?: string;
}

/** The pages of one function, under its name. */
export interface LinkSection {
  heading: string;
  /** Where the heading leads. */
  page: Page;
  links: PageLink[];
}

export const homeLink: PageLink = { title: 'Home', icon: 'home', page: Page.Home };

const EMULATORS = [
  { number: 1, id: FunctionId.Emulator1 },
  { number: 2, id: FunctionId.Emulator2 },
] as const;

/** The functions in use. */
export function getSections(
  { activeFeatures, analyzerType, monitorDevice }: ProjectFile,
  emulators: EmulatorRequest[],
): LinkSection[] {
  const sections: LinkSection[] = [];
  if (activeFeatures.monitor) {
    const module = monitorDevice?.pm ?? PersonalityModule.PM2;
    sections.push({
      heading: getSidebarIdName(FunctionId.BusMonitor, analyzerType, module),
      page: Page.Monitor,
      links: [
        { title: 'Audio', icon: 'volume', page: Page.Monitor, uid: 'monitor-audio' },
        { title: 'Events', icon: 'events', page: Page.MonitorEvent, uid: 'monitor-events' },
      ],
    });
  }

  for (const { number, id } of EMULATORS) {
    const feature = `emulator${number}` as const;
    if (!activeFeatures[feature]) continue;
    const pageWith = (view: View) => findPage((page) => page.feature === feature && page.view === view);
    const audio = pageWith('audio');
    const links: PageLink[] = [
      { title: 'Audio', icon: 'volume', page: audio, uid: `node-emulator-audio-${number}` },
      { title: 'Regs and Logs', icon: 'tools', page: pageWith('device'), uid: `node-emulator-device-${number}` },
    ];
    if (supportsEmulatedData(emulators[getEmulatorIndex(id)]?.vexaTransceiver)) {
      links.push({ title: 'Data', icon: 'exchange', page: pageWith('data'), uid: `node-emulator-data-${number}` });
    }
    sections.push({ heading: getSidebarIdName(id, analyzerType, PersonalityModule.PM1), page: audio, links });
  }
  return sections;
}
