import { spawnSync } from "node:child_process";
import { findBrowser } from "./browser.mjs";
import { stop } from "./packages.mjs";

/** Debian's packages of fonts, by a character that needs them. Without them pictures show empty boxes. */
const FONTS = {
  "fonts-noto-cjk": "4fee",
  "fonts-noto-color-emoji": "1f409",
};

const run = (command, args, options) => spawnSync(command, args, { encoding: "utf8", ...options });

function missingFonts() {
  if (process.platform !== "linux") return [];
  // Without its own program nobody can tell which fonts there are.
  if (run("fc-list", ["--version"]).status !== 0) return ["fontconfig", ...Object.keys(FONTS)];
  return Object.entries(FONTS)
    .filter(([, character]) => !run("fc-list", [`:charset=${character}`]).stdout.trim())
    .map(([name]) => name);
}

/** Installs Debian's packages as root or by sudo. False where neither works. */
function install(names) {
  if (process.platform !== "linux" || run("apt-get", ["--version"]).status !== 0) return false;
  const isRoot = process.getuid() === 0;
  // Somebody at a terminal can type a password.
  const sudo = process.stdin.isTTY ? ["sudo"] : ["sudo", "-n"];
  const [program, ...before] = [...(isRoot ? [] : sudo), "env", "DEBIAN_FRONTEND=noninteractive", "apt-get"];
  const apt = (...args) => run(program, [...before, ...args], { stdio: "inherit" }).status === 0;
  console.log(`Installing ${names.join(", ")} …`);
  // An old list of packages names versions that are gone, so it is fetched first; the install tells if it's needed.
  apt("update", "-q");
  return apt("install", "-y", "-q", "--no-install-recommends", ...names);
}

/** What the browser tests and pictures need of the system: Chromium and fonts for all that the game writes. */
export function ensureBrowser() {
  const fonts = missingFonts();
  const missing = [...(findBrowser() ? [] : ["chromium"]), ...fonts];
  if (missing.length === 0) return;
  const isInstalled = install(missing);
  if (!findBrowser()) {
    stop(
      "The tests need Chromium, and it could not be installed here. Install it, or name yours in the setting VAROSHT_BROWSER.",
    );
  }
  if (isInstalled || fonts.length === 0) return;
  console.warn(`Please install the fonts ${fonts.join(" and ")}: without them pictures show empty boxes.`);
}
