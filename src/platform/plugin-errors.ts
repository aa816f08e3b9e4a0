import { isRecord } from "../core/storage/stored-values";

const LONGEST = 80;
const textOf = (error: unknown, field: string): string =>
  isRecord(error) && typeof error[field] === "string" ? error[field] : "";

export const messageOf = (error: unknown): string => textOf(error, "message") || String(error);

/** What a phone's service says when it fails: its code, and the beginning of its message. */
export function detailsOf(error: unknown, unnamed = "unknown"): string {
  const code = textOf(error, "code") || unnamed;
  const message = textOf(error, "message");
  return message ? `${code}: ${message.slice(0, LONGEST)}` : code;
}

/** Whether the service refused, other than one that couldn't be reached. */
export function isPermissionError(error: unknown): boolean {
  const says = (field: string, words: readonly string[]) =>
    words.some((word) => textOf(error, field).toLowerCase().includes(word));
  return (
    says("code", ["permission", "unauthenticated", "auth/"]) ||
    says("message", ["permission", "unauthenticated", "insufficient"])
  );
}
