import type { EndpointType } from '~/shared/enums';
import { HeaderButton } from '~/ui/common/layout';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { useDeviceConnection } from '~/ui/state/device/connection';
import { isDeviceSelected } from '~/ui/state/device/device-status';
import { useWritingFirmware } from '~/ui/state/device/firmware-update';
import { resetDevice } from '~/ui/state/device/requests';
import { useDevice } from '~/ui/state/device/store';

export function ResetControls({ endPointSelectedValue }: { endPointSelectedValue: EndpointType }) {
  const { deviceState } = useDevice();
  const { request } = useDeviceConnection();
  const { isCommunicating } = deviceState;
  const isWriting = useWritingFirmware();
  const isSelected = isDeviceSelected(deviceState, endPointSelectedValue);
  return (
    <>
      <HeaderButton
        id="device-reset"
        size="sm"
        kind="tertiary"
        isDisabled={isCommunicating || isWriting || !isSelected}
        isProcessing={isCommunicating && request === 'reset'}
        onClick={resetDevice}
      >
        Reset
      </HeaderButton>
      <CVNPortalTooltip triggerId="device-reset">Reset the selected device</CVNPortalTooltip>
    </>
  );
}
