import { defineConfig } from '@playwright/test';
import { lightestChromium } from './scripts/chromium.cjs';

const port = Number(process.env.E2E_PORT ?? 4300);

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/journeys',
  fullyParallel: true,
  workers: '75%',
  // On a busy machine it takes half a minute just to get from the home page to an order. Only failures ever last this long.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 414, height: 861 },
    hasTouch: true,
    testIdAttribute: 'data-testid',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: lightestChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
    },
  },
  webServer: {
    command: 'npx tsx demo/main.ts',
    url: `http://localhost:${port}/`,
    env: { DEMO_PORT: String(port), DEMO_APP: process.env.E2E_APP ?? 'dist/web', DEMO_TEST: '1' },
    reuseExistingServer: !process.env.CI,
  },
});
