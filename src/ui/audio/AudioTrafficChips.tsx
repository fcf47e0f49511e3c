import { produce } from 'immer';
import { useStore } from 'zustand';
import type { FunctionId } from '~/shared/enums';
import { isEmulator } from '~/shared/names';
import type { ProjectFile } from '~/shared/project';
import { AudioTableType } from '~/shared/ui-constants';
import { CvnIcon2, CvnSegmentedButton2, CvnSegmentedControl2 } from '~/ui/kit/react';
import { getEmulatorIndex } from '~/ui/state/emulator/store';
import { projectStore } from '~/ui/state/project/store';

const { HORIZONTAL, VERTICAL } = AudioTableType;

const LAYOUTS = [
  { layout: HORIZONTAL, icon: 'layout-row-s' },
  { layout: VERTICAL, icon: 'layout-column-s' },
];

/** How the streams of the function are shown: in a table or as level bars. */
export function useAudioTableType(id: FunctionId) {
  const [layout] = useStore(projectStore, ({ projectState }) => findLayoutHolder(projectState, id)?.audioChips) ?? [];
  return layout === VERTICAL ? VERTICAL : HORIZONTAL;
}

export function AudioTrafficChips({ id }: { id: FunctionId }) {
  const shown = useAudioTableType(id);
  return (
    <CvnSegmentedControl2 value={shown} onSegmentChanged={({ detail }) => setLayout(id, detail.value)}>
      {LAYOUTS.map(({ layout, icon }) => (
        <CvnSegmentedButton2 key={layout} value={layout} size="xs" isIconOnly title={layout}>
          <CvnIcon2 name={icon} role="img" aria-label={layout} />
        </CvnSegmentedButton2>
      ))}
    </CvnSegmentedControl2>
  );
}

function setLayout(id: FunctionId, layout: string) {
  projectStore.getState().setProjectState(
    produce((project) => {
      const holder = findLayoutHolder(project, id);
      if (holder) holder.audioChips = [layout];
    }),
  );
}

function findLayoutHolder({ monitorDevice, emulatorDevice }: ProjectFile, id: FunctionId) {
  return isEmulator(id) ? emulatorDevice[getEmulatorIndex(id)] : monitorDevice;
}
