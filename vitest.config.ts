import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import react from '@vitejs/plugin-react';
import { playwright } from '@vitest/browser-playwright';
import { defineConfig } from 'vitest/config';
import { findBrowser } from './scripts/browser.mjs';

const APPLICATION_TESTS = 'test/application*.test.ts';
const TROUBLE_TESTS = 'test/application-trouble.test.ts';

/** The application under test keeps its things there, not with those of the developer. */
const home = join(import.meta.dirname, '.cache/home');
const env = {
  NODE_ENV: 'test', // a developer's may say "production"
  HOME: home,
  USERPROFILE: home,
  APPDATA: home,
  XDG_DATA_HOME: home,
  VEXA_BROWSER: findBrowser() ?? '', // may lie in the developer's own folder
};

const applicationTests = {
  env,
  globalSetup: 'test/build.ts',
  testTimeout: 240_000,
  hookTimeout: 120_000,
  maxConcurrency: Math.ceil(availableParallelism() / 3), // an application at the full rate keeps three cores busy
};

/**
 * `x.test.ts` runs in Node, `x.browser.test.ts(x)` in a real Chromium, and `test/application*.test.ts` go through the
 * built application. One kind after the other: together they keep each other waiting until some give up.
 */
export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    silent: 'passed-only', // a test that fails shows what the code has logged
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          include: ['{src,test,scripts}/**/*.test.{ts,tsx}'],
          exclude: ['**/*.browser.test.*', APPLICATION_TESTS],
          environment: 'node',
          env,
          // What is slow on a busy machine is not wrong
          testTimeout: 20_000,
          hookTimeout: 60_000,
        },
      },
      {
        extends: true,
        test: {
          ...applicationTests,
          name: 'application',
          include: [APPLICATION_TESTS],
          exclude: [TROUBLE_TESTS],
          sequence: { groupOrder: 2 },
        },
      },
      {
        extends: true,
        test: {
          ...applicationTests,
          name: 'trouble', // which comes while the bus is busy: tests that run beside it would starve
          include: [TROUBLE_TESTS],
          sequence: { groupOrder: 3 },
        },
      },
      {
        extends: true,
        plugins: [react()],
        // Packages that Vite meets only while tests run make it load the page again, in the middle of them.
        optimizeDeps: {
          entries: ['src/ui/**/*.{ts,tsx}'],
        },
        test: {
          name: 'browser',
          include: ['src/**/*.browser.test.{ts,tsx}'],
          testTimeout: 60_000,
          sequence: { groupOrder: 1 },
          browser: {
            enabled: true,
            headless: true,
            viewport: { width: 1365, height: 768 },
            screenshotFailures: false,
            provider: playwright({
              launchOptions: { executablePath: findBrowser() },
              contextOptions: { locale: 'en-US' },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
});
