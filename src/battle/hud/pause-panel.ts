/*
 * Builds the pause overlay anew on each `show` and destroys it on `close`, so it lists what the
 * player has at the moment of pausing. Whether `panel` is set is the open state, and a second
 * `show` or `close` in a row does nothing. Around the overlay the HUD and the words are hidden and
 * brought back. The gathered sections fill the space above three switches, which write their
 * settings at once, and below them one button toggles the pause while the other closes the panel
 * and ends the battle.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { TEXT_STYLES } from "../../core/screen/theme";
import { gameSettings } from "../../core/settings";
import { gameState, type PlayerFxIntensity } from "../../core/state/game-state";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import type { BattleScene } from "../battle-scene";
import { showRealmEvents } from "../realm-event-links";
import { hideWords } from "./hide-words";
import { gatherSections, layOutSections } from "./pause-sections";
import { addSwitch, type SwitchLook } from "./pause-switch";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const MIDDLE = WIDTH / 2;
const WHITE = "#FFFFFF";
/**
 * TOP is the middle of the first switch and STEP the way down to the next: the three rows lie 240,
 * 202 and 164 above the bottom of the screen, clear of the buttons at 80.
 */
const SWITCHES = { TOP: HEIGHT - 240, STEP: 38 };

const GREEN = { fill: 0x44aa44, border: 0x88dd88 };
const GREY = { fill: 0x666666, border: 0x888888 };
/**
 * Each entry names in `next` where a press leads, which makes a circle: strong, light, off, and
 * strong again. The `Record` demands an entry for each intensity, so a new one doesn't compile
 * until it has its colours and its place in the circle.
 */
const FX: Readonly<
  Record<PlayerFxIntensity, Omit<SwitchLook, "text"> & { key: UiKey; next: PlayerFxIntensity }>
> = {
  strong: { ...GREEN, key: "pause.fxStrong", next: "light" },
  light: { fill: 0xcc9933, border: 0xffcc55, key: "pause.fxLight", next: "off" },
  off: { ...GREY, key: "pause.fxOff", next: "strong" },
};

/** What this battle has brought so far, the sound, and the two ways on. */
export class PausePanel {
  private panel: Phaser.GameObjects.Container | undefined;
  /**
   * `show` puts in what `hideWords` returns, and `close` calls it to undo the hiding. The empty
   * function makes the field callable without a check.
   */
  private showWords = (): void => {};

  constructor(private readonly scene: BattleScene) {}

  get isOpen(): boolean {
    return this.panel !== undefined;
  }

  /** Only `scene.togglePause()` calls these two: it holds and frees the battle around them. */
  show(): void {
    // A second panel would overwrite the reference to the first, which nobody could then destroy.
    if (this.panel) return;
    const { scene } = this;
    const { TOP } = GameConfig.SAFE_AREA;
    this.showHud(false);
    this.showWords = hideWords(scene);
    const backdrop = addFieldShape(scene, "pixel", MIDDLE, HEIGHT / 2, WIDTH, 0x000000, 0.75, HEIGHT);
    const title = translate("pause.title");
    // The backdrop comes first and so lies beneath all that is added later. It is interactive to
    // catch the touches that would otherwise reach what lies under the panel.
    this.panel = scene.add
      .container(0, 0, [
        backdrop.setInteractive(),
        addLabel(scene, MIDDLE, TOP + 20, title, { size: "XL", bold: true, color: WHITE }),
      ])
      .setDepth(LAYER.PAUSE);
    this.addSections(this.panel, TOP + 60, SWITCHES.TOP - 22);
    this.addSwitches(this.panel);
    this.addButtons(this.panel);
  }

  close(): void {
    // Without a panel nothing has been hidden, so nothing may be brought back.
    if (!this.panel) return;
    this.panel.destroy();
    this.panel = undefined;
    this.showWords();
    this.showHud(true);
  }

  /** The panel takes the place of all that is written: both at once could be read by nobody. */
  private showHud(isVisible: boolean): void {
    const { hud, passiveBuffBar, waveManager, bossHPHUD } = this.scene;
    for (const part of [hud, passiveBuffBar, waveManager, bossHPHUD]) part.setVisible(isVisible);
    showRealmEvents(this.scene, isVisible);
  }

  private addSections(panel: Phaser.GameObjects.Container, top: number, bottom: number): void {
    const { scene } = this;
    const sections = gatherSections(scene);
    if (sections.length === 0) {
      panel.add(addLabel(scene, MIDDLE, top + 20, translate("pause.noSkills"), TEXT_STYLES.HINT));
      return;
    }
    // The places are reckoned beforehand from fixed line heights, so each label has to stay on one
    // line: a wrapped one would run into the next.
    for (const { text, y, color, kind } of layOutSections(sections, top, bottom)) {
      const isTitle = kind === "title";
      const label = addLabel(scene, MIDDLE, y, text, { size: isTitle ? "SM" : "XS", bold: isTitle, color });
      panel.add(fitText(label, WIDTH - 30));
    }
  }

  private addSwitches(panel: Phaser.GameObjects.Container): void {
    const { scene } = this;
    // Writes a row's name so that it ends 20 left of the middle, and returns the row's y, which
    // puts the switch beside it on the same height.
    const write = (row: number, text: string): number => {
      const y = SWITCHES.TOP + SWITCHES.STEP * row;
      panel.add(addLabel(scene, MIDDLE - 20, y, text, { size: "SM", color: WHITE }).setOrigin(1, 0.5));
      return y;
    };
    (["bgm", "sfx"] as const).forEach((sound, row) => {
      const key = `${sound}Enabled` as const;
      // A function and not a value: `addSwitch` asks for the look again after each press, and a
      // value read once would go on showing the old state.
      const isOn = () => gameSettings.current[key];
      const look = (): SwitchLook => (isOn() ? { ...GREEN, text: "ON" } : { ...GREY, text: "OFF" });
      const turn = () => gameSettings.set(key, !isOn());
      panel.add(addSwitch(scene, MIDDLE + 50, write(row, translate(`settings.${sound}`)), 60, look, turn));
    });
    const effects = () => FX[gameState.playerFxIntensity];
    const look = (): SwitchLook => ({ ...effects(), text: translate(effects().key) });
    const next = () => gameState.setPlayerFxIntensity(effects().next);
    panel.add(addSwitch(scene, MIDDLE + 50, write(2, translate("pause.fxIntensity")), 80, look, next));
  }

  private addButtons(panel: Phaser.GameObjects.Container): void {
    const { scene } = this;
    const place = { y: HEIGHT - 80, width: 130, height: 45, textColor: 0xffffff };
    const leave = new Button(scene, {
      ...place,
      x: MIDDLE - 85,
      text: translate("pause.returnLobby"),
      bgColor: 0x666666,
      borderColor: 0x888888,
      // This way doesn't go through `togglePause()`: it closes the panel itself, which brings the
      // HUD back, and only then ends the battle. The `false` makes it a defeat.
      onClick: () => {
        this.close();
        scene.endBattle(false);
      },
    });
    const resume = new Button(scene, {
      ...place,
      x: MIDDLE + 85,
      text: translate("pause.resume"),
      bold: true,
      bgColor: 0x44aa44,
      borderColor: 0x66cc66,
      onClick: () => scene.togglePause(),
    });
    panel.add([leave.container, resume.container]);
  }

  destroy(): void {
    // Unlike `close`, this brings back neither the HUD nor the words.
    this.panel?.destroy();
    this.panel = undefined;
  }
}
