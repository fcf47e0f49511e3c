import { useCallback, useEffect, useState } from 'react';
import type { EmulatorRequest } from '~/shared/emulator';
import { type FunctionId, NetworkType } from '~/shared/enums';
import { isValidJsonSchema } from '~/shared/json-schemas';
import { ipcMessage } from '~/shared/messages';
import { getNetworkType, type PartNumber } from '~/shared/transceivers';
import { fs, socket } from '~/ui/bridge/bridge';
import { checkFilePath } from '~/ui/bridge/dialogs';
import { listenToHub } from '~/ui/bridge/listen';
import { takeUnlessDropped, useLookAgain } from '~/ui/common/use-look-again';
import { changeEmulatorStatus, useEmulatorStatus } from '~/ui/state/emulator/store';
import { locateFile } from '~/ui/state/project/locate-file';
import { getCurrentPM } from '~/ui/state/project/personality-module';

/**
 * The files that an emulator starts with. Each is judged whenever there is another one, and again after a run, which may
 * have failed to start for a file that has gone, and when the user comes back to the window, perhaps from mending the file.
 */

export interface ChosenFile {
  /** Absolute; empty for none. */
  path: string;
  exists: boolean;
  isUsable: boolean;
  /** The same path may lead to another content by now. */
  judgeAgain: () => void;
}

export interface NetworkFile extends ChosenFile {
  /** Its content is of the right kind. */
  isValidJson: boolean;
  /** What the analyzer has against it; empty for nothing. */
  error: string;
}

/** The network that the emulated node belongs to. It has to fit the analyzer too. */
export function useNetworkFile(
  id: FunctionId,
  { datFileLocation = '', projectBasePath = '', vexaTransceiver, emulatorNodeNumber = -1 }: EmulatorRequest,
  isConnected: boolean,
  isRunning: boolean,
): NetworkFile {
  const { validDat, validJson, jsonError } = useEmulatorStatus(id);
  const path = locateFile(datFileLocation, projectBasePath);

  useEffect(() => {
    const setVerdict = (judgedId: FunctionId, isValidJson: boolean, error: string) =>
      changeEmulatorStatus(judgedId, { validJson: isValidJson, jsonError: error });
    return listenToHub({
      VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_TRUE: (judgedId) => setVerdict(judgedId, true, ''),
      VEXA_ANALYZER_EMULATOR_IS_JSON_VALID_FALSE: (judgedId, error) => setVerdict(judgedId, false, error),
    });
  }, []);

  const judge = useCallback(() => {
    const extensions = getValidFileExtensions(vexaTransceiver).map((extension) => `.${extension}`);
    return check(id, 'dat', path, extensions, (isFound) => {
      const isOfKind = !isFound || isValidJsonSchema(path, 'EmuNetworkDefinition', readText);
      const isForAnalyzer = isConnected && isFound && path.endsWith('.json');
      changeEmulatorStatus(id, {
        validDat: isFound && isOfKind,
        validJson: isOfKind,
        ...(!isForAnalyzer && { jsonError: '' }), // else it stays until the analyzer has judged
      });
      if (!isForAnalyzer) return;
      const pm = getCurrentPM(id);
      socket.emit(ipcMessage.VEXA_ANALYZER_EMULATOR_IS_JSON_VALID, path, id, pm, emulatorNodeNumber);
    });
  }, [id, path, vexaTransceiver, emulatorNodeNumber, isConnected]);
  useLookAgain(judge, isRunning);

  return {
    path,
    exists: exists(path),
    isUsable: validDat,
    isValidJson: validJson,
    error: jsonError,
    judgeAgain: judge,
  };
}

/** Registers that an emulated sub node is to have from the start on. */
export function useRegisterFile(
  id: FunctionId,
  { regsFileLocation = '', projectBasePath = '' }: EmulatorRequest,
  isRunning: boolean,
): ChosenFile {
  const [isUsable, setIsUsable] = useState(true);
  const path = locateFile(regsFileLocation, projectBasePath);
  const judge = useCallback(() => {
    // Nothing speaks against no file, nor against the first one until it is judged: a click that follows at once would find
    // the start button disabled.
    return check(id, 'reg-writes-file', path, ['.xml', '.json'], (isFound) => setIsUsable(isFound || path === ''));
  }, [id, path]);
  useLookAgain(judge, isRunning);
  return { path, exists: exists(path), isUsable, judgeAgain: judge };
}

/** The extensions of network files for the part's generation of the bus. */
export function getValidFileExtensions(part: PartNumber | undefined) {
  return getNetworkType(part) === NetworkType.Vexa_20 ? ['json'] : ['dat', 'json'];
}

/** Tells whether there is such a file of an accepted kind, unless the returned function has been called by then. */
function check(id: FunctionId, purpose: string, path: string, extensions: string[], tell: (isFound: boolean) => void) {
  const checking = checkFilePath(purpose, path, false, id, undefined, extensions);
  return takeUnlessDropped(checking, ({ directoryExists, isFile, fileExists }) =>
    tell(directoryExists && isFile && fileExists),
  );
}

function exists(path: string) {
  return path !== '' && fs.exists(path);
}

function readText(path: string) {
  return fs.readFileContent(path, 'utf8');
}
