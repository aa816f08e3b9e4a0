/*
 * Types browser.mjs for TypeScript importers.
 */
import type { LaunchOptions } from "playwright-core";

/**
 * Undefined also when VAROSHT_BROWSER matches no program: nothing else is tried.
 */
export function findBrowser(): string | undefined;
export function browserLaunchOptions(): LaunchOptions;
