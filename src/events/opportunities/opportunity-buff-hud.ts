import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { hudRows, LAYER } from "../../combat/layers";
import { isTaken } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import type { UiKey } from "../../core/locale";
import { BUFF_CARD, BuffCard } from "./buff-card";

const RIGHT = GameConfig.GAME_WIDTH - 5;

interface Buff {
  readonly id: string;
  readonly name: UiKey;
  readonly card: BuffCard;
  /** In the battle's own time, as is the bonus itself: a pause holds both. */
  readonly endsAt: number;
}

/** What the immortal's deeds lend for a while, with the seconds that are left, beside the immortal's name: nobody fights there. */
export class OpportunityBuffHUD {
  private readonly root: Phaser.GameObjects.Container;
  private buffs: readonly Buff[] = [];

  constructor(private readonly scene: BattleScene) {
    this.root = scene.add.container(RIGHT, hudRows().companion).setDepth(LAYER.HUD);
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
    const { WIDTH, HEIGHT } = BUFF_CARD;
    this.buffs.forEach(({ card, endsAt }, i) => {
      card.setY(i * HEIGHT).showTime(Math.ceil((endsAt - playTime) / 1000));
      const place = [RIGHT - WIDTH / 2, this.root.y + card.y, WIDTH, HEIGHT] as const;
      // A boss's coming is written there, too.
      card.setVisible(!scene.words.isWritten(...place) && !isTaken(...place));
    });
  }

  setVisible(isVisible: boolean): void {
    this.root.setVisible(isVisible);
  }

  destroy(): void {
    this.root.destroy();
  }
}
