import { autoUpdate, type ComputePositionConfig, computePosition } from '@floating-ui/dom';

/**
 * Keeps an element beside another one while the page scrolls, resizes or changes, until the returned function is called.
 * Coordinates arrive a moment later.
 */
export function keepBeside(
  reference: Element,
  floating: HTMLElement,
  { strategy = 'fixed', ...config }: Partial<ComputePositionConfig>,
): () => void {
  return autoUpdate(reference, floating, async () => {
    const { x, y } = await computePosition(reference, floating, { strategy, ...config });
    Object.assign(floating.style, { position: strategy, left: `${x}px`, top: `${y}px` });
  });
}
