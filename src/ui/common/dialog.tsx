import styles from './dialog.module.css';
import { styled } from './styled';

/** A label and its control in each row. */
export const DialogControlContainer = styled('div', styles.controls);
export const DialogWideControlContainer = styled('div', styles.wideControls);
export const DialogPromptContainer = styled(DialogControlContainer, styles.prompt);

export const DialogWideLabelContainer = styled('div', styles.wideLabel);
export const DialogWideBoldLabelContainer = styled('div', `${styles.wideLabel} ${styles.bold}`);
export const DialogLabelContainer = styled('div', styles.label);
export const DialogVersionContainer = styled('div', styles.version);

export const DialogContentHeading = styled('div', styles.heading);
export const DialogFlexContainer = styled('div', styles.row);
export const DialogBoldContent = styled('div', styles.boldContent);
export const DialogNormalContent = styled('div', styles.normalContent);
