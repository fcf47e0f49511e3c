/**
 * The kit's elements for the screens, one component each: `CvnButton` is the element, `CvnButton2` the component around it.
 * A property that an element has is set on it, an event such as "accordionChange" is handled by `onAccordionChange`, and all
 * else reaches the element like any page element:
 *
 *     <CvnCheckbox2 label="Follow" isChecked={follow} onChanged={({ detail }) => setFollow(detail.checked)} />
 */
import { createComponent, type EventName } from '@lit/react';
import React, { type ComponentType, type HTMLAttributes, type Ref, useLayoutEffect, useRef } from 'react';
import { flushSync } from 'react-dom';
import { CvnAccordion } from './accordion/accordion';
import { CvnBadge } from './badge/badge';
import type { DetailOf, KitElementClass } from './base/element';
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
import { CvnModal } from './modal/modal';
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

// biome-ignore lint/suspicious/noExplicitAny: any element of the kit
type AnyElementClass = KitElementClass<any, any>;
type MembersOf<C extends AnyElementClass> = { [K in keyof C['members']]?: C['members'][K]['initial'] };
type HandlersOf<C extends AnyElementClass> = {
  [K in keyof C['events'] & string as `on${Capitalize<K>}`]?: (
    event: CustomEvent<DetailOf<C['events'][K]>> & { currentTarget: InstanceType<C> },
  ) => void;
};
type PropertiesOf<C extends AnyElementClass> = MembersOf<C> &
  HandlersOf<C> & { onClick?: (event: MouseEvent) => void; ref?: Ref<InstanceType<C>> } & Omit<
    HTMLAttributes<InstanceType<C>>,
    keyof MembersOf<C> | keyof HandlersOf<C> | 'onClick'
  >;

function wrap<C extends AnyElementClass>(element: C): ComponentType<PropertiesOf<C>> {
  const handlers = Object.keys(element.events).map((name) => [`on${name[0].toUpperCase()}${name.slice(1)}`, name]);
  const Element = createComponent({
    react: React,
    tagName: element.tag,
    elementClass: element,
    // Clicks too are heard on the element itself: options and others let theirs go no further.
    events: Object.fromEntries([...handlers, ['onClick', 'click']]) as Record<string, EventName>,
  });
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each element, below
  const Wrapper = (properties: PropertiesOf<C>) => {
    element.register();
    return React.createElement(Element, properties as object);
  };
  Wrapper.displayName = `${element.name}2`;
  return Wrapper;
}

const InputField = wrap(CvnInputField);

/** A screen that follows the typing has the last word on what the field shows. */
export function CvnInputField2(properties: PropertiesOf<typeof CvnInputField>) {
  const { value, onCvnInput } = properties;
  const given = useRef(value);
  useLayoutEffect(() => {
    given.current = value;
  });
  const follow: typeof onCvnInput = (event) => {
    // Drawn at once: a later drawing would take away what has been typed since.
    flushSync(() => onCvnInput?.(event));
    if (given.current !== undefined) event.currentTarget.settle(given.current);
  };
  return React.createElement(InputField, { ...properties, onCvnInput: onCvnInput && follow });
}

export const CvnAccordion2 = wrap(CvnAccordion);
export const CvnBadge2 = wrap(CvnBadge);
export const CvnButton2 = wrap(CvnButton);
export const CvnCheckbox2 = wrap(CvnCheckbox);
export const CvnChip2 = wrap(CvnChip);
export const CvnContainerHeader2 = wrap(CvnContainerHeader);
export const CvnDropdown2 = wrap(CvnDropdown);
export const CvnDropdownGroup2 = wrap(CvnDropdownGroup);
export const CvnDropdownMenu2 = wrap(CvnDropdownMenu);
export const CvnDropdownMenuButton2 = wrap(CvnDropdownMenuButton);
export const CvnDropdownOption2 = wrap(CvnDropdownOption);
export const CvnIcon2 = wrap(CvnIcon);
export const CvnModal2 = wrap(CvnModal);
export const CvnProgressBar2 = wrap(CvnProgressBar);
export const CvnRadioButton2 = wrap(CvnRadioButton);
export const CvnRadioGroup2 = wrap(CvnRadioGroup);
export const CvnSegmentedButton2 = wrap(CvnSegmentedButton);
export const CvnSegmentedControl2 = wrap(CvnSegmentedControl);
export const CvnSlider2 = wrap(CvnSlider);
export const CvnSpinner2 = wrap(CvnSpinner);
export const CvnTab2 = wrap(CvnTab);
export const CvnTabGroup2 = wrap(CvnTabGroup);
export const CvnTabPanel2 = wrap(CvnTabPanel);
export const CvnTag2 = wrap(CvnTag);
export const CvnToggle2 = wrap(CvnToggle);
export const CvnToggleButton2 = wrap(CvnToggleButton);
export const CvnToggletip2 = wrap(CvnToggletip);
export const CvnTooltip2 = wrap(CvnTooltip);
