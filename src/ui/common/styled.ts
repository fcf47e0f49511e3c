import { type ComponentProps, createElement, type ElementType, type JSX } from 'react';

/**
 * An element or component with fixed rules of a style sheet; a class of the caller joins them. All properties reach what is
 * underneath. Write the rules in the layer "pieces", so that any class of a screen wins over them.
 *
 *     export const PanelTitle = styled('span', styles.panelTitle);
 */
export function styled<Base extends ElementType>(base: Base, className: string) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once for each piece, outside of components
  return function Styled({ className: more, ...properties }: ComponentProps<Base>): JSX.Element {
    return createElement(base as ElementType, { ...properties, className: more ? `${className} ${more}` : className });
  };
}
