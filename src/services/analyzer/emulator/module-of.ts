import { FunctionId } from '~/shared/enums';

/** How the analyzer numbers the emulators: by personality module in some calls, by power mode in others, always alike. */
export function moduleOf(id: FunctionId): number {
  return id === FunctionId.Emulator1 ? 0 : 1;
}
