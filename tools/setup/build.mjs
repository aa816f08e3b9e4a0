// Builds the shipped game into dist/.
import { ensurePackages, runProgram } from "./packages.mjs";

ensurePackages();
process.exitCode = await runProgram("vite/bin/vite.js", ["build", ...process.argv.slice(2)]);
