/*
 * Runs an event in which the player gathers three kinds of material, and judges the pill by how
 * many of each were found. FoundThings reports the pickups to update, which adds them to found.
 * The count, the progress, the furnace's slots and the verdict are all worked out from that one
 * tally. Nothing here ends the run early, so pieces can still be gathered after the fifth. When it
 * is over, result sets success and share, and reward tells the quality and pays out.
 */
import { type Point, placeAround } from "../../../combat/field";
import { translate } from "../../../core/locale";
import { EventRun } from "../event-run";
import type { EventResult, EventSummary } from "../event-types";
import { FoundThings } from "../found-things";
import { pictureOf } from "../looks/event-stamps";
import type { ThingLook } from "../looks/found-thing";
import { drawFurnace } from "../looks/furnace";
import { spread } from "../spread";

/** What lies about, what a perfect pill takes, and how it looks. */
const MATERIALS = {
  fire: { placed: 4, needed: 2, look: { stamp: "flame", color: 0xe53935 } },
  water: { placed: 4, needed: 2, look: { stamp: "drop", color: 0x1e88e5 } },
  earth: { placed: 3, needed: 1, look: { stamp: "rock", color: 0xfdd835 } },
} as const satisfies Record<string, { placed: number; needed: number; look: ThingLook }>;

type Material = keyof typeof MATERIALS;
const KINDS = Object.keys(MATERIALS) as Material[];

const DISTANCE = [300, 700] as const;
const GAP = 120;
const REACH = 40;
const ARROW_COLOR = 0x44aa44;
/**
 * The sum of the needed amounts above, 2 + 2 + 1. Change them together, or the progress bar no
 * longer matches the recipe.
 */
const NEEDED = 5;
/** So many make a pill of whatever it is. */
const ENOUGH = 3;
const PERFECT_STONES = 20;

/** A furnace that waits for materials: five of the right ones make a perfect pill. */
export class Alchemy extends EventRun {
  private readonly found: Record<Material, number> = { fire: 0, water: 0, earth: 0 };
  private readonly things = new FoundThings(
    this.field,
    this.placeMaterials(),
    REACH,
    (kind) => MATERIALS[kind].look,
  );

  private placeMaterials(): (readonly [Material, Point])[] {
    const { field } = this;
    const { player } = field;
    // One entry for each piece, 4 + 4 + 3 = 11, so that every piece is paired by index with a
    // point of its own.
    const kinds = KINDS.flatMap((kind) => Array<Material>(MATERIALS[kind].placed).fill(kind));
    const points = spread(kinds.length, GAP, () => placeAround(player, ...DISTANCE));
    return kinds.map((kind, i) => [kind, points[i]!] as const);
  }

  override get count(): number {
    return KINDS.reduce((sum, kind) => sum + this.found[kind], 0);
  }

  /**
   * Each kind has to reach its own amount; a surplus of one doesn't make up for another. Three
   * fire and two water count as five, yet without earth the pill isn't perfect.
   */
  private get isPerfect(): boolean {
    return KINDS.every((kind) => this.found[kind] >= MATERIALS[kind].needed);
  }

  override update(ms: number): void {
    const { field, found, things, elapsedMs } = this;
    for (const kind of things.update(ms, elapsedMs)) found[kind] += 1;
    this.progress = Math.min(1, this.count / NEEDED);
    const next = field.nearestOf(things.left);
    // With nothing left there is no next, and fire merely supplies a valid picture for the call.
    const { stamp, color } = MATERIALS[next?.kind ?? "fire"].look;
    field.display.pointTo(next, pictureOf(stamp, color), { color: ARROW_COLOR, isSteady: true });
    const slots = KINDS.flatMap((kind) => {
      const { needed, look } = MATERIALS[kind];
      // Slots fill from the first on: one fire of two gives a filled and an empty slot. Finds
      // beyond the needed amount show no slot.
      return Array.from({ length: needed }, (_, i) => ({ color: look.color, isFilled: found[kind] > i }));
    });
    drawFurnace(field, field.onScreen(field.player), slots, elapsedMs);
  }

  override task(): string {
    return this.taskWith("realmEventResult.alchemyProgress", {
      total: this.count,
      need: NEEDED,
      ...this.found,
    });
  }

  /**
   * Two pieces fail, three or more succeed with the partial share, and only a perfect mix gets the
   * full one.
   */
  override result(): EventResult {
    return { success: this.isPerfect || this.count >= ENOUGH, usePartial: !this.isPerfect };
  }

  override reward(result: EventResult): EventSummary {
    const { event, field, found, progress, isPerfect } = this;
    const isPill = KINDS.filter((kind) => found[kind] > 0).length >= 2;
    const quality = translate(
      isPerfect
        ? "realmEventResult.alchemyPerfect"
        : isPill
          ? "realmEventResult.alchemyNormal"
          : "realmEventResult.alchemyFailed",
    );
    const lines = [
      translate("realmEventResult.alchemyMaterials", found),
      translate("realmEventResult.alchemyResultLabel", { result: quality }),
    ];
    // These stones and the recipe come on top of the event's own rewards, which are given below in
    // every case.
    if (isPerfect) {
      const amount = field.rewards.giveStones(PERFECT_STONES);
      lines.push(translate("realmEventResult.alchemyBonusLingshi", { amount }));
      const name = field.rewards.giveRecipe();
      if (name) lines.push(translate("realmEventResult.alchemyRecipeObtained", { name }));
    }
    lines.push(...field.rewards.give(event.rewards, result, progress));
    return { title: translate("realmEventResult.alchemyTitle"), lines };
  }
}
