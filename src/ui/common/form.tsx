/** Plain form controls for dialogs and tables, where an element of the kit would be too large. */
import type { ComponentProps, ReactNode } from 'react';
import { CvnIcon2, CvnInputField2 } from '~/ui/kit/react';
import styles from './form.module.css';
import { styled } from './styled';

/** Points at the field above it, and says what is wrong there. */
export const Label = styled('div', styles.callout);

/** The kit's field in the colours of a button. */
export const CvnInput = styled(CvnInputField2, styles.kitInput);

type InputProperties = ComponentProps<'input'> & { icon?: string };

export function Input({ icon, className = '', ...properties }: InputProperties) {
  return (
    <div className={`${styles.input} ${className}`}>
      <input type="text" {...properties} />
      {icon && <CvnIcon2 name={icon} />}
    </div>
  );
}

export function TextArea({ error, className = '', ...properties }: ComponentProps<'textarea'> & { error?: string }) {
  return <textarea className={`${styles.textArea} ${className}`} data-error={error} {...properties} />;
}

type CheckboxProperties = Omit<ComponentProps<'input'>, 'onChange'> & {
  label?: ReactNode;
  /** Neither on nor off; the next click turns it on. */
  indeterminate?: boolean;
  onChange?: (isChecked: boolean) => void;
};

export function Checkbox({
  label,
  indeterminate = false,
  onChange,
  className = '',
  ...properties
}: CheckboxProperties) {
  return (
    <label className={`${styles.checkbox} ${className}`}>
      <input
        type="checkbox"
        ref={(box) => {
          if (box) box.indeterminate = indeterminate;
        }}
        onChange={({ target }) => onChange?.(target.checked)}
        {...properties}
      />
      {label !== undefined && <span>{label}</span>}
    </label>
  );
}
