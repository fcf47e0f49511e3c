import * as v from 'valibot';
import { MAX_RECENT_PROJECTS } from '~/shared/constants';
import { ipcMessage } from '~/shared/messages';
import type { RecentProject } from '~/shared/project';
import { ipc } from '~/ui/bridge/bridge';
import { projectStore } from './store';

const isProject = (stored: unknown) => v.is(v.looseObject({ name: v.string(), path: v.string() }), stored);

export function loadRecentProjects() {
  return new Promise<RecentProject[]>((resolve) => {
    ipc.once(ipcMessage.PROJECT_RECENT_LOADED, (_event, projects) => resolve(projects.filter(isProject)));
    ipc.send(ipcMessage.PROJECT_RECENT_LOAD);
  });
}

function saveRecentProjects(projects: RecentProject[]) {
  ipc.send(ipcMessage.PROJECT_RECENT_SAVE, projects);
}

export function addRecentProject(name: string, path: string) {
  changeRecentProjects((projects) => [{ name, path }, ...projects.filter((project) => project.path !== path)]);
}

export function removeRecentProject(path: string) {
  changeRecentProjects((projects) => projects.filter((project) => project.path !== path));
}

function changeRecentProjects(change: (projects: RecentProject[]) => RecentProject[]) {
  const { recentProjects, setRecentProjects } = projectStore.getState();
  const projects = change(recentProjects).slice(0, MAX_RECENT_PROJECTS);
  saveRecentProjects(projects);
  setRecentProjects(projects);
}
