import type Phaser from "phaser";
import { hudRows, LAYER, REALM_LABEL } from "../../combat/layers";
import { shineThrough } from "../../combat/shine-through";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { inOwnFrame } from "../../core/screen/own-frame";
import { colorToHex, readable, UI_COLORS } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { addPortrait } from "../../immortals/portrait";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { paintTexture } from "../../ui/paint-texture";
import { box } from "../../ui/shapes";
import type { BattleScene } from "../battle-scene";
import { BattleCounters } from "./battle-counters";
import { LowHpFrame } from "./low-hp-frame";
import { PauseButton } from "./pause-button";
import { BeastPointer, BossPointer, SpiritPointer } from "./pointers";
import { isLow, VitalBars } from "./vital-bars";

const WIDTH = GameConfig.GAME_WIDTH;
/** How dark the ground behind the bars is: whoever comes from there is seen. */
const BAND = 0.35;
/** In a boss's fight. */
const BAND_OVER_BOSS = 0.1;
const FADE = { KEY: "hud_fade", HEIGHT: 20 };
/** Before the immortal's name. */
const FACE = { SIDE: 18, GAP: 4 };

/** Bars, clock, counters, the pause button and the pointers to boss and golden beast. */
export class BattleHud {
  private readonly layer: Phaser.GameObjects.Container;
  private readonly bars: VitalBars;
  private readonly counters: BattleCounters;
  private readonly realm: Phaser.GameObjects.Text;
  private readonly pauseButton: PauseButton;
  private readonly lowHpFrame: LowHpFrame;
  private readonly band: Phaser.GameObjects.Image;
  private readonly fade: Phaser.GameObjects.Image;
  private companion: Phaser.GameObjects.Container | undefined;
  private readonly bossPointer: BossPointer;
  private readonly beastPointer: BeastPointer;
  private readonly spiritPointer: SpiritPointer;

  constructor(private readonly scene: BattleScene) {
    const rows = hudRows();
    // Behind the bars, so that it sets them off from the field instead of dimming them.
    this.band = addFieldShape(scene, "pixel", 0, 0, WIDTH, 0x000000, BAND, rows.bandBottom).setOrigin(0, 0);
    // Where it ends it fades, so that no edge cuts a beast in two.
    paintTexture(scene, FADE.KEY, 2, FADE.HEIGHT, (pen) => {
      for (let y = 0; y < FADE.HEIGHT; y++)
        box(pen, 0, y, 2, 1, 0, 0x000000, BAND * (1 - (y + 0.5) / FADE.HEIGHT));
    });
    this.fade = scene.add.image(0, rows.bandBottom, FADE.KEY).setOrigin(0).setDisplaySize(WIDTH, FADE.HEIGHT);
    this.bars = new VitalBars(scene);
    this.counters = new BattleCounters(scene);
    this.realm = this.addRealm(rows.counters);
    this.layer = scene.add
      .container(0, 0, [this.band, this.fade, ...this.bars.parts, ...this.counters.parts, this.realm])
      .setDepth(LAYER.HUD);

    this.pauseButton = new PauseButton(scene);
    this.lowHpFrame = new LowHpFrame(scene);
    this.bossPointer = new BossPointer(scene);
    this.beastPointer = new BeastPointer(scene);
    this.spiritPointer = new SpiritPointer(scene);
  }

  /** The realm's name, between the wave and the pause button. Long names have a short form. */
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

  /** The immortal who fights along has a row of its own, and a face: nobody takes the name for an enemy's. */
  showCompanion(id: ImmortalId, name: string, color: number): void {
    const style = { size: "XS", bold: true, color: colorToHex(readable(color)), ...outline(2) } as const;
    inOwnFrame(this.scene, () => {
      const label = fitText(addLabel(this.scene, FACE.SIDE / 2, 0, name, style), WIDTH - 60);
      const x = label.x - label.displayWidth / 2 - FACE.GAP - FACE.SIDE / 2;
      const face = addPortrait(this.scene, id, x, 0, FACE.SIDE);
      this.companion = this.scene.add.container(WIDTH / 2, hudRows().companion, [face, label]);
      this.layer.add(this.companion);
    });
  }

  /**
   * In a boss's fight all gives way that isn't about it. Whoever speaks by name has the immortal's row meanwhile.
   */
  giveWay(): void {
    const { band, companion, counters, fade, realm, scene } = this;
    const { words, bossEntranceUI, bossManager } = scene;
    const { isBossFight } = bossManager;
    shineThrough(band, isBossFight ? BAND_OVER_BOSS : BAND);
    shineThrough(fade, isBossFight ? BAND_OVER_BOSS / BAND : 1);
    const others = isBossFight ? 0 : 1;
    shineThrough(counters.kills, others);
    shineThrough(realm, others);
    if (!companion) return;
    shineThrough(companion, others);
    const { x, y } = companion;
    const isTaken = bossEntranceUI.isShowing || bossEntranceUI.isQuoting;
    companion.setVisible(!isTaken && !words.isWritten(x, y, WIDTH, 12));
  }

  /** Shows the battle record as it is now. */
  update(): void {
    const battle = gameState.battleState;
    if (!battle) return;
    const { playerHp, playerMaxHp } = battle;
    this.bars.update(battle);
    this.bars.showChoice(this.scene.skillChoice.isOwed);
    this.counters.update(battle);
    this.lowHpFrame.update(playerHp > 0 && isLow(playerHp, playerMaxHp));
    this.scene.announcements.onHpShown(playerHp / playerMaxHp);
  }

  outlineSpirit(isOutlined: boolean): void {
    this.bars.outlineSpirit(isOutlined);
  }

  updateBossIndicator(): void {
    this.bossPointer.update();
  }

  updateSpiritArrow(): void {
    this.spiritPointer.update();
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
    this.counters.destroy();
    this.layer.destroy();
    this.pauseButton.destroy();
    this.lowHpFrame.destroy();
    this.bossPointer.destroy();
    this.beastPointer.destroy();
    this.spiritPointer.destroy();
  }
}
