/*
 * Lists the simulator's bosses as cards, one below the other, and starts the simulator scene with
 * the chosen one. Each card takes its name and colours from SIMULATOR_BOSSES, while its hit points
 * and number of skills are looked up in the boss catalogue. A button at the bottom leads back to
 * the lobby.
 */
import Phaser from "phaser";
import { getBossForRealm } from "../../bosses/boss-catalogue";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { colorToHex } from "../../core/screen/theme";
import { Button } from "../../ui/button";
import { addLabel } from "../../ui/label";
import { onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { SIMULATOR_BOSSES, type SimulatorBoss, type SimulatorData } from "./simulator-bosses";

const log = GameLogger.create("BossSimulator");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/**
 * STEP runs from centre to centre, so cards 90 high stand 30 apart.
 */
const CARD = { WIDTH: 320, HEIGHT: 90, STEP: 120 };
const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;

/** Which of the fallen masters to try. For developers: its words are theirs. */
export class BossSimulatorMenuScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.BOSS_SIMULATOR_MENU);
  }

  create(): void {
    this.cameras.main.setBackgroundColor(0x0a0a14);
    const middle = WIDTH / 2;
    addLabel(this, middle, 0.1 * HEIGHT, "🧪 BOSS 戰鬥模擬器", { size: 32, color: "#FFD700", bold: true });
    addLabel(this, middle, 0.1 * HEIGHT + 40, "選擇要測試的 BOSS", { size: 16, color: "#AAAAAA" });
    SIMULATOR_BOSSES.forEach((entry, index) => {
      this.createBossButton(middle, 0.3 * HEIGHT + CARD.STEP * index, entry);
    });
    this.createBackButton(middle, HEIGHT - 80);
  }

  private createBossButton(x: number, y: number, entry: SimulatorBoss): void {
    const { label, subtitle, color, immortalId, classKey } = entry;
    // Both looks of a card share place and size and differ in fill and border only.
    const card = (fill: number, fillAlpha: number, line: number, lineAlpha: number) =>
      RoundedRectTextureCache(this, CARD.WIDTH, CARD.HEIGHT, 12, fill, fillAlpha, color, line, lineAlpha)
        .setOrigin(0.5)
        .setPosition(x, y);
    card(0x1a1a2a, 0.9, 2, 0.8);
    // Lies over the plain card and is only shown or hidden, so hovering needs no new drawing. Both
    // are made before the words, which come to lie on top.
    const lit = card(0x2a2a3a, 0.95, 3, 1).setVisible(false);

    // The card's left edge plus a margin of 20: for x = 400 that is 400 - 160 + 20 = 260.
    const left = x - CARD.WIDTH / 2 + 20;
    const line = (offset: number, text: string, size: number, ink: string, bold = false) =>
      addLabel(this, left, y + offset, text, { size, color: ink, bold }).setOrigin(0, 0);
    const title = line(-25, label, 22, colorToHex(color), true);
    line(0, subtitle, 14, "#CCCCCC");
    const { hp, skills } = this.describeBoss(immortalId);
    line(20, `HP ${hp} / 技能 ${skills} 招 / 100 秒`, 12, "#888888");

    const light = (isLit: boolean) => {
      lit.setVisible(isLit);
      title.setScale(isLit ? 1.05 : 1);
    };
    // One zone over the whole card takes the pointer, so that moving from the background onto a
    // word doesn't end the hover.
    const hitArea = this.add.zone(x, y, CARD.WIDTH, CARD.HEIGHT).setInteractive({ useHandCursor: true });
    hitArea.on(GAMEOBJECT_POINTER_OVER, () => light(true)).on(GAMEOBJECT_POINTER_OUT, () => light(false));
    onClick(hitArea, () => {
      log.info("選擇:", classKey, immortalId);
      this.scene.start(SCENE_KEYS.BOSS_SIMULATOR, {
        bossClass: classKey,
        immortalId,
      } satisfies SimulatorData);
    });
  }

  private describeBoss(immortalId: string): { hp: number; skills: number } {
    try {
      // The same realm as the simulator scene uses, so that the card shows the numbers of the boss
      // that will be fought.
      const boss = getBossForRealm("lianqi", immortalId);
      return { hp: boss?.hp ?? 0, skills: boss?.skills.length ?? 0 };
    } catch (error) {
      log.warn("BOSS 配置失敗:", immortalId, error);
      // A boss that can't be looked up shows zeros, and the other cards are still built.
      return { hp: 0, skills: 0 };
    }
  }

  private createBackButton(x: number, y: number): void {
    new Button(this, {
      x,
      y,
      width: 180,
      height: 48,
      text: "← 返回大廳",
      textColor: 0xffffff,
      bgColor: 0x333344,
      borderColor: 0x666688,
      onClick: () => this.scene.start(SCENE_KEYS.LOBBY),
    });
  }
}
