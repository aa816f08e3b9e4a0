import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { breakLines, measureWith } from "../../ui/wrap-text";
import { addLine, addShortLine, type LineLook } from "./add-line";
import {
  announcementPlace,
  areOn,
  BELOW_FIGHT,
  type Box,
  commentPlace,
  findRoom,
  findRoomByFight,
  middleOf,
  type Size,
  SPEECH,
  takenPlaces,
} from "./places";
import { ShownWords, type Surroundings } from "./shown-words";
import type { SpeechLook } from "./speech-catalogue";

/** Whoever is seen speaking. */
interface Speaker {
  readonly name: string;
  readonly color: string;
  /** A picture about its middle, 64 pixels wide. */
  face(): Phaser.GameObjects.GameObject;
}

export interface SpeechWords {
  readonly line: string;
  /** Without one the line stands alone. */
  readonly speaker?: Speaker | undefined;
  /** Of the edge around a speaker, or of the letters of a line that stands alone. */
  readonly color?: number | undefined;
  /** Of the letters of a line that stands alone, where they aren't as large as those of its kind. */
  readonly size?: number | undefined;
  readonly isLie?: boolean | undefined;
  /** Speaks of a state: nobody says it any more once this doesn't hold. */
  isTrue?(): boolean;
}

const BOX = { WIDTH: 320, HEIGHT: 80, PADDING: 12, CORNER: 12 };
const FACE_X = -BOX.WIDTH / 2 + 37;
const TEXT_LEFT = -BOX.WIDTH / 2 + 75;
const TEXT_WIDTH = BOX.WIDTH - 90;
const CAPTION = { WIDTH: 330, X: 12, Y: 8, CORNER: 6 };
const COMMENT = { X: 10, Y: 2, SMALLEST: 13 };
const LETTER_MS = 30;
const LIE = { LETTER_MS: 25, WAVER_MS: 400, WAVERS: 9 };

/** Something that is said, to the player below the fight, or about it above. */
export class Speech extends ShownWords {
  /** A speaker's words, which appear letter by letter. */
  private typed: Phaser.GameObjects.Text | undefined;
  private letters: readonly string[] = [];
  private typedCount = 0;

  constructor(
    layer: Phaser.GameObjects.Container,
    private readonly look: SpeechLook,
    private readonly words: SpeechWords,
    private readonly surroundings: Surroundings,
  ) {
    const { line, isTrue } = words;
    super(layer, look, { text: line, ...(isTrue && { isTrue }) });
  }

  get isComment(): boolean {
    return this.look.isComment === true;
  }

  /** The next comment takes its place. */
  override get mayBeCut(): boolean {
    return this.isComment || super.mayBeCut;
  }

  protected fill(root: Phaser.GameObjects.Container): Size {
    const { speaker } = this.words;
    return speaker ? this.fillBox(root, speaker) : this.fillCaption(root);
  }

  private fillCaption(root: Phaser.GameObjects.Container): Size {
    const { scene, look, words } = this;
    const color = words.color === undefined ? look.line.color : colorToHex(words.color);
    const line = { ...look.line, color, size: words.size ?? look.line.size };
    const { X, Y } = this.isComment ? COMMENT : CAPTION;
    const text = this.isComment
      ? this.addComment(line)
      : addLine(scene, words.line, line, CAPTION.WIDTH - 2 * X);
    const [width, height] = [Math.ceil(text.width) + 2 * X, Math.ceil(text.height) + 2 * Y];
    const ground = RoundedRectTextureCache(scene, width, height, CAPTION.CORNER, 0x000000, look.ground);
    root.add([ground.setOrigin(0.5), text]);
    return { width, height };
  }

  private addComment(line: LineLook): Phaser.GameObjects.Text {
    const { left, right } = commentPlace();
    const { X, SMALLEST: size } = COMMENT;
    return addShortLine(this.scene, this.words.line, line, right - left - 2 * X, size, { ...line, size });
  }

  /** A long line makes the box taller, never the words smaller. */
  private fillBox(root: Phaser.GameObjects.Container, speaker: Speaker): Size {
    const { scene, look, words } = this;
    const { WIDTH, PADDING, CORNER } = BOX;
    const { size, color } = look.line;
    const line = addLabel(scene, TEXT_LEFT, 0, "", { size, color, lineSpacing: 2 }).setOrigin(0);
    // Broken into lines once, at whole clauses: words mustn't jump while they appear.
    line.setText(breakLines(words.line, TEXT_WIDTH, measureWith(line.context), true).join("\n"));
    const height = Math.max(BOX.HEIGHT, Math.ceil(2 * PADDING + 20 + line.height));
    const nameLook = { size: "XS", bold: true, color: speaker.color, ...outline(0) } as const;
    const name = addLabel(scene, TEXT_LEFT, PADDING - 2 - height / 2, speaker.name, nameLook).setOrigin(0);
    const edge = words.color ?? UI_COLORS.THEME.PURPLE;
    const ground = RoundedRectTextureCache(scene, WIDTH, height, CORNER, 0x1a1a2a, look.ground, edge, 2, 0.8);
    const face = scene.add.container(FACE_X, 0, [speaker.face()]);
    root.add([ground.setOrigin(0.5), face, fitText(name, TEXT_WIDTH), line.setY(PADDING + 18 - height / 2)]);
    this.letters = [...line.text];
    this.typedCount = 0;
    this.typed = line.setText("");
    return { width: WIDTH, height };
  }

  protected get ceiling(): number {
    return this.isComment ? commentPlace().top : SPEECH.TOP;
  }

  /** In its place, or as near to it as there is room. */
  protected placeOf({ width, height }: Size): Box | undefined {
    const x = GameConfig.GAME_WIDTH / 2;
    const taken = this.surroundings.boxesBeside(this);
    if (this.isComment) {
      const { left, right, top, bottom } = commentPlace();
      const fit = Math.min(1, (bottom - top) / height);
      const size = { width: fit * width, height: fit * height };
      const wish = { x, y: (top + bottom) / 2 };
      const above = { left, right, top, bottom: announcementPlace().bottom };
      return findRoomByFight(size, above, wish, taken);
    }
    const y = this.words.speaker ? SPEECH.FACE_Y : SPEECH.TOP + height / 2;
    const area = { ...BELOW_FIGHT, bottom: SPEECH.FACE_Y + height / 2 };
    return findRoom({ width, height }, middleOf(area, { width, height }), { x, y }, taken);
  }

  protected override isInTheWay(box: Box): boolean {
    return this.isComment ? super.isInTheWay(box) : [...takenPlaces()].some((place) => areOn(place, box));
  }

  override update(elapsedMs: number): boolean {
    const isThere = super.update(elapsedMs);
    if (isThere && this.typed) this.type(this.typed);
    return isThere;
  }

  private type(line: Phaser.GameObjects.Text): void {
    const { letters, ageMs } = this;
    const { isLie } = this.words;
    const count = Math.min(letters.length, Math.floor(ageMs / (isLie ? LIE.LETTER_MS : LETTER_MS)));
    if (count > this.typedCount) line.setText(letters.slice(0, count).join(""));
    this.typedCount = count;
    // Half a pixel: whoever looks closely sees it.
    const isWavering = isLie && ageMs < LIE.WAVERS * LIE.WAVER_MS;
    line.setX(TEXT_LEFT + (isWavering ? (1 - Math.cos((ageMs / LIE.WAVER_MS) * 2 * Math.PI)) / 4 : 0));
  }

  override end(): void {
    super.end();
    this.typed = undefined;
  }
}
