import { existsSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';
import { findRealPath, validateFilePath } from '~/services/api/file-paths';
import { getAcceptedUiFeatureValues, UI_FEATURES } from '~/services/api/parsers';
import { describeFields } from '~/services/api/request-log';
import { check, type Route, refuse } from '~/services/api/route';
import type { Body, Fields } from '~/services/api/schema';
import { PROJECT_EXT } from '~/shared/constants';
import { isRecord } from '~/shared/is-record';
import { type ActiveFeatures, isRequested } from '~/shared/project';

const FEATURES: Fields = {
  monitor: { type: 'boolean', description: 'Bus monitor of a Vexa Bus Analyzer.' },
  monitor1: { type: 'boolean', description: 'Without effect.' },
  monitor2: { type: 'boolean', description: 'Bus monitor of a Vexa Analyzer HP.' },
  emulator1: { type: 'boolean' },
  emulator2: { type: 'boolean', description: 'Only with a Vexa Bus Analyzer.' },
};

const PROJECT: Fields = {
  projectPath: {
    type: 'string',
    format: 'path',
    description: 'The project file. A new one goes into an existing folder.',
    example: '/home/ann/doors.vexaproj',
  },
  projectName: { type: 'string', description: 'Required to create a project.', example: 'Doors' },
  mode: { type: 'string', enum: ['open', 'create'] },
  vexaaVersion: {
    type: 'integer',
    enum: [1, 2],
    default: 1,
    description: 'Analyzer of a new project: 1 Vexa Bus Analyzer, 2 Vexa Analyzer HP.',
  },
};

export const uiRoutes: Route[] = [
  {
    path: '/ui/load',
    operationId: 'showPage',
    summary: 'Show a page',
    description:
      'The page of a function that the project does not use stays closed. The project stores which page is shown, so this changes it: save it before /ui/project opens another one.',
    fields: { id: { type: 'string', enum: UI_FEATURES } },
    required: ['id'],
    plan({ id }) {
      const accepted = getAcceptedUiFeatureValues();
      check(id !== undefined, `Invalid argument. 'id' not specified. ${accepted}`);
      const page = UI_FEATURES.find((feature) => feature === id);
      check(page, `Invalid argument. 'id' must be one of: ${UI_FEATURES.join(',')}. ${accepted}`);
      return { doneBy: 'window', request: ['API_UI_LOAD', page] };
    },
  },
  {
    path: '/ui/project',
    operationId: 'openOrCreateProject',
    summary: 'Open or create a project',
    description:
      'Ends the monitor and the emulators of the project that was open before; the analyzer stays connected. Save a changed project first: otherwise the window asks its user about it, and does the work after his answer. The reply does not wait for him. Without a display nobody can be asked: the changes are lost, and only the log says so.',
    fields: {
      ...PROJECT,
      activeFeatures: {
        type: 'object',
        description: 'The functions that a new project uses, at least one. Required to create a project.',
        properties: FEATURES,
      },
    },
    required: ['projectPath', 'mode'],
    log(body) {
      const features = isRecord(body.activeFeatures) ? body.activeFeatures : {};
      const said = [...describeFields(body, PROJECT), ...describeFields(features, FEATURES)];
      return `API ui/project received: [USER_INPUT] ${said.join(' ')}`;
    },
    plan(body) {
      const { projectPath, mode } = body;
      check(projectPath !== undefined, "Invalid argument. 'projectPath' not specified.");
      check(mode !== undefined, "Invalid argument. 'mode' not specified.");
      const normalizedPath = checkProjectPath(projectPath, mode);
      const created = mode === 'create' ? checkNewProject(body, normalizedPath) : {};
      check(mode === 'create' || mode === 'open', "Invalid argument. 'mode' must be 'open' or 'create'.");
      return {
        doneBy: 'window',
        isFollowed: true,
        request: ['API_UI_PROJECT', { ...body, mode, projectPath: normalizedPath, ...created }],
      };
    },
  },
  {
    path: '/ui/project/save',
    operationId: 'saveProject',
    summary: 'Save the open project',
    description:
      'While the window asks its user something, the reply is 503: the save waits for his answer, and may come to nothing.',
    log: () => 'API ui/project/save received: requesting project save',
    plan: () => ({
      doneBy: 'window',
      isFollowed: true,
      dependsOnUser: true,
      request: ['API_UI_PROJECT_SAVE'],
      unsent: { log: 'Error sending save request:', message: 'Failed to send save request to renderer.' },
    }),
  },
];

/** The file has to lie where its path says; its folder may be reached through links. */
function checkProjectPath(projectPath: unknown, mode: unknown) {
  const existence = mode === 'open' ? 'file' : 'folder';
  const extensions = [`.${PROJECT_EXT}`];
  const path = typeof projectPath === 'string' && projectPath ? resolve(projectPath) : '';
  const folder = path && findRealPath(dirname(path));
  const checked = folder
    ? validateFilePath(join(folder, basename(path)), extensions, existence, folder)
    : validateFilePath(path, extensions, existence);
  if (!checked.isValid) refuse(`Invalid 'projectPath': ${checked.error}`);
  return checked.normalizedPath;
}

/** The name and the functions of a new project, as the window takes them. */
function checkNewProject({ projectName, activeFeatures, vexaaVersion: version }: Body, path: string) {
  const hasName = typeof projectName === 'string' || typeof projectName === 'number';
  check(hasName, "Invalid argument. 'projectName' is required for 'mode: create'.");
  check(isRecord(activeFeatures), "Invalid argument. 'activeFeatures' is required for 'mode: create'.");
  const { monitor, monitor1, monitor2, emulator1, emulator2 } = activeFeatures;
  const isAnyRequested = (...features: unknown[]) => features.some(isRequested);
  const isAnyOn = (...features: unknown[]) => features.includes(true);

  if (version === undefined || version === 1) {
    check(
      isAnyRequested(monitor, emulator1, emulator2),
      "Invalid argument. at least one 'activeFeatures' monitor/emulator1/emulator2 should be enabled for 'mode: create'.",
    );
  }
  if (version === 1) {
    check(
      !isAnyOn(monitor1, monitor2),
      "Invalid argument. 'activeFeatures' monitor1/monitor2 cannot be true for Vexa Bus Analyzer.",
    );
  }
  if (version === 2) {
    check(
      isAnyRequested(monitor2, emulator1),
      "Invalid argument. at least one 'activeFeatures' monitor2/emulator1 should be enabled for 'mode: create'.",
    );
    check(
      !isAnyOn(monitor, monitor1, emulator2),
      "Invalid argument. 'activeFeatures' monitor/monitor1/emulator2 cannot be true for Vexa Analyzer HP.",
    );
  }
  check(!existsSync(path), "Project file already exists, try again with 'mode: open'.");
  check(
    version === undefined || version === 1 || version === 2,
    "Invalid argument. 'vexaaVersion' is an optional argument. If 'vexaaVersion' is given as an argument then it must be either 1 or 2. If 'vexaaVersion' is not given as an argument then VexaA 1.0 is assumed.",
  );

  return {
    projectName: String(projectName),
    activeFeatures: {
      ...activeFeatures,
      ...(version === 2 && { monitor: monitor2 }),
    } as unknown as ActiveFeatures,
  };
}
