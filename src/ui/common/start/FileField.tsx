import type { ComponentProps } from 'react';
import { InfoIcon, ToolbarButton, ToolbarTextbox } from '~/ui/common/toolbar';
import { CVNTooltip } from '~/ui/common/tooltips';
import { CvnIcon2 } from '~/ui/kit/react';
import styles from './start.module.css';

/** A file that a function starts with: typed, or chosen in a dialog. */
export function FileField({
  id,
  path,
  info,
  hasError,
  isDisabled,
  browse,
  ...field
}: {
  id: string;
  path: string;
  /** What file this is. */
  info: string;
  hasError: boolean;
  browse: { title: string; kind: 'secondary' | 'ghost'; onClick: () => void };
} & Pick<ComponentProps<typeof ToolbarTextbox>, 'placeholder' | 'isDisabled' | 'onCvnInput'>) {
  const infoId = `${id}-info`;
  return (
    <div className={styles.file}>
      <ToolbarTextbox
        className={styles.path}
        size="xs"
        isFullWidth
        isEndInView
        value={path}
        title={path}
        status={hasError ? 'error' : 'normal'}
        isDisabled={isDisabled}
        {...field}
      >
        <InfoIcon id={infoId} slot="suffix" />
      </ToolbarTextbox>
      <CVNTooltip triggerId={infoId} placement="bottom-start" isFixedWidth style={{ '--tooltip-width': '300px' }}>
        {info}
      </CVNTooltip>
      <ToolbarButton
        size="xs"
        kind={browse.kind}
        isIconOnly
        title={browse.title}
        isDisabled={isDisabled}
        onClick={browse.onClick}
      >
        <CvnIcon2 name="folder-open-s" role="img" aria-label={browse.title} />
      </ToolbarButton>
    </div>
  );
}
