/** The player's skin by the chosen title. */
export function getCurrentSkinId(): string {
  return "default";
}
