import { LogLevels } from '../../shared/enums';
import { listenToHub } from '../bridge/listen';
import { getEmulatorFullName } from '../state/emulator/settings';
import { updateEmulatorDataTunnels } from '../state/emulator/store';
import { report } from '../state/report';

/** Keeps what each discovery finds of an SPI data tunnel. */
export function startDataTunnel() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED: ({ data: { role, info }, id }) =>
      updateEmulatorDataTunnels(id, (tunnels) => tunnels.setDataTunnels(role, info)),
    VEXA_ANALYZER_EMULATOR_SPI_INFO_NOT_RETRIEVED: ({ id }) =>
      report(id, LogLevels.ERROR, `Could not retrieve SPI Data Tunnels for ${getEmulatorFullName(id)}!`),
  });
}
