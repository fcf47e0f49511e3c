import type { ComponentProps, CSSProperties } from 'react';
import { createPortal } from 'react-dom';
import { CvnTooltip2 } from '~/ui/kit/react';
import styles from './tooltips.module.css';

type TooltipProperties = ComponentProps<typeof CvnTooltip2>;
type MultiLineProperties = Omit<TooltipProperties, 'children'> & { tooltipString: string };

/** Longer texts get a fixed width, where asked for. */
const TOOLTIP_FIXED_WIDTH_THRESHOLD = 30;
const TOOLTIP_FIXED_WIDTH = '170px';
const MULTI_LINE_WIDTH = '300px';

/** Help for the element with the id `triggerId`. */
export const CVNTooltip = CvnTooltip2;

/**
 * Hangs on the document's body, so that no table, tab or dialog clips it. With `longText` a text wraps early and ends after
 * ten lines.
 */
export function CVNPortalTooltip({
  longText = false,
  isFixedWidth = false,
  style,
  children,
  ...properties
}: TooltipProperties & { longText?: boolean }) {
  const isLongText = longText && typeof children === 'string';
  const isFixed = isLongText && children.length > TOOLTIP_FIXED_WIDTH_THRESHOLD;
  return createPortal(
    <CVNTooltip
      isFixedWidth={isFixed || isFixedWidth}
      style={isFixed ? width(TOOLTIP_FIXED_WIDTH, style) : style}
      {...properties}
    >
      {isLongText ? <div className={styles.longText}>{children}</div> : children}
    </CVNTooltip>,
    document.body,
  );
}

/** Each line of the text is a paragraph. */
export function MultiLineTooltip({ tooltipString, ...properties }: MultiLineProperties) {
  return (
    <CvnTooltip2 {...properties} isFixedWidth style={width(MULTI_LINE_WIDTH)}>
      {tooltipString.split('\n').map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines may be alike
        <p key={index} className={styles.line}>
          {line}
        </p>
      ))}
    </CvnTooltip2>
  );
}

export function CVNPortalMultiTooltip(properties: MultiLineProperties) {
  return createPortal(<MultiLineTooltip {...properties} />, document.body);
}

function width(size: string, style?: CSSProperties) {
  return { '--tooltip-width': size, ...style } as CSSProperties;
}
