import type { Preferences } from '~/shared/preferences';

/** A tab of the dialog: shows the edited settings and changes some of them. */
export interface SettingsTab {
  edited: Preferences;
  edit: (changes: Partial<Preferences>) => void;
}
