import { useStore } from 'zustand';
import type { ProjectFile, RecentProject } from '~/shared/project';
import { createSliceStore, sliceHook } from '~/ui/state/slices';
import { defaultProjectState } from './defaults';
import type { LaterProject } from './later-version';

/** The open project. Screens change it by giving `setProjectState` an updated record. */
export const projectStore = createSliceStore({
  isProjectOpen: false,
  /** A new project was asked for, and is neither saved nor given up for another one. */
  isProjectNew: false,
  /** Empty while the project has no file. */
  projectPath: '',
  projectState: defaultProjectState,
  /** The record that the file holds; none when the file could not be written. */
  savedProject: defaultProjectState as ProjectFile | undefined,
  /** What this version can't read of the open project stays in its file. */
  laterProject: undefined as LaterProject | undefined,
  /** Newest first. */
  recentProjects: [] as RecentProject[],
  showProjectSettings: false,
});

type ProjectStoreState = ReturnType<typeof projectStore.getState>;

/** Whether the open project has changes that its file lacks. */
export function isModified({ isProjectOpen, projectState, savedProject }: ProjectStoreState) {
  return isProjectOpen && projectState !== savedProject;
}

const useProjectSlices = sliceHook(
  projectStore,
  'isProjectOpen',
  'isProjectNew',
  'projectPath',
  'projectState',
  'recentProjects',
  'showProjectSettings',
);

export function useProject() {
  return { ...useProjectSlices(), isProjectModified: useStore(projectStore, isModified) };
}
