/*
 * Draws the strip above a channel table: a box that hides what is in use and, where a page is
 * given, two buttons that turn it. It keeps no state. getPage clamps the wanted place to the
 * length of the list, the buttons derive their targets from that result, and onTurn hands the new
 * place to the caller, who has to store it as firstShown for the table to move.
 */
import type { FunctionId } from '~/shared/enums';
import { CvnButton2, CvnCheckbox2, CvnIcon2 } from '~/ui/kit/react';
import styles from './channels.module.css';
import type { Edits } from './edits';

/** The channels that have room beside each other. */
interface Page {
  start: number;
  size: number;
  lastStart: number;
}

/** There may be fewer channels than when the user turned the page. */
export function getPage({ firstShown }: Edits, channelCount: number, size: number): Page {
  // With 11 channels, 8 to a page and firstShown 8, lastStart is 3 and so is start, which keeps
  // the page full. firstShown itself is left as it is.
  const lastStart = Math.max(0, channelCount - size);
  return { start: Math.min(firstShown, lastStart), size, lastStart };
}

/** Above the table: hides what is in use, and turns the pages of USB channels. */
export function ChannelBar({
  idPrefix,
  id,
  hidden,
  isHiding,
  setHiding,
  page,
  onTurn,
}: {
  idPrefix: string;
  id: FunctionId;
  hidden: 'streams' | 'channels';
  isHiding: boolean;
  setHiding: (isHiding: boolean) => void;
  /** Absent where all channels are shown. */
  page?: Page | false;
  onTurn: (firstShown: number) => void;
}) {
  return (
    <div className={styles.bar}>
      <CvnCheckbox2
        id={`${idPrefix}-hide-used-${hidden}-${id}`}
        size="sm"
        label={`Hide used ${hidden}`}
        isChecked={isHiding}
        onChanged={({ detail }) => setHiding(detail.checked)}
      />
      {page && <USBPaginationControls idPrefix={idPrefix} functionId={id} page={page} onTurn={onTurn} />}
    </div>
  );
}

function USBPaginationControls({
  idPrefix,
  functionId,
  page: { start, size, lastStart },
  onTurn,
}: {
  idPrefix: string;
  functionId: FunctionId;
  page: Page;
  onTurn: (firstShown: number) => void;
}) {
  // At an end the target equals start, which is what disables the button.
  const buttons = [
    { key: 'prev', icon: 'chevron-left-s', label: 'Previous channels', to: Math.max(0, start - size) },
    { key: 'next', icon: 'chevron-right-s', label: 'Next channels', to: Math.min(start + size, lastStart) },
  ];
  return (
    <div className={styles.pages}>
      {buttons.map(({ key, icon, label, to }) => (
        <CvnButton2
          key={key}
          id={`${idPrefix}-usb-${key}-channels-${functionId}`}
          kind="tertiary"
          size="xs"
          isIconOnly
          isDisabled={to === start}
          onClick={() => onTurn(to)}
        >
          <CvnIcon2 name={icon} role="img" aria-label={label} />
        </CvnButton2>
      ))}
    </div>
  );
}
