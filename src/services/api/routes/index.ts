import type { Route } from '~/services/api/route';
import { commonRoutes } from './common';
import { emulatorAudioRoutes } from './emulator-audio';
import { emulatorConnectionRoutes } from './emulator-connection';
import { emulatorPeripheralRoutes } from './emulator-peripherals';
import { emulatorRegisterRoutes } from './emulator-registers';
import { emulatorStatusRoutes } from './emulator-status';
import { monitorRoutes } from './monitor';
import { uiRoutes } from './ui';

export interface RouterTable {
  /** First part of the paths of its routes. */
  name: 'ui' | 'common' | 'emulator' | 'monitor';
  title: string;
  description: string;
  routes: readonly Route[];
}

export const routers: readonly RouterTable[] = [
  { name: 'ui', title: 'UI', description: 'User interface control operations', routes: uiRoutes },
  {
    name: 'common',
    title: 'Common',
    description: 'Common device operations (connect/disconnect)',
    routes: commonRoutes,
  },
  {
    name: 'emulator',
    title: 'Emulator',
    description: 'Vexa network emulation operations',
    routes: [
      ...emulatorRegisterRoutes,
      ...emulatorStatusRoutes,
      ...emulatorPeripheralRoutes,
      ...emulatorConnectionRoutes,
      ...emulatorAudioRoutes,
    ],
  },
  { name: 'monitor', title: 'Monitor', description: 'Vexa network monitoring operations', routes: monitorRoutes },
];
