import { useState } from 'react';
import { AudioFunctionType, type FunctionId } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { SinkInfoDialog } from '~/ui/audio/channels/SinkInfoDialog';
import { SourceInfoDialog } from '~/ui/audio/channels/SourceInfoDialog';
import { AudioFileControls } from '~/ui/audio/toolbar/AudioFileControls';
import { LineVolumeControl } from '~/ui/audio/toolbar/LineVolumeControl';
import { VerticalDivider } from '~/ui/common/layout';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useAudioControls } from '~/ui/state/audio/controls-status';
import { useVerticalSelectedRoute } from '~/ui/state/audio/function-state';
import { ROUTES } from './bar-click';

const { LINE, FILE, NONE } = VerticalSelectedRoute;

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
  const [isEditing, setEditing] = useState(false);
  const ChannelsDialog = direction === AudioFunctionType.SourceAudioData ? SourceInfoDialog : SinkInfoDialog;
  const route = selectedRoute === NONE ? undefined : ROUTES[selectedRoute];
  const title = 'Edit channel assignments for selected route';
  return (
    <>
      {heading}
      <VerticalDivider />
      <CvnButton2 kind="ghost" size="xs" isIconOnly title={title} onClick={() => setEditing(true)}>
        <CvnIcon2 name="edit-s" role="img" aria-label={title} />
      </CvnButton2>
      {isEditing && <ChannelsDialog functionId={id} open onClose={() => setEditing(false)} preselectRoute={route} />}
      {selectedRoute === LINE && controls.getNumLineCheckedSelectedStreams() > 0 && (
        <LineVolumeControl id={id} audioFunctionId={direction} />
      )}
      {selectedRoute === FILE && controls.getNumFileCheckedSelectedStreams() > 0 && (
        <AudioFileControls id={id} audioFunctionId={direction} />
      )}
    </>
  );
}
