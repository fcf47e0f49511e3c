import { CvnCheckbox2, CvnTag2 } from '~/ui/kit/react';
import styles from './project.module.css';
import type { SettingsSection } from './project-choices';

/** Where the names of nodes and streams come from. */
export function AdvancedSettingsSection({ choices: { namePreferences }, choose }: SettingsSection) {
  const { monitorNode, emulatorNode, monitorStream, emulatorStream } = namePreferences;
  return (
    <div className={styles.choices}>
      <div>
        <h3>Naming</h3>
        Use Node / Stream names from Tessaplan+ JSON file (if available)
      </div>
      <div className={styles.pair}>
        <CvnCheckbox2
          id="project-node-names-checkbox"
          label="Node names"
          isChecked={monitorNode && emulatorNode}
          onChanged={({ detail: { checked } }) =>
            choose({ namePreferences: { ...namePreferences, monitorNode: checked, emulatorNode: checked } })
          }
        />
        <CvnCheckbox2
          id="project-stream-names-checkbox"
          label="Stream names"
          isChecked={monitorStream && emulatorStream}
          onChanged={({ detail: { checked } }) =>
            choose({ namePreferences: { ...namePreferences, monitorStream: checked, emulatorStream: checked } })
          }
        />
      </div>
      <CvnTag2 isFullWidth>Node and stream name changes will be applied on the next Monitor or Emulator start.</CvnTag2>
    </div>
  );
}
