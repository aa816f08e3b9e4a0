/** The player's settings under a thumb, wherever they are offered. Each control follows when its setting changes elsewhere. */
import Phaser from "phaser";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import type { EventPayloads } from "../core/bus/event-payloads";
import { gameSettings, type PlayerSettings, type SettingKey } from "../core/settings";
import { Slider } from "./slider";
import { Switch } from "./switch";
import type { UIComponent, UIComponentOptions } from "./ui-component";

/**
 * Each key is mapped to itself if its setting has this type and to `never` otherwise; looking up
 * all keys then leaves a union of the fitting ones.
 */
type KeysOf<Value> = { [Key in SettingKey]: PlayerSettings[Key] extends Value ? Key : never }[SettingKey];

/**
 * Nothing here ties `key` to `Value`, so the cast below relies on callers that take their key from
 * `KeysOf`.
 */
function follow<Value>(control: UIComponent & { set(value: Value): unknown }, key: SettingKey): void {
  const show = (change: EventPayloads["settings:changed"][0]) => {
    if (change.key === key) control.set(change.value as Value);
  };
  eventBus.on("settings:changed", show);
  // The bus outlives the control and would go on calling `set` after its end. `off` needs the very
  // function that was given to `on`.
  control.container.once(Phaser.GameObjects.Events.DESTROY, () => eventBus.off("settings:changed", show));
}

export function addSettingSwitch(
  scene: Phaser.Scene,
  key: KeysOf<boolean>,
  place: UIComponentOptions,
): Phaser.GameObjects.Container {
  // The setting is read once here; later changes arrive through `follow`. As `place` is spread
  // first, it can't replace the value or the callback.
  const control = new Switch(scene, {
    ...place,
    isOn: gameSettings.current[key],
    change: (isOn) => gameSettings.set(key, isOn),
  });
  follow(control, key);
  return control.container;
}

/** A volume, heard while it changes. */
export function addSettingSlider(
  scene: Phaser.Scene,
  key: KeysOf<number>,
  place: UIComponentOptions,
): Phaser.GameObjects.Container {
  const control = new Slider(scene, {
    ...place,
    value: gameSettings.current[key],
    change: (value) => gameSettings.preview(key, value),
    // Changes go through `preview`, and saving waits until here. Only the effects' volume is then
    // followed by a click, played at the end and not at each change.
    settle() {
      gameSettings.save();
      if (key === "sfxVolume") audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
    },
  });
  follow(control, key);
  return control.container;
}
