/** The browser that draws the window; undefined when the machine has none. */
export function findBrowser(): string | undefined;
