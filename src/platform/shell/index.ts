import type { Shell, ShellOptions } from './interface';

export type * from './interface';

export async function createShell(_options: ShellOptions): Promise<Shell> {
  throw new Error('The desktop shell is not finished yet.');
}
