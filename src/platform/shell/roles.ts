import type { MenuRole } from './interface';
import type { AppWindow } from './window';

const isMac = process.platform === 'darwin';

interface Role {
  label: string;
  accelerator: string;
  run: (window: AppWindow) => void;
}

/** The system's own menu items, apart from "quit", which needs no window. */
export const ROLES: Record<Exclude<MenuRole, 'quit'>, Role> = {
  undo: { label: 'Undo', accelerator: 'CmdOrCtrl+Z', run: (window) => window.edit('undo') },
  redo: {
    label: 'Redo',
    accelerator: process.platform === 'win32' ? 'Ctrl+Y' : 'Shift+CmdOrCtrl+Z',
    run: (window) => window.edit('redo'),
  },
  cut: { label: 'Cut', accelerator: 'CmdOrCtrl+X', run: (window) => window.edit('cut') },
  copy: { label: 'Copy', accelerator: 'CmdOrCtrl+C', run: (window) => window.edit('copy') },
  paste: { label: 'Paste', accelerator: 'CmdOrCtrl+V', run: (window) => window.edit('paste') },
  reload: { label: 'Reload', accelerator: 'CmdOrCtrl+R', run: (window) => window.reload(false) },
  forceReload: { label: 'Force Reload', accelerator: 'Shift+CmdOrCtrl+R', run: (window) => window.reload(true) },
  toggleDevTools: {
    label: 'Toggle Developer Tools',
    accelerator: isMac ? 'Alt+Cmd+I' : 'Ctrl+Shift+I',
    run: (window) => window.toggleDevTools(),
  },
  resetZoom: { label: 'Actual Size', accelerator: 'CmdOrCtrl+0', run: (window) => window.resetZoom() },
  zoomIn: { label: 'Zoom In', accelerator: 'CmdOrCtrl+Plus', run: (window) => window.stepZoom(1) },
  zoomOut: { label: 'Zoom Out', accelerator: 'CmdOrCtrl+-', run: (window) => window.stepZoom(-1) },
  toggleFullScreen: {
    label: 'Toggle Full Screen',
    accelerator: isMac ? 'Ctrl+Cmd+F' : 'F11',
    run: (window) => window.toggleFullScreen(),
  },
};
