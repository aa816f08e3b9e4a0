/**
 * Whoever has a save code has the save, and a player's identifier stands for the player: neither goes into a report or
 * a log.
 */
const SECRETS = [/[\w+$-]{60,}/g, /[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/gi];

export const withoutSecrets = (text: string): string =>
  SECRETS.reduce((told, secret) => told.replace(secret, "…"), text);
