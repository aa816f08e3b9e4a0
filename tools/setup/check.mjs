// Types, style and import cycles, and the nets: what a catalogue, a dictionary or a room must keep to.
import { pathToFileURL } from "node:url";
import { ensurePackages, runProgram } from "./packages.mjs";

const CHECKS = [
  ["types", "typescript/bin/tsc", ["--noEmit"]],
  ["style and import cycles", "@biomejs/biome/bin/biome", ["check", "."]],
];

/** `npm test` has them among its tests. */
const NETS = [
  "catalogues, dictionaries and house rules",
  "vitest/vitest.mjs",
  ["run", "--project", "unit", "--reporter", "dot", "catalogues", "dictionaries", "house-rules"],
];

/** Runs all checks, even after one has failed, and gives the names of those that did. */
export async function runChecks(checks = CHECKS) {
  const failed = [];
  for (const [name, program, args] of checks) {
    console.log(`Checking ${name} …`);
    if ((await runProgram(program, args)) !== 0) failed.push(name);
  }
  return { passed: checks.length - failed.length, failed };
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  ensurePackages();
  const { failed } = await runChecks([...CHECKS, NETS]);
  if (failed.length > 0) {
    console.error(`Failed: ${failed.join(", ")}`);
    process.exitCode = 1;
  }
}
