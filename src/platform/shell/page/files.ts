import { type HostLink, makeError } from './host-link';

type Bytes = { bytes: string };
type Answer = { result?: unknown; failure?: { message: string; code?: string } };

/** File helpers of the bridge. All but `removeFile` are complete when they return: the page waits for the host. */
export function createFiles(filesAddress: string, host: HostLink) {
  function call(name: string, ...args: unknown[]) {
    const request = new XMLHttpRequest();
    request.open('POST', filesAddress, false);
    request.send(JSON.stringify({ name, args }));
    const { result, failure } = JSON.parse(request.responseText) as Answer;
    if (failure) throw makeError(failure);
    return result;
  }

  return {
    exists: (path: string) => call('exists', path) as boolean,
    readFileContent(path: string, encoding?: string) {
      const content = call('readFileContent', path, encoding) as string | Bytes;
      return typeof content === 'string' ? content : fromBase64(content.bytes);
    },
    writeFileContent(path: string, data: string | ArrayBuffer | ArrayBufferView, options?: unknown) {
      call('writeFileContent', path, typeof data === 'string' ? data : { bytes: toBase64(data) }, options);
    },
    removeFile(path: string, callback: (failure?: Error) => void) {
      host.ask('shell:remove-file', path).then(() => callback(), callback);
    },
  };
}

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0));

function toBase64(data: ArrayBuffer | ArrayBufferView) {
  const bytes = ArrayBuffer.isView(data)
    ? new Uint8Array(data.buffer, data.byteOffset, data.byteLength)
    : new Uint8Array(data);
  let text = '';
  // In pieces, since a call takes only so many arguments.
  for (let at = 0; at < bytes.length; at += 0x8000) text += String.fromCharCode(...bytes.subarray(at, at + 0x8000));
  return btoa(text);
}
