import type { ComponentProps } from 'react';
import { CvnButton2, CvnIcon2 } from '~/ui/kit/react';
import styles from './layout.module.css';
import { styled } from './styled';

/** Bar above a panel: title in a `span`, controls in a `HeaderControlContainer` at its end. */
export const HeaderContainer = styled('div', styles.panelHeader);
export const HeaderControlContainer = styled('div', styles.headerControls);
export const HeaderButton = styled(CvnButton2, styles.headerButton);

export const PanelTitle = styled('span', styles.panelTitle);

export const Divider = styled('div', styles.divider);
export const VerticalDivider = styled('div', styles.verticalDivider);
export const ToggleableInputBoxContainer = styled('div', styles.toggleAndField);
export const IconTextContainer = styled('div', styles.iconAndText);
export const EllipsisText = styled('div', styles.ellipsis);
/** Does something in the window, so it is a button, which the keyboard reaches. */
export const LinkButton = styled('button', styles.link);

const Page = styled('div', styles.page);

/**
 * The content of a page, from the header to the footer: toolbar and panels below each other, of which one takes the rest of
 * the height. Give the height of a toolbar that stands outside.
 */
export function ContentContainer({
  $toolbarEmOverride: toolbarEm,
  style,
  ...properties
}: ComponentProps<'div'> & { $toolbarEmOverride?: number }) {
  const height = toolbarEm === undefined ? undefined : `calc(100% - ${toolbarEm}em)`;
  return <Page style={{ height, ...style }} {...properties} />;
}

/** A link to help or to a web page. */
export function ResourceEntry(entry: { label: string; text: string; action: () => void; icon: string }) {
  return (
    <LinkButton type="button" id={entry.label} className="cvn-link-m" onClick={entry.action}>
      {entry.icon && <CvnIcon2 name={entry.icon} />}
      {entry.text}
    </LinkButton>
  );
}
