import { ACHIEVEMENTS } from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { CHEST_CATALOGUE } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import { getDataText, translate } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { getShownName } from "../../immortals/shown-name";
import { PanelType } from "../../ui/panel-type";
import { tellInside } from "../chests/chest-contents";
import { describeNextUnlock } from "../codex/codex-rules";
import type { Goal } from "./goals";
import { isRealmPlayable } from "./realm-rules";

function openChest(): Goal | undefined {
  const { clearedRealms } = gameManager.playerData;
  const chest = CHEST_CATALOGUE.find(
    ({ id, realm }) =>
      isRealmPlayable(realm, clearedRealms) && chestSystem.getChestStatus(id) === "not_achieved",
  );
  return (
    chest && {
      text: getDataText("chests", chest.id, "description"),
      note: translate("lobby.chestOpen", {
        name: getDataText("chests", chest.id, "name"),
        inside: tellInside(chest),
      }),
    }
  );
}

function openWish(): Goal | undefined {
  const id = lastWishSystem
    .getSummonedImmortalIds()
    .find((one) => lastWishSystem.getProgressSummary(one)?.nextTitle);
  return id
    ? {
        text: translate("lobby.wishOpen", { name: getShownName(id) }),
        note: describeNextUnlock(id),
        place: PanelType.IMMORTAL,
        isFoughtFor: true,
      }
    : undefined;
}

/** The one that is nearest to its end. What nobody has begun may be out of reach. */
function openFeat(): Goal | undefined {
  const countOf = (id: string) => achievementSystem.getProgress(id)?.current ?? 0;
  const [feat] = ACHIEVEMENTS.filter(
    (one) => !one.hidden && countOf(one.id) > 0 && !achievementSystem.isComplete(one),
  ).sort((a, b) => countOf(b.id) / b.target - countOf(a.id) / a.target);
  return (
    feat && {
      text: translate("lobby.featOpen", { name: getDataText("achievements", feat.id, "name") }),
      note: `${getDataText("achievements", feat.id, "description")} (${countOf(feat.id)}/${feat.target})`,
      place: PanelType.ACHIEVEMENT,
      isFoughtFor: true,
    }
  );
}

/** For whoever has won in every realm: what a battle can still bring them. Nobody chooses which immortal comes. */
export const stillOpen = (): Goal | undefined => openChest() ?? openFeat() ?? openWish();
