import { lookForFile } from '~/node/user-files';
import { AudioWavHeaderReader } from '~/node/wav-file';
import type { Shell } from '~/platform/shell/interface';
import { allowedHosts } from '~/shared/addresses';
import type { OpenResult } from '~/shared/host-channels';
import { type Handlers, sendTo } from './channels';
import type { Documents } from './documents';

export interface SystemTools {
  shell: Pick<Shell, 'info' | 'openExternal' | 'openPath' | 'setTheme'>;
  documents: Documents;
}

export function systemChannels({ shell, documents }: SystemTools) {
  return {
    APP_VERSION: (page) => sendTo(page, 'APP_VERSION', shell.info.version),
    APP_BASE_PATH_FIND: (page) => sendTo(page, 'APP_BASE_PATH_FIND', documents.installationFolder),

    TOGGLE_DARK_MODE: (_page, theme) => {
      if (theme === 'dark' || theme === 'light') shell.setTheme(theme);
    },

    VALIDATE_WAV_FILE: async (_page, path) => {
      try {
        if (!(await lookForFile(path))?.isFile()) return { error: 'File does not exist' };
        return await new AudioWavHeaderReader(path).readWavHeader();
      } catch (error) {
        console.error('Error validating WAV file:', error);
        return { error: messageOf(error) || 'Unknown error reading WAV file' };
      }
    },

    SHELL_OPEN_EXTERNAL: async (_page, address): Promise<OpenResult> => {
      const refusal = refuseAddress(address);
      if (refusal) return { success: false, error: refusal };
      try {
        await shell.openExternal(address);
        return { success: true };
      } catch (error) {
        console.error('Error opening external URL:', error);
        return { success: false, error: messageOf(error) || 'Unknown error' };
      }
    },

    SHELL_OPEN_PATH: async (_page, path): Promise<OpenResult> => {
      if (!isText(path)) return { success: false, error: 'Invalid path provided' };
      try {
        const failure = await shell.openPath(path);
        return failure ? { success: false, error: failure } : { success: true };
      } catch (error) {
        console.error('Error opening path:', error);
        return { success: false, error: messageOf(error) || 'Unknown error' };
      }
    },
  } satisfies Partial<Handlers>;
}

function refuseAddress(address: string) {
  if (!isText(address)) return 'Invalid URL provided';
  if (!URL.canParse(address)) return 'Malformed URL';
  const { protocol, hostname } = new URL(address);
  if (protocol !== 'mailto:' && protocol !== 'https:') return `URL protocol not allowed: ${protocol}`;
  if (protocol === 'https:' && !allowedHosts.includes(hostname)) return `HTTPS domain not allowed: ${hostname}`;
  return undefined;
}

/** The page may send anything. */
function isText(value: unknown) {
  return typeof value === 'string' && value !== '';
}

function messageOf(error: unknown) {
  return error instanceof Error ? error.message : '';
}
