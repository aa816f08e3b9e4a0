import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { Player } from "../battle/player/player";
import type { BossEnemy } from "../bosses/boss-enemy";
import type { BonusStat, EquipmentBonusTotals } from "../combat/stats";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import type { SkillDrawings } from "./looks/skill-drawings";
import type { SkillPopups } from "./looks/skill-popups";
import type { SkillVisualSystem } from "./looks/skill-visual-system";
import type { ComboEffect } from "./passives/combo-effect";
import type {
  ActiveCombo,
  ImmortalSkillId,
  ImmortalSkillInstance,
  PublicSkillId,
  PublicSkillInstance,
  SkillComboId,
  SkillTimer,
} from "./skill-types";

/** What all who work on a battle's skills share. The parts read and write it directly; nobody copies it. */
export class SkillSystemCore {
  visualEffects: VisualEffectsSystem | undefined;
  skillVisuals!: SkillVisualSystem;
  hitFeedback!: HitFeedbackSystem;
  comboEffects!: ComboEffect;
  /** Short pictures, redrawn each frame on shared layers: flashes, rings, rays. */
  drawings!: SkillDrawings;
  /** The small words that rise when a skill does something. */
  popups!: SkillPopups;

  /** Both in the order in which the skills were learned. */
  readonly learnedSkills = new Map<ImmortalSkillId, ImmortalSkillInstance>();
  readonly publicSkills = new Map<PublicSkillId, PublicSkillInstance>();
  readonly activeCombos: ActiveCombo[] = [];
  /** Without equipment. Change it by `addBonusStat`, so that every change can be undone exactly. */
  readonly bonusStats = new Map<BonusStat, number>();
  /** How much of them will be taken back. */
  readonly lentStats = new Map<BonusStat, number>();
  equipmentBonuses: EquipmentBonusTotals = {};
  /** The talent of the summoned immortal, and whose it is. */
  activeImmortalPassiveId: string | null = null;
  appliedImmortalId: string | null = null;

  /** As of the last frame: the world point in the screen's upper left corner, the living enemies, the boss. */
  cameraX = 0;
  cameraY = 0;
  enemies: readonly Enemy[] = [];
  boss: BossEnemy | null = null;
  isFrozen = false;
  /** When the field last lit up, by the battle's clock. */
  flashedAt = Number.NEGATIVE_INFINITY;

  /** While the vajra body lasts. */
  jingangBianActive = false;
  bailianStacks = 0;
  /** The body grows with each blow that has tempered it. */
  get temperedScale(): number {
    return 1 + 0.02 * this.bailianStacks;
  }

  /** Ended with the battle, whatever they were to do. */
  readonly pendingTimers = new Set<SkillTimer>();

  constructor(
    readonly scene: BattleScene,
    readonly player: Player,
  ) {}

  /** By the scene's clock: it waits while play is held, and a battle that ends calls it off. */
  scheduleTimer(delayMs: number, callback: () => void): SkillTimer {
    const timer = this.scene.time.delayedCall(delayMs, () => {
      this.pendingTimers.delete(timer);
      callback();
    });
    this.pendingTimers.add(timer);
    return timer;
  }

  hasCombo(id: SkillComboId): boolean {
    return this.activeCombos.some(({ combo }) => combo.id === id);
  }
}
