import { setUp } from '../scripts/setup.mjs';

/** What the tests of the running application start. */
export const setup = () => setUp();
