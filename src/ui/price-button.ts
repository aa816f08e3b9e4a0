import type Phaser from "phaser";
import { type Amount, formatAmount } from "./amount";
import { IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { addLabel } from "./label";
import { limitTouches } from "./limit-touches";
import { applyButtonPressFeedback, onClick, settleTap } from "./press";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { UIComponent, type UIComponentOptions } from "./ui-component";

export interface Cost extends Amount {
  /** As a player calls it: "靈石". */
  readonly name: string;
}

interface PriceButtonOptions extends UIComponentOptions {
  /** Asked whenever the button is drawn or pressed. */
  readonly costs: () => readonly Cost[];
  /** What is done for it: "購買". */
  readonly label?: string;
  /** False while it can't be had for any price. */
  readonly isOnOffer?: boolean;
  /** Pays and gives. Until a promise of it has settled, the button rests. */
  readonly buy: () => unknown;
}

const READY = { fill: 0x2f8f4e, border: 0x6fdc92, text: "#FFFFFF" };
const SHORT = { fill: 0x3a3a4c, border: 0x5c5c72, text: "#C8C8D4" };
const MISSING = "#FF9090";

/** What something costs, in icons and figures, and the way to have it. While it's grey it does nothing. */
export class PriceButton extends UIComponent {
  private readonly face: Phaser.GameObjects.Container;
  private isBusy = false;

  constructor(
    scene: Phaser.Scene,
    private readonly options: PriceButtonOptions,
  ) {
    super(scene, { width: 84, height: 36, ...options });
    this.face = scene.add.container(0, 0);
    const area = scene.add
      .zone(0, 0, this.width, Math.max(44, this.height))
      .setInteractive({ useHandCursor: true });
    this.container.add([this.face, area]);
    applyButtonPressFeedback(area, this.face);
    onClick(area, () => void this.deal());
    limitTouches(this.container, () => !this.isBusy && this.canBeHad);
    this.refresh();
  }

  private get canBeHad(): boolean {
    const { costs, isOnOffer = true } = this.options;
    return isOnOffer && costs().every(({ amount, owned }) => owned >= amount);
  }

  /** Draws it as things are by now. */
  refresh(): this {
    const { scene, width, height } = this;
    const { label, costs } = this.options;
    const { fill, border, text } = this.canBeHad ? READY : SHORT;
    this.face.removeAll(true);
    this.face.add(RoundedRectTextureCache(scene, width, height, 10, fill, 1, border, 1).setOrigin(0.5));

    const line = scene.add.container(0, 0);
    let x = 0;
    const put = (
      part: Phaser.GameObjects.Components.Transform & Phaser.GameObjects.GameObject,
      room: number,
    ) => {
      line.add(part);
      x += room;
    };
    const write = (words: string, color: string) => {
      const part = addLabel(scene, x, 0, words, { size: "BASE", bold: true, color }).setOrigin(0, 0.5);
      put(part, part.width + 6);
    };
    for (const { icon, color: tint, amount, owned } of costs()) {
      put(iconManager.createIcon(scene, icon, x + 8, 0, IconSize.SMALL, tint), 20);
      write(formatAmount(amount), owned < amount ? MISSING : text);
    }
    if (label) write(label, text);
    const scale = Math.min(1, (width - 12) / (x - 6));
    this.face.add(line.setScale(scale).setX((-(x - 6) * scale) / 2));
    return this;
  }

  private async deal(): Promise<void> {
    settleTap();
    this.isBusy = true;
    try {
      await this.options.buy();
    } finally {
      this.isBusy = false;
      if (this.container.active) this.refresh();
    }
  }
}
