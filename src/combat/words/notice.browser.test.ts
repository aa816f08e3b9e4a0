/*
 * Paints notices in a real Phaser stage, once per language, and checks that every line stays
 * inside the ground drawn behind it. A generator puts the texts together from the catalogues, and
 * the test announces, measures and withdraws them one at a time. The locale is shared state: it
 * must be set before the generator runs, as texts are translated only when each is asked for.
 */
import Phaser from "phaser";
import { afterEach, expect, test } from "vitest";
import { startStage } from "../../../test/stage";
import { getDataText, setLocale, translate } from "../../core/locale";
import { OPPORTUNITY_REACTIONS } from "../../events/opportunities/reaction-catalogue";
import { reactionWords } from "../../events/opportunities/reaction-words";
import { FANREN_REALM_EVENTS } from "../../events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../../events/realm/lianqi-events";
import { EQUIP_ABILITY_BY_ITEM } from "../../items/equip-ability-catalogue";
import { nameOfItem } from "../../items/item-names";
import { FieldWords } from "./field-words";
import type { NoticeKind } from "./notice-catalogue";

afterEach(() => setLocale("zh_TW"));

/**
 * Object.keys gives plain strings; the cast holds only while the table has no keys beyond its
 * type.
 */
const keysOf = <Key extends string>(table: Readonly<Partial<Record<Key, unknown>>>) =>
  Object.keys(table) as Key[];

/** All that is put together from other texts. */
function* composed(): Generator<readonly [NoticeKind, { title: string; text: string }]> {
  for (const item of keysOf(EQUIP_ABILITY_BY_ITEM)) {
    const name = translate(`equipment.ability.${EQUIP_ABILITY_BY_ITEM[item]!}`);
    const tale = getDataText("equipment", item, "specialEffect");
    const text = `${nameOfItem(item)}\n${translate("equipment.setTale", { name, tale })}`;
    yield ["boon", { title: `✦ ${translate("boon.title")} ✦`, text }];
  }
  for (const { id } of [...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS]) {
    const title = `${getDataText("realmEvents", id, "name")} — ${translate("battle.eventFail")}`;
    yield ["eventLost", { title, text: getDataText("realmEvents", id, "dialogue.failure_line") }];
  }
  for (const type of keysOf(OPPORTUNITY_REACTIONS))
    for (const immortalClass of keysOf(OPPORTUNITY_REACTIONS[type]))
      yield ["opportunity", reactionWords(type, immortalClass)];
}

test.each(["zh_TW", "en", "ja"] as const)("no line leaves the box that it stands in (%s)", async (locale) => {
  setLocale(locale);
  const { scene, ...stage } = await startStage();
  const words = new FieldWords(Object.assign(scene, { player: { worldX: 0, worldY: 0 } }));
  const outside: string[] = [];
  for (const [kind, text] of composed()) {
    // The kind is a union here, so the cast merely picks one for the type checker; the real kind
    // is still passed.
    const notice = words.announce(kind as "boon", text);
    words.update(16, false);
    const [layer] = scene.children.list as Phaser.GameObjects.Container[];
    const [root] = layer!.list as Phaser.GameObjects.Container[];
    // The ground is added first and so lies lowest; the rest are title, text and any icons.
    const [ground, ...lines] = root!.list as Phaser.GameObjects.Text[];
    const box = ground!.getBounds();
    if (lines.some((line) => !Phaser.Geom.Rectangle.ContainsRect(box, line.getBounds())))
      outside.push(text.text);
    // The next pass reads the layer's first child again, so this notice must be gone by then.
    words.withdraw(notice);
  }
  expect(outside).toEqual([]);
  stage.game.destroy(true);
});
