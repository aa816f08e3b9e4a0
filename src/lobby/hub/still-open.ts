import { ACHIEVEMENTS, type AchievementReward } from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { CHESTS_BY_REALM, type ChestConfig } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import type { RealmId } from "../../core/config";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import { findImmortal } from "../../immortals/immortal-catalogue";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { immortalsIn } from "../../immortals/random-immortal";
import { getShownName } from "../../immortals/shown-name";
import { nearestPiece } from "../../items/gear-choice";
import { nameOfItem } from "../../items/item-names";
import { realmsWith } from "../../items/material-drops";
import { formatAmount } from "../../ui/amount";
import { PanelType } from "../../ui/panel-type";
import { tellInside } from "../chests/chest-contents";
import { describeWay, getNextChapter, needsVictory } from "../codex/codex-rules";
import type { Goal } from "./goals";

/**
 * Something that the next battle can bring, with the way to it in the note, and how much of it is there already: 1 lacks
 * nothing but the battle.
 */
interface Gain extends Goal {
  readonly share: number;
}

/** What is farther away than this isn't promised for the next battle. */
const IN_REACH = 0.5;
const ALMOST_DONE = 0.8;
/** A victory is nothing new for whoever has won in this realm before. */
const VICTORY = { likely: 0.95, first: 0.5 };

const hasWonIn = (realm: RealmId): boolean => gameManager.playerData.clearedRealms.includes(realm);

/** By the best battle so far: a chest that the account can't earn yet is no reason to go. */
function openChests(realm: RealmId): Gain[] {
  const shareOf = ({ id, conditionType }: ChestConfig) =>
    conditionType === "boss" ? VICTORY.first : chestSystem.getReached(id) / 100;
  return CHESTS_BY_REALM[realm]
    .filter(({ id }) => chestSystem.getChestStatus(id) === "not_achieved")
    .map((chest) => ({
      share: shareOf(chest),
      text: translate("lobby.chestOpen", {
        name: getDataText("chests", chest.id, "name"),
        inside: tellInside(chest),
      }),
      note: getDataText("chests", chest.id, "description"),
    }));
}

/** Nobody chooses whose remains lie there, but they are always some of this realm. */
function openWishes(realm: RealmId): Gain[] {
  return lastWishSystem.getSummonedImmortalIds().flatMap((id) => {
    const next = getNextChapter(id);
    const progress = next && lastWishSystem.getStageProgress(id, next.stage);
    if (!progress || findImmortal(id)?.realm !== realm) return [];
    const { current, target } = progress;
    const victory = hasWonIn(realm) ? VICTORY.likely : VICTORY.first;
    const isOneVictoryAway = needsVictory(next) && target - current <= 1;
    return {
      share: isOneVictoryAway ? victory : current / target,
      text: translate("lobby.wishOpen", { name: getShownName(id) }),
      note: describeWay(id, next),
      place: PanelType.IMMORTAL,
      isFoughtFor: true,
    };
  });
}

const FEAT_REWARDS: Readonly<Partial<Record<AchievementReward["type"], UiKey>>> = {
  lingshi: "lobby.featStones",
  frame: "lobby.featFrame",
  recipe: "lobby.featRecipe",
};

function countStrangers(realm: RealmId): number {
  const met = lastWishSystem.getSummonedImmortalIds();
  return immortalsIn(realm).filter(({ id }) => !met.includes(id)).length;
}

export const hasStrangers = (realm: RealmId): boolean => countStrangers(realm) > 0;

/** The more of them are unknown, the likelier it is to meet one. */
function openMeetings(realm: RealmId): Gain[] {
  const count = countStrangers(realm);
  const text = translate("lobby.meetOpen");
  return [{ share: count / immortalsIn(realm).length, text, note: translate("lobby.meetNote", { count }) }];
}

/** Only those that count battles and what dies in them, shortly before their end. */
function openFeats(): Gain[] {
  return ACHIEVEMENTS.flatMap((feat) => {
    const { id, category, target, reward } = feat;
    const current = achievementSystem.getProgress(id)?.current ?? 0;
    const share = current / target;
    const word = FEAT_REWARDS[reward.type];
    if (!word || category !== "battle" || achievementSystem.isComplete(feat) || share < ALMOST_DONE)
      return [];
    const hint = getDataText("achievements", id, "description");
    return {
      share,
      text: translate(word, { amount: formatAmount(reward.amount) }),
      note: translate("immortal.soFar", { hint, current, target }),
      place: PanelType.ACHIEVEMENT,
      isFoughtFor: true,
    };
  });
}

/**
 * The nearest better piece, named before the stones for it are spent on something else; with a realm only if all that it
 * lacks is found there.
 */
export function pieceInReach(realm?: RealmId): Gain | undefined {
  const next = nearestPiece();
  if (!next || (realm && !next.missing.every(([id]) => realmsWith(id).includes(realm)))) return undefined;
  const { recipe, missing } = next;
  const what = missing.map(([id, count]) => `${nameOfItem(id)} ×${count}`);
  const count = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);
  const needed = count(Object.values(recipe.materials));
  return {
    share: 1 - count(missing.map(([, amount]) => amount)) / needed,
    text: translate("lobby.makePiece", { name: getDataText("equipment", recipe.resultEquipmentId, "name") }),
    note: translate("lobby.materialsMissing", {
      what: what.join(translate("realmEventResult.listSeparator")),
    }),
    place: PanelType.EQUIPMENT,
    isFoughtFor: true,
    recipe,
  };
}

/** What a battle in this realm can bring the player, the nearest first. */
export const stillOpen = (realm: RealmId): Goal[] =>
  [openChests(realm), openWishes(realm), openMeetings(realm), pieceInReach(realm) ?? [], openFeats()]
    .flat()
    .filter(({ share }) => share >= IN_REACH)
    .sort((a, b) => b.share - a.share);
