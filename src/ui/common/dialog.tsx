import styles from './dialog.module.css';
import { styled } from './styled';

/** A label and its control in each row. */
export const DialogControlContainer = styled('div', styles.controls);
export const DialogWideControlContainer = styled('div', styles.wideControls);

export const DialogWideLabelContainer = styled('div', styles.wideLabel);
export const DialogWideBoldLabelContainer = styled('div', `${styles.wideLabel} ${styles.bold}`);

export const DialogContentHeading = styled('div', styles.heading);
