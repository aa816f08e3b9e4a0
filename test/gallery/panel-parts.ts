/*
 * Fills real panels with sample goods, pets, settings and prices, so that their parts can be seen
 * and pressed without a running game. `PANEL_PARTS` maps a name to a function that builds its
 * panel on the given scene and opens it. The amounts owned live in local variables of these
 * functions; the buttons change them, and the cost callbacks read them again when called. The
 * sheet builds on the tabs panel, which hands over its panel once that is open.
 */
import type Phaser from "phaser";
import { translate } from "../../src/core/locale";
import { UI_COLORS } from "../../src/core/screen/theme";
import { now } from "../../src/core/time";
import { type Card, CardList } from "../../src/ui/card-list";
import { addFramedIcon, addHeading, addValueLine, headingCard } from "../../src/ui/card-parts";
import { countDown } from "../../src/ui/count-down";
import { Counter } from "../../src/ui/counter";
import { DetailSheet } from "../../src/ui/detail-sheet";
import { IconSize } from "../../src/ui/icons/icon-catalogue";
import { iconManager } from "../../src/ui/icons/icon-manager";
import { addLabel } from "../../src/ui/label";
import { ModalPanel } from "../../src/ui/modal-panel";
import { PriceButton } from "../../src/ui/price-button";
import { showGains } from "../../src/ui/show-gains";
import { Slider } from "../../src/ui/slider";
import { Switch } from "../../src/ui/switch";
import { Tabs } from "../../src/ui/tabs";
import { ToastManager } from "../../src/ui/toast-manager";

const { THEME, QUALITY } = UI_COLORS;

/** Three tabs: rows that sell, a grid to choose from, and nothing yet. */
function tabsPanel(scene: Phaser.Scene, then?: (panel: ModalPanel) => void): void {
  new ToastManager(scene).listen();
  const panel = new ModalPanel(scene, {
    width: 360,
    height: 600,
    title: translate("shop.panelTitle"),
    titleIcon: "shop",
  });
  // Shared by the offers through their closures, so that buying one changes what the others can
  // afford. It starts anew with each call of `tabsPanel`.
  let purse = 1200;
  const empty = { icon: "egg", text: translate("pet.noPets") } as const;

  const tabs = new Tabs(panel, [
    {
      key: "material",
      label: translate("shop.tabMaterial"),
      // `build` makes the list and hands back a function that fills it. Making the list inside the
      // returned function instead would add another list to the page with each call.
      build: (page, room) => {
        const list = new CardList(scene, { ...room, cardHeight: 68, empty });
        page.add(list.container);
        const offer = (i: number): Card => ({
          key: `offer${i}`,
          hasNews: i === 1,
          draw: (face, width, height) => {
            face.add([
              iconManager.createIcon(scene, "gem_purple", 34, height / 2, IconSize.LARGE),
              addLabel(scene, 66, 24, translate("shop.gengJing5"), { size: "MD", bold: true }).setOrigin(
                0,
                0.5,
              ),
              addLabel(scene, 66, 46, translate("shop.dailyLimitFormat", { used: i, limit: 5 }), {
                size: "XS",
                color: "#B8B8CC",
              }).setOrigin(0, 0.5),
              new PriceButton(scene, {
                x: width - 54,
                y: height / 2,
                // A function and not a fixed list, since `purse` has to be read at the time of
                // asking. Prices rise by 400 a row: with 1200 in the purse the first three offers
                // (400, 800, 1200) are within reach and the fourth is not.
                costs: () => [
                  {
                    icon: "gem",
                    color: THEME.GOLD,
                    name: translate("shop.currencyLingshi"),
                    amount: 400 * (i + 1),
                    owned: purse,
                  },
                ],
                // The purse has to shrink before the refresh, or the refresh would still work with
                // the old amount. `tabs` may be named here although it is still being constructed,
                // because this runs on a press, when the constant is long set. The flash finds its
                // card by the same key that `offer` gave it.
                buy: () => {
                  purse -= 400 * (i + 1);
                  tabs.refresh();
                  list.flash(`offer${i}`);
                },
              }).container,
            ]);
          },
        });
        // Two hundred offers are far more than 600 of height can hold at 68 a card, so the list
        // has to scroll. The heading is a card like the others and needs a key of its own.
        return () =>
          list.show([
            headingCard("all", translate("shop.dailySpecial")),
            ...Array.from({ length: 200 }, (_, i) => offer(i)),
          ]);
      },
    },
    {
      key: "pet",
      label: translate("shop.tabPet"),
      hasNews: () => true,
      build: (page, room) => {
        const list = new CardList(scene, { ...room, columns: 3, cardHeight: 92, empty });
        page.add(list.container);
        const pet = (i: number): Card => ({
          key: `pet${i}`,
          // Selecting goes by key, so this text has to match the card's `key` exactly.
          act: () => list.select(`pet${i}`),
          draw: (face, width) => {
            face.add([
              iconManager.createIcon(scene, "pet", width / 2, 36, IconSize.XLARGE),
              addLabel(scene, width / 2, 76, `${translate("nav.pet")} ${i + 1}`, { size: "XS" }),
            ]);
          },
        });
        return () => list.show(Array.from({ length: 34 }, (_, i) => pet(i)));
      },
    },
    {
      key: "none",
      label: translate("shop.tabDaily"),
      build: (page, room) => {
        const list = new CardList(scene, { ...room, cardHeight: 60, empty });
        page.add(list.container);
        // No cards at all: this tab is there for the icon and words in `empty`.
        return () => list.show([]);
      },
    },
    {
      key: "closed",
      label: translate("realmsShort.zhuji"),
      // The words say why the tab can't be used; `build` therefore has nothing to make and hands
      // back no function.
      closed: () => translate("result.notYetOpen"),
      build: () => undefined,
    },
  ]);
  panel.open();
  // Comes after `open`, so that whatever the caller lays over the panel meets one that is already
  // open.
  then?.(panel);
}

/** What panels are filled with, one below the other. */
function parts(scene: Phaser.Scene): void {
  new ToastManager(scene).listen();
  const panel = new ModalPanel(scene, {
    width: 360,
    height: 640,
    title: translate("settings.panelTitle"),
    titleIcon: "settings",
  });
  // Places below are reckoned from the room that the panel leaves for content, not from the
  // panel's edges, so a changed panel size moves the parts along.
  const { x, y: top, width } = panel.room;
  const end = x + width;
  const put = (...objects: Phaser.GameObjects.GameObject[]) => {
    for (const object of objects) panel.addContent(object);
  };
  // The middle of a line, 46 apart: row 0 lies 20 below the top, row 10 lies 480 below it.
  const row = (i: number) => top + 20 + 46 * i;
  const words = (i: number, text: string) =>
    addLabel(scene, x, row(i), text, { size: "SM_MD" }).setOrigin(0, 0.5);

  put(addHeading(scene, x, row(0), width, translate("settings.panelTitle")));
  put(words(1, translate("settings.bgm")));
  put(new Switch(scene, { x: end - 30, y: row(1), isOn: true, change: () => {} }).container);
  put(words(2, translate("settings.sfx")));
  put(new Switch(scene, { x: end - 30, y: row(2), isOn: false, change: () => {} }).container);
  put(words(3, translate("settings.bgmVolume")));
  put(new Slider(scene, { x: end - 84, y: row(3), value: 80, change: () => {} }).container);
  put(addHeading(scene, x, row(4), width, translate("nav.equipment"), THEME.PURPLE));
  // Two value lines share the space of rows 5 and 6, at 244 and 270 below the top. That is why the
  // icons go on with row 7.
  put(addValueLine(scene, x, row(5) - 6, width, translate("stats.attack"), 120));
  put(addValueLine(scene, x, row(5) + 20, width, translate("stats.critRate"), 12));
  Object.values(QUALITY).forEach((color, i) => {
    put(addFramedIcon(scene, x + 24 + 56 * i, row(7), "armor", color));
  });
  const time = addLabel(scene, end, row(8), "", { size: "MD", bold: true }).setOrigin(1, 0.5);
  // 3,723,000 milliseconds are 1 hour, 2 minutes and 3 seconds, so the three parts of the time
  // differ and can't be mistaken for one another. The end is fixed here once; reckoned inside the
  // callback it would move along with the clock, and the time would never run down.
  const until = now() + 3_723_000;
  put(countDown(time, () => until));

  let owned = 1200;
  // Takes `owned` at the moment of the call. Whoever needs the present amount has to call it again
  // and not keep the result.
  const stones = (amount: number) => ({
    icon: "gem" as const,
    color: THEME.GOLD,
    name: translate("shop.currencyLingshi"),
    amount,
    owned,
  });
  put(new Counter(scene, x + 10, row(9), stones(0)));
  const price = (place: { x: number; width: number }, label: string, buy: () => void, ...amounts: number[]) =>
    put(
      new PriceButton(scene, {
        ...place,
        y: row(10),
        label,
        // Built anew at each call for the sake of `owned`. The second cost only swaps its icon and
        // keeps the name and the amount owned; for the others the spread of `false` adds nothing.
        // Without amounts the list is empty, which gives a button with a label and no price.
        costs: () =>
          amounts.map((amount, i) => ({
            ...stones(amount),
            ...(i === 1 && { icon: "gem_purple" as const }),
          })),
        buy,
      }).container,
    );
  const receive = () => {
    // Raised before the gains are shown, so that they carry the new total: 1400 after the first
    // press.
    owned += 200;
    const jade = { icon: "yuanbao", amount: 20, owned: 45 } as const;
    showGains(scene, { x: 120, y: 640 }, [stones(200), jade]);
  };
  price({ x: x + 60, width: 120 }, translate("buttons.claim"), receive);
  // One cost that 1200 covers beside one that it doesn't, so both looks stand on one button.
  price({ x: x + 210, width: 160 }, translate("buttons.synthesize"), () => {}, 300, 5000);
  panel.open();
}

/** A thing's details over the panel that it lies in. */
function sheet(scene: Phaser.Scene): void {
  tabsPanel(scene, (panel) => {
    const color = QUALITY.EPIC;
    // The sheet belongs to the panel and not to the scene, which is why it waits for the callback.
    // Among its actions one has no `act`, while the other two have one that does nothing.
    new DetailSheet(panel, {
      title: translate("nav.equipment"),
      titleColor: color,
      draw: (face, width) => {
        face.add([
          addFramedIcon(scene, 30, 30, "armor", color, 60),
          addValueLine(scene, 74, 42, width - 74, translate("stats.defense"), 40),
          addValueLine(scene, 0, 84, width, translate("stats.maxHp"), 300),
        ]);
        return 104;
      },
      actions: [
        { label: translate("buttons.decompose"), kind: "danger", act: () => {} },
        { label: translate("buttons.refine"), kind: "grey" },
        { label: translate("buttons.equip"), kind: "main", act: () => {} },
      ],
    });
  });
}

/**
 * `tabsPanel` takes a second argument, so it is wrapped to be called with the scene alone.
 */
export const PANEL_PARTS: Readonly<Record<string, (scene: Phaser.Scene) => void>> = {
  "panel-parts": parts,
  "panel-tabs": (scene) => tabsPanel(scene),
  "panel-sheet": sheet,
};
