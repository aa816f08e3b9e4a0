import type { RealmId } from "../core/config";
import { getDataText, getDataTextList, translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { gameManager } from "../core/state/game-manager";
import { findImmortal, STARTER_IDS } from "../immortals/immortal-catalogue";
import { immortalText } from "../immortals/immortal-words";
import { getKnownName } from "../immortals/shown-name";
import type {
  BossConfig,
  BossDialogueRecord,
  BossId,
  BossRecord,
  BossSkill,
  FallenClass,
} from "./boss-types";
import { FALLEN_DIALOGUES, FALLEN_LOOKS } from "./catalogue/fallen-boss-catalogue";
import { FOG_DEMON_BOSS } from "./catalogue/fog-demon-catalogue";
import { FOX_DEMON_BOSS } from "./catalogue/fox-demon-catalogue";

const log = GameLogger.create("BossConfig");
const FALLEN_PREFIX = "lianqi_boss_";

/** How the files of its aura, body and eyes begin. */
export const BOSS_PICTURES: Readonly<Record<BossId, string>> = {
  fox_demon_baiji: "baiji",
  fog_demon_wuyin: "wuyin",
  lianqi_boss_su_wangji: "fallen_sword",
  lianqi_boss_lian_wujin: "fallen_magic",
  lianqi_boss_shi_gang: "fallen_body",
};

/** A record that may bring words of its own, as a fallen master does. */
type NamedRecord = BossRecord & Partial<Pick<BossConfig, "name" | "title" | "backstory">>;

/** The realm's boss, made anew with each call, or none: then the enemy list's own boss comes. */
export function getBossForRealm(realm: RealmId, firstImmortalId?: string | null): BossConfig | null {
  if (realm === "fanren") return localizeBoss(FOX_DEMON_BOSS);
  if (realm !== "lianqi") return null;
  const master = firstImmortalId || gameManager.playerData.firstImmortalId;
  if (master) return localizeBoss(buildFallenBoss(master));
  log.warn("沒有第一位仙人，改用霧隱");
  return localizeBoss(FOG_DEMON_BOSS);
}

/** The player's first master, worn by the fog demon. Whoever can't fall leaves the demon itself. */
function buildFallenBoss(immortalId: string): NamedRecord {
  const immortal = findImmortal(immortalId);
  if (!immortal) {
    log.warn("找不到仙人，改用霧隱:", immortalId);
    return FOG_DEMON_BOSS;
  }
  if (!STARTER_IDS.includes(immortalId) || immortal.realm !== "fanren") {
    log.error("不能墮落的仙人，改用霧隱:", immortalId);
    return FOG_DEMON_BOSS;
  }
  return {
    ...FOG_DEMON_BOSS,
    ...FALLEN_LOOKS[immortal.class as FallenClass],
    id: `${FALLEN_PREFIX}${immortalId}` as BossId,
    master: immortal.id,
    name: translate("boss.fallenName", { name: getKnownName(immortalId) }),
    // In English a title's article has no place behind "Possessed".
    title: translate("boss.fallenTitle", { title: immortalText(immortalId, "title").replace(/^The /, "") }),
    backstory: getDataText("bosses", FOG_DEMON_BOSS.id, "backstory"),
    dialogues: FALLEN_DIALOGUES,
    duelMode: false,
  };
}

/** A copy with its words in the player's language. */
function localizeBoss(record: NamedRecord): BossConfig {
  const { id } = record;
  const word = (field: "name" | "title" | "backstory") => getDataText("bosses", id, field) || record[field];
  const name = word("name") ?? id;
  const nameOf = (skillId: string) =>
    getDataText("bosses", id, `skills.${skillId}.name`) ||
    getDataText("bosses", "fallen_skills", `${skillId}.name`) ||
    skillId;
  return {
    ...record,
    name,
    title: word("title") ?? "",
    backstory: word("backstory") ?? "",
    skills: Object.entries(record.skills).map(
      ([skillId, skill]) => ({ ...skill, id: skillId, name: nameOf(skillId) }) as BossSkill,
    ),
    dialogues: record.dialogues.map((entry) => ({ ...entry, lines: linesOf(id, name, entry) })),
  };
}

function linesOf(id: string, name: string, { trigger, immortalId }: BossDialogueRecord): readonly string[] {
  const key = immortalId ? `immortal_${immortalId}` : trigger;
  const own = getDataTextList("bosses", id, `dialogues.${key}`);
  if (own.length > 0 || immortalId || !id.startsWith(FALLEN_PREFIX)) return own;
  return getDataTextList("bosses", "fallen_dialogues", trigger).map((line) => `【${name}】${line}`);
}
