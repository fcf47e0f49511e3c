export type * from './interface';
export { createShell } from './shell';
