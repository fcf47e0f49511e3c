import { JobsByFunction } from '~/services/analyzer/job';
import { SdkFailure } from '~/services/analyzer/sdk-call';
import type { FunctionId } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';

interface Transfer {
  stop(): void;
  readonly isRunning: boolean;
}

/** Transfers of one kind through the SPI tunnel, one at a time for each emulator. */
export class SpiTransfers<One extends Transfer> extends JobsByFunction<One> {
  readonly #starting = new WeakSet<object>();

  /** Fails while one runs: the analyzer would send that to another node, or begin its bytes anew. */
  async startAlone(id: FunctionId, start: () => Promise<void>) {
    const session = this.sessionOf(id);
    if (this.#starting.has(session) || this.get(id)?.isRunning) {
      throw new SdkFailure(SDKCodes.QEL_SDK_ROUTE_IN_USE, true);
    }
    this.#starting.add(session);
    try {
      await start();
    } finally {
      this.#starting.delete(session);
    }
  }
}
