import type { ComponentProps, ReactNode } from 'react';
import { CvnInput, Label } from '~/ui/common/form';
import { RadioGroup, type RadioOption } from '~/ui/common/RadioGroup';
import { CvnButton2, CvnToggle2 } from '~/ui/kit/react';
import styles from './controls.module.css';

/** A label and what it names, in line with those above and below. */
export function Line({ label, action, children }: { label: string; action?: ReactNode; children: ReactNode }) {
  return (
    <>
      <div className={styles.label}>
        {label}
        {action}
      </div>
      <div className={styles.control}>{children}</div>
    </>
  );
}

/** One of two values, which stand beside each other. */
export function Choice<Value extends string | number>({
  id,
  label,
  value,
  options,
  onChoose,
}: {
  id: string;
  label: string;
  value: Value;
  options: { value: Value; label: string; isDisabled?: boolean }[];
  onChoose: (value: Value) => void;
}) {
  const radios: RadioOption[] = options.map((option) => ({ ...option, value: String(option.value) }));
  return (
    <Line label={label}>
      <RadioGroup
        id={id}
        label={label}
        value={String(value)}
        options={radios}
        optionsContainerStyle={{ flexWrap: 'wrap', columnGap: '16px' }}
        onValueChanged={(chosen) => {
          const option = options.find((each) => String(each.value) === chosen);
          if (option && option.value !== value) onChoose(option.value);
        }}
      />
    </Line>
  );
}

type ToggleProperties = ComponentProps<typeof CvnToggle2> & { isChecked: boolean; onToggle: () => void };

/**
 * Shows what the analyzer does, which changes with its answer, and not what it was just asked to do. So the second half of a
 * double click would ask for the same once more, and be refused.
 */
export function AnalyzerToggle({ isChecked, onToggle, ...properties }: ToggleProperties) {
  return (
    <CvnToggle2
      {...properties}
      isChecked={isChecked}
      onClickCapture={(click) => {
        if (click.detail < 2) return;
        click.preventDefault();
        click.stopPropagation(); // the label listens for itself
      }}
      onChanged={({ currentTarget }) => {
        currentTarget.isChecked = isChecked;
        onToggle();
      }}
    />
  );
}

/** A file that the user types or chooses. */
export function FileLine({
  id,
  label,
  path,
  problem,
  isDisabled,
  onChange,
  onBrowse,
}: {
  id: string;
  label: string;
  path: string;
  /** What is wrong with it; empty for nothing. */
  problem?: string;
  isDisabled?: boolean;
  onChange: (path: string) => void;
  onBrowse: () => void;
}) {
  return (
    <Line label={label}>
      <div className={styles.file}>
        <CvnInput
          id={`${id}-input`}
          aria-label={label}
          size="sm"
          isFullWidth
          isEndInView
          placeholder="Select file.."
          value={path}
          title={path}
          status={problem ? 'error' : 'normal'}
          isDisabled={isDisabled}
          onCvnInput={({ detail }) => onChange(detail.value)}
        />
        <CvnButton2 id={`${id}-browse-button`} kind="tertiary" size="xs" isDisabled={isDisabled} onClick={onBrowse}>
          Browse...
        </CvnButton2>
      </div>
      {problem && <Label>{problem}</Label>}
    </Line>
  );
}
