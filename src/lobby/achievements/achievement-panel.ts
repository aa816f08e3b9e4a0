/*
 * Shows the achievements in a modal panel: a head with three figures, and below it a tab for each
 * category with its list of cards. A tap on a card's button comes back through the callbacks made
 * in `buildPage`, which change the account and then replace the cards concerned. A claim also
 * brings the head and the marks on the tabs up to date. The order of a list is worked out when its
 * page is shown, not after a tap.
 */
import type Phaser from "phaser";
import type {
  AchievementCategory,
  AchievementDefinition,
} from "../../account/achievements/achievement-catalogue";
import { claimReward, wearFrame } from "../../account/achievements/achievement-rewards";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate, type UiKey } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { hapticService } from "../../platform/haptic-service";
import { formatAmount } from "../../ui/amount";
import { type Card, CardList } from "../../ui/card-list";
import { addLabel } from "../../ui/label";
import { ModalPanel, type Room } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { settleTap } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { showGains } from "../../ui/show-gains";
import { type Tab, Tabs } from "../../ui/tabs";
import { gainsBy } from "../gains";
import { ACHIEVEMENT_HEIGHT, achievementCard } from "./achievement-card";
import { countClaimed, describeReward, hasClaimable, listAchievements } from "./achievement-rules";

const { STANDARD_WIDTH, STANDARD_HEIGHT } = UI_COLORS.PANEL_DIMENSIONS;
const HEAD_HEIGHT = 50;

/**
 * The order of the tabs. The compiler refuses a name that is no category, but doesn't notice one
 * left out here; `LABELS` below is the one that must be complete.
 */
const CATEGORIES = ["battle", "growth", "collect", "special"] as const satisfies AchievementCategory[];
const LABELS: Readonly<Record<AchievementCategory, UiKey>> = {
  battle: "achievement.tabBattle",
  growth: "achievement.tabGrowth",
  collect: "achievement.tabCollect",
  special: "achievement.tabSpecial",
};

/** All that can be achieved, and the rewards that wait for whoever has. */
class AchievementPanel extends ModalPanel {
  private readonly tabs: Tabs<AchievementCategory>;
  private readonly showCounts: () => void;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: STANDARD_WIDTH,
      height: STANDARD_HEIGHT,
      title: translate("achievement.panelTitle"),
      titleIcon: "trophy",
    });
    // The head's values are created empty; the function kept here writes them, at opening and
    // after each claim.
    this.showCounts = this.buildHead();
    const [first, ...others] = CATEGORIES.map(
      (category): Tab<AchievementCategory> => ({
        key: category,
        label: translate(LABELS[category]),
        // On the open page the rewards themselves are seen.
        hasNews: (isCurrent) => !isCurrent && hasClaimable(category),
        build: (page, room) => this.buildPage(page, room, category),
      }),
    );
    // `map` forgets how many entries the list has, hence the `!`; it holds as long as `CATEGORIES`
    // isn't empty.
    this.tabs = new Tabs(this, [first!, ...others], { top: this.room.y + HEAD_HEIGHT + 6 });
    this.atOpening.push(this.showCounts);
  }

  /**
   * Lays out the head once and returns a function that fills in the current figures, so that a
   * refresh only changes texts and adds no objects.
   */
  private buildHead(): () => void {
    const { scene } = this;
    const { x, y, width } = this.room;
    const slot = width / 3;
    this.addContent(
      RoundedRectTextureCache(scene, width, HEAD_HEIGHT, 10, 0x0d0d1a, 1, 0x3a3a55, 1)
        .setOrigin(0.5)
        .setPosition(x + width / 2, y + HEAD_HEIGHT / 2),
    );
    const write = (i: number, label: UiKey) => {
      // The middle of a third: in a room 300 wide the columns stand 50, 150 and 250 from its left
      // edge.
      const middle = x + (i + 0.5) * slot;
      const value = addLabel(scene, middle, y + 17, "", { size: "MD", bold: true });
      this.addContent(value);
      this.addContent(addLabel(scene, middle, y + 37, translate(label), { size: "XS", color: "#B8B8CC" }));
      return value;
    };
    const completed = write(0, "achievement.completed");
    const rate = write(1, "achievement.completionRate");
    const sum = write(2, "achievement.achievementPoints");
    return () => {
      const { claimed, total, percent, points } = countClaimed();
      completed.setText(`${claimed}/${total}`);
      rate.setText(`${percent}%`);
      sum.setText(formatAmount(points));
    };
  }

  /**
   * Sets up an empty list and returns the function that fills it. Each run of that function sorts
   * anew, builds all cards from the present state and scrolls to the top. `cardOf` and `redraw`
   * need each other, which works because `redraw` is first called from a tap, when both exist.
   */
  private buildPage(
    page: Phaser.GameObjects.Container,
    room: Room,
    category: AchievementCategory,
  ): () => void {
    const list = new CardList(this.scene, { ...room, cardHeight: ACHIEVEMENT_HEIGHT });
    page.add(list.container);
    const cardOf = (achievement: AchievementDefinition): Card =>
      achievementCard(achievement, {
        // Redrawn even if the claim was refused, so that the card shows what holds now.
        claim: (x, y) => {
          this.claim(achievement, x, y);
          redraw(achievement);
        },
        wear: (frameId) => {
          wearFrame(frameId);
          audioSystem.playSFXIfExists(SFX_KEYS.equip);
          redraw(achievement);
        },
      });
    /** A card stays in its place until the page is looked at anew, so that nothing moves under a thumb. */
    const redraw = (changed: AchievementDefinition) => {
      // A card remembers whether its frame was worn when it was drawn. Putting on frame B while A
      // is worn must therefore redraw A too, or A would still offer to be taken off.
      const isFrame = changed.reward.type === "frame";
      // Only one frame is worn: whoever puts on another takes that one off.
      for (const other of listAchievements(category))
        if (other === changed || (isFrame && other.reward.type === "frame")) list.replace(cardOf(other));
      list.flash(changed.id);
    };
    return () => void list.show(listAchievements(category).map(cardOf)).scrollTo(0);
  }

  /**
   * Claims the reward and tells the player how it went. `isClaimed` is set inside the callback and
   * read right after `gainsBy`, so the claim has to finish within that call. Sound, message and
   * flying gains come only with success; a refusal brings a warning. The figures and tab marks are
   * refreshed in both cases.
   */
  private claim(achievement: AchievementDefinition, x: number, y: number): void {
    settleTap();
    let isClaimed = false;
    const gains = gainsBy(() => {
      isClaimed = claimReward(achievement);
    });
    if (isClaimed) {
      audioSystem.playSFXIfExists(SFX_KEYS.levelUp);
      hapticService.trigger("success");
      say(describeReward(achievement.reward), "success");
      showGains(this.scene, { x, y }, gains);
    } else say(translate("achievement.alreadyClaimed"), "warning");
    this.showCounts();
    this.tabs.bar.refresh();
  }
}

export const createAchievementPanel: PanelFactory = (scene) => new AchievementPanel(scene);
