import { CvnAccordion } from './accordion/accordion';
import { CvnBadge } from './badge/badge';
import { CvnButton } from './button/button';
import { CvnCheckbox } from './checkbox/checkbox';
import { CvnChip } from './chip/chip';
import { CvnContainerHeader } from './container-header/container-header';
import { CvnDropdown } from './dropdown/dropdown';
import { CvnDropdownGroup } from './dropdown-group/dropdown-group';
import { CvnDropdownMenu } from './dropdown-menu/dropdown-menu';
import { CvnDropdownMenuButton } from './dropdown-menu-button/dropdown-menu-button';
import { CvnDropdownOption } from './dropdown-option/dropdown-option';
import { CvnIcon } from './icon/icon';
import { CvnInputField } from './input-field/input-field';
import { CvnLabel } from './label/label';
import { CvnMessage } from './message/message';
import { CvnModal } from './modal/modal';
import { CvnModalOverlay } from './modal-overlay/modal-overlay';
import { CvnProgressBar } from './progress-bar/progress-bar';
import { CvnRadioButton } from './radio-button/radio-button';
import { CvnRadioGroup } from './radio-group/radio-group';
import { CvnSegmentedButton } from './segmented-button/segmented-button';
import { CvnSegmentedControl } from './segmented-control/segmented-control';
import { CvnSlider } from './slider/slider';
import { CvnSpinner } from './spinner/spinner';
import { CvnTab } from './tab/tab';
import { CvnTabGroup } from './tab-group/tab-group';
import { CvnTabPanel } from './tab-panel/tab-panel';
import { CvnTag } from './tag/tag';
import { CvnToggle } from './toggle/toggle';
import { CvnToggleButton } from './toggle-button/toggle-button';
import { CvnToggletip } from './toggletip/toggletip';
import { CvnTooltip } from './tooltip/tooltip';

/** Every element of the kit. Screens need no list: their components register what they draw. */
const kitElements = [
  CvnAccordion,
  CvnBadge,
  CvnButton,
  CvnCheckbox,
  CvnChip,
  CvnContainerHeader,
  CvnDropdownGroup,
  CvnDropdownMenuButton,
  CvnDropdownMenu,
  CvnDropdownOption,
  CvnDropdown,
  CvnIcon,
  CvnInputField,
  CvnLabel,
  CvnMessage,
  CvnModalOverlay,
  CvnModal,
  CvnProgressBar,
  CvnRadioButton,
  CvnRadioGroup,
  CvnSegmentedButton,
  CvnSegmentedControl,
  CvnSlider,
  CvnSpinner,
  CvnTabGroup,
  CvnTabPanel,
  CvnTab,
  CvnTag,
  CvnToggleButton,
  CvnToggle,
  CvnToggletip,
  CvnTooltip,
];

/** Makes all tags known to a page that writes them in its markup. */
export function registerKit() {
  for (const element of kitElements) element.register();
}
