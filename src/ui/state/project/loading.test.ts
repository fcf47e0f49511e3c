import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyzerType, EmulatorType, PersonalityModule, PowerMode } from '~/shared/enums';
import { Page, type RecentProject } from '~/shared/project';
import { PartNumber } from '~/shared/transceivers';
import { host } from '~/ui/bridge/bridge.fake';
import { defaultProjectState } from './defaults';
import { loadProject } from './loading';
import { loadRecentProjects } from './recent';

/** One project, as each version of the application would have saved it. */
const files = import.meta.glob<string>('../../../../test/fixtures/projects/*', {
  query: '?raw',
  import: 'default',
  eager: true,
});
const savedProjects = Object.values(files).map((text) => JSON.parse(text));

const warn = vi.spyOn(console, 'warn').mockReturnValue();
beforeEach(() => void warn.mockClear());

it.each(savedProjects)('opens a file of schema $schema', (saved) => {
  const { schema } = saved;
  expect(loadProject(saved, '/projects/amplifier.vexaproj')).toMatchObject({
    schema: 17,
    analyzerType: AnalyzerType.VexaA_10,
    projectName: 'Rear amplifier',
    activePage: Page.EmulatorDevice1,
    activeFeatures: { monitor: schema >= 6, emulator1: true, emulator2: false },
    namePreferences: { monitorNode: false, monitorStream: true, emulatorNode: false, emulatorStream: true },
    deviceProjectInfo: { sampleRate: 48000, usbResolution: 16 },
    emulatorDevice: [
      {
        projectBasePath: '/projects',
        datFileLocation: 'network.dat',
        advancedRegisterFileLocation: schema >= 4 ? 'wake-up.json' : '',
        regsFileLocation: schema >= 5 ? 'codec.xml' : '',
        sinkAudioInterfaceFileLocation: '',
        sourceAudioInterfaceFileLocation: '',
        vexaTransceiver: PartNumber.QN133,
        emulatorType: EmulatorType.MAIN,
        emulatorNodeNumber: -1,
        audioChips: [schema >= 15 ? 'Vertical' : 'Horizontal'],
      },
    ],
    monitorDevice: {
      pm: PersonalityModule.PM1,
      projectBasePath: '/projects',
      nextNodeId: schema >= 6 ? 2 : 0,
      audioInterfaceFileLocation: '',
      audioChips: ['Horizontal'],
      eventsActiveChips: [schema >= 14 ? 'spiTunnel' : 'trace'],
      tableColumnConfig: schema >= 17 ? { busEvents: { columnOrder: ['frame', 'data'] } } : {},
    },
    audioTrafficStreams: defaultProjectState.audioTrafficStreams,
    sidebarExpanded: false,
    layout: schema >= 17 ? { home: { type: 'row' } } : {},
  });
  expect(warn).not.toHaveBeenCalled();
});

it('mends the views of a present file and fills in what it lacks', () => {
  const monitorDevice = {
    audioChips: ['vertical', 'horizontal'],
    eventsActiveChips: ['MAILBOX', 'trace', 'spiTunnel'],
  };
  expect(loadProject({ schema: 17, monitorDevice }, 'a.vexaproj')).toEqual({
    ...defaultProjectState,
    monitorDevice: {
      ...defaultProjectState.monitorDevice, // without a place for the network file, the monitor's pages would not open
      projectBasePath: '.',
      audioChips: ['Vertical'],
      eventsActiveChips: ['mailbox', 'trace'],
    },
  });
});

it('keeps a file of a later version whole', () => {
  const project = { schema: 18, projectName: 'Later', layout: { home: 1 }, colour: 'red' };
  expect(loadProject(project, 'a.vexaproj')).toMatchObject(project);
  expect(loadProject({ ...project, activePage: 12 }, 'a.vexaproj').activePage).toBe(Page.Home); // not known here
});

it('opens a file of an unknown early schema as far as it can', () => {
  expect(loadProject({ schema: 0, projectName: 'Early', layout: { home: 1 } }, 'a')).toMatchObject({
    schema: 0,
    projectName: 'Early',
    layout: {},
  });
  expect(warn).toHaveBeenCalledWith('No migration function found for schema 0');
});

it.each([{ content: null }, { content: [] }, { content: 'text' }])('refuses $content', ({ content }) =>
  expect(() => loadProject(content, 'a')).toThrow('The file does not hold a project.'),
);

const { projectName, activeFeatures, emulatorDevice, monitorDevice } = defaultProjectState;
const alias = { streamId: 1, idAlias: 1, nameAlias: 'Door' };
const aliases = (...streamIdNames: unknown[]) => ({
  audioTrafficStreams: [{ streamAliases: [{ streamIdNames }] }],
});
const named = (...streamIdNames: unknown[]) => {
  const none = { streamAliases: [{ streamIdNames: [] }, { streamIdNames: [] }] };
  return { audioTrafficStreams: [{ streamAliases: [{ streamIdNames }, { streamIdNames: [] }] }, none, none] };
};
it.each([
  {
    stored: { projectName: null, activeFeatures: null, layout: [] },
    taken: { projectName, activeFeatures, layout: {} },
  },
  {
    stored: { emulatorDevice: [{ ...emulatorDevice[0], datFileLocation: null, regsFileLocation: 'a.xml' }, null] },
    taken: { emulatorDevice: [{ datFileLocation: '', regsFileLocation: 'a.xml' }, { powerMode: PowerMode.HIGH }] },
  },
  {
    stored: { monitorDevice: { ...monitorDevice, networkCfgFileLocation: 5, tableColumnConfig: { busEvents: null } } },
    taken: { monitorDevice: { networkCfgFileLocation: '', tableColumnConfig: { busEvents: { columnWidths: {} } } } },
  },
  // Neither could be put right on any page, and nothing could be started
  { stored: { analyzerType: 0 }, taken: { analyzerType: AnalyzerType.VexaA_20 } },
  {
    stored: { emulatorDevice: emulatorDevice.map((emulator) => ({ ...emulator, powerMode: 7 })) },
    taken: { emulatorDevice: [{ powerMode: PowerMode.STANDARD }, { powerMode: PowerMode.HIGH }] },
  },
  { stored: aliases(null, { ...alias, nameAlias: null }, alias), taken: named(alias) },
  // Parts were numbered otherwise then, and nothing plus seven would be one of them
  {
    stored: { schema: 2, emulatorDevice: [{ vexaTransceiver: null }] },
    taken: { emulatorDevice: [{ vexaTransceiver: PartNumber.QN132 }] },
  },
])('takes the default for a value that can not be right: $stored', ({ stored, taken }) =>
  expect(loadProject({ schema: 17, ...stored }, 'a')).toMatchObject(taken),
);

it('lists only recent projects that can be opened', async () => {
  const project = { name: 'Door', path: '/door.vexaproj' };
  const stored = [null, { ...project, path: null }, project] as RecentProject[];
  host.on('PROJECT_RECENT_LOAD', () => host.emit('PROJECT_RECENT_LOADED', stored));
  expect(await loadRecentProjects()).toEqual([project]);
});
