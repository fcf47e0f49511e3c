import type { ComponentProps } from 'react';
import { CvnBadge2, CvnButton2, CvnDropdown2, CvnIcon2, CvnInputField2, CvnTag2 } from '~/ui/kit/react';
import { styled } from './styled';
import styles from './toolbar.module.css';

export const ToolbarLabel = styled('div', styles.toolbarLabel);
export const ToolbarButton = styled(CvnButton2, styles.toolbarItem);
export const ToolbarTextbox = styled(CvnInputField2, styles.toolbarItem);
export const StyledDropdown = styled(CvnDropdown2, `${styles.toolbarItem} ${styles.toolbarDropdown}`);

type IconProperties = ComponentProps<typeof CvnIcon2>;

export function InfoIcon(properties: IconProperties) {
  return <CvnIcon2 name="info-s" color="var(--theme-info-icon)" {...properties} />;
}

const besideControls = { alignSelf: 'center', marginLeft: '0.5rem' };

export function ToolbarWarningIcon(properties: IconProperties) {
  const color = 'var(--theme-system-warning-default)';
  return <CvnIcon2 name="warning-s" color={color} {...properties} style={besideControls} />;
}

export function ToolbarErrorIcon(properties: IconProperties) {
  const color = 'var(--theme-system-danger-default)';
  return <CvnIcon2 name="error-s" color={color} {...properties} style={besideControls} />;
}

export function ToolbarMessageIcon({ margin, ...properties }: IconProperties & { margin?: string | number }) {
  const style = { marginLeft: '0.5rem', marginBottom: 'auto', marginTop: margin };
  return <CvnIcon2 name="info-m" color="var(--theme-dialog-text)" style={style} {...properties} />;
}

/** Takes the focus, so that a tooltip around it tells the reason to the keyboard too. */
export function ToolbarErrorTag({ reason }: { reason: string }) {
  return (
    <button type="button" className={`${styles.toolbarItem} ${styles.errorTag}`} aria-description={reason}>
      <CvnTag2 iconName="error-s" status="error" emphasis="strong">
        Error(s) detected
      </CvnTag2>
    </button>
  );
}

/** Counts something at the corner of the button that it stands in; nothing at 0. */
export function CvnButtonBadge({ badgeNumber }: { badgeNumber: number }) {
  if (badgeNumber <= 0) return null;
  return <CvnBadge2 kind="digits" status="information" number={badgeNumber} className={styles.badge} />;
}
