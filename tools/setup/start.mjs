// Serves the game for development: npm start [-- --port 4000]
import { ensurePackages, runProgram } from "./packages.mjs";

ensurePackages();
process.exitCode = await runProgram("vite/bin/vite.js", process.argv.slice(2));
