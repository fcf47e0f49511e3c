import { getAnalyzerByType } from '~/shared/analyzers';
import { CvnDropdownMenu2, CvnDropdownMenuButton2, CvnDropdownOption2 } from '~/ui/kit/react';
import { useShownProperties } from '~/ui/state/device/connection';
import { useWritingFirmware } from '~/ui/state/device/firmware-update';
import { useDevice } from '~/ui/state/device/store';
import { useProject } from '~/ui/state/project/store';
import { DeviceAudioProperties } from './DeviceAudioProperties';
import { DeviceNetworkConfigDialog } from './DeviceNetworkConfigDialog';

/** Opens the settings of the analyzer. */
export function DeviceProperties() {
  const { isConnected, analyzerType } = useDevice().deviceState;
  const { projectState } = useProject();
  const { shownProperties, setShownProperties } = useShownProperties();
  const { deviceProps } = getAnalyzerByType(isConnected ? analyzerType : projectState.analyzerType);
  const isWriting = useWritingFirmware();
  const close = () => setShownProperties(undefined);

  if (isConnected && !deviceProps.display) return null;
  return (
    <>
      <CvnDropdownMenuButton2
        id="device-properties-dropdown"
        title="Device Properties"
        size="sm"
        kind="tertiary"
        isDisabled={!isConnected || isWriting}
      >
        Device Properties
        <CvnDropdownMenu2 slot="menu" triggerId="device-properties-dropdown" style={{ minWidth: '10.5em' }}>
          <CvnDropdownOption2
            size="sm"
            isAction
            value="audio"
            isDisabled={!deviceProps.hasUSBResolution}
            onSelection={() => setShownProperties('audio')}
          >
            Audio
          </CvnDropdownOption2>
          <CvnDropdownOption2
            size="sm"
            isAction
            value="network"
            isDisabled={!deviceProps.hasEthernet}
            onSelection={() => setShownProperties('network')}
          >
            Network
          </CvnDropdownOption2>
        </CvnDropdownMenu2>
      </CvnDropdownMenuButton2>
      {/* A fresh dialog for every opening */}
      {shownProperties === 'audio' && <DeviceAudioProperties onClose={close} />}
      {shownProperties === 'network' && <DeviceNetworkConfigDialog onClose={close} />}
    </>
  );
}
