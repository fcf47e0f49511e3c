import type { AudioFunctionType, FunctionId } from '../../../shared/enums';
import { VerticalSelectedRoute } from '../../../shared/ui-constants';
import { VerticalDivider } from '../../common/layout';
import { CvnButton2, CvnIcon2 } from '../../kit/react';
import { useAudioControls } from '../../state/audio/controls-status';
import { useVerticalSelectedRoute } from '../../state/audio/function-state';
import { AudioFileControls } from '../toolbar/AudioFileControls';
import { LineVolumeControl } from '../toolbar/LineVolumeControl';

const { LINE, FILE } = VerticalSelectedRoute;

/** Heads the sinks or the sources of an emulator, with the controls of the selected route for that direction. */
export function VerticalPanelToolbar({
  heading,
  id,
  direction,
}: {
  heading: string;
  id: FunctionId;
  direction: AudioFunctionType;
}) {
  const selectedRoute = useVerticalSelectedRoute(id);
  const controls = useAudioControls(id, direction);
  const title = 'Edit channel assignments for selected route';
  return (
    <>
      {heading}
      <VerticalDivider />
      <CvnButton2 kind="ghost" size="xs" isIconOnly title={title}>
        <CvnIcon2 name="edit-s" role="img" aria-label={title} />
      </CvnButton2>
      {selectedRoute === LINE && controls.getNumLineCheckedSelectedStreams() > 0 && (
        <LineVolumeControl id={id} audioFunctionId={direction} />
      )}
      {selectedRoute === FILE && controls.getNumFileCheckedSelectedStreams() > 0 && (
        <AudioFileControls id={id} audioFunctionId={direction} />
      )}
    </>
  );
}
