import type { BattleScene } from "../battle/battle-scene";
import type { Player } from "../battle/player/player";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";
import { getSkillConfig, isPublicSkillId } from "./catalogue/skill-lookup";
import { SkillSelectionManager } from "./choice/level-up-offers";
import { SkillDamageEngine } from "./hits/skill-damage-engine";
import type { SkillDrawings } from "./looks/skill-drawings";
import type { SkillPopups } from "./looks/skill-popups";
import type { SkillVisualSystem } from "./looks/skill-visual-system";
import { SkillBonusManager } from "./passives/bonus-stats";
import { ComboEffect } from "./passives/combo-effect";
import { SkillSystemCore } from "./skill-system-core";
import type { SkillId, SkillInstance, SkillTarget } from "./skill-types";

/** Whatever is asked of it, it does nothing, and so does what it gives back. */
const silent = <T>(): T => new Proxy(() => {}, { get: () => silent(), apply: () => silent() }) as T;

export interface FakeTarget {
  id: string;
  worldX: number;
  worldY: number;
  isAlive: boolean;
  hp: number;
  /** What each hit took. */
  hits: number[];
}

/** An enemy that only counts its hits. */
export function createTarget(id: string, worldX = 0, worldY = 0, hp = 1000): FakeTarget & SkillTarget {
  const target = {
    id,
    worldX,
    worldY,
    hp,
    isAlive: true,
    frozen: false,
    hits: [] as number[],
    // Hits are only noted: hp and isAlive stay as they are, and a test that needs a death sets
    // them itself.
    takeDamage: (amount: number) => target.hits.push(amount),
    setHitFeedbackSystem() {},
    applyFreeze: () => {
      target.frozen = true;
    },
    applySlow() {},
    applyPoison() {},
    applyStun() {},
  };
  return target as unknown as FakeTarget & SkillTarget;
}

/** Stands for a boss: it can't be stunned, and by that skills tell one from an enemy. */
export function createBossTarget(worldX = 0, worldY = 0): FakeTarget & SkillTarget {
  const boss = createTarget("boss", worldX, worldY);
  Reflect.deleteProperty(boss, "applyStun");
  return boss;
}

/** A battle without a screen: the rules of skills over plain data, and a clock that tests move. */
export function startSkillBattle(realm: "fanren" | "lianqi" = "fanren") {
  // Player data is module-wide, so it is emptied first, before the new battle starts from it.
  gameManager.replacePlayerData({});
  gameState.startBattle(realm);
  const clock = { playTime: 0 };
  const timers = new Set<{ at: number; call: () => void; destroy: () => void }>();
  const delayedCall = (delay: number, call: () => void) => {
    // Due times are absolute on the battle's clock, so a timer booked inside a callback counts
    // from that callback's moment.
    const timer = { at: clock.playTime + delay, call, destroy: () => timers.delete(timer) };
    timers.add(timer);
    return timer;
  };
  const addEvent = ({ delay, callback }: { delay: number; callback: () => void }) => {
    let next: ReturnType<typeof delayedCall>;
    const again = () => {
      next = delayedCall(delay, () => {
        // The next round is booked before the callback runs, so a callback that removes its own
        // event cancels that round. The other way about, the event would be booked again after its
        // removal.
        again();
        callback();
      });
    };
    again();
    // Looks up next at the time of the call, as each round puts a new timer there.
    const remove = () => next.destroy();
    return { elapsed: 0, remove, destroy: remove };
  };
  const scene = { clock, time: { delayedCall, addEvent }, shakeView() {} } as unknown as BattleScene;
  const protections: string[] = [];
  const player = {
    worldX: 0,
    worldY: 0,
    velocityX: 0,
    velocityY: 0,
    setImmortalAura() {},
    setBodyScale() {},
    addInvulnerability: (reason: string) => protections.push(reason),
  };
  const core = new SkillSystemCore(scene, player as unknown as Player);
  core.popups = silent<SkillPopups>();
  core.drawings = silent<SkillDrawings>();
  core.skillVisuals = silent<SkillVisualSystem>();
  core.hitFeedback = silent<HitFeedbackSystem>();
  core.comboEffects = new ComboEffect(core, () => {});
  const bonus = new SkillBonusManager(core);
  // The stats have to be set up before own applies the first passive to them.
  bonus.initBonusStats();
  const damage = new SkillDamageEngine(core, bonus);
  const selection = new SkillSelectionManager(core, bonus);

  return {
    core,
    bonus,
    damage,
    selection,
    player,
    protections,
    own(id: SkillId, level = 1, isEvolved = false): SkillInstance {
      const skill = { config: getSkillConfig(id), level, currentCooldown: 0, isEvolved };
      // Public and learned skills live in separate maps, and the rules look in just one of them
      // for a given skill.
      const skills: Map<string, SkillInstance> = isPublicSkillId(id) ? core.publicSkills : core.learnedSkills;
      skills.set(id, skill);
      // The passive is applied for the level given here. Setting skill.level later changes what is
      // read from the instance, but doesn't apply the passive again.
      bonus.applyPassiveEffect(skill.config, level);
      return skill;
    },
    /** Lets the battle's clock run. */
    advance(ms: number): void {
      const end = clock.playTime + ms;
      for (;;) {
        // Picked anew each round, because a call may add or cancel timers. Those due at the same
        // time run in the order they were booked.
        const next = [...timers].filter(({ at }) => at <= end).sort((a, b) => a.at - b.at)[0];
        if (!next) break;
        timers.delete(next);
        // The clock stands at the timer's own time during its call, so repeats keep their pace: an
        // event every 16 ms runs 62 times in 1000 ms. A repeating delay must be above zero, or
        // this loop wouldn't end.
        clock.playTime = next.at;
        next.call();
      }
      clock.playTime = end;
    },
  };
}
