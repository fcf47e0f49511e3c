import { CvnDropdown2, CvnDropdownOption2, CvnToggle2 } from '~/ui/kit/react';
import { Theme } from '~/ui/state/application/theme';
import type { SettingsTab } from './settings-tab';

const themes = Theme.all();

export function GeneralSettings({ edited, edit }: SettingsTab) {
  return (
    <>
      <CvnDropdown2
        id="theme-dropdown"
        label="Theme"
        size="sm"
        isRequired
        forcePlacement="bottom"
        value={edited.theme}
        onChanged={({ detail }) => edit({ theme: String(detail.value) })}
      >
        {themes.map(({ id, name }) => (
          <CvnDropdownOption2 key={id} size="sm" value={id}>
            {name}
          </CvnDropdownOption2>
        ))}
      </CvnDropdown2>
      <CvnToggle2
        id="update-check-toggle"
        label="Automatically check for updates"
        isChecked={edited.checkForUpdates}
        onChanged={({ detail }) => edit({ checkForUpdates: detail.checked })}
      />
    </>
  );
}
