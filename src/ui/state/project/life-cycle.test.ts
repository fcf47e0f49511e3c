import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { AnalyzerType, LogLevels } from '~/shared/enums';
import { type ActiveFeatures, Page, type ProjectFile } from '~/shared/project';
import { QUIT_REFUSED, QUIT_WORK_DONE } from '~/shared/quit-work';
import { connectBridge } from '~/ui/bridge/bridge';
import { fakeBridge, files, host, hub } from '~/ui/bridge/bridge.fake';
import { takeNotices } from '~/ui/notices/notices.fake';
import { createDelay } from '~/ui/state/emulator/register-status';
import { changeEmulatorRegister, EMULATORS, emulatorStore } from '~/ui/state/emulator/store';
import { resetStore } from '~/ui/state/slices';
import { defaultProjectState } from './defaults';
import { startProjectState } from './life-cycle';
import { saveProject } from './saving';
import { isModified, projectStore } from './store';

const YES = 0;
const NO = 1;
const ESCAPE = 2;

let disk: Map<string, unknown>;
let answers: number[];
let questions: string[];
let chosenFile: string | undefined;
let stop: () => void;

beforeEach(async () => {
  disk = new Map([['/a/amplifier.vexaproj', { ...defaultProjectState, projectName: 'Amplifier' }]]);
  answers = [];
  questions = [];
  chosenFile = undefined;
  host.forget();
  hub.forget();
  host.on('PROJECT_RECENT_LOAD', () => host.emit('PROJECT_RECENT_LOADED', []));
  host.on('PROJECT_OPEN', (path) => {
    if (!disk.has(path)) throw new Error('ENOENT: no such file');
    return { path, data: disk.get(path) };
  });
  host.on('PROJECT_SAVE', write);
  host.on('COMMON_MSG_DIALOG', (identifier, _options, blocking) => {
    questions.push(identifier);
    const response = answers.shift();
    if (response !== undefined) answerQuestion(response, blocking);
  });
  stop = startProjectState();
  await settle();
});

afterEach(() => {
  stop();
  resetStore(projectStore);
  takeNotices();
});

/** All the host does for a page's request happens at once, so one turn of the event loop ends it. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

function write(path: string, project: ProjectFile) {
  const target = path || chosenFile;
  if (target) disk.set(target, project);
  return target;
}

function refuseToWrite(): never {
  throw new Error('ENOSPC: no space left');
}

function answerQuestion(response: number, blocking = true) {
  host.answer('COMMON_MSG_DIALOG_DONE', questions.at(-1)!, blocking ? response : { response });
}

const state = () => projectStore.getState();
const rename = (projectName: string) => state().setProjectState((project) => ({ ...project, projectName }));

async function open(path: string) {
  host.emit('PROJECT_REQUEST_OPEN', path);
  await settle();
}

async function openAmplifierAndChange() {
  await open('/a/amplifier.vexaproj');
  rename('Amplifier 2');
}

describe('a new project', () => {
  it('is open and unchanged once its first file is written', async () => {
    host.emit('PROJECT_NEW');
    await settle();
    expect(state()).toMatchObject({ isProjectNew: true, showProjectSettings: true, isProjectOpen: false });

    expect(await saveProject('', { ...defaultProjectState, projectName: 'Radio' })).toBeUndefined(); // cancelled
    expect(state()).toMatchObject({ isProjectNew: true, isProjectOpen: false });

    chosenFile = '/b/radio.vexaproj';
    await saveProject('', { ...defaultProjectState, projectName: 'Radio' });
    expect(state()).toMatchObject({
      isProjectOpen: true,
      isProjectNew: false,
      projectPath: '/b/radio.vexaproj',
      projectState: { projectName: 'Radio', monitorDevice: { projectBasePath: '/b' } },
      recentProjects: [{ name: 'Radio', path: '/b/radio.vexaproj' }],
    });
    expect(isModified(state())).toBe(false);
  });

  it.each([
    { vexaaVersion: 1, emulator2: true },
    { vexaaVersion: 2, emulator2: false },
  ])('of a script uses the functions that analyzer $vexaaVersion has', async ({ vexaaVersion, emulator2 }) => {
    const activeFeatures = { monitor: 'yes', emulator1: 'false', emulator2: 0 } as unknown as ActiveFeatures;
    hub.emit('API_UI_PROJECT', { mode: 'create', projectPath: '/c/c.vexaproj', vexaaVersion, activeFeatures });
    await settle();
    const stored = disk.get('/c/c.vexaproj') as ProjectFile;
    expect(stored.activeFeatures).toEqual({ monitor: true, emulator1: false, emulator2 });
  });
});

describe('unsaved work', () => {
  const createFile = { mode: 'create', projectPath: '/c/c.vexaproj' };
  it.each([
    { what: 'opening another', request: () => host.emit('PROJECT_REQUEST_OPEN', '/a/amplifier.vexaproj') },
    { what: 'a new project', request: () => host.emit('PROJECT_NEW') },
    { what: 'closing', request: () => host.emit('PROJECT_CLOSE') },
    { what: 'a script', request: () => hub.emit('API_UI_PROJECT', createFile) },
  ])('is saved before $what, and stays open when that fails', async ({ request }) => {
    await openAmplifierAndChange();
    host.on('PROJECT_SAVE', refuseToWrite);
    answers = [YES];
    request();
    await settle();
    expect(state()).toMatchObject({ isProjectOpen: true, projectState: { projectName: 'Amplifier 2' } });
    expect(takeNotices()).toEqual([{ kind: 'error', message: 'Failed to close project. ENOSPC: no space left' }]);

    host.on('PROJECT_SAVE', write);
    answers = [YES];
    request();
    await settle();
    expect(disk.get('/a/amplifier.vexaproj')).toMatchObject({ projectName: 'Amplifier 2' });
  });

  it('is dropped when the user says so', async () => {
    await openAmplifierAndChange();
    answers = [NO];
    await open('/a/amplifier.vexaproj');
    expect(state().projectState.projectName).toBe('Amplifier');
    expect(isModified(state())).toBe(false);
  });

  it('is saved whole when it goes on while the file is written', async () => {
    await openAmplifierAndChange();
    host.on('PROJECT_SAVE', (path, project) => {
      if (project.projectName === 'Amplifier 2') rename('Amplifier 3');
      return write(path, project);
    });
    answers = [YES];
    host.emit('PROJECT_CLOSE');
    await settle();
    expect(disk.get('/a/amplifier.vexaproj')).toMatchObject({ projectName: 'Amplifier 3' });
    expect(state().isProjectOpen).toBe(false);
  });

  it('does not vanish when a script opens a project while the user is being asked', async () => {
    await openAmplifierAndChange();
    host.emit('PROJECT_CLOSE');
    await settle();
    hub.emit('API_UI_PROJECT_SAVE');
    hub.emit('API_UI_PROJECT', { mode: 'create', projectPath: '/c/c.vexaproj', projectName: 'Script' });
    await settle();
    expect(state().projectState.projectName).toBe('Amplifier 2');

    answerQuestion(YES);
    await settle();
    expect(questions).toHaveLength(1);
    expect(disk.get('/a/amplifier.vexaproj')).toMatchObject({ projectName: 'Amplifier 2' });
    expect(state().projectState.projectName).toBe('Script');
  });

  it('is logged as lost where nobody can be asked', async () => {
    await openAmplifierAndChange();
    host.on('COMMON_MSG_DIALOG', (identifier, { unseenId }) =>
      host.answer('COMMON_MSG_DIALOG_DONE', identifier, unseenId!),
    );
    hub.emit('API_UI_PROJECT', createFile);
    await settle();
    expect(state().projectPath).toBe('/c/c.vexaproj');
    const lost = 'changes to the project Amplifier 2 (/a/amplifier.vexaproj) were not saved.';
    expect(host.sent('LOG_MESSAGE')).toEqual([[LogLevels.WARN, expect.stringContaining(lost)]]);
  });
});

describe('saving', () => {
  it('keeps what a later version has saved and this one can not read', async () => {
    const [emulator] = defaultProjectState.emulatorDevice;
    const project = {
      ...defaultProjectState,
      schema: 18,
      activePage: 99,
      emulatorDevice: [{ ...emulator, regsFileLocation: { files: ['a.xml'] } }],
      audioTrafficStreams: 'elsewhere',
      colour: 'red',
    };
    disk.set('/a/later.vexaproj', project);
    await open('/a/later.vexaproj');
    expect(takeNotices()).toEqual([{ kind: 'warning', message: expect.stringContaining('later version') }]);
    expect(state().projectState).toMatchObject({ activePage: Page.Home, emulatorDevice: [{ regsFileLocation: '' }] });
    rename('Amplifier 2');
    state().setProjectState((latest) => {
      return { ...latest, emulatorDevice: latest.emulatorDevice.map((one) => ({ ...one, datFileLocation: 'b.dat' })) };
    });
    host.emit('PROJECT_REQUEST_SAVE');
    await settle();

    expect(disk.get('/a/later.vexaproj')).toEqual({
      ...project,
      projectName: 'Amplifier 2',
      emulatorDevice: [{ ...project.emulatorDevice[0], datFileLocation: 'b.dat' }],
    });
    expect(isModified(state())).toBe(false);
  });

  it('tells the host what is in the file and what is not', async () => {
    await openAmplifierAndChange();
    const path = '/a/amplifier.vexaproj';
    expect(host.sent('PROJECT_MODIFIED')).toEqual([['Amplifier 2', path, true]]);

    host.on('PROJECT_SAVE', (path, project) => {
      rename('Amplifier 3'); // while the file is written
      return write(path, project);
    });
    host.emit('PROJECT_REQUEST_SAVE');
    await settle();
    expect(disk.get(path)).toMatchObject({ projectName: 'Amplifier 2' });
    expect(host.sent('PROJECT_MODIFIED').at(-1)).toEqual(['Amplifier 3', path, true]);

    host.on('PROJECT_SAVE', write);
    host.emit('PROJECT_REQUEST_SAVE');
    await settle();
    expect(host.sent('PROJECT_MODIFIED').at(-1)).toEqual(['Amplifier 3', path, false]);
  });

  it('reports a failure and keeps the project modified', async () => {
    await openAmplifierAndChange();
    host.on('PROJECT_SAVE', refuseToWrite);
    host.emit('PROJECT_REQUEST_SAVE');
    await settle();
    expect(takeNotices()).toEqual([{ kind: 'error', message: 'Failed to save project. ENOSPC: no space left' }]);
    expect(isModified(state())).toBe(true);
  });

  it('makes no file of a project that is closed before its turn', async () => {
    await openAmplifierAndChange();
    chosenFile = '/b/copy.vexaproj';
    host.emit('PROJECT_CLOSE');
    host.emit('PROJECT_REQUEST_SAVE_AS');
    await settle();
    answerQuestion(NO);
    await settle();
    expect(state().isProjectOpen).toBe(false);
    expect(disk.has(chosenFile)).toBe(false);
  });

  it('moves the project to another file, or leaves it when the user cancels', async () => {
    await openAmplifierAndChange();
    host.emit('PROJECT_REQUEST_SAVE_AS');
    await settle();
    expect(state().projectPath).toBe('/a/amplifier.vexaproj');
    expect(isModified(state())).toBe(true);

    chosenFile = '/b/copy.vexaproj';
    host.emit('PROJECT_REQUEST_SAVE_AS');
    await settle();
    expect(state()).toMatchObject({
      projectPath: '/b/copy.vexaproj',
      projectState: { monitorDevice: { projectBasePath: '/b' } },
    });
    expect(isModified(state())).toBe(false);
  });

  it('keeps the files of a project that moves to another folder, unless that has its own', async () => {
    const [emulator] = defaultProjectState.emulatorDevice;
    const monitorDevice = { ...defaultProjectState.monitorDevice, networkCfgFileLocation: 'net/car.json' };
    const emulatorDevice = [{ ...emulator, datFileLocation: '/net/car.json', regsFileLocation: 'start.xml' }];
    disk.set('/a/car.vexaproj', { ...defaultProjectState, monitorDevice, emulatorDevice });
    files.set('/b/start.xml', '');
    onTestFinished(() => files.clear());
    await open('/a/car.vexaproj');

    chosenFile = '/b/car.vexaproj';
    host.emit('PROJECT_REQUEST_SAVE_AS');
    await settle();
    expect(disk.get(chosenFile)).toEqual(state().projectState);
    expect(state().projectState).toMatchObject({
      monitorDevice: { networkCfgFileLocation: '/a/net/car.json', audioInterfaceFileLocation: '' },
      emulatorDevice: [{ datFileLocation: '/net/car.json', regsFileLocation: 'start.xml' }],
    });
    expect(isModified(state())).toBe(false);
  });

  it('takes along the audio interface files in its folder, since it writes to them', async () => {
    const [emulator] = defaultProjectState.emulatorDevice;
    const monitorDevice = { ...defaultProjectState.monitorDevice, audioInterfaceFileLocation: '/a/car.json' };
    const emulatorDevice = [
      { ...emulator, sinkAudioInterfaceFileLocation: 'both.json', sourceAudioInterfaceFileLocation: '/a/both.json' },
      { ...emulator, sinkAudioInterfaceFileLocation: 'in/deep.json', sourceAudioInterfaceFileLocation: '/c/ours.json' },
    ];
    disk.set('/a/car.vexaproj', { ...defaultProjectState, monitorDevice, emulatorDevice });
    const there = ['/a/car.json', '/a/both.json', '/a/in/deep.json', '/b/car.json', '/c/ours.json'];
    for (const file of there) files.set(file, file);
    onTestFinished(() => files.clear());
    await open('/a/car.vexaproj');

    for (chosenFile of ['/b/car.vexaproj', '/b/lorry.vexaproj']) {
      host.emit('PROJECT_REQUEST_SAVE_AS');
      await settle();
      expect(disk.get(chosenFile)).toMatchObject({
        monitorDevice: { audioInterfaceFileLocation: 'car-2.json' },
        emulatorDevice: [
          { sinkAudioInterfaceFileLocation: 'both.json', sourceAudioInterfaceFileLocation: 'both.json' },
          { sinkAudioInterfaceFileLocation: 'deep.json', sourceAudioInterfaceFileLocation: '/c/ours.json' },
        ],
      });
    }
    expect(Object.fromEntries(files)).toEqual({
      ...Object.fromEntries(there.map((file) => [file, file])),
      '/b/car-2.json': '/a/car.json',
      '/b/both.json': '/a/both.json',
      '/b/deep.json': '/a/in/deep.json',
    });
  });

  it("takes nobody else's audio interface file for its own, and no copy for another file", async () => {
    const monitorDevice = { ...defaultProjectState.monitorDevice, audioInterfaceFileLocation: 'gone.json' };
    const [emulator1, emulator2] = defaultProjectState.emulatorDevice;
    const named = {
      datFileLocation: 'car.json',
      sinkAudioInterfaceFileLocation: '../ours.json',
      sourceAudioInterfaceFileLocation: 'in/car.json',
    };
    disk.set('/a/car/car.vexaproj', {
      ...defaultProjectState,
      monitorDevice,
      emulatorDevice: [
        { ...emulator1, ...named },
        {
          ...emulator2,
          sinkAudioInterfaceFileLocation: 'in/gone.json',
          sourceAudioInterfaceFileLocation: '/b/car/car.json',
        },
      ],
    });
    for (const file of ['/a/ours.json', '/a/car/in/car.json', '/b/ours.json', '/b/car/gone.json'])
      files.set(file, file);
    onTestFinished(() => files.clear());
    await open('/a/car/car.vexaproj');

    chosenFile = '/b/car/car.vexaproj';
    host.emit('PROJECT_REQUEST_SAVE_AS');
    await settle();
    expect(disk.get(chosenFile)).toMatchObject({
      monitorDevice: { audioInterfaceFileLocation: 'gone-2.json' },
      emulatorDevice: [
        {
          datFileLocation: '/a/car/car.json',
          sinkAudioInterfaceFileLocation: '/a/ours.json',
          sourceAudioInterfaceFileLocation: 'car-2.json',
        },
        { sinkAudioInterfaceFileLocation: 'gone-3.json', sourceAudioInterfaceFileLocation: '/b/car/car.json' },
      ],
    });
    const warnings = ['/a/car/gone.json', '/a/car/in/gone.json'].map((file) => expect.stringContaining(file));
    expect(takeNotices()).toEqual(warnings.map((message) => ({ kind: 'warning', message })));
  });

  it('follows a user who spares what somebody else has written into the file', async () => {
    await openAmplifierAndChange();
    host.on('PROJECT_SAVE', (_path, project) => write('/b/mine.vexaproj', project)); // the host has asked
    host.emit('PROJECT_REQUEST_SAVE');
    await settle();
    expect(state()).toMatchObject({ projectPath: '/b/mine.vexaproj', projectState: { projectName: 'Amplifier 2' } });
    expect(isModified(state())).toBe(false);
  });
});

describe('a file that cannot be opened', () => {
  it.each([
    { content: undefined, reason: 'ENOENT: no such file' },
    { content: [], reason: 'The file does not hold a project.' },
  ])('gives a notice and stays as it is: $reason', async ({ content, reason }) => {
    disk = new Map(content && [['/a/bad.vexaproj', content]]);
    await open('/a/bad.vexaproj');
    expect(takeNotices()).toEqual([{ kind: 'error', message: `Failed to open project. ${reason}` }]);
    expect(state().isProjectOpen).toBe(false);
    expect(host.sent('PROJECT_SAVE')).toEqual([]);
  });

  it.each([
    { answer: YES, left: [] },
    { answer: NO, left: ['/a/gone.vexaproj'] },
  ])('is offered for removal from the recent projects, which leaves $left', async ({ answer, left }) => {
    state().setRecentProjects([{ name: 'Gone', path: '/a/gone.vexaproj' }]);
    answers = [answer];
    host.emit('PROJECT_RECENT_OPEN', '/a/gone.vexaproj');
    await settle();
    expect(questions).toEqual(['failed-open-project']);
    expect(state().recentProjects.map(({ path }) => path)).toEqual(left);
    expect(takeNotices()).toEqual([]);
  });
});

it('lists the last ten projects, each once', async () => {
  for (let file = 0; file <= 10; file++) disk.set(`/${file}`, { projectName: `P${file}` });
  for (let file = 0; file <= 10; file++) await open(`/${file}`);
  await open('/5');
  const names = ['P5', 'P10', 'P9', 'P8', 'P7', 'P6', 'P4', 'P3', 'P2', 'P1'];
  expect(state().recentProjects.map(({ name }) => name)).toEqual(names);
  expect(host.sent('PROJECT_RECENT_SAVE').at(-1)).toEqual([state().recentProjects]);
});

describe('scripts', () => {
  const request = {
    mode: 'create',
    projectPath: '/c/script.vexaproj',
    projectName: 'Script',
    activeFeatures: { monitor: true, emulator1: true, emulator2: false, monitor1: true },
  };

  it('create a project, and change its page among the functions in use', async () => {
    hub.emit('API_UI_PROJECT', request);
    await settle();
    const { projectState } = state();
    expect(projectState).toMatchObject({
      analyzerType: AnalyzerType.VexaA_10,
      activeFeatures: { monitor: true, emulator1: true, emulator2: false },
      monitorDevice: { projectBasePath: '/c' },
    });
    expect(disk.get('/c/script.vexaproj')).toEqual(projectState);
    expect(isModified(state())).toBe(false);

    hub.emit('API_UI_LOAD', 'monitor-event');
    hub.emit('API_UI_LOAD', 'emulator2-device');
    hub.emit('API_UI_LOAD', undefined as never); // some pages have no name
    await settle();
    expect(state().projectState.activePage).toBe(Page.MonitorEvent);
  });

  it.each<{ what: string; message: Partial<typeof request> }>([
    { what: 'no path to open', message: { mode: 'open', projectPath: '' } },
    { what: 'no path to create', message: { ...request, projectPath: undefined } },
    { what: 'a name that is no text', message: { ...request, projectName: {} as string } },
  ])('need not wait because another program has sent a request with $what', async ({ message }) => {
    await open('/a/amplifier.vexaproj');
    const before = state();
    hub.emit('API_UI_PROJECT', message as typeof request);
    hub.emit('API_UI_AWAIT', 'a question');
    await settle();
    expect(hub.sent('API_UI_READY')).toHaveLength(1);
    expect(host.sent('COMMON_FILE_DIALOG')).toEqual([]);
    expect(state()).toBe(before);
  });

  it('open a project whatever name their request holds beside its path', async () => {
    disk.set('/a/other.vexaproj', { projectName: 'Other' });
    hub.emit('API_UI_PROJECT', { mode: 'open', projectPath: '/a/other.vexaproj', projectName: 7 as never });
    await settle();
    expect(state().projectPath).toBe('/a/other.vexaproj');
  });

  it('need no pauses: each request finds what those before it have done', async () => {
    await open('/a/amplifier.vexaproj');
    hub.emit('API_UI_PROJECT', request);
    hub.emit('API_UI_LOAD', 'monitor');
    hub.emit('API_UI_PROJECT_SAVE');
    hub.emit('API_UI_AWAIT', 'all of it');
    expect(hub.sent('API_UI_READY')).toEqual([]);
    await settle();
    expect(hub.sent('API_UI_READY')).toEqual([['all of it', true, undefined]]);
    expect(disk.get('/c/script.vexaproj')).toMatchObject({ projectName: 'Script', activePage: Page.Monitor });
  });

  it('need not wait for the user who is asked before a file is overwritten', async () => {
    await openAmplifierAndChange();
    let answer = () => {};
    host.on('PROJECT_SAVE', async (path) => {
      await Promise.resolve(); // its messages come later
      host.emit('PROJECT_SAVE_ASKS');
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      return path;
    });
    hub.emit('API_UI_PROJECT_SAVE');
    hub.emit('API_UI_AWAIT', 'during the question');
    await settle();
    expect(hub.sent('API_UI_READY')).toEqual([['during the question', false, undefined]]);
    answer();
    await settle();
    expect(isModified(state())).toBe(false);
  });

  it('need not wait for the user', async () => {
    await openAmplifierAndChange();
    hub.emit('API_UI_PROJECT', request);
    hub.emit('API_UI_AWAIT', 'before the question');
    await settle();
    hub.emit('API_UI_AWAIT', 'during the question');
    await settle();
    expect(hub.sent('API_UI_READY')).toEqual([
      ['before the question', false, undefined],
      ['during the question', false, undefined],
    ]);
    answerQuestion(NO);
    await settle();
    expect(state().projectState.projectName).toBe('Script');
  });

  it('wait for the work behind a question that nobody sees', async () => {
    connectBridge({ ...fakeBridge, isSeen: false });
    onTestFinished(() => connectBridge(fakeBridge));
    host.on('COMMON_MSG_DIALOG', async (identifier, { unseenId }) => {
      await Promise.resolve();
      host.answer('COMMON_MSG_DIALOG_DONE', identifier, unseenId!);
    });
    await openAmplifierAndChange();
    hub.emit('API_UI_PROJECT', request);
    hub.emit('API_UI_AWAIT', 'the new project');
    const ready = ['the new project', true, undefined];
    await vi.waitFor(() => expect(hub.sent('API_UI_READY')).toEqual([ready]), { interval: 0 });
    expect(disk.has(request.projectPath)).toBe(true);
  });

  it('leave a project modified that could not be written', async () => {
    host.on('PROJECT_SAVE', refuseToWrite);
    hub.emit('API_UI_PROJECT', request);
    await settle();
    expect(isModified(state())).toBe(true);
    expect(takeNotices()).toHaveLength(1);
  });

  it('hear each what became of their own request', async () => {
    hub.emit('API_UI_AWAIT', 'asked of the window before');
    await open('/a/amplifier.vexaproj');
    disk.set('/a/damaged.vexaproj', 'no project');
    host.on('PROJECT_SAVE', (path, project) => (path === request.projectPath ? refuseToWrite() : write(path, project)));
    const requests = {
      saved: () => hub.emit('API_UI_PROJECT_SAVE'),
      opened: () => hub.emit('API_UI_PROJECT', { mode: 'open', projectPath: '/a/damaged.vexaproj' }),
      created: () => hub.emit('API_UI_PROJECT', request),
      'saved again': () => hub.emit('API_UI_PROJECT_SAVE'),
    };
    for (const [question, ask] of Object.entries(requests)) {
      ask();
      hub.emit('API_UI_AWAIT', question);
    }
    await settle();
    const notices = takeNotices();
    expect(notices).toHaveLength(3);
    expect(hub.sent('API_UI_READY')).toEqual([
      ['asked of the window before', true, expect.stringContaining('has ended')],
      ['saved', true, undefined],
      ['opened', true, expect.stringMatching(/^Failed to open project\. ./)],
      ['created', true, expect.stringMatching(/^Failed to save project\. ./)],
      ['saved again', true, expect.stringMatching(/^Failed to save project\. ./)],
    ]);
  });
});

describe('the end of the application', () => {
  it('waits until the work is in a file or given up, and asks once', async () => {
    await openAmplifierAndChange();
    host.on('PROJECT_SAVE', (path, project) => (path ? refuseToWrite() : write(path, project)));
    chosenFile = '/b/rescued.vexaproj';
    answers = [YES];
    host.emit('APP_QUIT');
    host.emit('APP_QUIT');
    await settle();
    expect(takeNotices()).toHaveLength(1);
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([]);

    answerQuestion(YES);
    await settle();
    expect(disk.get('/b/rescued.vexaproj')).toMatchObject({ projectName: 'Amplifier 2' });
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([['project']]);
    expect(questions).toHaveLength(2);
  });

  it('is called off by a user who leaves the question open', async () => {
    await openAmplifierAndChange();
    answers = [ESCAPE, ESCAPE, NO];
    host.emit('PROJECT_CLOSE');
    host.emit('APP_QUIT');
    await settle();
    expect(host.sentOn(QUIT_REFUSED)).toEqual([[]]);
    expect(state()).toMatchObject({ isProjectOpen: true, projectState: { projectName: 'Amplifier 2' } });

    host.emit('APP_QUIT'); // later, on second thoughts
    await settle();
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([['project']]);
  });

  it('comes after a question about the register steps of each emulator that are in no file', async () => {
    const [leave, goOn] = [1, 2];
    onTestFinished(() => resetStore(emulatorStore));
    for (const id of EMULATORS) changeEmulatorRegister(id, { steps: [createDelay(id, 0)] });
    await openAmplifierAndChange();
    answers = [leave, goOn, leave, leave, NO];
    host.emit('APP_QUIT');
    await settle();
    expect(host.sentOn(QUIT_REFUSED)).toEqual([[]]);

    host.emit('APP_QUIT');
    await settle();
    expect(host.sentOn(QUIT_WORK_DONE)).toEqual([['project']]);
    const steps = 'leave-register-steps';
    expect(questions.slice(2)).toEqual([steps, steps, 'save-project-before-closing']);
  });
});
