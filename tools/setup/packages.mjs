// Runs before anything is installed, so it knows nothing but Node.
import { spawn, spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { dirname, join, resolve } from "node:path";
import { fileURLToPath } from "node:url";

export const root = resolve(dirname(fileURLToPath(import.meta.url)), "../..");

const OLDEST_NODE = [20, 19];

function readLock(path) {
  try {
    return JSON.parse(readFileSync(join(root, path), "utf8")).packages;
  } catch {
    return undefined;
  }
}

/** Whether each package of the lock file lies there in its version. npm writes the second list when it is done. */
function isInstalled() {
  const wanted = readLock("package-lock.json");
  const present = readLock("node_modules/.package-lock.json");
  if (!wanted || !present) return false;
  return Object.entries(wanted).every(
    ([path, { version, optional }]) =>
      path === "" || present[path]?.version === version || (optional && !present[path]),
  );
}

/** Installs the packages of the lock file, unless they are there. */
export function ensurePackages() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
    stop(`Varosht needs Node ${OLDEST_NODE.join(".")} or newer; this is ${process.versions.node}.`);
  }
  if (isInstalled()) return;
  console.log("Installing the packages …");
  const npm = process.env.npm_execpath;
  const options = { cwd: root, stdio: "inherit" };
  const { status } = npm?.endsWith(".js")
    ? spawnSync(process.execPath, [npm, "ci"], options)
    : spawnSync("npm ci", { ...options, shell: true });
  if (status !== 0) stop("The packages could not be installed: see npm's message above.");
}

/** Runs a package's own program with its output on this terminal, and gives its exit code. */
export function runProgram(path, args = []) {
  return new Promise((done) => {
    const child = spawn(process.execPath, [join(root, "node_modules", path), ...args], {
      cwd: root,
      stdio: "inherit",
    });
    // The terminal sends an interrupt to both: this process waits for the child to end.
    const wait = () => {};
    const end = () => child.kill("SIGTERM");
    process.on("SIGINT", wait);
    process.on("SIGTERM", end);
    child.on("close", (code) => {
      process.off("SIGINT", wait);
      process.off("SIGTERM", end);
      done(code ?? 1);
    });
  });
}

export function stop(reason) {
  console.error(reason);
  process.exit(1);
}
