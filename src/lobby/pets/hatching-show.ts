/*
 * Plays the opening of an egg over the whole screen, from the player's knocks to the choice of
 * what to do with the pet. Three knocks widen the cracks, and the last one starts a chain that
 * runs by itself: trembling, the burst, the pet's introduction and then two buttons. Tweens and
 * timers pass control from one step to the next, so their lengths depend on each other. The caller
 * hears of the pet at the burst, and of the end after a button has taken the show down.
 */
import Phaser from "phaser";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex } from "../../core/screen/theme";
import type { EggQuality } from "../../pets/egg-rolls";
import { EGG_LOOKS, getEggLabel } from "../../pets/pet-looks";
import { PET_QUALITY_COLORS, type PetData } from "../../pets/pet-types";
import { getPetFunctionLabel, getPetName, getPetQualityLabel, getPetText } from "../../pets/pet-words";
import { hapticService } from "../../platform/haptic-service";
import { Button } from "../../ui/button";
import { fitText } from "../../ui/fit-text";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";
import { addLargePicture } from "../../ui/late-picture";
import { wrapAt } from "../../ui/wrap-text";
import { BurstLight } from "../burst-light";
import { EggShell } from "./egg-shell";
import { wordColorOf } from "./my-pets";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { GAMEOBJECT_POINTER_DOWN } = Phaser.Input.Events;
/** Over every panel, under what is said in passing. */
const DEPTH = 2000;
const MIDDLE = { x: WIDTH / 2, y: 0.4 * HEIGHT };
const EGG = 210;
const PET = 230;
const KNOCKS = 3;
/**
 * The light's colour for a common pet; other qualities bring their own.
 */
const LAMPLIGHT = 0xffc46b;
const SHELL_COLORS = [0xfff6e6, 0xdcd4c4, 0xb9b0a2];
const SPARK_COLORS = [0xffd700, 0xfff6cf, 0xffffff];

interface HatchingDeeds {
  /** The pet stands there for the first time. */
  readonly shown: () => void;
  /**
   * Called before the show is taken down, and followed by `done`.
   */
  readonly deploy: () => void;
  /**
   * Called after either button, once the show's objects are gone.
   */
  readonly done: () => void;
}

/** An egg that the player knocks open, and the pet that hatches from it. */
export class HatchingShow {
  private readonly root: Phaser.GameObjects.Container;
  /**
   * Holds the egg's name and the request to knock at first, and after the burst the pet's details
   * and the buttons.
   */
  private readonly words: Phaser.GameObjects.Container;
  private readonly light: BurstLight;
  private readonly egg: Phaser.GameObjects.Container;
  private readonly picture: Phaser.GameObjects.Image;
  private readonly cracks: Phaser.GameObjects.Graphics;
  private readonly shell = new EggShell(EGG);
  private readonly pet: Phaser.GameObjects.Image;
  /**
   * Keys of the textures cut from the egg. They outlive the flying images, so `destroy` needs them
   * to remove the textures.
   */
  private readonly shards: string[] = [];
  private knocks = 0;

  constructor(
    private readonly scene: Phaser.Scene,
    egg: EggQuality,
    private readonly hatched: PetData,
    private readonly deeds: HatchingDeeds,
  ) {
    this.light = new BurstLight(scene, DEPTH + 2, MIDDLE.x, MIDDLE.y, EGG_LOOKS[egg].color);

    // Twice the game's size about its middle, so it reaches half a screen past the edges. It also
    // takes the taps, which lets the player knock anywhere.
    const night = scene.add.rectangle(WIDTH / 2, HEIGHT / 2, 2 * WIDTH, 2 * HEIGHT, 0x07060f);
    night
      .setDepth(DEPTH)
      .setInteractive()
      .on(GAMEOBJECT_POINTER_DOWN, () => this.knock());
    this.picture = addLargePicture(scene, "pets", `eggs/${egg}`, 0, 0, EGG);
    this.cracks = scene.add.graphics();
    this.egg = keepMoving(scene.add.container(0, 0, [this.picture, this.cracks]), { y: -8, duration: 1100 });
    // Asked for now, so that it has come when the shell breaks.
    this.pet = addLargePicture(scene, "pets", `pets/${hatched.configId}`, 0, 0, PET).setScale(0);
    // The pet lies behind the egg. Shards are added later and so fly in front of it.
    this.root = scene.add.container(MIDDLE.x, MIDDLE.y, [this.pet, this.egg]).setDepth(DEPTH + 2);
    this.words = scene.add.container(WIDTH / 2, MIDDLE.y + 150).setDepth(DEPTH + 4);
    // These parts aren't children of `root`, so they have to be taken along when it's destroyed,
    // whoever destroys it.
    this.root.once(Phaser.GameObjects.Events.DESTROY, () => {
      for (const part of [night, this.words, this.light]) part.destroy();
    });

    const style = { bold: true, ...outline(3) } as const;
    this.words.add([
      addLabel(scene, 0, 8, getEggLabel(egg), { size: "XL", color: colorToHex(0xffe9a8), ...style }),
      keepMoving(addLabel(scene, 0, 46, translate("pet.knock"), { size: "MD", color: "#D8D8E8" }), {
        alpha: 0.45,
        duration: 800,
      }),
    ]);
    for (const part of [night, this.root, this.words]) part.setAlpha(0);
    scene.tweens.add({ targets: [night, this.root, this.words], alpha: 1, duration: 350 });
    scene.tweens.add({ targets: this.light, strength: 0.25, duration: 900 });
  }

  private knock(): void {
    // Its picture may still be loading.
    if (this.knocks === KNOCKS || !this.picture.visible) return;
    // Counted before anything is drawn, so the first knock works with 1 and the last with 3.
    this.knocks += 1;
    const { scene, egg, light, knocks } = this;
    audioSystem.playSFXIfExists(SFX_KEYS.eggCrack);
    hapticService.trigger("light");
    // One third shows four of the seven cracks with three of their five points; two thirds show
    // all seven with four points; the last knock shows them whole.
    this.shell.draw(this.cracks, knocks / KNOCKS);
    light.scatter(4 + 3 * knocks, 190, ["diamond", "star"], SHELL_COLORS, 620);
    // Tilts to 8, then -11, then 14 degrees: harder with each knock and to the other side. The
    // chain swings half as far back and ends upright at its normal size.
    const angle = (knocks % 2 === 0 ? -1 : 1) * (5 + 3 * knocks);
    scene.tweens.chain({
      targets: egg,
      tweens: [
        { angle, scaleX: 1.07, scaleY: 0.93, duration: 60 },
        { angle: -angle / 2, scaleX: 0.97, scaleY: 1.04, duration: 90 },
        { angle: 0, scaleX: 1, scaleY: 1, duration: 160, ease: "Back.easeOut" },
      ],
    });
    scene.tweens.add({ targets: light, strength: 0.25 + 0.15 * knocks, duration: 200 });
    // The guard above stops further knocks from here on, so the trembling starts once.
    if (knocks === KNOCKS) this.tremble();
  }

  /** After the last knock the egg trembles, and then bursts by itself. */
  private tremble(): void {
    // Six swings there and back of 70 ms after a delay of 300 put the burst at about 720 ms. The
    // light is at its full strength by 700, and the sound starts at 480 to lead into it.
    const { scene, egg } = this;
    scene.tweens.add({ targets: this.words, alpha: 0, duration: 200 });
    scene.tweens.add({ targets: this.light, strength: 1, delay: 250, duration: 450 });
    scene.tweens.add({
      targets: egg,
      x: { from: -3, to: 3 },
      delay: 300,
      duration: 35,
      yoyo: true,
      repeat: 5,
      onComplete: () => this.burst(),
    });
    scene.time.delayedCall(480, () => audioSystem.playSFXIfExists(SFX_KEYS.petHatch));
  }

  private burst(): void {
    const { scene, light, pet, hatched } = this;
    const { quality } = hatched;
    const color = quality === "common" ? LAMPLIGHT : PET_QUALITY_COLORS[quality];
    hapticService.trigger("heavy");
    // Has to come while the egg still exists, since the shards are cut from its picture.
    this.throwShards();
    light.color = color;
    light.scatter(46, 420, ["spark", "star", "dot"], [...SPARK_COLORS, color], 150);
    scene.cameras.main.flash(260, 255, 250, 230);

    // All white at first, then in its colours.
    pet.setTint(0xffffff).setTintMode(Phaser.TintModes.FILL);
    // Grows for 620 ms, of which the first 300 are in plain white; the floating waits until 700,
    // when the growth is over.
    scene.tweens.add({ targets: pet, scale: 1, duration: 620, ease: "Back.easeOut" });
    scene.time.delayedCall(300, () => pet.clearTint().setTintMode(Phaser.TintModes.MULTIPLY));
    scene.time.delayedCall(700, () => keepMoving(pet, { y: -7, duration: 1300 }));
    scene.tweens.add({ targets: light, strength: 0.55, delay: 700, duration: 1200 });
    // The words come at 420 ms, while the pet is still growing.
    scene.time.delayedCall(420, () => this.introduce());
    // Told at once, without waiting for the words or for a button.
    this.deeds.shown();
  }

  private throwShards(): void {
    const { scene, egg, picture, root } = this;
    for (const { texture, angle } of this.shell.shatter(scene, picture.texture.key)) {
      // Noted apart from the image, which is gone after 700 ms while its texture stays.
      this.shards.push(texture);
      const shard = scene.add.image(0, 0, texture);
      root.add(shard);
      const reach = 190;
      scene.tweens.add({ targets: shard, x: Math.cos(angle) * reach, duration: 700, ease: "Quad.easeOut" });
      // Falls 120 lower than its angle alone would take it: a piece flying straight right ends at
      // 190, 120 and turns by 160 degrees, one flying left turns the other way. `Back.easeIn`
      // draws it back a little before it sets off.
      scene.tweens.add({
        targets: shard,
        y: { value: Math.sin(angle) * reach + 120, ease: "Back.easeIn" },
        angle: Math.cos(angle) * 160,
        alpha: { value: 0, ease: "Cubic.easeIn" },
        duration: 700,
        onComplete: () => shard.destroy(),
      });
    }
    // Takes the picture and the cracks with it, so it must follow the cutting.
    egg.destroy();
  }

  /** Who it is, and what it does. */
  private introduce(): void {
    // Reuses the container that `tremble` has faded out, so the change of words isn't seen.
    const { scene, words, hatched } = this;
    const kind = `${getPetQualityLabel(hatched.quality)} · ${hatched.functions.map(getPetFunctionLabel).join(" · ")}`;
    const description = getPetText(hatched, "description");
    words.removeAll(true);
    words.add([
      fitText(
        addLabel(scene, 0, 0, getPetName(hatched), { size: 34, bold: true, ...outline(4) }),
        WIDTH - 40,
      ),
      addLabel(scene, 0, 36, kind, { size: "SM_MD", bold: true, color: wordColorOf(hatched) }),
      addLabel(scene, 0, 62, description, {
        size: "MD",
        color: "#F0E6C8",
        align: "center",
        lineSpacing: 4,
        wordWrap: wrapAt(WIDTH - 70),
      }).setOrigin(0.5, 0),
    ]);
    scene.tweens.add({ targets: words, alpha: 1, y: { from: words.y + 24, to: words.y }, duration: 350 });
    // The buttons follow once the words have faded in, about 870 ms after the burst. Taps left
    // over from the knocking meet no button before that.
    scene.time.delayedCall(450, () => this.offer());
  }

  private offer(): void {
    const { scene, deeds } = this;
    const button = (x: number, text: string, bgColor: number, act: () => void) => {
      const { container } = new Button(scene, {
        x,
        y: 170,
        width: 140,
        height: 48,
        text,
        bgColor,
        textColor: 0xffffff,
        borderWidth: 0,
        // The order matters: the choice is carried out first, then the show goes, and `done` runs
        // with the screen free again.
        onClick: () => {
          audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
          act();
          this.destroy();
          deeds.done();
        },
      });
      scene.tweens.add({ targets: container.setAlpha(0), alpha: 1, duration: 250 });
      return container;
    };
    // Closing has no deed of its own; it goes straight on to the removal and `done`.
    this.words.add([
      button(-80, translate("buttons.close"), 0x4a4a62, () => {}),
      button(80, translate("pet.deployBtn"), 0x2f8f4e, deeds.deploy),
    ]);
  }

  destroy(): void {
    const { scene, root, pet, shards } = this;
    // Phaser clears an object's `scene` when it's destroyed, so a second call ends here.
    if (!root.scene) return;
    // A pet that is still invisible has no loaded picture of its own to remove, so just the
    // shards' textures are taken.
    const textures = pet.visible ? [...shards, pet.texture.key] : shards;
    // The floating and the fades would otherwise go on working on destroyed objects.
    scene.tweens.killTweensOf([root, this.words, this.light, this.egg, pet]);
    root.destroy();
    // Comes after the images are destroyed, so that none is left to draw a texture that has been
    // removed.
    for (const texture of textures) scene.textures.remove(texture);
  }
}
