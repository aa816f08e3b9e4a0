import { accessSync, constants, statSync } from "node:fs";
import { delimiter, isAbsolute, join } from "node:path";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];

/** Software drawing that is the same on every machine, and no calls home: a closed network refuses them. */
const ARGUMENTS = [
  "--use-angle=swiftshader",
  "--enable-unsafe-swiftshader",
  "--ignore-gpu-blocklist",
  "--autoplay-policy=no-user-gesture-required",
  "--disable-background-networking",
  "--disable-component-update",
  "--disable-domain-reliability",
  "--disable-quic",
  "--disable-sync",
  "--no-first-run",
  "--no-pings",
];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}

function onPath(name) {
  return (process.env.PATH ?? "")
    .split(delimiter)
    .filter((folder) => isAbsolute(folder))
    .map((folder) => join(folder, name))
    .find(isProgram);
}

/** The browser that pictures and browser tests use: VAROSHT_BROWSER (a path or a name), else one on PATH. */
export function findBrowser() {
  const wish = process.env.VAROSHT_BROWSER;
  if (wish) return isProgram(wish) ? wish : onPath(wish);
  return NAMES.map(onPath).find(Boolean);
}

export function browserLaunchOptions() {
  return { executablePath: findBrowser(), args: ARGUMENTS };
}
