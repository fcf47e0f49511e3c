import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.mjs';

const APPLICATION_TESTS = 'test/application*.test.ts';

/**
 * `x.test.ts` runs in Node, `x.browser.test.ts(x)` in a real Chromium. `test/application*.test.ts` go through the built
 * application, once the others leave them the machine.
 */
export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'node',
          include: ['{src,test,scripts}/**/*.test.{ts,tsx}'],
          exclude: ['**/*.browser.test.*', APPLICATION_TESTS],
          environment: 'node',
        },
      },
      {
        test: {
          name: 'application',
          include: [APPLICATION_TESTS],
          globalSetup: 'test/build.ts',
          testTimeout: 240_000,
          sequence: { groupOrder: 1 },
        },
      },
      {
        plugins: [react()],
        // Packages that Vite meets only while tests run make it load the page again, in the middle of them.
        optimizeDeps: {
          entries: ['src/ui/**/*.{ts,tsx}'],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.{ts,tsx}'],
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findBrowser() } }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
