import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { PublicSkillId } from "../../skill-types";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { showArea } from "./area-looks";
import { areaRadius, effectOf, strikeArea } from "./area-strike";
import { castEarthShield } from "./earth-shield";
import { throwFogBomb } from "./fog-bomb";
import { castFrostNova } from "./frost-nova";
import { castGravityWell } from "./gravity-well";
import { castIcePrison } from "./ice-prison";
import { castSkyFire } from "./sky-fire";

/** Those with a way of their own. */
const ROUTINES: Partial<Record<PublicSkillId, CastRoutine>> = {
  fog_bomb: throwFogBomb,
  sky_fire: castSkyFire,
  frost_nova: castFrostNova,
  earth_shield: castEarthShield,
  lianqi_gravity_well: castGravityWell,
  lianqi_ice_prison: castIcePrison,
};

/** The skill's reach beyond which it looks for the thick of the enemies. */
const AT_HOME = 100;

/** Strikes the thick of the enemies at once, or around the player where there is none. */
const castCircle: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { range } = skill.config;
  const radius = areaRadius(skill);
  const middle = range > AT_HOME ? kit.damage.findDensestPoint(enemies, x, y, range) : undefined;
  const centre = middle ?? { x, y };
  const struck = strikeArea(kit, enemies, centre.x, centre.y, radius, damage, effectOf(kit, skill));
  if (struck.length === 0) return false;
  showArea(kit, skill, centre.x, centre.y, radius);
  kit.core.scene.shakeView(100, 0.003);
  return true;
};

/** The public skills that take a whole place. */
export class SkillAreaHandler implements CasterKit {
  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {}

  useAreaSkill(cast: Cast): boolean {
    return (ROUTINES[cast.skill.config.id] ?? castCircle)(this, cast);
  }
}
