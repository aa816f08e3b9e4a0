// Types, style and import cycles.
import { pathToFileURL } from "node:url";
import { ensurePackages, runProgram } from "./packages.mjs";

const CHECKS = [
  ["types", "typescript/bin/tsc", ["--noEmit"]],
  ["style and import cycles", "@biomejs/biome/bin/biome", ["check", "."]],
];

/** Runs all checks, even after one has failed, and gives the names of those that did. */
export async function runChecks() {
  const failed = [];
  for (const [name, program, args] of CHECKS) {
    console.log(`Checking ${name} …`);
    if ((await runProgram(program, args)) !== 0) failed.push(name);
  }
  return { passed: CHECKS.length - failed.length, failed };
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) {
  ensurePackages();
  const { failed } = await runChecks();
  if (failed.length > 0) {
    console.error(`Failed: ${failed.join(", ")}`);
    process.exitCode = 1;
  }
}
