import { ACHIEVEMENTS } from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { chestSystem } from "../../account/chests/chest-system";
import { defeatTracker, type Lack } from "../../account/defeat-tracker";
import { spiritRoot } from "../../account/spirit-root/spirit-root";
import { TALENT_IDS, type TalentId, tellRaise } from "../../account/spirit-root/talent-catalogue";
import { staminaSystem } from "../../account/stamina-system";
import type { WornStat } from "../../combat/stats";
import { MAX_OPEN_REALM, nextRealm, type RealmId } from "../../core/config";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import type { EquipmentItem } from "../../items/equipment-catalogue";
import { type GearStep, nextGearStep } from "../../items/gear-choice";
import { inventorySystem } from "../../items/inventory-system";
import type { EquipmentTab } from "../../items/panel/equipment-panel";
import type { RecipeItem } from "../../items/recipe-catalogue";
import { petHatchSystem } from "../../pets/pet-hatch-system";
import { petManager } from "../../pets/pet-manager";
import { getPetName } from "../../pets/pet-words";
import { getSkillUnlockPrice } from "../../skills/catalogue/skill-pools";
import {
  hasAffordableSkill,
  LIBRARY_REALMS,
  missingBossSkill,
  nextBossSkill,
} from "../../skills/library/skill-library";
import { getCurrentSpeakerName } from "../../story/sealed/speakers";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { formatAmount } from "../../ui/amount";
import { PanelType } from "../../ui/panel-type";
import type { PetTab } from "../pets/pet-panel";
import { isPlaceOpen } from "./open-places";
import { isRealmPlayable } from "./realm-rules";
import { hasStrangers, pieceInReach, stillOpen } from "./still-open";

const isChestWaiting = () => chestSystem.hasClaimableChest() || chestSystem.hasClaimableMilestone();

const canRefillStamina = () =>
  staminaSystem.getCurrent() < staminaSystem.getMax() && staminaSystem.getAdRecoveryRemaining() > 0;

/** What can be taken, and the stones that can be spent. What could also be done there is the goal card's to say. */
const NEWS: Readonly<Partial<Record<PanelType, () => boolean>>> = {
  [PanelType.CHEST]: isChestWaiting,
  [PanelType.SHOP]: () => canRefillStamina() || isChestWaiting(),
  [PanelType.ACHIEVEMENT]: () => achievementSystem.hasUnclaimedRewards(ACHIEVEMENTS),
  [PanelType.SEALED_IMMORTAL]: () =>
    storyProgressSystem.isRewardReady() && storyProgressSystem.canDialogueToday(),
  [PanelType.SKILL_LIBRARY]: () => LIBRARY_REALMS.some(hasAffordableSkill),
  [PanelType.SPIRIT_ROOT]: () => spiritRoot.hasUpgradeAvailable(),
  [PanelType.PET]: () => petHatchSystem.getUnseen().length > 0,
};

/** Whether something waits for the player there. Nobody is sent to a place that isn't built. */
export const hasNews = (place: PanelType): boolean => isPlaceOpen(place) && NEWS[place]?.() === true;

export interface Goal {
  readonly text: string;
  /** Why it's worth it, in smaller words. */
  readonly note?: string;
  /** Where it is reached; without one the next battle is all there is to do. */
  readonly place?: PanelType;
  /** The page of the artifacts where it's done, and the piece that it is about. */
  readonly gear?: { readonly tab: EquipmentTab; readonly piece: EquipmentItem };
  /** Only battles bring it nearer, so the way into battle stays lit. The place tells more about it. */
  readonly isFoughtFor?: true;
  /** What materials are missing for. */
  readonly recipe?: RecipeItem;
  readonly petTab?: PetTab;
}

type FindGoal = () => Goal | undefined;

const goalAt =
  (place: PanelType, text: UiKey, note: () => string | undefined): FindGoal =>
  () =>
    hasNews(place)
      ? {
          text: translate(text, { name: getCurrentSpeakerName() }),
          note: note(),
          place,
        }
      : undefined;

/** Once all is told, she only keeps watch. Her door and her panel go by what she is, not by her name. */
const sealedGoal: FindGoal = () => {
  const hasMoreToTell = storyProgressSystem.getNextSegmentId() !== undefined;
  const text = hasMoreToTell ? "lobby.sealedImmortalHint" : "lobby.sealedImmortalKept";
  const note = hasMoreToTell ? "lobby.sealedNote" : "lobby.sealedImmortal";
  return goalAt(PanelType.SEALED_IMMORTAL, text, () => translate(note))();
};

const GEAR_STEPS: Readonly<Record<GearStep["deed"], { tab: EquipmentTab; text: UiKey; note: UiKey }>> = {
  wear: { tab: "equipped", text: "lobby.wearPiece", note: "lobby.wearPieceNote" },
  make: { tab: "craft", text: "lobby.makePiece", note: "lobby.materialsReady" },
  enhance: { tab: "enhance", text: "lobby.enhancePiece", note: "lobby.materialsReady" },
};

/** What helps most, also only among pieces that raise one of some stats. */
const gearGoal = (stats?: readonly WornStat[]): Goal | undefined => {
  const step = nextGearStep(stats);
  if (!step) return undefined;
  const { tab, text, note } = GEAR_STEPS[step.deed];
  const { piece, level } = step;
  return {
    text: translate(text, { name: getDataText("equipment", piece.id, "name") }),
    note: level ? translate("lobby.betterAtLevel", { level }) : translate(note),
    place: PanelType.EQUIPMENT,
    gear: { tab, piece },
  };
};

const petGoal: FindGoal = () => {
  const way = { place: PanelType.PET, petTab: "myPets" } as const;
  const pets = petManager.getAllPets();
  const note = translate("lobby.petNote");
  if (petHatchSystem.getUnseen().length > 0) return { text: translate("lobby.petHatched"), note, ...way };
  if (pets.length > 0 && !petManager.getActivePet())
    return { text: translate("lobby.deployPet"), note, ...way };
  const ready = pets.find(({ id }) => petManager.canEvolve(id).can);
  return (
    ready && {
      text: translate("lobby.petCanEvolve", { name: getPetName(ready) }),
      note: translate("lobby.petEvolveNote"),
      ...way,
    }
  );
};

const eggGoal: FindGoal = () =>
  petHatchSystem.canLayEgg()
    ? {
        text: translate("lobby.eggReady"),
        note: translate("lobby.petNote"),
        place: PanelType.PET,
        petTab: "hatching",
      }
    : undefined;

/** What waits there pays for everything else. */
function stonesOfFeats(): string | undefined {
  const rewards = ACHIEVEMENTS.filter((feat) => achievementSystem.isClaimable(feat)).map(
    ({ reward }) => reward,
  );
  const amount = rewards.reduce((sum, reward) => sum + (reward.type === "lingshi" ? reward.amount : 0), 0);
  return amount > 0 ? translate("lobby.stonesWait", { amount: formatAmount(amount) }) : undefined;
}

const chestGoal = goalAt(PanelType.CHEST, "chest.available", () =>
  chestSystem.hasClaimableChest() ? translate("lobby.chestNote") : undefined,
);
const featGoal = goalAt(PanelType.ACHIEVEMENT, "lobby.achievementReward", stonesOfFeats);

const bossSkillGoal: FindGoal = () => {
  const skill = nextBossSkill();
  return (
    skill && {
      text: translate("lobby.learnSkill", { name: getDataText("skills", skill, "name") }),
      note: translate("lobby.learnSkillNote"),
      place: PanelType.SKILL_LIBRARY,
    }
  );
};

const skillGoal = goalAt(PanelType.SKILL_LIBRARY, "lobby.skillUnlock", () =>
  translate("lobby.skillUnlockNote"),
);

/** What the first of the talents that can be paid for would become. */
const rootGoal =
  (...talents: readonly TalentId[]): FindGoal =>
  () => {
    const talent = talents.find((one) => spiritRoot.canUpgradeTalent(one));
    if (!talent) return undefined;
    const effect = tellRaise(talent, spiritRoot.getTalentLevel(talent));
    return {
      text: translate("lobby.spiritRootUpgrade"),
      note: translate("lobby.spiritRootNote", { effect }),
      place: PanelType.SPIRIT_ROOT,
    };
  };
const anyRootGoal = rootGoal(...TALENT_IDS);

/** The most useful first. */
const GOALS: readonly FindGoal[] = [
  chestGoal,
  featGoal,
  sealedGoal,
  skillGoal,
  anyRootGoal,
  gearGoal,
  petGoal,
  eggGoal,
];

const firstOf = (goals: readonly FindGoal[]): Goal | undefined => {
  for (const find of goals) {
    const goal = find();
    if (goal) return goal;
  }
  return undefined;
};

/** Gear costs little, but the last stones for a boss's bane aren't spent on it. */
const strengthGoal: FindGoal = () => {
  const isSkillLost = nextBossSkill(nextGearStep()?.price) !== nextBossSkill();
  return firstOf(isSkillLost ? [bossSkillGoal] : [gearGoal, bossSkillGoal]);
};

/** What mends each lack and can be done now, the strongest first. */
const CURES: Readonly<Record<Lack, readonly FindGoal[]>> = {
  blows: [
    bossSkillGoal,
    () => gearGoal(["attack", "skillDamage", "critRate", "critDamage"]),
    rootGoal("combat"),
  ],
  spirit: [() => gearGoal(["spirit", "spiritRegen", "spiritCostReduction"])],
  guard: [() => gearGoal(["hp", "hpRegen", "defense", "damageReduction", "dodge"])],
};

/** How far it is to the next skill that wears bosses down. */
const savingGoal: FindGoal = () => {
  const skill = missingBossSkill();
  if (!skill) return undefined;
  const name = getDataText("skills", skill, "name");
  const missing = getSkillUnlockPrice(skill) - inventorySystem.spiritStones;
  return {
    text: translate("lobby.savingFor", { name, amount: formatAmount(missing) }),
    note: translate("lobby.learnSkillNote"),
    place: PanelType.SKILL_LIBRARY,
    isFoughtFor: true,
  };
};

/** What would help most in the next battle. What can't be paid yet begins with the gifts that wait. */
export function nextHelp(lack: Lack): Goal | undefined {
  const cure = firstOf(CURES[lack]);
  if (cure) return cure;
  const aim = lack === "blows" ? savingGoal() : undefined;
  const gift = firstOf([chestGoal, featGoal]);
  if (gift) return aim ? { ...gift, note: aim.text } : gift;
  return firstOf([petGoal, () => aim, strengthGoal, anyRootGoal, skillGoal]);
}

const wayToNextRealm = (realm: RealmId): Goal => {
  const next = realm === MAX_OPEN_REALM ? undefined : nextRealm(realm);
  return next
    ? {
        text: translate("lobby.continueTraining"),
        note: translate("lobby.bossOpens", { realm: translate(`realms.${next}`) }),
      }
    : { text: translate("lobby.lastBoss", { realm: translate(`realms.${realm}`) }) };
};

/** Where the way leads, for whoever has nothing else to do. The way into battle names the nearest by itself. */
function wayOn(): Goal {
  const { clearedRealms, selectedRealm = "fanren" } = gameManager.playerData;
  const next = nextRealm(selectedRealm);
  if (next && isRealmPlayable(next, clearedRealms))
    return {
      text: translate("lobby.nextRealmOpen", { realm: translate(`realms.${next}`) }),
      note: translate(hasStrangers(next) ? "lobby.nextRealmNote" : "lobby.nextRealmWay"),
    };
  const piece = pieceInReach();
  if (piece) return piece;
  if (!clearedRealms.includes(selectedRealm)) return wayToNextRealm(selectedRealm);
  return stillOpen(selectedRealm)[1] ?? { text: translate("lobby.noFurtherRealm") };
}

/** Whoever has just lost wants what they lacked. */
export const nextGoal = (lack = defeatTracker.getLack()): Goal =>
  (lack && nextHelp(lack)) ?? firstOf(GOALS) ?? wayOn();

/** Why to go into battle now: the nearest thing that it can bring, unless the card names the same. */
export const reasonToFight = ({ text }: Goal): Goal | undefined =>
  stillOpen(gameManager.playerData.selectedRealm ?? "fanren").find((gain) => gain.text !== text);
