import { useCallback, useEffect, useState } from 'react';
import { DEFAULT_SUBNODES } from '~/shared/constants';
import type { FunctionId } from '~/shared/enums';
import { ipcMessage } from '~/shared/messages';
import { getTransceiverFromPart, PartNumber } from '~/shared/transceivers';
import { fs, socket } from '~/ui/bridge/bridge';
import { listenToHub } from '~/ui/bridge/listen';
import { useLookAgain } from '~/ui/common/use-look-again';
import { deviceStore, useDevice } from '~/ui/state/device/store';
import { unknownNetwork } from '~/ui/state/monitor/defaults';
import { changeMonitorConnectedStatus } from '~/ui/state/monitor/store';
import { locateFile } from '~/ui/state/project/locate-file';
import { projectStore, useProject } from '~/ui/state/project/store';
import { getConnectedPart } from './monitor-part';
import type { NetworkFile, ToolbarState } from './toolbar-state';

const NO_ERRORS = { hasNamesError: false, hasRateError: false, errorText: '' };

/**
 * The project's network configuration file: names the nodes, and has to fit the analyzer. Judged anew whenever there is another
 * file or another analyzer, and when the user comes back to the window, perhaps from mending the file.
 */
export function useNetworkFile(id: FunctionId): NetworkFile & { judgeAgain: () => void } {
  const { networkCfgFileLocation, projectBasePath } = useProject().projectState.monitorDevice;
  const location = locateFile(networkCfgFileLocation, projectBasePath);
  const [errors, setErrors] = useState(NO_ERRORS);

  useEffect(() => {
    // An emulator reads the names of its network in the same way.
    const isForAnother = (answeredId?: FunctionId) => answeredId !== undefined && answeredId !== id;
    const addErrors = (found: Partial<typeof NO_ERRORS>) => setErrors((known) => ({ ...known, ...found }));
    return listenToHub({
      VEXA_ANALYZER_NODE_NAMES_RETRIEVED({ names }, answeredId) {
        if (isForAnother(answeredId)) return;
        const { numNodes, subNames, mainName = '' } = names;
        if (numNodes > DEFAULT_SUBNODES || subNames.length > DEFAULT_SUBNODES) {
          forgetNodes();
          const errorText = 'Network configuration file is not supported: too many nodes or subNames.';
          return addErrors({ hasNamesError: true, errorText });
        }
        const useJsonName = projectStore.getState().projectState.namePreferences.monitorNode;
        changeMonitorConnectedStatus({ numSubNodes: numNodes, subNames, mainName, useJsonName });
        addErrors({ hasNamesError: false });
      },
      VEXA_ANALYZER_NODE_NAMES_NOT_RETRIEVED(answeredId) {
        if (isForAnother(answeredId)) return;
        forgetNodes();
        addErrors({ hasNamesError: true });
      },
      VEXA_ANALYZER_MONITOR_IS_JSON_VALID_TRUE: () => addErrors({ hasRateError: false, errorText: '' }),
      VEXA_ANALYZER_MONITOR_IS_JSON_VALID_FALSE: (_id, _pm, errorText) => addErrors({ hasRateError: true, errorText }),
    });
  }, [id]);

  const { isConnected, audioProps } = useDevice().deviceState;
  // biome-ignore lint/correctness/useExhaustiveDependencies: errors are about one file and one analyzer
  useEffect(() => setErrors(NO_ERRORS), [id, location, isConnected]);
  const judge = useCallback(() => {
    validateFileAndSendToSDK(id, location, isConnected);
    return undefined; // any answer is about the latest content
  }, [id, location, isConnected]);
  useLookAgain(judge, audioProps.sampleRateHz);

  function judgeAgain() {
    setErrors(NO_ERRORS);
    judge();
  }
  return { path: location, exists: location !== '' && fs.exists(location), ...errors, judgeAgain };
}

/** Asks for the node names and, of a connected analyzer, whether it can monitor this network. */
function validateFileAndSendToSDK(id: FunctionId, path: string, isConnected: boolean) {
  const { projectState: project } = projectStore.getState();
  const { deviceState: device } = deviceStore.getState();
  const networkFile = { path, exists: path !== '' && fs.exists(path) };
  if (!path || isNetworkConfigFilePathInvalid({ project, device, networkFile })) return forgetNodes();
  socket.emit(ipcMessage.VEXA_ANALYZER_NODE_NAMES_GET, path, id);
  if (isConnected) {
    socket.emit(ipcMessage.VEXA_ANALYZER_MONITOR_IS_JSON_VALID, path, id, project.monitorDevice.pm);
  }
}

/** Only the connected part can tell whether there has to be a file. */
export function isNetworkConfigFilePathInvalid({
  project,
  device,
  networkFile: { path, exists },
}: Pick<ToolbarState, 'project' | 'device'> & { networkFile: Pick<NetworkFile, 'path' | 'exists'> }) {
  const part = getConnectedPart({ project, device });
  if (!device.isConnected || part === PartNumber.UNKNOWN) return false;
  const isExpected = getTransceiverFromPart(part).monitorCfgNeeded || path !== '';
  return isExpected && !(exists && path.endsWith('.json'));
}

function forgetNodes() {
  changeMonitorConnectedStatus(unknownNetwork);
}
