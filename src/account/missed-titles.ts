/*
 * Gathers the titles that a save has already earned, from claimed wish stages and finished
 * endings, and hands them to the supporter system in one call.
 */
import { getDataText } from "../core/locale";
import { lastWishSystem } from "../immortals/last-wish-system";
import { achievementSystem } from "./achievements/achievement-system";
import { ENDINGS } from "./endings";
import { supporterSystem } from "./supporter-system";

/** Titles for what a save reached before titles were given for it. */
export function grantMissedTitles(): void {
  const wishes = lastWishSystem
    .getAllProgress()
    .flatMap(({ immortalId }) =>
      (lastWishSystem.getStats(immortalId)?.claimedStages ?? []).map((stage) =>
        getDataText("wishes", immortalId, `stage${stage}.title`),
      ),
    );
  // An ending without any progress counts as 0 and is left out.
  const endings = Object.entries(ENDINGS)
    .filter(([id]) => (achievementSystem.getProgress(id)?.current ?? 0) >= 1)
    .map(([, title]) => title);
  supporterSystem.backfillTitles([...wishes, ...endings]);
}
