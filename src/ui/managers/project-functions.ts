import { shallow } from 'zustand/shallow';
import type { Feature } from '~/ui/state/project/pages';
import { projectStore } from '~/ui/state/project/store';

/** A function runs for one project: ends it when the project is closed or goes on without it, and when another begins. */
export function stopWithProject(feature: Feature, stop: () => void) {
  return projectStore.subscribe(
    ({ isProjectNew, isProjectOpen, projectState }) => ({
      isProjectNew,
      isProjectOpen,
      isUsed: projectState.activeFeatures[feature],
    }),
    (now, before) => {
      const isOther = now.isProjectOpen !== before.isProjectOpen || (now.isProjectNew && !before.isProjectNew);
      if (isOther || (before.isUsed && !now.isUsed)) stop();
    },
    { equalityFn: shallow },
  );
}
