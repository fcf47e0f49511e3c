import type { Page, Shell } from '~/platform/shell/interface';
import type { HostToPage, PageToHost, SuffixedAnswers } from '~/shared/host-channels';
import { hostMessages } from '~/shared/messages';

/** Answers to what the page asks, by channel; every handler gets the asking page first. */
export type Handlers = {
  [Key in keyof PageToHost]: (
    page: Page,
    ...args: Parameters<PageToHost[Key]>
  ) => ReturnType<PageToHost[Key]> | Promise<Awaited<ReturnType<PageToHost[Key]>>>;
};

export function registerChannels(shell: Pick<Shell, 'handle'>, handlers: Handlers) {
  for (const key of Object.keys(handlers) as (keyof Handlers)[]) shell.handle(hostMessages[key], handlers[key]);
}

export function sendTo<Key extends keyof HostToPage>(page: Page, key: Key, ...args: HostToPage[Key]) {
  page.send(hostMessages[key], ...args);
}

/** Reaches the one caller that asked under this identifier. */
export function answer<Key extends keyof SuffixedAnswers>(
  page: Page,
  key: Key,
  identifier: string,
  ...args: SuffixedAnswers[Key]
) {
  page.send(`${hostMessages[key]}-${identifier}`, ...args);
}
