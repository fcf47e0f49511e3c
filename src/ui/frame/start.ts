import { joinStops } from '~/ui/bridge/listen';
import { startManagers } from '~/ui/managers';
import { startApplicationState } from '~/ui/state/application/store';
import { startDeviceState } from '~/ui/state/device/life-cycle';
import { startProjectState } from '~/ui/state/project/life-cycle';
import { followAppUpdate } from './home/app-update';

/**
 * Brings the window to life, for as long as the page lives. The search for analyzers comes last: by then whatever handles its answer
 * listens.
 */
const STARTS = [startManagers, startApplicationState, startProjectState, followAppUpdate, startDeviceState];

export function startWindow() {
  return joinStops(STARTS.map((start) => start()));
}
