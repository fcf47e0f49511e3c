import { AudioFunctionType, FunctionId } from '~/shared/enums';
import type { FileDialogRequest, MessageBoxRequest, SuffixedAnswers } from '~/shared/host-channels';
import { hostMessages, ipcMessage } from '~/shared/messages';
import { ipc, path } from './bridge';

/**
 * Dialogs and file checks of the host. The identifier names the purpose of a request, and its answer comes under it.
 * So requests with one identifier wait for each other: each gets its own answer.
 */

/** A blocking box gives the number of the pressed button, any other a record with it as `response`. */
export function messageBox(identifier: string, options: MessageBoxRequest, blocking: true): Promise<number>;
export function messageBox(
  identifier: string,
  options: MessageBoxRequest,
  blocking: false,
): Promise<{ response: number }>;
export function messageBox(identifier: string, options: MessageBoxRequest, blocking: boolean) {
  return ask('COMMON_MSG_DIALOG_DONE', identifier, () =>
    ipc.invoke(ipcMessage.COMMON_MSG_DIALOG, identifier, options, blocking),
  );
}

/** Lets the user choose a file or folder; the path is empty when the user cancelled. */
export function commonDialog(
  identifier: string,
  options: FileDialogRequest,
  isSave = false,
  functionId = FunctionId.BusMonitor,
  side = AudioFunctionType.SinkAudioData,
) {
  return ask('COMMON_FILE_DIALOG_DONE', identifier, () =>
    ipc.invoke(ipcMessage.COMMON_FILE_DIALOG, identifier, options, isSave, functionId, side),
  );
}

/** Extensions stand with their dots; ["*"] accepts every file. */
export function checkFilePath(
  identifier: string,
  path: string,
  directoryOnly: boolean,
  functionId = FunctionId.BusMonitor,
  side = AudioFunctionType.SinkAudioData,
  extensions: readonly string[] = [],
) {
  return ask('DIRECTORY_FILE_CHECKED', identifier, () =>
    ipc.invoke(ipcMessage.DIRECTORY_FILE_CHECK, identifier, path, directoryOnly, extensions, functionId, side),
  );
}

export interface FolderCheck {
  isUsable: boolean;
  /** Says more than that there is no such folder. */
  problem?: string;
}

/** For folders that belong to no project: nobody could say where a relative path begins. */
export async function checkFolder(identifier: string, folder: string): Promise<FolderCheck> {
  if (folder && !path.isAbsolute(folder)) return { isUsable: false, problem: 'Enter the whole path of the folder' };
  const { isDirectory, silence } = await checkFilePath(identifier, folder, true);
  return { isUsable: isDirectory, problem: silence };
}

/** The last request under each answer's channel. */
const pending = new Map<string, Promise<unknown>>();

function ask<Key extends keyof SuffixedAnswers>(key: Key, identifier: string, send: () => Promise<unknown>) {
  const channel = `${hostMessages[key]}-${identifier}` as const;
  const request = () =>
    new Promise<SuffixedAnswers[Key][0]>((resolve, reject) => {
      ipc.once(channel, (_event: unknown, answer: unknown) => resolve(answer as SuffixedAnswers[Key][0]));
      send().catch(reject);
    });
  const answer = (pending.get(channel) ?? Promise.resolve()).then(request, request);
  pending.set(channel, answer);
  return answer;
}
