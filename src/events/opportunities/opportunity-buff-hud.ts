import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import type { UiKey } from "../../core/locale";
import { BUFF_CARD, BuffCard } from "./buff-card";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const RIGHT = WIDTH - 12;
const BOTTOM = HEIGHT - 110;
const STEP = 30;

interface OpportunityBuffEntry {
  readonly id: string;
  readonly name: UiKey;
  readonly card: BuffCard;
  /** In the battle's own time, as is the bonus itself: a pause holds both. */
  readonly endsAt: number;
}

/** What the immortal's deeds lend for a while, with the seconds that are left, above the skills. */
export class OpportunityBuffHUD {
  private readonly root: Phaser.GameObjects.Container;
  private buffs: readonly OpportunityBuffEntry[] = [];

  constructor(private readonly scene: BattleScene) {
    this.root = scene.add.container(RIGHT, BOTTOM).setDepth(LAYER.HUD);
  }

  /** For an id that is there already only the end moves. */
  addBuff(id: string, name: UiKey, color: number, durationMs: number): void {
    const endsAt = this.scene.clock.playTime + durationMs;
    if (this.buffs.some((buff) => buff.id === id)) {
      this.buffs = this.buffs.map((buff) => (buff.id === id ? { ...buff, endsAt } : buff));
      return;
    }
    const card = new BuffCard(this.scene, name, color);
    this.root.add(card);
    this.buffs = [...this.buffs, { id, name, card, endsAt }];
  }

  /** Before its time. */
  removeBuff(id: string): void {
    for (const buff of this.buffs) if (buff.id === id) buff.card.destroy();
    this.buffs = this.buffs.filter((buff) => buff.id !== id);
  }

  getActiveBuffNameKeys(): readonly UiKey[] {
    return this.buffs.map(({ name }) => name);
  }

  update(): void {
    const { scene, buffs } = this;
    if (buffs.length === 0) return;
    const { playTime } = scene.clock;
    this.buffs = buffs.filter(({ endsAt }) => endsAt > playTime);
    for (const { card, endsAt } of buffs) if (endsAt <= playTime) card.destroy();
    // Many skills take several rows.
    this.root.setY(Math.min(BOTTOM, scene.skillCDBar.top - (STEP - BUFF_CARD.HEIGHT)));
    this.buffs.forEach(({ card, endsAt }, i) => {
      card.setY(-BUFF_CARD.HEIGHT - i * STEP).showTime(Math.ceil((endsAt - playTime) / 1000));
      const middle = this.root.y + card.y + BUFF_CARD.HEIGHT / 2;
      card.setVisible(scene.words.isFree(RIGHT - card.width / 2, middle, card.width, BUFF_CARD.HEIGHT));
    });
  }

  setVisible(isVisible: boolean): void {
    this.root.setVisible(isVisible);
  }

  destroy(): void {
    this.root.destroy();
  }
}
