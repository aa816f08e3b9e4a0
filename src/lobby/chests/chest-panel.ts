/*
 * Shows the chests of each realm on a tab of its own, with the milestone track shared by all of
 * them at the bottom. A tap on a card opens a detail sheet, and the button of an earned chest
 * starts an opening over the panel. Chest states live in the chest system, not here, so after an
 * opening or a milestone claim the panel refreshes tabs and track to read them anew. At most one
 * opening runs at a time.
 */
import type Phaser from "phaser";
import { CHESTS_BY_REALM, type ChestConfig, type ChestMilestone } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import { GameConfig, REALM_IDS, type RealmId } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { settleTap } from "../../ui/press";
import { say } from "../../ui/say";
import { showGains } from "../../ui/show-gains";
import { type Tab, Tabs } from "../../ui/tabs";
import { NO_BREAK, wrapAt } from "../../ui/wrap-text";
import { gainsBy } from "../gains";
import { addChestCard, CHEST_CARD } from "./chest-card";
import { ChestOpening } from "./chest-opening";
import { MilestoneTrack } from "./milestone-track";
import { describePreview } from "./reward-looks";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;
const MOST_PREVIEWED = 4;
const TRACK_HEIGHT = 140;

const hasEarned = (realm: RealmId): boolean =>
  CHESTS_BY_REALM[realm].some(({ id }) => chestSystem.canClaimChest(id));

/** The chests of every realm: what earns them, what they hold, and what it brings to have opened many. */
export class ChestPanel extends ModalPanel {
  private readonly tabs: Tabs<RealmId>;
  private readonly track: MilestoneTrack;
  private opening: ChestOpening | undefined;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("chest.panelTitle"),
      titleIcon: "chest",
      toasts: "upper",
    });
    const tabs = REALM_IDS.map(
      (realm): Tab<RealmId> => ({
        key: realm,
        label: translate(`realmsShort.${realm}`),
        // Passed as a function, so the tab can ask again whenever it needs to know.
        hasNews: () => hasEarned(realm),
        build: (page, room) => this.buildRealm(page, room, realm),
      }),
    );
    // map yields a plain array while Tabs asks for at least one tab, hence the cast; it relies on
    // REALM_IDS not being empty.
    this.tabs = new Tabs(this, tabs as [Tab<RealmId>, ...Tab<RealmId>[]]);
    const { y, height } = this.room;
    this.track = new MilestoneTrack(scene, y + height - TRACK_HEIGHT, (...claim) => this.claim(...claim));
    this.addContent(this.track.container);
    // The panel can be opened again after chests were claimed elsewhere, so the track reads the
    // counts anew.
    this.atOpening.push(() => this.track.refresh());
  }

  private refresh(): void {
    this.tabs.refresh();
    this.track.refresh();
  }

  private buildRealm(page: Phaser.GameObjects.Container, { y }: Room, realm: RealmId): () => void {
    const { scene } = this;
    // Whole minutes, rounded down: a duration of 150 seconds reads as 2.
    const minutes = Math.floor(GameConfig.REALMS[realm].duration / 60);
    page.add([
      addLabel(scene, 0, y + 22, `【${translate(`realms.${realm}`)}】`, {
        size: "MD",
        bold: true,
        color: colorToHex(UI_COLORS.THEME.GOLD),
      }),
      addLabel(scene, 0, y + 46, translate("chest.duration", { minutes }), { size: "XS", color: "#B8B8CC" }),
    ]);
    // Cards are placed by their middle, so half a card height is added to make their top edge lie
    // at y + 72.
    const cards = scene.add.container(0, y + 72 + CHEST_CARD.height / 2);
    page.add(cards);
    // The heading is built once; the returned function rebuilds just the cards. It destroys the
    // old ones first, which keeps them from piling up with each refresh.
    return () => {
      cards.removeAll(true);
      CHESTS_BY_REALM[realm].forEach((chest, i) => {
        const deeds = { tell: () => this.showChestDetail(chest), open: () => this.openChest(chest) };
        // Counted from the middle card: three chests stand at -111, 0 and 111, as a card is 104
        // wide and the gap is 7.
        cards.add(addChestCard(scene, (i - 1) * (CHEST_CARD.width + 7), 0, chest, deeds));
      });
    };
  }

  openChest(chest: ChestConfig): void {
    // A second tap while an opening is under way must not roll and claim beside it. The field is
    // cleared by the opening's onEnd.
    if (this.opening) return;
    if (!chestSystem.canClaimChest(chest.id)) {
      say(translate("chest.notAchievedHint"), "warning");
      return;
    }
    this.opening = new ChestOpening(this.scene, chest, () => {
      this.opening = undefined;
      this.refresh();
    });
  }

  showChestDetail(chest: ChestConfig): void {
    const { id, guaranteedRewards } = chest;
    const contents = guaranteedRewards.slice(0, MOST_PREVIEWED).map(describePreview);
    new DetailSheet(this, {
      title: getDataText("chests", id, "name"),
      draw: (face, width) => {
        // Writes one paragraph and returns its lower edge, from which the next one is placed, as
        // the height depends on how the text wraps.
        const write = (y: number, text: string, color: string) => {
          const style = buildTextStyle({ fontSize: FONT_SIZES.BASE, color, wordWrap: wrapAt(width, true) });
          const label = this.scene.add.text(0, y, text, style);
          face.add(label);
          return y + label.height;
        };
        const desc = getDataText("chests", id, "description");
        const condition = write(0, translate("chest.conditionLabel", { desc }), "#DDDDDD");
        const heading = write(condition + 12, translate("chest.rewardPreview"), "#B8B8CC");
        // Spaces inside an entry become unbreakable, so a line can break after a comma but not
        // between an amount and its name. The sum is the height drawn, with 6 to spare below.
        return (
          write(heading + 4, contents.map((entry) => entry.replaceAll(" ", NO_BREAK)).join(", "), "#88FF88") +
          6
        );
      },
    });
  }

  private claim({ count, nameKey }: ChestMilestone, x: number, y: number): void {
    // Gains are measured around the call, so a claim that brings nothing gives no success message.
    const gains = gainsBy(() => void chestSystem.claimMilestone(count));
    if (gains.length > 0) say(translate("chest.milestoneReward", { name: translate(nameKey) }), "success");
    showGains(this.scene, { x, y: y - 60 }, gains);
    settleTap();
    this.refresh();
  }
}

export const createChestPanel: PanelFactory = (scene) => new ChestPanel(scene);
