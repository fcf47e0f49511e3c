import { produce } from 'immer';
import { LogLevels } from '../../shared/enums';
import { listenToHub } from '../bridge/listen';
import { DataTunnelsStatus } from '../state/emulator/data-tunnel-status';
import { getEmulatorFullName } from '../state/emulator/settings';
import { emulatorStore } from '../state/emulator/store';
import { report } from '../state/report';

const { setDataTunnels } = emulatorStore.getState();

/** Keeps what each discovery finds of an SPI data tunnel. */
export function startDataTunnel() {
  return listenToHub({
    VEXA_ANALYZER_EMULATOR_SPI_INFO_RETRIEVED: ({ data: { role, info }, id }) =>
      setDataTunnels(produce((draft) => new DataTunnelsStatus(draft, id).setDataTunnels(role, info))),
    VEXA_ANALYZER_EMULATOR_SPI_INFO_NOT_RETRIEVED: ({ id }) =>
      report(id, LogLevels.ERROR, `Could not retrieve SPI Data Tunnels for ${getEmulatorFullName(id)}!`),
  });
}
