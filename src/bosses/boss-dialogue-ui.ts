import type { BattleScene } from "../battle/battle-scene";
import type { SpeechKind } from "../combat/words/speech-catalogue";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import type { ImmortalId } from "../immortals/immortal-catalogue";
import { addSpeakingFace } from "../immortals/portrait";
import { paintTexture } from "../ui/paint-texture";
import { disc, ellipse, type Pen, polygon, ring } from "../ui/shapes";
import type { BossDialoguePayload } from "./boss-events";
import { entriesOf, type SpokenEntry } from "./dialogue-rules";
import { pictureOf } from "./painted-figure";
import { speakerOf } from "./speaker";

const { GOLD } = UI_COLORS.THEME;
const LIE_COLOR = 0xaa4488;
const PORTRAIT = 64;
const FOX_MASK = "foxPortrait";

/** What bosses and the dead say to each other over the fight. */
export class BossDialogueUI {
  /** Somebody else has the word: only hints are still given. */
  isHushed = false;

  constructor(private readonly scene: BattleScene) {
    paintTexture(scene, FOX_MASK, PORTRAIT, PORTRAIT, paintFox);
    eventBus.on(GameEvents.BOSS_DIALOGUE, this.onDialogue);
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onDeathStart);
  }

  /** The last words have a box of their own, and no other talks into them. */
  private readonly onDeathStart = (): void => this.scene.words.silence();

  private readonly onDialogue = (dialogue: BossDialoguePayload): void => {
    if (this.scene.bossDeathUI.isPlaying) return;
    // What comes without a conversation is a hint, true or not.
    const kind = "text" in dialogue ? "riddle" : "talk";
    if (this.isHushed && kind === "talk") return;
    for (const entry of entriesOf(dialogue)) this.say(kind, entry);
  };

  private say(kind: SpeechKind, { speaker, line, isImmortal, isLie }: SpokenEntry): void {
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    const master = boss?.config.master;
    const { name, face } = speakerOf(speaker, gameState.battleState?.currentImmortal ?? null, master);
    this.scene.words.say(kind, {
      line,
      isLie,
      // The dead have said all that they had to say.
      isTrue: () => boss?.isAlive ?? true,
      color: isImmortal ? GOLD : isLie ? LIE_COLOR : undefined,
      speaker: {
        name,
        color: isImmortal ? colorToHex(GOLD) : "#FF8888",
        face: () => this.addFace(face),
      },
    });
  }

  /** The fox wears a mask; any other boss is what it is. */
  private addFace(face: ImmortalId | undefined): Phaser.GameObjects.GameObject {
    const { scene } = this;
    if (!face) {
      const boss = scene.enemySpawner.getAdvancedBoss();
      const picture = boss && boss.id !== "fox_demon_baiji" ? `${pictureOf(boss.id)}_body` : FOX_MASK;
      const texture = scene.textures.exists(picture) ? picture : FOX_MASK;
      return scene.add.image(0, 0, texture).setDisplaySize(PORTRAIT, PORTRAIT);
    }
    return addSpeakingFace(scene, face);
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_DIALOGUE, this.onDialogue);
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onDeathStart);
  }
}

/** A white mask with red marks: the fox's face. */
function paintFox(pen: Pen): void {
  const x = PORTRAIT / 2;
  const y = PORTRAIT / 2 + 3;
  disc(pen, x, y - 3, 27, 0x3a2a4a);
  ring(pen, x, y - 3, 27, 2, 0xeeddee, 0.6);
  for (const side of [-1, 1]) {
    polygon(pen, [x + side * 17, y - 2, x + side * 15, y - 24, x + side * 2, y - 9], 0xeeddee);
    polygon(pen, [x + side * 14, y - 6, x + side * 13, y - 18, x + side * 6, y - 10], 0xb45c8c);
  }
  polygon(pen, [x - 17, y - 4, x + 17, y - 4, x + 11, y + 9, x, y + 20, x - 11, y + 9], 0xeeddee);
  ellipse(pen, x, y - 5, 34, 14, 0xeeddee);
  polygon(pen, [x, y - 12, x + 3, y - 7, x, y - 2, x - 3, y - 7], 0xb3264a);
  for (const side of [-1, 1]) {
    polygon(pen, [x + side * 4, y + 3, x + side * 13, y - 4, x + side * 10, y + 2], 0xa81c24);
    polygon(pen, [x + side * 5, y + 11, x + side * 12, y + 7, x + side * 7, y + 9], 0xb3264a);
  }
  polygon(pen, [x - 3, y + 13, x + 3, y + 13, x, y + 17], 0x1a0a22);
}
