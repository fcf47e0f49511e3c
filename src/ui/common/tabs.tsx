import type { ComponentProps } from 'react';
import { CvnTab2, CvnTabGroup2, CvnTabPanel2 } from '~/ui/kit/react';

export function Tab({
  selected,
  disabled,
  ...properties
}: ComponentProps<typeof CvnTab2> & { selected?: boolean; disabled?: boolean }) {
  return <CvnTab2 size="xs" isSelected={selected} isDisabled={disabled} {...properties} />;
}

export const TabGroup = CvnTabGroup2;
/** Belongs into the slot "panel" of its group. */
export const TabPane = CvnTabPanel2;
