import type { AudioFunctionType, FunctionId } from '../../../shared/enums';
import { VerticalDivider } from '../../common/layout';
import { CvnButton2, CvnIcon2 } from '../../kit/react';

/** Heads the sinks or the sources of an emulator, with the controls of the selected route for that direction. */
export function VerticalPanelToolbar({ heading }: { heading: string; id: FunctionId; direction: AudioFunctionType }) {
  const title = 'Edit channel assignments for selected route';
  return (
    <>
      {heading}
      <VerticalDivider />
      <CvnButton2 kind="ghost" size="xs" isIconOnly title={title}>
        <CvnIcon2 name="edit-s" role="img" aria-label={title} />
      </CvnButton2>
    </>
  );
}
