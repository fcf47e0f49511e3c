import { vexaAnalyzerStudioSdk as sdk } from '~/platform/sdk';
import type { Hub } from '~/services/analyzer/requests';
import { callSdkForValue, codeOf } from '~/services/analyzer/sdk-call';
import type { DatInfo, DatNodeInfo } from '~/shared/emulator';
import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { SDKCodes } from '~/shared/sdk-codes';
import type { NetworkFileInfo, NetworkFileNode } from '~/shared/sdk-records';

/** The analyzer needs a moment to read the file after the emulator has started. */
const MAX_NETWORK_INFO_ATTEMPTS = 4;
const RETRY_DELAY_MS = 10;

/** Tells everybody what stands in the network file of an emulated main node. */
export async function reportNetworkFile(hub: Hub, id: FunctionId, power: number) {
  let code: number = SDKCodes.QEL_SDK_SUCCESS;
  for (let attempt = 0; attempt <= MAX_NETWORK_INFO_ATTEMPTS; attempt++) {
    if (attempt > 0) await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS));
    try {
      const info = await callSdkForValue(sdk.vexaa2_sdk_emulator_network_file_info, power);
      if (info.nodeCount > 0) {
        hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_DAT_INFO_OBTAINED, id, datInfoOf(info));
        return;
      }
      code = SDKCodes.QEL_SDK_SUCCESS;
    } catch (error) {
      code = codeOf(error);
    }
  }
  console.error(`ERROR: Unable to get dat info after ${MAX_NETWORK_INFO_ATTEMPTS} attempt(s).`);
  hub.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_DAT_INFO_NOT_OBTAINED, id, code);
}

function datInfoOf(info: NetworkFileInfo): DatInfo {
  return {
    hostInfo: info.hostInfo,
    discInfo: info.discoveryInfo,
    faultInfo: info.faultInfo,
    mainNodeAddress: info.mainNodeAddress,
    nodeCount: info.nodeCount,
    mainInfo: nodeInfoOf('-1: Main', info.mainInfo),
    subInfo: info.subNodes.map((node, position) => nodeInfoOf(`${position}: Sub ${position}`, node)),
  };
}

function nodeInfoOf(nodeName: string, { vendor, device, siRev, pwrSrc, powerCfg }: NetworkFileNode): DatNodeInfo {
  return { nodeName, vendor, device, siRev, powerSrc: pwrSrc, powerCfg };
}
