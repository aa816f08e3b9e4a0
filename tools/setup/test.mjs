// npm test: types, style and import cycles, then all tests.
// npm test -- save-code: only the tests whose path holds that word; vitest's own options work too.
import { runChecks } from "./check.mjs";
import { ensurePackages } from "./packages.mjs";
import { ensureBrowser } from "./system.mjs";

const wishes = process.argv.slice(2);

ensurePackages();
ensureBrowser();

const checks = wishes.length === 0 ? await runChecks() : { passed: 0, failed: [] };

const { parseCLI, startVitest } = await import("vitest/node");
const { filter, options } = parseCLI(["vitest", "run", ...wishes]);
const vitest = await startVitest("test", filter, { ...options, watch: false });
const modules = vitest.state.getTestModules();
const count = { passed: checks.passed, failed: checks.failed.length, skipped: 0 };
for (const module of modules) {
  let failedTests = 0;
  for (const test of module.children.allTests()) {
    const { state } = test.result();
    count[state in count ? state : "failed"] += 1;
    if (state === "failed") failedTests += 1;
  }
  // A file that can't be read, or whose clean-up throws, has no failed test to count.
  if (module.state() === "failed" && failedTests === 0) count.failed += 1;
}
count.failed += vitest.state.getUnhandledErrors().length;
await vitest.close();

if (checks.failed.length > 0) console.error(`\nFailed: ${checks.failed.join(", ")} (see above)`);
const skipped = count.skipped > 0 ? `, ${count.skipped} skipped` : "";
console.log(`\n${count.passed} passed, ${count.failed} failed${skipped}`);
process.exit(count.failed > 0 || process.exitCode ? 1 : 0);
