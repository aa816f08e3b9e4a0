/*
 * Sets out the interface's widgets in fixed looks on a bare scene, with no game state behind them.
 * `WIDGET_GALLERY` maps a page's name to its drawing function and takes in the panel pages from
 * `PANEL_PARTS`. Looks that normally need a finger or a mouse are brought about by sending the
 * widget's parts the same events. Phaser is imported as a value here, since the event names are
 * read when the module loads.
 */
import Phaser from "phaser";
import { GameConfig } from "../../src/core/config";
import { translate } from "../../src/core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../src/core/screen/theme";
import { Button } from "../../src/ui/button";
import { ConfirmDialog } from "../../src/ui/confirm-dialog";
import { IconSize } from "../../src/ui/icons/icon-catalogue";
import { iconManager } from "../../src/ui/icons/icon-manager";
import { ModalPanel } from "../../src/ui/modal-panel";
import { NavBar } from "../../src/ui/nav-bar";
import { ProgressBar } from "../../src/ui/progress-bar";
import { RoundedRectTextureCache } from "../../src/ui/rounded-rect-texture-cache";
import { ScrollList } from "../../src/ui/scroll-list";
import { ToastManager } from "../../src/ui/toast-manager";
import { PANEL_PARTS } from "./panel-parts";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_DOWN } = Phaser.Input.Events;
const { THEME, TEXT, BAR } = UI_COLORS;
const MIDDLE = GameConfig.GAME_WIDTH / 2;

/** Puts every touchable part of a widget into the look that an event gives it. */
function touch(container: Phaser.GameObjects.Container, event: string): void {
  // Only direct children are reached, and those without `input` are passed over, as they take no
  // touches. Nothing sends the opposite event afterwards, so the look stays.
  for (const part of container.list) if (part.input) part.emit(event, part.scene.input.activePointer);
}

function caption(scene: Phaser.Scene, y: number, text: string): void {
  const style = buildTextStyle({ fontSize: FONT_SIZES.XXS, color: colorToHex(TEXT.HINT) });
  scene.add.text(20, y, text, style);
}

function addNavBar(scene: Phaser.Scene, y: number): NavBar {
  // The key is what `showRedDot` and `setBadge` are called with later; icon and label are just for
  // show. The two may differ, as with "immortal" and its book.
  const button = (key: string, icon: string, label: string) => ({ key, icon, label });
  return new NavBar(scene, {
    y,
    width: GameConfig.GAME_WIDTH,
    height: 85,
    buttons: [
      button("shop", "shop", translate("nav.shop")),
      button("equipment", "equipment", translate("nav.equipment")),
      button("immortal", "book", translate("nav.codex")),
      button("pet", "pet", translate("nav.pet")),
      button("achievement", "trophy", translate("nav.achievement")),
    ],
  });
}

function widgets(scene: Phaser.Scene): void {
  caption(scene, 20, "Button: at rest, hover, pressed, disabled, long, plain");
  const start = translate("buttons.start");
  new Button(scene, { x: 105, y: 70, text: start });
  // The event goes to the container's parts, so the button has to be complete before `touch` is
  // called.
  touch(new Button(scene, { x: 285, y: 70, text: start }).container, GAMEOBJECT_POINTER_OVER);
  touch(new Button(scene, { x: 105, y: 130, text: start }).container, GAMEOBJECT_POINTER_DOWN);
  new Button(scene, { x: 285, y: 130, text: start }).setEnabled(false);
  // The words three times over, to see what a button does with text that is too long for it.
  new Button(scene, { x: 105, y: 190, text: translate("settings.deleteAccountConfirm").repeat(3) });
  new Button(scene, { x: 285, y: 190, bgColor: THEME.PURPLE, textColor: 0xffffff, borderWidth: 0 });

  caption(scene, 235, "ProgressBar: full, part, nearly empty, empty, without text, high");
  // What the bars have in common. It is spread first, so that a bar's own values win over it.
  const bar = { x: MIDDLE, width: 350 };
  new ProgressBar(scene, { ...bar, y: 270 });
  new ProgressBar(scene, { ...bar, y: 300, fillColor: BAR.SPIRIT, currentValue: 62 });
  // Just above nothing: at 2 the filled part is narrower than its rounded ends would like to be,
  // which is where a bar most easily looks wrong.
  new ProgressBar(scene, { ...bar, y: 330, fillColor: BAR.EXP, currentValue: 2 });
  new ProgressBar(scene, { ...bar, y: 360, currentValue: 0 });
  new ProgressBar(scene, { ...bar, y: 385, height: 8, showText: false, currentValue: 40 });
  // The bar hands over two plain numbers, while the translation asks for them by name, as
  // `current` and `max`.
  const textFormat = (current: number, maximum: number) =>
    translate("lobby.staminaLabel", { current, max: maximum });
  new ProgressBar(scene, {
    ...bar,
    y: 415,
    height: 28,
    fillColor: BAR.STAMINA,
    currentValue: 35,
    textFormat,
  });

  caption(scene, 450, "NavBar: dot, 10, 1; and at rest");
  // One bar carries the three marks side by side: a dot without a number, two digits and one
  // digit. The next bar starts at 575, which leaves 15 below this one, 85 high from 475.
  const navBar = addNavBar(scene, 475);
  navBar.showRedDot("shop");
  navBar.setBadge("equipment", 10);
  navBar.setBadge("pet", 1);
  addNavBar(scene, 575).setBadge("pet", 100);

  caption(scene, 680, "Rounded boxes");
  RoundedRectTextureCache(scene, 110, 60, 12, 0x1a1a2e, 1, THEME.PURPLE).setPosition(20, 705);
  RoundedRectTextureCache(scene, 110, 60, 60, 0x333333, 1, THEME.GOLD, 1).setPosition(140, 705);
  RoundedRectTextureCache(scene, 110, 60, 8, null, 1, THEME.BLUE, 2, 0.6).setPosition(260, 705);
}

function listPanel(scene: Phaser.Scene): void {
  // `y` is the bar's upper edge, so its height of 85 and the safe area are both taken off the
  // screen's height.
  addNavBar(scene, GameConfig.GAME_HEIGHT - GameConfig.SAFE_AREA.BOTTOM - 85);
  const panel = new ModalPanel(scene, {
    width: 360,
    height: 600,
    title: translate("immortal.codexTitle"),
    titleIcon: "📖",
  });
  // Content is placed from the panel's middle: -165 with a width of 330 is centred, and -230 with
  // a height of 510 ends at 280, still within the lower half of 300. The 70 above are left for the
  // title.
  const list = new ScrollList(scene, { x: -165, y: -230, width: 330, height: 510, gap: 8 });
  panel.addContent(list.container);
  const name = buildTextStyle({ fontSize: FONT_SIZES.MD, color: "#FFFFFF", fontStyle: "bold" });
  const hint = buildTextStyle({ fontSize: FONT_SIZES.XS, color: colorToHex(TEXT.SECONDARY) });
  const icons = ["element_sword", "element_fire", "element_ice", "element_wuxing", "element_spirit"];
  // Fourteen rows of 76 with gaps of 8 come to 1168, more than twice the list's 510, so there is
  // something to scroll.
  for (let i = 0; i < 14; i++) {
    // Five icons serve fourteen rows: the remainder starts over at the sixth. Later children lie
    // over earlier ones, so the box has to come first.
    const row = scene.add.container(0, 0, [
      RoundedRectTextureCache(scene, 318, 72, 10, 0x252542, 1, THEME.PURPLE, 1, 0.5),
      iconManager.createIcon(scene, icons[i % icons.length]!, 40, 38, IconSize.LARGE),
      scene.add.text(76, 16, `${translate("className.sword")} ${i + 1}`, name),
      scene.add.text(76, 42, translate("immortal.unlockHintKill", { value: 100 * (i + 1) }), hint),
    ]);
    row.add(new Button(scene, { x: 268, y: 38, width: 80, height: 44, fontSize: 14 }).container);
    list.addRow(row, 76);
  }
  // The rows have to be in the list by now; an empty one would have nothing to scroll over.
  list.scrollTo(120);
  panel.open();
}

function dialog(scene: Phaser.Scene): void {
  addNavBar(scene, GameConfig.GAME_HEIGHT - GameConfig.SAFE_AREA.BOTTOM - 85);
  new ConfirmDialog(scene, {
    title: translate("settings.deleteAccountTitle"),
    message: translate("settings.deleteAccountMsg"),
    confirmText: translate("settings.deleteAccountConfirm"),
  }).open();
}

function toasts(scene: Phaser.Scene): void {
  // The messages go straight to the manager, so it needn't listen for any. They are given a full
  // minute, so that the first still stands when the last has come and the page can be looked at in
  // peace.
  const toasts = new ToastManager(scene);
  toasts.error(translate("ad.unavailable"), 60_000);
  toasts.warning(translate("settings.restoreWarning"), 60_000);
  // The text is written for a dialog and has line breaks; here it should run on as one.
  toasts.info(translate("settings.deleteAccountMsg").replaceAll("\n", " "), 60_000);
  toasts.success(translate("redemption.success"), 60_000);
  addNavBar(scene, GameConfig.GAME_HEIGHT - GameConfig.SAFE_AREA.BOTTOM - 85);
}

/** Every widget in each of its states. Panels and toasts need half a second until they stand. */
export const WIDGET_GALLERY: Readonly<Record<string, (scene: Phaser.Scene) => void>> = {
  widgets,
  "list-panel": listPanel,
  ...PANEL_PARTS,
  dialog,
  toasts,
};
