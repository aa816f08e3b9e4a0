import { keepOnField } from "../../combat/field";
import { GameEvents } from "../../core/bus/game-events";
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { openArcs } from "../field/open-arcs";
import { FireReadout } from "./fire-readout";
import { FIRES, type FireLaying, fireCoverage, placeFires } from "./fire-rules";
import { FireZone } from "./fire-zone";
import { IceSpring } from "./ice-spring";
import { PropGuide } from "./prop-guide";
import { PropSign } from "./prop-sign";
import { BossStageManager } from "./stage-manager";

const MOST_FIRES = 12;
const LIFE_MS = 8000;
const LONG_LIFE_MS = 12000;
/** From the master's place to each spring, along both axes. */
const SPRING_DISTANCE = 320;
const FIRES_PER_SPRING = 3;
const HINT_COLOR = 0xffaa44;
const ARROW_COLOR = 0x66ccff;

/** Where the fire master has struck, the ground goes on burning. Whoever frees a spring puts out what is nearest. */
export class FallenMagicStageManager extends BossStageManager {
  private fires: readonly FireZone[] = [];
  private areFiresLasting = false;
  private readonly springs: readonly IceSpring[];
  private readonly guide: PropGuide;
  private readonly sign: PropSign;
  /** For whoever stands at a spring before anything burns: if it breaks now, it is lost. */
  private readonly savingSign: PropSign;
  private hasPutOut = false;
  private readonly readout = new FireReadout(this.scene);

  constructor(boss: BossEnemy) {
    super(boss);
    const { worldX, worldY, field } = boss;
    this.springs = [-1, 1].flatMap((right) =>
      [-1, 1].map((down) => {
        const { x, y } = keepOnField({
          x: worldX + right * SPRING_DISTANCE,
          y: worldY + down * SPRING_DISTANCE,
        });
        return field.add(new IceSpring(boss, x, y, () => this.extinguishNearestFires()));
      }),
    );
    this.guide = new PropGuide(boss, this.springs, ARROW_COLOR);
    this.sign = new PropSign(boss, "boss.stage.crystal_stand_hint");
    this.savingSign = new PropSign(boss, "boss.stage.crystal_save_hint");
    this.explainFirst(["boss.stage.crystal_hint"], HINT_COLOR, () => this.fires.length === 0);
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      const fires = FIRES[skillId];
      if (fires) this.layFires(fires);
    });
    this.listeners.on(GameEvents.BOSS_PHASE_CHANGE, ({ newPhase }) => {
      if (newPhase === 3) this.areFiresLasting = true;
    });
  }

  private layFires(laying: FireLaying): void {
    const { worldX, worldY } = laying.around === "boss" ? this.boss : this.scene.player;
    for (const { x, y } of placeFires(laying, random)) this.lightFire(worldX + x, worldY + y, laying.radius);
    const mayHelp = () => !this.hasPutOut && this.springs.some(({ isBroken }) => !isBroken);
    this.explain("boss.stage.magic_hint", HINT_COLOR, mayHelp);
  }

  private lightFire(x: number, y: number, radius: number): void {
    const { boss, fires } = this;
    if (fires.length >= MOST_FIRES) return;
    const lifeMs = this.areFiresLasting ? LONG_LIFE_MS : LIFE_MS;
    this.keep([...fires, boss.field.add(new FireZone(boss, x, y, radius, lifeMs))]);
  }

  private keep(fires: readonly FireZone[]): void {
    this.fires = fires;
    for (const fire of fires)
      fire.edge = openArcs(
        fire,
        fires.filter((other) => other !== fire),
      );
  }

  private extinguishNearestFires(): readonly FireZone[] {
    const { worldX, worldY } = this.scene.player;
    const distance = ({ x, y }: FireZone) => (x - worldX) ** 2 + (y - worldY) ** 2;
    const nearest = this.burning.sort((a, b) => distance(a) - distance(b)).slice(0, FIRES_PER_SPRING);
    this.hasPutOut ||= nearest.length > 0;
    for (const fire of nearest) fire.extinguish();
    return nearest;
  }

  private get burning(): FireZone[] {
    return this.fires.filter(({ isOut }) => !isOut);
  }

  override update(): void {
    if (!this.boss.isAlive) return;
    if (this.fires.some(({ isOut }) => isOut)) this.keep(this.burning);
    this.readout.show(fireCoverage(this.fires));
    const isBurning = this.fires.length > 0;
    const isNeedless = isBurning || this.hasPutOut;
    this.sign.showOver(isBurning && !this.hasPutOut ? this.springs : []);
    this.savingSign.showOver(isNeedless ? [] : this.springs.filter(({ holdsPlayer }) => holdsPlayer));
    // Nobody looks for water before something burns.
    if (isBurning) this.guide.update();
    else this.guide.hide();
  }

  override onBossDeath(): void {
    this.readout.destroy();
    this.guide.hide();
    this.sign.hide();
    this.savingSign.hide();
  }

  override destroy(): void {
    super.destroy();
    this.readout.destroy();
    this.guide.destroy();
    this.sign.destroy();
    this.savingSign.destroy();
  }
}
