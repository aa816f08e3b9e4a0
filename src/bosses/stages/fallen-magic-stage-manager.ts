/*
 * Lays burning ground after certain skills of the boss, and lets four springs around his starting
 * place put it out. The list of fires is the shared state: a cast adds to it, a spring puts out up
 * to three of those nearest to the player, and update() drops what is out and shows how much of
 * the arena burns. Whenever the list changes, the outlines of all the fires are worked out again.
 */
import { keepOnField } from "../../combat/field";
import { GameEvents } from "../../core/bus/game-events";
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { openArcs } from "../field/open-arcs";
import { FireReadout } from "./fire-readout";
import { FIRES, type FireLaying, fireCoverage, placeFires } from "./fire-rules";
import { FireZone } from "./fire-zone";
import { IceSpring } from "./ice-spring";
import { BossStageManager } from "./stage-manager";

const MOST_FIRES = 12;
const LIFE_MS = 8000;
const LONG_LIFE_MS = 12000;
/** From the master's place to each spring, along both axes. */
const SPRING_DISTANCE = 320;
const FIRES_PER_SPRING = 3;

/** Where the fire master has struck, the ground goes on burning. Whoever frees a spring puts out what is nearest. */
export class FallenMagicStageManager extends BossStageManager {
  private fires: readonly FireZone[] = [];
  private areFiresLasting = false;
  /**
   * Field initializers run after super() has returned, so this.scene is already there.
   */
  private readonly readout = new FireReadout(this.scene);

  constructor(boss: BossEnemy) {
    super(boss);
    const { worldX, worldY, field } = boss;
    for (const right of [-1, 1])
      for (const down of [-1, 1]) {
        const { x, y } = keepOnField({
          x: worldX + right * SPRING_DISTANCE,
          y: worldY + down * SPRING_DISTANCE,
        });
        field.add(new IceSpring(boss, x, y, () => this.extinguishNearestFires()));
      }
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      const fires = FIRES[skillId];
      if (fires) this.layFires(fires);
    });
    this.listeners.on(GameEvents.BOSS_PHASE_CHANGE, ({ newPhase }) => {
      // Counts for fires lit from now on; those that already burn keep the life they were given.
      if (newPhase === 3) this.areFiresLasting = true;
    });
  }

  private layFires(laying: FireLaying): void {
    const { worldX, worldY } = laying.around === "boss" ? this.boss : this.scene.player;
    for (const { x, y } of placeFires(laying, random)) this.lightFire(worldX + x, worldY + y, laying.radius);
  }

  private lightFire(x: number, y: number, radius: number): void {
    const { boss, fires } = this;
    // What goes beyond the limit is simply not lit: with 10 burning, a skill that lays 5 adds 2.
    if (fires.length >= MOST_FIRES) return;
    const lifeMs = this.areFiresLasting ? LONG_LIFE_MS : LIFE_MS;
    this.keep([...fires, boss.field.add(new FireZone(boss, x, y, radius, lifeMs))]);
  }

  /**
   * Has to be the way the list is changed. A fire that comes or goes also alters which parts of
   * its neighbours' rims are open, so each gets its edge anew.
   */
  private keep(fires: readonly FireZone[]): void {
    this.fires = fires;
    for (const fire of fires)
      fire.edge = openArcs(
        fire,
        fires.filter((other) => other !== fire),
      );
  }

  private extinguishNearestFires(): boolean {
    const { worldX, worldY } = this.scene.player;
    // The square of the distance is enough to sort by.
    const distance = ({ x, y }: FireZone) => (x - worldX) ** 2 + (y - worldY) ** 2;
    // filter() makes a new array, so the sorting below doesn't touch this.fires.
    const burning = this.fires.filter(({ isOut }) => !isOut);
    for (const fire of burning.sort((a, b) => distance(a) - distance(b)).slice(0, FIRES_PER_SPRING))
      fire.extinguish();
    // Tells the spring whether there was anything to put out.
    return burning.length > 0;
  }

  override update(): void {
    // onBossDeath() destroys the readout, so nothing may be written to it after that.
    if (!this.boss.isAlive) return;
    if (this.fires.some(({ isOut }) => isOut)) this.keep(this.fires.filter(({ isOut }) => !isOut));
    // Overlaps count twice, as only radii are summed: one fire of 70 makes 4900 / 250000, shown as
    // 2 percent.
    this.readout.show(fireCoverage(this.fires));
  }

  override onBossDeath(): void {
    this.readout.destroy();
  }

  override destroy(): void {
    super.destroy();
    this.readout.destroy();
  }
}
