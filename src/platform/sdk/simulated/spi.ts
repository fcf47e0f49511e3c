import { ControlConstants, NetworkType, streamTypes } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { SpiInstance } from '~/shared/sdk-records';
import { getTransceiverFromPart } from '~/shared/transceivers';
import { simulatedMs } from './clock';
import { runOf } from './emulator-run';
import { busNodeOf, type EmulatorRun, isDiscovered } from './emulator-state';
import { Failed } from './failures';
import type { Functions } from './functions';
import { MAIN_NODE, nodeOf } from './network';
import type { SimulatedAnalyzer } from './state';
import { findTunnel } from './tunnel-traffic';

/** The main node sends to an emulated responder in bursts with quiet in between, both long enough to be seen. */
const BURST_EVERY_MS = 4000;
const BURST_MS = 1500;
const BYTES_PER_MS = 0.4;

/** What a peripheral answers that has nothing to say. */
const IDLE_BYTE = 0xff;

export const spiFunctions = {
  vexaa2_sdk_emulator_spi_info(analyzer, power) {
    const instance = instanceOf(analyzer, runOf(analyzer, power));
    return { numSpi: instance ? 1 : 0, spiInstances: instance ? [instance] : [] };
  },

  vexaa2_sdk_emulator_spi_responder_control(analyzer, power, _spi, control) {
    const run = runOf(analyzer, power);
    if (control === ControlConstants.QEL_ANALYZER_CONTROL_START) {
      requireRole(analyzer, run, 'responder');
      run.spi.responder = { startedMs: simulatedMs(), bytesRead: 0 };
    } else {
      run.spi.responder = undefined;
    }
  },

  vexaa2_sdk_emulator_spi_responder_read(analyzer, power, _spi, most) {
    const { responder } = runOf(analyzer, power).spi;
    if (!responder) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    const elapsedMs = simulatedMs() - responder.startedMs;
    const sendingMs =
      Math.floor(elapsedMs / BURST_EVERY_MS) * BURST_MS + Math.min(elapsedMs % BURST_EVERY_MS, BURST_MS);
    const bytesRead = Math.min(most, Math.floor(sendingMs * BYTES_PER_MS) - responder.bytesRead);
    // The bytes count up, so that a missing one can be seen.
    const readData = Array.from({ length: bytesRead }, (_, i) => (responder.bytesRead + i) % 256);
    responder.bytesRead += bytesRead;
    return { bytesRead, readData };
  },

  vexaa2_sdk_emulator_spi_initiator_control(analyzer, power, _spi, control, node) {
    const run = runOf(analyzer, power);
    if (control === ControlConstants.QEL_ANALYZER_CONTROL_START) {
      requireRole(analyzer, run, 'initiator');
      if (node === undefined || !nodeOf(analyzer.network, node)) throw new Failed(SDKCodes.QEL_SDK_INVALID_ARGUMENTS);
      run.spi.initiatorNode = node;
    } else {
      run.spi.initiatorNode = undefined;
    }
  },

  /** The peripheral at the far end sends back what it gets. */
  vexaa2_sdk_emulator_spi_initiator_transaction(analyzer, power, _spi, transaction) {
    if (runOf(analyzer, power).spi.initiatorNode === undefined) throw new Failed(SDKCodes.QEL_SDK_COMPONENT_INACTIVE);
    const { transactionMode, config, numReadBytes, writeData } = transaction;
    const isReading = transactionMode === 'full-duplex' || config.writeMode === 'write-read';
    const bytesRead = isReading ? numReadBytes : 0;
    return { bytesRead, readData: Array.from({ length: bytesRead }, (_, i) => writeData[i] ?? IDLE_BYTE) };
  },
} satisfies Partial<Functions<SimulatedAnalyzer>>;

function requireRole(analyzer: SimulatedAnalyzer, run: EmulatorRun, role: string) {
  if (instanceOf(analyzer, run)?.tunnelType !== role) throw new Failed(SDKCodes.QEL_SDK_SPI_INVALID);
}

/** The emulated node's part in the SPI data tunnel; undefined where there is none. */
function instanceOf({ network }: SimulatedAnalyzer, run: EmulatorRun): SpiInstance | undefined {
  if (!isDiscovered(run) || !getTransceiverFromPart(run.part).dataTunnelEn) return undefined;
  const node = busNodeOf(run);
  const tunnel = findTunnel(network, streamTypes.DATA);
  if (tunnel) {
    const { down, up, far } = tunnel;
    return {
      tunnelEn: true,
      tunnelType: node === down.source ? 'initiator' : node === far ? 'responder' : 'spectator',
      numDownSlots: down.slotsUsed,
      numUpSlots: up.slotsUsed,
      downOffset: down.slot,
      upOffset: up.slot,
    };
  }
  if (network.generation !== NetworkType.Vexa_10) return undefined;
  // The first generation sets its tunnel up by registers, behind the slots that streams take.
  const behind = (direction: string) =>
    Math.max(0, ...network.streams.filter((one) => one.direction === direction).map((one) => one.slot + one.slotsUsed));
  return {
    tunnelEn: true,
    tunnelType: node === MAIN_NODE ? 'initiator' : 'responder',
    numDownSlots: 2,
    numUpSlots: 2,
    downOffset: behind('DOWN'),
    upOffset: behind('UP'),
  };
}
