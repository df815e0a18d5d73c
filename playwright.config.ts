import { defineConfig } from "@playwright/test";

export default defineConfig({
  testDir: "e2e",
  fullyParallel: true,
  workers: 4,
  // A busy machine may cost a journey its time limit; the test command names those that needed their second try.
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 15_000 },
  outputDir: process.env.JOURNEY_RESULTS ?? "test-results",
  reporter: process.env.PLAYWRIGHT_JSON_OUTPUT_NAME ? [["line"], ["json"]] : "list",
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "en-US",
    timezoneId: "Asia/Beirut",
    permissions: ["geolocation"],
    geolocation: { latitude: 33.8938, longitude: 35.5018 },
    testIdAttribute: "data-testid",
    launchOptions: {
      executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
      args: [
        "--use-fake-device-for-media-stream",
        "--use-fake-ui-for-media-stream",
        "--disable-background-networking",
        "--disable-quic",
      ],
    },
    screenshot: "only-on-failure",
  },
});
