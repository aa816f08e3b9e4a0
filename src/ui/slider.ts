/*
 * Turns the place of a pointer along a track into a whole number and draws it as fill, knob and
 * figures. A press on the track stores its pointer; from then on the scene's update polls that
 * pointer, converts its position and reports each change, until it is up and the last number is
 * settled. Both drawing and outside calls to `set` go through `shown`, from which the whole
 * picture is derived.
 */
import Phaser from "phaser";
import { UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "./field-shapes";
import { Figures } from "./figures";
import { Pill } from "./pill";
import { reachByThumb } from "./thumb-reach";
import { UIComponent, type UIComponentOptions } from "./ui-component";

interface SliderOptions extends UIComponentOptions {
  readonly value: number;
  readonly min?: number;
  readonly max?: number;
  /** Told of each new value while a thumb draws. */
  readonly change: (value: number) => void;
  /** Told once when it lets go: the time to save. */
  readonly settle?: (value: number) => void;
}

/**
 * At the default width of 160 the track is 160 - 34 - 22 = 104 long and runs from -69 to 35 around
 * the middle.
 */
const KNOB = 22;
const FIGURES = 34;
const { UPDATE } = Phaser.Scenes.Events;
const { GAMEOBJECT_POINTER_DOWN } = Phaser.Input.Events;

/** A whole number to be drawn along a track, with the number at its right end. */
export class Slider extends UIComponent {
  private readonly fill: Pill;
  private readonly knob: Phaser.GameObjects.Container;
  private readonly figures: Figures;
  private readonly min: number;
  private readonly max: number;
  private readonly track: number;
  private shown: number;
  private finger: Phaser.Input.Pointer | undefined;

  constructor(
    scene: Phaser.Scene,
    private readonly options: SliderOptions,
  ) {
    super(scene, { width: 160, height: 44, ...options });
    const { value, min = 0, max = 100 } = options;
    // `max` must differ from `min`, as `draw` divides by their difference.
    this.min = min;
    this.max = max;
    this.shown = value;
    this.track = this.width - FIGURES - KNOB;
    const ground = new Pill(scene, this.start, 0, 8, 0x4a4a5c).setLength(this.track);
    this.fill = new Pill(scene, this.start, 0, 8, UI_COLORS.THEME.PURPLE);
    this.knob = scene.add.container(0, 0, [
      addFieldShape(scene, "disc", 0, 0, KNOB, UI_COLORS.THEME.PURPLE),
      addFieldShape(scene, "disc", 0, 0, KNOB - 5, 0xffffff),
    ]);
    this.figures = new Figures(scene, this.width / 2 - FIGURES / 2 + 4, 0, {
      alphabet: "0123456789-",
      size: 14,
      bold: true,
    });
    // Reaches half a knob past both ends of the track, so the knob can be gripped at its extremes;
    // the figures take no touch.
    const area = scene.add
      .zone(-FIGURES / 2, 0, this.width - FIGURES, 44)
      .setInteractive({ useHandCursor: true });
    this.container.add([ground, this.fill, this.knob, this.figures, area]);
    this.draw();

    area.on(
      GAMEOBJECT_POINTER_DOWN,
      (pointer: Phaser.Input.Pointer, _x: number, _y: number, event: Phaser.Types.Input.EventData) => {
        // A list around it must stay where it is.
        event.stopPropagation();
        this.finger = pointer;
        this.follow(pointer);
      },
    );
    reachByThumb(area);
    // The scene's emitter outlives the slider, so the listener has to go with the area.
    scene.events.on(UPDATE, this.update, this);
    area.once(Phaser.GameObjects.Events.DESTROY, () => scene.events.off(UPDATE, this.update, this));
  }

  get value(): number {
    return this.shown;
  }

  /** Shows another value, and tells nobody. */
  set(value: number): this {
    // Not clamped: a value outside `min` to `max` would put the knob off its track.
    this.shown = value;
    return this.draw();
  }

  private get start(): number {
    return (KNOB - this.width) / 2;
  }

  private update(): void {
    const { finger } = this;
    if (!finger) return;
    // Polling `isDown` lets the thumb leave the area without losing the knob. Clearing `finger`
    // first makes `settle` run once per press, even if the number never changed.
    if (finger.isDown) this.follow(finger);
    else {
      this.finger = undefined;
      this.options.settle?.(this.shown);
    }
  }

  private follow({ worldX }: Phaser.Input.Pointer): void {
    const { tx, scaleX } = this.container.getWorldTransformMatrix();
    // Undoes the container's place and scale first: with 0 to 100, a local x of -17 gives (-17 +
    // 69) / 104 = 0.5, so 50.
    const share = Phaser.Math.Clamp(((worldX - tx) / scaleX - this.start) / this.track, 0, 1);
    const value = Math.round(this.min + share * (this.max - this.min));
    if (value === this.shown) return;
    this.set(value);
    this.options.change(value);
  }

  private draw(): this {
    const length = ((this.shown - this.min) / (this.max - this.min)) * this.track;
    this.fill.setLength(length);
    this.knob.setX(this.start + length);
    this.figures.setText(String(this.shown));
    return this;
  }
}
