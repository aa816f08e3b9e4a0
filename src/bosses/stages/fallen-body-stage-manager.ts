/*
 * Gives the boss a shell that is drawn as rocks circling him, and raises pillars whose breaking
 * damages that shell and shields the player. A cast of fallen_earth_crack may raise one pillar,
 * within limits on number and time. A broken pillar reports back through its callback, which takes
 * its share off the shell; how much is left then decides how many rocks are drawn.
 */
import { placeAround } from "../../combat/field";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { drawRock } from "../skills/fallen-body/earth";
import { BossStageManager } from "./stage-manager";
import { StonePillar } from "./stone-pillar";

const SHELL = { HP: 2000, REGROWN_HP: 1000, PLATES: 12 };
const PILLAR = { MOST: 3, GAP_MS: 15_000, NEAREST: 80, FARTHEST: 140, BURST: 500 };
/**
 * Sent as it is with each broken pillar. All of them share this one object, so whoever receives it
 * mustn't change it.
 */
const SHIELD = { value: 30, duration: 3000, source: "stone_pillar" };

/** The stone master wears a shell. What bursts it stands where he has split the ground. */
export class FallenBodyStageManager extends BossStageManager {
  private pillars: readonly StonePillar[] = [];
  /**
   * Infinitely long ago, so the first crack of the fight doesn't have to wait out the gap.
   */
  private lastPillarAt = Number.NEGATIVE_INFINITY;

  constructor(boss: BossEnemy) {
    super(boss);
    boss.enableShellMechanic(SHELL.HP, SHELL.REGROWN_HP);
    // Has no end of its own: update() keeps answering true, as the shell must be drawn for as long
    // as the field stands.
    boss.field.add({ update: () => true, draw: (sheets, x, y) => this.drawShell(sheets, x, y) });
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      if (skillId === "fallen_earth_crack") this.tryRaisePillar();
    });
    this.listeners.on(GameEvents.BOSS_SHELL_BROKEN, () => {
      this.scene.shakeView(400, 0.012);
      this.scene.cameras.main.flash(250, 255, 200, 100);
      this.scene.words.announce("shellBroken", translate("boss.stage.shell_broken"));
    });
  }

  private tryRaisePillar(): void {
    const { boss, scene } = this;
    // Broken ones leave the list before the count, or they would go on taking up the three places.
    this.pillars = this.pillars.filter(({ isBroken }) => !isBroken);
    const { playTime } = scene.clock;
    if (playTime - this.lastPillarAt < PILLAR.GAP_MS || this.pillars.length >= PILLAR.MOST) return;
    // Set only when a pillar does rise. A crack that comes too early, or while three stand,
    // doesn't start the 15 seconds anew.
    this.lastPillarAt = playTime;
    const middle = { x: (boss.worldX + scene.player.worldX) / 2, y: (boss.worldY + scene.player.worldY) / 2 };
    const { x, y } = placeAround(middle, PILLAR.NEAREST, PILLAR.FARTHEST);
    this.pillars = [
      ...this.pillars,
      boss.field.add(new StonePillar(boss, x, y, (pillar) => this.onShatter(pillar))),
    ];
  }

  private onShatter(pillar: StonePillar): void {
    this.scene.words.announce("pillarBroken", {
      title: translate("boss.stage.stone_pillar_break"),
      at: pillar,
    });
    // 500 is a quarter of the 2000 the shell begins with, and half of the 1000 it regrows to.
    this.boss.damageShell(PILLAR.BURST);
    eventBus.emit(GameEvents.SHIELD_CREATE, SHIELD);
  }

  /** As many plates as the shell has left. Without it his red core lies open. */
  private drawShell({ below, above, light }: BossSheets, x: number, y: number): void {
    const { boss } = this;
    const [atX, atY] = [x + boss.worldX, y + boss.worldY];
    const { radius } = boss.view;
    const time = this.scene.clock.playTime;
    // Rounded up, so one plate stays while anything is left of the shell: a ratio of 0.5 gives 6
    // plates, 0.01 still gives 1, and only 0 lays the core open.
    const plates = Math.ceil(SHELL.PLATES * boss.shellRatio);
    for (let k = 0; k < plates; k++) {
      // Divided by the full 12 and not by those that are left, so lost plates leave a gap in the
      // ring: 6 of them cover half of it. One turn takes 2π * 3000 ms, almost 19 seconds.
      const angle = (k / SHELL.PLATES) * 2 * Math.PI + time / 3000;
      const [dx, dy] = [Math.cos(angle) * radius, 0.45 * Math.sin(angle) * radius];
      // Those in front of him hide him, those behind him don't.
      drawRock(dy > 0 ? above : below, boss, atX + dx, atY + dy, 0.55 * radius, 1, 0.3 * Math.sin(angle));
    }
    if (plates > 0) return;
    const beat = 0.5 + 0.5 * Math.sin(time / 120);
    light.stamp("glow", atX, atY, radius * (1.5 + 0.3 * beat), 0xff3020, 0.9);
    above.stamp("disc", atX, atY, 16 + 4 * beat, 0xff4030);
    above.stamp("disc", atX, atY, 7 + 2 * beat, 0xffe0d0);
  }
}
