/*
 * Shows the player's spirit stones above one card per talent and carries out the refinement a card
 * asks for. The cards only report the tap; the panel buys through spiritRoot, redraws everything
 * and then starts the card's stamp, the sound and the vibration. While it is open, it also redraws
 * whenever the currency changes.
 */
import type Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { InventoryEvents, inventorySystem } from "../../items/inventory-system";
import { hapticService } from "../../platform/haptic-service";
import { formatAmount } from "../../ui/amount";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { spiritRoot } from "./spirit-root";
import { TALENT_CARD, TalentCard } from "./talent-card";
import { TALENT_IDS, type TalentId } from "./talent-catalogue";

const CARDS_TOP = 54;
/**
 * A card and its gap make 118 + 13 = 131, so the cards begin 54, 185 and 316 below the top of the
 * room.
 */
const STEP = TALENT_CARD.HEIGHT + 13;

/** Where spirit stones become strength that stays. */
class SpiritRootPanel extends ModalPanel {
  private readonly stones: Phaser.GameObjects.Text;
  private readonly cards: ReadonlyMap<TalentId, TalentCard>;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: 350,
      height: 530,
      title: translate("spiritRoot.panelTitle"),
      titleIcon: "sparkle",
    });
    const { y, width } = this.room;
    this.stones = addLabel(scene, 0, y + 12, "", { size: "MD", bold: true, color: "#FFD700" });
    const purpose = addLabel(scene, 0, y + 34, translate("spiritRoot.desc"), {
      size: "XS",
      color: "#9A9AAC",
    });
    this.addContent(this.stones).addContent(fitText(purpose, width));
    this.cards = new Map(
      TALENT_IDS.map((talent, i) => {
        // A card grows from its upper left corner, so half its width to the left centres it.
        const place = scene.add.container(-TALENT_CARD.WIDTH / 2, y + CARDS_TOP + STEP * i);
        this.addContent(place);
        return [talent, new TalentCard(place, talent, () => this.refine(talent))];
      }),
    );
  }

  protected override onOpen(): void {
    eventBus.on(InventoryEvents.CURRENCY_CHANGED, this.refresh);
    this.refresh();
  }

  protected override onClose(): void {
    eventBus.off(InventoryEvents.CURRENCY_CHANGED, this.refresh);
  }

  private refine(talent: TalentId): void {
    if (!spiritRoot.upgradeTalent(talent)) return;
    // Comes before the stamp: redrawing destroys the card's old sign, and the stamp has to move
    // the new one.
    this.refresh();
    this.cards.get(talent)?.stamp();
    audioSystem.playSFXIfExists(SFX_KEYS.enhanceSuccess);
    hapticService.trigger("success");
  }

  /**
   * An arrow held in a field, so that onClose takes off the very function that onOpen put on.
   */
  private readonly refresh = (): void => {
    const amount = formatAmount(inventorySystem.getCurrency("spiritStones"));
    this.stones.setText(translate("spiritRoot.lingshiDisplay", { amount }));
    for (const card of this.cards.values()) card.show();
  };
}

export const createSpiritRootPanel: PanelFactory = (scene) => new SpiritRootPanel(scene);
