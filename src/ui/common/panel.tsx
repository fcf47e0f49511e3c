import type { ComponentProps, ReactNode } from 'react';
import styles from './panel.module.css';
import { styled } from './styled';

const PanelHeader = styled('div', styles.header);

function PanelBody({ $padded = false, className = '', ...properties }: ComponentProps<'div'> & { $padded?: boolean }) {
  return <div className={`${styles.body} ${$padded ? styles.padded : ''} ${className}`} {...properties} />;
}

/**
 * The frame of a panel. With a title it brings header and body along; else the panel puts its own inside, such as
 * `Panel.Header` and `Panel.Body`.
 */
export function Panel({
  title,
  $padded,
  flex = false,
  children,
}: {
  title?: string;
  $padded?: boolean;
  flex?: boolean;
  children?: ReactNode;
}) {
  return (
    <div className={`${styles.panel} ${flex ? styles.column : ''}`}>
      {title === undefined ? (
        children
      ) : (
        <>
          <PanelHeader>{title}</PanelHeader>
          <PanelBody $padded={$padded}>{children}</PanelBody>
        </>
      )}
    </div>
  );
}
Panel.Header = PanelHeader;
Panel.Body = PanelBody;
