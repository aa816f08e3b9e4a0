/*
 * Builds the settings panel: a block of preferences, a block of account actions and two buttons at
 * the foot. Both blocks are lists of items that carry a label and a function for their control,
 * and `addRows` lays them out without knowing what the control is. The constructor stacks the
 * blocks from the top of the free room downwards. The actions lead on to the dialogs of the
 * neighbouring modules, while the language sheet is built here.
 */
import type Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { gameSettings } from "../../core/settings";
import { Button } from "../../ui/button";
import { DetailSheet } from "../../ui/detail-sheet";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { addLanguageRows, LANGUAGE_ROWS_HEIGHT } from "../../ui/language-rows";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { addSettingSlider, addSettingSwitch } from "../../ui/setting-controls";
import { openAbout } from "./about";
import { openBackup } from "./backup";
import { askToDeleteAccount } from "./delete-account";
import { takesFeedback, writeFeedback } from "./feedback";
import { askForRedeemCode } from "./redeem-code";

const { THEME } = UI_COLORS;
const ROW = 48;
const PADDING = 12;
const GAP = 10;
const FOOT = 54;

interface SettingItem {
  readonly label: UiKey;
  /** Puts the control at the row's right end. */
  readonly add: (end: number, y: number) => Phaser.GameObjects.Container;
}

/** How the game should behave, and what belongs to the account. */
class SettingsPanel extends ModalPanel {
  constructor(scene: Phaser.Scene) {
    // Without a feedback address `actions` leaves out one row, so the panel is lower by just that
    // row: 602 instead of 650. Both places ask `takesFeedback` and must agree.
    super(scene, {
      width: 360,
      height: 650 - (takesFeedback() ? 0 : ROW),
      title: translate("settings.panelTitle"),
      titleIcon: "settings",
    });
    let { y } = this.room;
    for (const rows of [this.preferences(), this.actions()]) {
      this.addRows(y + 4, rows);
      // Five rows take 240, and with the gap of 10 the second block starts 250 below the first.
      y += ROW * rows.length + GAP;
    }
    // Positions count from the panel's centre. At a height of 650 the foot buttons sit at 325 - 27
    // - 4 = 294.
    const foot = this.config.height / 2 - FOOT / 2 - 4;
    // The two buttons are 150 wide and centred 82 to either side, which leaves 14 between them.
    this.addFootButton(-82, foot, "settings.resetSettings", 0x4a4a62, () => gameSettings.reset());
    this.addFootButton(82, foot, "settings.about", THEME.PURPLE, () => openAbout(this));
  }

  private preferences(): SettingItem[] {
    const { scene } = this;
    // The key's type is taken from the control itself, so only settings that a switch accepts will
    // compile.
    const flag = (label: UiKey, key: Parameters<typeof addSettingSwitch>[1]): SettingItem => ({
      label,
      add: (end, y) => addSettingSwitch(scene, key, { x: end - 24, y }),
    });
    const volume = (label: UiKey, key: Parameters<typeof addSettingSlider>[1]): SettingItem => ({
      label,
      add: (end, y) => addSettingSlider(scene, key, { x: end - 80, y, width: 170 }),
    });
    return [
      flag("settings.bgm", "bgmEnabled"),
      flag("settings.sfx", "sfxEnabled"),
      volume("settings.bgmVolume", "bgmVolume"),
      volume("settings.sfxVolume", "sfxVolume"),
      flag("settings.vibration", "vibration"),
    ];
  }

  private actions(): SettingItem[] {
    const { scene } = this;
    const row = (label: UiKey, act: () => void, bgColor: number = THEME.PURPLE): SettingItem => ({
      label,
      // Centred 40 before the row's end, a button of width 80 closes flush with it.
      add: (end, y) =>
        new Button(scene, {
          x: end - 40,
          y,
          width: 80,
          height: 30,
          text: translate("settings.execute"),
          fontSize: 14,
          textColor: 0xffffff,
          bgColor,
          borderWidth: 0,
          onClick: act,
        }).container,
    });
    return [
      row("settings.language", () => this.chooseLanguage()),
      row("settings.saveBackup", () => openBackup(this)),
      row("settings.redeemCode", () => askForRedeemCode(scene)),
      ...(takesFeedback() ? [row("settings.feedback", writeFeedback)] : []),
      row("settings.deleteAccount", () => askToDeleteAccount(scene), 0x9c3535),
    ];
  }

  private addRows(top: number, rows: readonly SettingItem[]): void {
    const { scene, room } = this;
    // One plate backs the whole block. It is placed by its centre, hence the half height added to
    // `top`.
    const plate = RoundedRectTextureCache(scene, room.width, ROW * rows.length, 12, 0x101020, 0.9);
    this.addContent(plate.setOrigin(0.5).setPosition(0, top + (ROW * rows.length) / 2));
    rows.forEach(({ label, add }, i) => {
      // The middle of row `i`: with `top` at 0 the first row is centred at 24 and the second at
      // 72.
      const y = top + ROW * (i + 0.5);
      const end = room.x + room.width - PADDING;
      const name = addLabel(scene, room.x + PADDING, y, translate(label), {
        size: "SM_MD",
        color: "#FFFFFF",
      });
      // Keeps 180 free for the control and the padding on both sides, so a long translation is
      // fitted instead of running into a slider or button.
      this.addContent(fitText(name.setOrigin(0, 0.5), room.width - 180 - 2 * PADDING)).addContent(
        add(end, y),
      );
    });
  }

  private addFootButton(x: number, y: number, label: UiKey, bgColor: number, onClick: () => void): void {
    this.addContent(
      new Button(this.scene, {
        x,
        y,
        bgColor,
        onClick,
        width: 150,
        height: 38,
        text: translate(label),
        fontSize: 14,
        textColor: 0xffffff,
        borderWidth: 0,
      }).container,
    );
  }

  private chooseLanguage(): void {
    const { scene } = this;
    // `sheet` is used in its own `draw`, but only inside a callback that runs later, when the
    // constant is set.
    const sheet = new DetailSheet(this, {
      title: translate("settings.selectLanguage"),
      isDialog: true,
      draw(face, width) {
        const hint = translate("settings.languageChangeHintFooter");
        const footer = addLabel(scene, width / 2, LANGUAGE_ROWS_HEIGHT + 20, hint, {
          size: "XS",
          color: "#9A9AAC",
        });
        face.add([addLanguageRows(scene, 0, 0, width, () => sheet.close()), fitText(footer, width)]);
        return LANGUAGE_ROWS_HEIGHT + 32;
      },
      actions: [{ label: translate("settings.close"), act: () => {} }],
    });
  }
}

/**
 * Each call builds a new panel, so labels are translated and the feedback row is decided afresh.
 */
export const createSettingsPanel: PanelFactory = (scene) => new SettingsPanel(scene);
