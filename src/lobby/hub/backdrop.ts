/*
 * Builds the night scene behind the lobby, from the sky at the back to the fireflies in front. The
 * constructor adds the layers in drawing order, and their movement comes from endless tweens, a
 * particle emitter and, for the banner, a handler on the scene's update event. Only the sky is
 * kept in a field, because it alone changes later, when another realm is chosen. Layers whose
 * picture isn't loaded are left out.
 */
import Phaser from "phaser";
import { GameConfig, type RealmId } from "../../core/config";
import { randomBetween } from "../../core/random";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape, fieldShapeFrame } from "../../ui/field-shapes";
import { paintTexture } from "../../ui/paint-texture";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { ADD } = Phaser.BlendModes;
const { UPDATE, SHUTDOWN } = Phaser.Scenes.Events;

/** The sky's colour at the top; at the bottom every night is black. */
const REALM_BG_COLORS: Readonly<Record<RealmId, number>> = {
  fanren: 0x1a0a2e,
  lianqi: 0x0a1a2e,
  zhuji: 0x0a241a,
  jiedan: 0x2e1a0a,
  yuanying: 0x240a24,
  huashen: 0x2e240a,
};
const BLACK = 0x0a0a0a;

/** Where the painted landscape has its lights. */
const STONE_LANTERNS = [
  { x: 47, y: 556 },
  { x: 343, y: 556 },
];
const PAPER_LANTERN = { x: 136, y: 237 };
const FLAME = 0xffb545;
/**
 * `width`, `length` and `sway` are in screen pixels; nine joints make eight segments.
 */
const BANNER = { x: 86, y: 217, width: 30, length: 104, joints: 9, sway: 5 };

/**
 * The hill behind the lobby: its sky by realm, the landscape, the soul banner, and lanterns. All of it is painted
 * once; what moves are images.
 */
export class LobbyBackdrop {
  private readonly sky: Phaser.GameObjects.Image;

  constructor(
    private readonly scene: Phaser.Scene,
    realm: RealmId,
  ) {
    this.sky = scene.add.image(0, 0, this.skyOf(realm)).setOrigin(0).setDisplaySize(WIDTH, HEIGHT);
    if (scene.textures.exists("lobby_landscape"))
      scene.add.image(WIDTH / 2, HEIGHT, "lobby_landscape").setOrigin(0.5, 1);
    // The two mists take 9 and 12 seconds for one way, so they don't drift in step.
    this.addMist(60, 350, 9000);
    this.addMist(330, 392, 12_000);
    for (const { x, y } of STONE_LANTERNS) this.addFlame(x, y, 130);
    if (scene.textures.exists("lobby_banner")) this.addBanner();
    this.addPaperLantern();
    this.addFireflies();
  }

  setRealm(realm: RealmId): void {
    // The display size is the texture's size times the scale, so it's set again after the texture
    // has changed.
    this.sky.setTexture(this.skyOf(realm)).setDisplaySize(WIDTH, HEIGHT);
  }

  private skyOf(realm: RealmId): string {
    // Each realm has its own texture key. Two pixels of width are enough, as the colour changes
    // only downwards and the image is stretched to the full width.
    const key = `lobby_sky_${realm}`;
    paintTexture(this.scene, key, 2, HEIGHT, (pen) =>
      pen.fillLinearGradient(0, 0, 0, HEIGHT, [REALM_BG_COLORS[realm], BLACK]).fillRect(0, 0, 2, HEIGHT),
    );
    return key;
  }

  private addMist(x: number, y: number, duration: number): void {
    const mist = addFieldShape(this.scene, "glow", x - 30, y, 320, 0xc3a9f0, 0.1, 46);
    this.scene.tweens.add({
      targets: mist,
      x: x + 30,
      alpha: 0.16,
      duration,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  /** The light around a lantern, never quite still. */
  private addFlame(x: number, y: number, size: number): Phaser.GameObjects.Image {
    // The tween's scale is a multiple of the one the shape already has; a plain 1.06 would throw
    // away the size asked for. The random duration keeps several lanterns from flickering
    // together.
    const light = addFieldShape(this.scene, "glow", x, y, size, FLAME, 0.3).setBlendMode(ADD);
    this.scene.tweens.add({
      targets: light,
      alpha: 0.42,
      scale: light.scale * 1.06,
      duration: randomBetween(1300, 1900),
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    return light;
  }

  private addPaperLantern(): void {
    const { scene } = this;
    if (!scene.textures.exists("lobby_lantern")) return;
    // With its origin at the top middle the lantern hangs from the container's zero point, around
    // which the whole swings. The flame is in the same container and swings along.
    const lantern = scene.add.image(0, 0, "lobby_lantern").setOrigin(0.5, 0);
    const hanging = scene.add.container(PAPER_LANTERN.x, PAPER_LANTERN.y, [
      this.addFlame(0, 16, 120),
      lantern,
    ]);
    // The angle is set to -4 before the tween reads its start, so the swing goes evenly from -4 to
    // 4.
    scene.tweens.add({
      targets: hanging.setAngle(-4),
      angle: 4,
      duration: 2600,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  /** The cloth hangs from its top; the wind runs down it. */
  private addBanner(): void {
    const { x, y, width, length, joints, sway } = BANNER;
    // A rope measures its texture in texels.
    const scale = width / this.scene.textures.getFrame("lobby_banner")!.width;
    // The distance between joints in texels: 104 / 8 is 13 pixels on screen, so at a scale of 0.5
    // it becomes 26.
    const step = length / (joints - 1) / scale;
    const points = Array.from({ length: joints }, (_, i) => ({ x: 0, y: i * step }));
    // The rope and `wave` share the `points` array: `wave` moves the points in place, and
    // `setDirty` has the rope rebuilt from them. The last argument makes it run downwards.
    const cloth = this.scene.add.rope(x, y, "lobby_banner", undefined, points, false).setScale(scale);
    const wave = (time: number) => {
      points.forEach((point, i) => {
        // Zero at the top joint, so the cloth stays fastened there, and 1 at the lowest. The
        // middle joint, i = 4, gets 0.5 ** 1.5, about 0.35.
        const freedom = (i / (joints - 1)) ** 1.5;
        // Dividing by the scale cancels the rope's own, so the sway is in screen pixels, at most 5
        // * 1.5 = 7.5 at the lower end. The term with i delays each joint against the one above,
        // which makes the wave travel down.
        point.x = (sway / scale) * freedom * (Math.sin(time / 900 - i * 0.55) + 0.5 * Math.sin(time / 2300));
      });
      cloth.setDirty();
    };
    this.scene.events.on(UPDATE, wave);
    // The scene's event emitter outlives its objects. Without this the handler would go on after a
    // restart and work on a destroyed rope.
    this.scene.events.once(SHUTDOWN, () => this.scene.events.off(UPDATE, wave));
  }

  private addFireflies(): void {
    const { texture, name } = fieldShapeFrame(this.scene, "glow");
    // Advancing by 8 seconds at one firefly per 520 ms means about 15 have already been sent out
    // at first sight, instead of an empty hill. Alpha begins and ends at 0, so none appears or
    // vanishes abruptly.
    this.scene.add.particles(0, 0, texture.key, {
      frame: name,
      tint: UI_COLORS.THEME.GOLD,
      x: { min: 0, max: WIDTH },
      y: { min: 0.42 * HEIGHT, max: 0.86 * HEIGHT },
      lifespan: { min: 5000, max: 9000 },
      speedX: { min: -9, max: 9 },
      speedY: { min: -16, max: -3 },
      scale: { min: 0.05, max: 0.13 },
      alpha: { values: [0, 0.9, 0.2, 0.8, 0], interpolation: "linear" },
      frequency: 520,
      advance: 8000,
      blendMode: "ADD",
    });
  }
}
