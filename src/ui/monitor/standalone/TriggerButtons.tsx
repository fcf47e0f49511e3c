import { ToolbarButton } from '~/ui/common/toolbar';
import { CvnIcon2 } from '~/ui/kit/react';
import { goToTrigger } from './playback';

const BUTTONS = [
  {
    icon: 'skip-back-s',
    title: 'Update time in standalone to the start of the previous trigger.',
    isForward: false,
  },
  { icon: 'skip-forward-s', title: 'Update time in standalone to the start of the next trigger.', isForward: true },
];

export function TriggerButtons({ isDisabled }: { isDisabled: boolean }) {
  return BUTTONS.map(({ icon, title, isForward }) => (
    <ToolbarButton
      key={icon}
      size="xs"
      kind="ghost"
      isIconOnly
      title={title}
      isDisabled={isDisabled}
      onClick={() => goToTrigger(isForward)}
    >
      <CvnIcon2 name={icon} role="img" aria-label={title} />
    </ToolbarButton>
  ));
}
