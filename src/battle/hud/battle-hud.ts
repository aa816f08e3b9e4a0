import type Phaser from "phaser";
import { hudRows, LAYER, REALM_LABEL } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { inOwnFrame } from "../../core/screen/own-frame";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { paintTexture } from "../../ui/paint-texture";
import { box } from "../../ui/shapes";
import type { BattleScene } from "../battle-scene";
import { BattleCounters } from "./battle-counters";
import { LowHpFrame } from "./low-hp-frame";
import { PauseButton } from "./pause-button";
import { BeastPointer, BossPointer } from "./pointers";
import { isLow, VitalBars } from "./vital-bars";

const WIDTH = GameConfig.GAME_WIDTH;
/** How dark the ground behind the bars is. */
const BAND = 0.5;
const FADE = { KEY: "hud_fade", HEIGHT: 20 };

/** Bars, clock, counters, the pause button and the pointers to boss and golden beast. */
export class BattleHud {
  private readonly layer: Phaser.GameObjects.Container;
  private readonly bars: VitalBars;
  private readonly counters: BattleCounters;
  private readonly pauseButton: PauseButton;
  private readonly lowHpFrame: LowHpFrame;
  private readonly bossPointer: BossPointer;
  private readonly beastPointer: BeastPointer;

  constructor(private readonly scene: BattleScene) {
    const rows = hudRows();
    // Behind the bars, so that it sets them off from the field instead of dimming them.
    const band = addFieldShape(scene, "pixel", 0, 0, WIDTH, 0x000000, BAND, rows.bandBottom).setOrigin(0, 0);
    // Where it ends it fades, so that no edge cuts a beast in two.
    paintTexture(scene, FADE.KEY, 2, FADE.HEIGHT, (pen) => {
      for (let y = 0; y < FADE.HEIGHT; y++)
        box(pen, 0, y, 2, 1, 0, 0x000000, BAND * (1 - (y + 0.5) / FADE.HEIGHT));
    });
    const fade = scene.add
      .image(0, rows.bandBottom, FADE.KEY)
      .setOrigin(0)
      .setDisplaySize(WIDTH, FADE.HEIGHT);
    this.bars = new VitalBars(scene);
    this.counters = new BattleCounters(scene);
    const realm = this.addRealm(rows.hp);
    this.layer = scene.add
      .container(0, 0, [band, fade, ...this.bars.parts, ...this.counters.parts, realm])
      .setDepth(LAYER.HUD);

    this.pauseButton = new PauseButton(scene);
    this.lowHpFrame = new LowHpFrame(scene);
    this.bossPointer = new BossPointer(scene);
    this.beastPointer = new BeastPointer(scene);
  }

  /** The realm's name on the HP bar, beside the wave. Long names have a short form. */
  private addRealm(y: number): Phaser.GameObjects.Text {
    const { scene } = this;
    const realm = addLabel(scene, REALM_LABEL.RIGHT, y, translate(`realms.${scene.currentRealm}`), {
      size: "XXS",
      color: colorToHex(UI_COLORS.THEME.PURPLE),
      ...outline(2),
    }).setOrigin(1, 0.5);
    if (realm.width > REALM_LABEL.WIDTH) realm.setText(translate(`realmsShort.${scene.currentRealm}`));
    return realm;
  }

  /** The immortal who fights along, between the clock and the pause button. */
  showCompanion(name: string, color: number): void {
    const style = { size: "XS", bold: true, color: colorToHex(color), ...outline(2) } as const;
    inOwnFrame(this.scene, () => {
      const label = addLabel(this.scene, WIDTH - 45, hudRows().counters, name, style).setOrigin(1, 0.5);
      this.layer.add(fitText(label, 124));
    });
  }

  /** Shows the battle record as it is now. */
  update(): void {
    const battle = gameState.battleState;
    if (!battle) return;
    const { playerHp, playerMaxHp } = battle;
    this.bars.update(battle);
    this.counters.update(battle);
    this.lowHpFrame.update(playerHp > 0 && isLow(playerHp, playerMaxHp));
    this.scene.announcements.onHpShown(playerHp / playerMaxHp);
  }

  updateBossIndicator(): void {
    this.bossPointer.update();
  }

  updateGoldenBeastArrow(): void {
    this.beastPointer.update();
  }

  hideGoldenBeastArrow(): void {
    this.beastPointer.hide();
  }

  setPauseIcon(icon: "pause" | "play"): void {
    this.pauseButton.setIcon(icon);
  }

  /** The pause panel takes the place of everything but its button. */
  setVisible(isVisible: boolean): void {
    this.layer.setVisible(isVisible);
  }

  destroy(): void {
    this.layer.destroy();
    this.pauseButton.destroy();
    this.lowHpFrame.destroy();
    this.bossPointer.destroy();
    this.beastPointer.destroy();
  }
}
