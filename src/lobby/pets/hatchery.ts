/*
 * Shows two incubators with the waiting eggs beneath them, and passes the player's taps on to the
 * hatch system. `refresh` throws the whole board away and builds it again from the system's
 * present state, so nothing drawn here has to be kept in step by hand. Laying, speeding up and
 * unlocking end in `refreshAll`, the caller's own redraw, while paging through the eggs redraws
 * just this board. The one thing remembered between redraws is which egg is shown first.
 */
import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { type EggRecord, petHatchSystem } from "../../pets/pet-hatch-system";
import { getEggColor, getEggLabel } from "../../pets/pet-looks";
import { formatAmount } from "../../ui/amount";
import { Button } from "../../ui/button";
import { addHeading } from "../../ui/card-parts";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import type { Room } from "../../ui/modal-panel";
import { settleTap } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { addIncubator, INCUBATOR_HEIGHT } from "./incubator";

const GAP = 10;
const EGG_HEIGHT = 132;
/** The incubators that the panel has room for, and the eggs that lie beneath them. */
const SHOWN = 2;

/** The incubators, and what waits for one. */
export class Hatchery {
  /**
   * Stands at the room's upper left corner, so places on it are counted from there.
   */
  private readonly board: Phaser.GameObjects.Container;
  /** The first of the eggs that lie beneath the incubators now. */
  private first = 0;

  /**
   * Leaves the board empty; `refresh` has to be called to fill it.
   */
  constructor(
    page: Phaser.GameObjects.Container,
    private readonly room: Room,
    private readonly refreshAll: () => void,
  ) {
    this.board = page.scene.add.container(room.x, room.y);
    page.add(this.board);
  }

  refresh(): void {
    const { scene } = this.board;
    // Two columns with one gap between them: a room 340 wide gives 165 for either.
    const width = (this.room.width - GAP) / SHOWN;
    // `true` destroys the old objects as well; without it they would be taken off the board but
    // live on.
    this.board.removeAll(true);
    for (let i = 0; i < SHOWN; i++)
      this.board.add(
        addIncubator(scene, i * (width + GAP), 0, width, i, {
          lay: (slotIndex) => this.layNext(slotIndex),
          speedUp: (slotIndex) => this.speedUp(slotIndex),
          unlock: () => this.unlock(),
        }),
      );
    const top = INCUBATOR_HEIGHT + 22;
    const eggs = petHatchSystem.getEggs();
    if (eggs.length === 0) this.board.add(this.drawNoEggs(top));
    else this.board.add(this.drawEggs(eggs, top, width));
  }

  private drawNoEggs(top: number): Phaser.GameObjects.GameObject[] {
    const { scene } = this.board;
    const middle = this.room.width / 2;
    const style = { size: "BASE", color: "#B8B8CC", align: "center", lineSpacing: 4 } as const;
    const words = addLabel(scene, middle, top + 66, translate("pet.noEggs"), style).setOrigin(0.5, 0);
    return [
      iconManager.createIcon(scene, "egg", middle, top + 34, IconSize.XLARGE, 0x7777aa).setAlpha(0.6),
      fitText(words, this.room.width),
    ];
  }

  private drawEggs(eggs: readonly EggRecord[], top: number, width: number): Phaser.GameObjects.GameObject[] {
    // The page may lie past the end, after a step forward or because eggs have been laid. With
    // three eggs, `first` goes from 0 to 2 and then to 4, which is turned back to 0 here.
    if (this.first >= eggs.length) this.first = 0;
    const near = eggs.slice(this.first, this.first + SHOWN);
    const shown = near.map((egg, i) => this.addEgg(egg, i * (width + GAP), top + 18, width));
    const heading = addHeading(this.board.scene, 0, top, this.room.width, translate("pet.waitingEggs"));
    // Counts the eggs before this page as well as those after it: on the last page of five, one is
    // shown and four are the rest.
    const rest = eggs.length - near.length;
    return [heading, ...shown, ...(rest > 0 ? [this.addMore(rest, top + 18 + EGG_HEIGHT + GAP)] : [])];
  }

  /** Brings the next eggs before the player, and after the last ones the first. */
  private addMore(rest: number, y: number): Phaser.GameObjects.Container {
    const height = 40;
    const more = new Button(this.board.scene, {
      x: this.room.width / 2,
      y: y + height / 2,
      width: 170,
      height,
      text: translate("pet.moreEggs", { count: rest }),
      fontSize: 13,
      bgColor: 0x35354a,
      textColor: 0xffffff,
      borderWidth: 0,
      onClick: () => {
        // May step past the last egg; `drawEggs` sets that right during the redraw.
        this.first += SHOWN;
        this.refresh();
      },
    });
    return more.container;
  }

  /**
   * `x` is the card's left edge. The container stands at its middle, so that the parts can be
   * centred on 0.
   */
  private addEgg(egg: EggRecord, x: number, y: number, width: number): Phaser.GameObjects.Container {
    const { scene } = this.board;
    // With no incubator free the button turns grey and gets no `onClick`. The card has to be
    // redrawn once one becomes free.
    const isPlaceFree = petHatchSystem.getFreeSlotIndex() >= 0;
    const ground = RoundedRectTextureCache(scene, width, EGG_HEIGHT, 12, 0x24243c, 1, 0x45455f, 1);
    const style = { size: "SM", bold: true, color: getEggColor(egg.quality) } as const;
    const label = addLabel(scene, 0, 74, getEggLabel(egg.quality), style);
    const hatch = new Button(scene, {
      y: 106,
      width: width - 36,
      height: 40,
      text: translate("pet.hatchBtn"),
      bgColor: isPlaceFree ? 0x7c3aed : 0x35354a,
      textColor: isPlaceFree ? 0xffffff : 0xa8a8b8,
      borderWidth: 0,
      ...(isPlaceFree && { onClick: () => this.lay(egg.id) }),
    });
    return scene.add.container(x + width / 2, y, [
      ground.setOrigin(0.5, 0),
      scene.add.image(0, 36, `egg_${egg.quality}`).setDisplaySize(62, 62),
      fitText(label, width - 20),
      hatch.container,
    ]);
  }

  /** The egg that has waited longest. */
  private layNext(slotIndex: number): void {
    // The order comes from the hatch system, whose first egg is taken. With none waiting, a tap on
    // an empty incubator does nothing.
    const [egg] = petHatchSystem.getEggs();
    if (egg) this.lay(egg.id, slotIndex);
  }

  /**
   * An egg's own button names no slot and leaves the choice to the hatch system; a tap on an
   * incubator names that one.
   */
  private lay(eggId: string, slotIndex?: number): void {
    if (petHatchSystem.startHatching(eggId, slotIndex).success)
      audioSystem.playSFXIfExists(SFX_KEYS.petHatch);
    // Redraws after a refusal too, since the board may have been showing an outdated state.
    this.refreshAll();
  }

  private async speedUp(slotIndex: number): Promise<void> {
    // The slot's state may change during the wait, so nothing read before it is used afterwards.
    const warming = await petHatchSystem.speedUpHatching(slotIndex);
    if (warming.success) say(translate("pet.adSpeedup"), "success");
    else say(warming.error, "error");
    // The player may have left the lobby meanwhile.
    if (this.board.active) this.refreshAll();
  }

  private unlock(): void {
    const purchase = petHatchSystem.unlockSlot();
    if (purchase.success) {
      // Now a second tap would lay an egg there.
      settleTap();
      say(translate("pet.unlockSuccess", { cost: formatAmount(purchase.cost) }), "success");
    } else say(purchase.error, "error");
    // Runs after a refusal as well, but the message has been given by then either way.
    this.refreshAll();
  }
}
