import { useState } from 'react';
import { AudioFunctionType, type FunctionId, RouteTypes } from '~/shared/enums';
import { VerticalSelectedRoute } from '~/shared/ui-constants';
import { SinkInfoDialog } from '~/ui/audio/channels/SinkInfoDialog';
import { SourceInfoDialog } from '~/ui/audio/channels/SourceInfoDialog';
import { AudioFileControls } from '~/ui/audio/toolbar/AudioFileControls';
import { hasFileControls } from '~/ui/audio/toolbar/file-state';
import { LineVolumeControl } from '~/ui/audio/toolbar/LineVolumeControl';
import { VerticalDivider } from '~/ui/common/layout';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import { useAudioSide } from '~/ui/state/audio/store';
import { getUses, ROUTES } from '~/ui/state/audio/uses';
import { useVerticalSelectedRoute } from '~/ui/state/audio/vertical-route';

const { LINE, FILE } = VerticalSelectedRoute;

/** Heads the sinks or the sources of an emulator, with the controls of the selected route for that side. */
export function VerticalPanelToolbar({
  heading,
  id,
  side,
}: {
  heading: string;
  id: FunctionId;
  side: AudioFunctionType;
}) {
  const selectedRoute = useVerticalSelectedRoute(id);
  const audio = useAudioSide(id, side);
  const [isEditing, setEditing] = useState(false);
  const ChannelsDialog = side === AudioFunctionType.SourceAudioData ? SourceInfoDialog : SinkInfoDialog;
  const route = ROUTES.find(({ key }) => key === selectedRoute)?.route;
  const title = 'Edit channel assignments for selected route';
  return (
    <>
      {heading}
      <VerticalDivider />
      <CvnButton2 kind="ghost" size="xs" isIconOnly title={title} onClick={() => setEditing(true)}>
        <CvnIcon2 name="edit-s" role="img" aria-label={title} />
      </CvnButton2>
      {isEditing && <ChannelsDialog functionId={id} open onClose={() => setEditing(false)} preselectRoute={route} />}
      {selectedRoute === LINE && getUses(audio, RouteTypes.LINE_IN_OUT).length > 0 && (
        <LineVolumeControl id={id} side={side} />
      )}
      {selectedRoute === FILE && hasFileControls(audio) && <AudioFileControls id={id} side={side} />}
    </>
  );
}
