/** The maker's addresses, and the key to the updates. Everything that a release of one's own has to change is here. */

/** Documentation of the application. */
const wikiLocation = 'https://docs.vexa.example/analyzer-studio';

/** Documentation of the analyzer hardware. */
const analyzerWikiLocation = 'https://docs.vexa.example/bus-analyzer';

/** What the help items open in the browser. */
export const webPages = {
  documentation: wikiLocation,
  quickStartGuide: `${wikiLocation}/quick-start-guide`,
  sdkUserGuide: `${wikiLocation}/sdk-user-guide`,
  faq: `${analyzerWikiLocation}/faq`,
  knownIssues: `${analyzerWikiLocation}/known-issues`,
  about: 'https://docs.vexa.example/about',
};

/** The home page leads there. */
export const videoPage = 'https://www.vexa.example/videos';

/** Web sites that the window may open in the browser. */
export const allowedHosts: readonly string[] = ['www.vexa.example', 'docs.vexa.example'];
export const VEXA_SUPPORT_EMAIL = 'support@vexa.example';

/** Folder with the update feed and the installers. */
export const updateFeed = 'https://updates.vexa.example/analyzer-studio/';

/** Nobody answers at these names, which stand here until there are real ones. */
export const isPlaceholder = (address: string) => new URL(address).hostname.endsWith('.example');
export const isUpdateFeedSet = !isPlaceholder(updateFeed);

/** What the user reads where the address of a page is still a placeholder. */
export const NO_PAGE_YET = 'There is no such page yet.';

/** Checks the signature of an update. Releases are signed with its private half, which no build contains. */
export const updatePublicKey = `-----BEGIN PUBLIC KEY-----
MCowBQYDK2VwAyEA9Crrkv++uODjU+46blnQK9byg9BaylSfy2texntCMHs=
-----END PUBLIC KEY-----`;
