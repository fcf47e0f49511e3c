import type { FunctionId } from '~/shared/enums';

/** Where an emulator stands in the lists that hold one entry for each. */
export function getEmulatorIndex(id: FunctionId) {
  return id - 1;
}

/** Base of the classes that read the record of one emulator, or change a working copy. The store hands them out. */
export abstract class EmulatorAccessor<Entry extends object> {
  protected readonly record: Entry;

  constructor(
    records: readonly Entry[],
    private readonly id: FunctionId,
  ) {
    const record = records[getEmulatorIndex(id)];
    if (!record) throw new Error(`Function ${id} is no emulator`);
    this.record = record;
  }

  getId() {
    return this.id;
  }
}
