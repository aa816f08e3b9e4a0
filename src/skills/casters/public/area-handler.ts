import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { PublicSkillId } from "../../skill-types";
import type { Cast, CasterKit, CastRoutine } from "../cast";
import { castEarthShield } from "./earth-shield";
import { castFireRain } from "./fire-rain";
import { throwFogBomb } from "./fog-bomb";
import { castFrostNova } from "./frost-nova";
import { castGravityWell } from "./gravity-well";
import { castIcePrison } from "./ice-prison";
import { castSkyFire } from "./sky-fire";

const ROUTINES: Partial<Record<PublicSkillId, CastRoutine>> = {
  fire_rain: castFireRain,
  fog_bomb: throwFogBomb,
  sky_fire: castSkyFire,
  frost_nova: castFrostNova,
  earth_shield: castEarthShield,
  lianqi_gravity_well: castGravityWell,
  lianqi_ice_prison: castIcePrison,
};

/** The public skills that take a whole place. */
export class SkillAreaHandler implements CasterKit {
  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {}

  useAreaSkill(cast: Cast): boolean {
    return ROUTINES[cast.skill.config.id]?.(this, cast) ?? false;
  }
}
