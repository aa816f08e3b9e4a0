/** What an immortal teaches at the start of play. */
export const IMMORTAL_START_SKILLS: Readonly<Record<string, string | readonly string[]>> = {};
