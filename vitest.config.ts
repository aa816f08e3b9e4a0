import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import project from "./package.json" with { type: "json" };
import { driverPage } from "./tools/run/driver-page.mjs";
import { browserLaunchOptions } from "./tools/setup/browser.mjs";

export default defineConfig({
  test: {
    // A busy machine takes its time to open so many pages at once.
    browser: { connectTimeout: 300_000 },
    projects: [
      {
        test: {
          name: "unit",
          environment: "node",
          include: ["src/**/*.test.ts", "test/**/*.test.ts"],
          exclude: ["**/*.browser.test.ts"],
          // None takes a second, but a busy machine may let each wait.
          testTimeout: 60_000,
        },
      },
      {
        plugins: [driverPage()],
        // Known from the start: a package found in the middle of a test would reload its page.
        optimizeDeps: { include: Object.keys(project.dependencies) },
        test: {
          name: "browser",
          include: ["src/**/*.browser.test.ts", "test/**/*.browser.test.ts"],
          testTimeout: 300_000,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: browserLaunchOptions() }),
            instances: [{ browser: "chromium" }],
            viewport: { width: 390, height: 844 },
          },
        },
      },
    ],
  },
});
