import { flushSync } from 'react-dom';
import { Analyzers, getAnalyzerByType } from '~/shared/analyzers';
import { AnalyzerType } from '~/shared/enums';
import { getAnalyzerName } from '~/shared/names';
import { RadioGroup } from '~/ui/common/RadioGroup';
import { CvnCheckbox2, CvnDropdown2, CvnDropdownOption2, CvnInputField2 } from '~/ui/kit/react';
import styles from './project.module.css';
import { chooseAnalyzer, getModuleOptions, type SettingsSection } from './project-choices';

const FUNCTIONS = [
  { id: 'project-enable-bus-monitor', label: 'Bus Monitor', name: 'monitor' },
  { id: 'project-enable-node-emulator-1', label: 'Standard-Power Emulator', name: 'emulator1' },
  { id: 'project-enable-node-emulator-2', label: 'High-Power Emulator', name: 'emulator2' },
] as const;

const MODULES = [
  { name: 'pm1', label: 'Choose personality module 1 (PM1)' },
  { name: 'pm2', label: 'Choose personality module 2 (PM2)' },
] as const;

const LIST_ID = 'project-device-dropdown';

/** The analyzer, the name and the functions of the project. */
export function MandatorySettingsSection({ choices, choose, isNew }: SettingsSection & { isNew: boolean }) {
  const { analyzerType, projectName, functions } = choices;
  const moduleOptions = getModuleOptions(analyzerType);
  return (
    <div className={styles.choices}>
      {isNew ? (
        <CvnDropdown2
          id={LIST_ID}
          label="Choose Analyzer"
          isRequired
          size="sm"
          value={String(analyzerType)}
          onChanged={({ detail }) => {
            flushSync(() => choose(chooseAnalyzer(choices, Number(detail.value))));
            // Some analyzers have this list in a section. It is another list then, without the focus.
            setTimeout(() => document.getElementById(LIST_ID)?.focus());
          }}
        >
          {Analyzers.filter(({ visible }) => visible).map((analyzer) => (
            <CvnDropdownOption2 key={analyzer.analyzerType} size="sm" value={String(analyzer.analyzerType)}>
              {analyzer.displayName}
            </CvnDropdownOption2>
          ))}
        </CvnDropdown2>
      ) : (
        <div>
          <h3>Selected Analyzer</h3>
          {getAnalyzerName(analyzerType)}
        </div>
      )}
      <CvnInputField2
        id="project-name-input"
        label="Project name"
        placeholder="Untitled_Project"
        isRequired
        isFullWidth
        size="sm"
        value={projectName}
        onCvnInput={({ detail }) => choose({ projectName: detail.value })}
      />
      {analyzerType === AnalyzerType.VexaA_10 && (
        <div className={styles.list}>
          <h3>Choose Analyzer functions</h3>
          {FUNCTIONS.map(({ id, label, name }) => (
            <CvnCheckbox2
              key={id}
              id={id}
              label={label}
              isChecked={functions[name]}
              onChanged={({ detail }) => choose({ functions: { ...functions, [name]: detail.checked } })}
            />
          ))}
        </div>
      )}
      {getAnalyzerByType(analyzerType).pm.pmVisible > 0 &&
        MODULES.map(({ name, label }, slot) => (
          <div key={name}>
            <h3>{label}</h3>
            <RadioGroup
              id={`${name}-radio-selection`}
              options={moduleOptions[slot]!.map((option, index) => ({ ...option, id: `${name}-${index}` }))}
              optionsContainerStyle={{ gap: 10 }}
              value={choices[name]}
              onValueChanged={(value) => choose({ [name]: value })}
            />
          </div>
        ))}
    </div>
  );
}
