import { ipcMessage } from '~/shared/messages';
import { ipc } from '~/ui/bridge/bridge';

/** The look of the page and of the shell around it. The page's style variables follow the class of its root element. */
export class Theme {
  constructor(
    readonly name = 'Light',
    readonly id: 'light' | 'dark' = 'light',
  ) {}

  static default() {
    return new Theme();
  }

  static all() {
    return [Theme.default(), new Theme('Dark', 'dark')];
  }

  static fromId(id: string) {
    return Theme.all().find((theme) => theme.id === id) ?? Theme.default();
  }

  static active() {
    const root = document.documentElement;
    if (!root.className) Theme.default().activate();
    return Theme.fromId(root.className);
  }

  activate() {
    document.documentElement.className = this.id;
    ipc.send(ipcMessage.TOGGLE_DARK_MODE, this.id);
  }
}
