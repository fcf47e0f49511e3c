import type { ComponentType } from 'react';
import { FunctionId } from '~/shared/enums';
import { ContentContainer } from '~/ui/common/layout';
import { EmulatorToolbar } from '~/ui/emulator/toolbar/EmulatorToolbar';
import { PAGES, type View } from '~/ui/state/project/pages';
import { useProject } from '~/ui/state/project/store';
import { EmulatorAudioPage } from './EmulatorAudioPage';
import { EmulatorDataPage } from './EmulatorDataPage';
import { EmulatorDevicePage } from './EmulatorDevicePage';

const VIEWS: Partial<Record<View, ComponentType<{ id: FunctionId }>>> = {
  device: EmulatorDevicePage,
  audio: EmulatorAudioPage,
  data: EmulatorDataPage,
};

/** The emulator and the view of it that the project shows. */
export function EmulatorPage() {
  const { feature, view } = PAGES[useProject().projectState.activePage];
  const id = feature === 'emulator2' ? FunctionId.Emulator2 : FunctionId.Emulator1;
  const ShownView = view && VIEWS[view];
  return (
    <ContentContainer>
      <EmulatorToolbar id={id} />
      {ShownView && <ShownView id={id} />}
    </ContentContainer>
  );
}
