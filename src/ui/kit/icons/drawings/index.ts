import type { Drawings } from '../kernel/picture';
import { actions } from './actions';
import { navigation } from './navigation';

/** Every group in the order of the icon map. */
export const groups: Record<string, Drawings> = { navigation, actions };
