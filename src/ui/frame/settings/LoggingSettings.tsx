import { path } from '~/ui/bridge/bridge';
import { commonDialog } from '~/ui/bridge/dialogs';
import { CVNPortalTooltip } from '~/ui/common/tooltips';
import { CvnButton2, CvnCheckbox2, CvnIcon2, CvnInputField2 } from '~/ui/kit/react';
import styles from './settings.module.css';
import type { SettingsTab } from './settings-tab';
import { TraceSlider } from './TraceSlider';

export function LoggingSettings({ edited, edit, onClearTrace }: SettingsTab & { onClearTrace: () => void }) {
  const { tracingLevel, tracingLogDirectory, clearLogAtStart } = edited;

  async function chooseFolder() {
    const chosen = await commonDialog('tracing-log-directory', {
      title: 'Select tracing log directory',
      defaultPath: tracingLogDirectory,
      properties: ['openDirectory'],
    });
    if (chosen.path) edit({ tracingLogDirectory: chosen.path });
  }

  return (
    <>
      <TraceSlider minValue={0} maxValue={9} value={tracingLevel} onChange={(level) => edit({ tracingLevel: level })} />
      <div className={styles.folder}>
        <CvnInputField2
          id="tracing-log-directory"
          label="Tracing Log Directory"
          size="sm"
          isRequired
          isFullWidth
          value={tracingLogDirectory}
          title={tracingLogDirectory}
          onCvnInput={({ detail }) => edit({ tracingLogDirectory: detail.value })}
        />
        <CvnButton2 id="choose-tracing-folder" size="sm" kind="ghost" isIconOnly onClick={chooseFolder}>
          <CvnIcon2 name="folder-open-s" role="img" aria-label="Select tracing log directory" />
        </CvnButton2>
        <CvnButton2
          id="clear-sdk-trace"
          size="sm"
          kind="ghost"
          isIconOnly
          isDisabled={!path.isAbsolute(tracingLogDirectory)} // clearing makes the folder, and nobody could say where
          onClick={onClearTrace}
        >
          <CvnIcon2 name="delete-s" role="img" aria-label="Clear SDK Trace File" />
        </CvnButton2>
        <CVNPortalTooltip triggerId="clear-sdk-trace">Clear SDK Trace File</CVNPortalTooltip>
      </div>
      <CvnCheckbox2
        id="clear-log-at-start"
        label="Clear SDK trace log when starting Vexa Analyzer Studio."
        isChecked={clearLogAtStart}
        onChanged={({ detail }) => edit({ clearLogAtStart: detail.checked })}
      />
    </>
  );
}
