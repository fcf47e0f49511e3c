import type { CSSProperties } from 'react';
import { CvnRadioButton2, CvnRadioGroup2 } from '~/ui/kit/react';

export interface RadioOption {
  id?: string;
  value: string;
  label: string;
  isDisabled?: boolean;
}

const defaultOptionsContainerStyle: CSSProperties = { display: 'flex', flexDirection: 'row' };

/** One of a few values. `onValueChanged` also reports a value that the caller has set. */
export function RadioGroup({
  id,
  label,
  value,
  options,
  onValueChanged,
  optionsContainerStyle,
}: {
  id: string;
  /** For screen readers. */
  label?: string;
  value: string;
  options: RadioOption[];
  onValueChanged: (value: string) => void;
  optionsContainerStyle?: CSSProperties;
}) {
  return (
    <CvnRadioGroup2
      id={id}
      aria-label={label}
      value={value}
      onRadioChanged={({ detail }) => onValueChanged(String(detail))}
    >
      <div style={{ ...defaultOptionsContainerStyle, ...optionsContainerStyle }}>
        {options.map((option, index) => (
          <CvnRadioButton2 key={option.id ?? `${id}-${index}`} isChecked={option.value === value} {...option} />
        ))}
      </div>
    </CvnRadioGroup2>
  );
}
