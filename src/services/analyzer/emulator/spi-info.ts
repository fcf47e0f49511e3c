import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import { callSdk, failureOf } from '~/services/analyzer/sdk-call';
import { type DataTunnelRow, defaultDataTunnels, type SpiTunnelInfo } from '~/shared/emulator';
import { FunctionId, type PowerMode } from '~/shared/enums';
import { SDKCodes } from '~/shared/sdk-codes';
import type { SpiInstance } from '~/shared/sdk-records';

/** The emulated node's part in the SPI data tunnel. Fails only when the analyzer refuses to tell. */
export async function readSpiInfo(powerMode: PowerMode): Promise<SpiTunnelInfo> {
  const none = { role: 'unknown', info: defaultDataTunnels };
  try {
    const { numSpi, spiInstances } = await callSdk(sdk.vexaa2_sdk_emulator_spi_info, powerMode);
    const instance = numSpi > 0 ? spiInstances[0] : undefined;
    const tunnel = instance?.tunnelEn ? { role: instance.tunnelType, info: mapSpiInfoTableFormat(instance) } : none;
    return { retcode: SDKCodes.QEL_SDK_SUCCESS, ...tunnel };
  } catch (error) {
    const { code, isRefused } = failureOf(error);
    if (isRefused) throw error;
    return { retcode: code, ...none };
  }
}

function mapSpiInfoTableFormat({ numDownSlots, downOffset, numUpSlots, upOffset }: SpiInstance): DataTunnelRow[] {
  const streams = [
    { direction: 'DOWN', slotsUsed: numDownSlots, firstSlot: downOffset },
    { direction: 'UP', slotsUsed: numUpSlots, firstSlot: upOffset },
  ].filter(({ slotsUsed }) => slotsUsed > 0);
  if (streams.length === 0) return defaultDataTunnels;
  return streams.map(({ direction, slotsUsed, firstSlot }, streamId) => ({
    functionId: FunctionId.BusMonitor, // the same for both emulators: rows are told apart by the answer they came with
    streamId,
    name: `Data stream ${streamId + 1}`,
    direction,
    slotsUsed,
    busSlot: Array.from({ length: slotsUsed }, (_, i) => firstSlot + i).join(', '),
    type: 'DATA',
    dataRate: 0,
  }));
}
