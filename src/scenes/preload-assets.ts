/** The pictures that are loaded before the title. Sounds stand in `core/audio/audio-assets.ts`. */
import { ALL_ENEMY_TEMPLATES } from "../battle/enemies/enemy-catalogue";
import { FALLEN_FX_TEXTURE_KEYS } from "../bosses/field/effect-catalogue";
import { EGG_QUALITIES } from "../pets/egg-rolls";
import { PET_IDS } from "../pets/pet-catalogue";

/**
 * `key` is the name under which the texture is later asked for, `path` the file it comes from.
 * Changing a key means changing those who use it.
 */
export interface PictureAsset {
  readonly key: string;
  readonly path: string;
  /** Side in logical pixels, where it isn't the file's own. */
  readonly side?: number;
}

/**
 * Several templates may share an id and thus a picture. The set keeps the first of each, so that
 * no key is listed twice on their account.
 */
export const ENEMY_IDS: readonly string[] = [...new Set(ALL_ENEMY_TEMPLATES.map(({ id }) => id))];

/**
 * Joined with the layers below, five bosses make 15 pictures: "baiji" and "aura" become
 * `boss_baiji_aura`. A name added here needs a file for each of the three layers.
 */
const BOSSES = ["baiji", "wuyin", "fallen_sword", "fallen_magic", "fallen_body"];
const BOSS_LAYERS = ["aura", "body", "eyes"];

/**
 * The prefixes `enemy_` and `pet_` are also what `loadBehindTitle` puts before an id when it looks
 * for missing pictures, so they must agree.
 */
const enemy = (id: string): PictureAsset => ({ key: `enemy_${id}`, path: `assets/enemies/${id}.svg` });
const pet = (id: string): PictureAsset => ({ key: `pet_${id}`, path: `assets/pets/${id}.svg` });

/**
 * Put together once, when the module is loaded. Most keys carry a prefix that the file's name may
 * lack, as with `skin_wanderer` from `wanderer.svg`, while an effect's key loses its "_svg" on the
 * way to the path.
 */
export const PICTURES: readonly PictureAsset[] = [
  ...["title_landscape", "lobby_landscape", "lobby_banner", "lobby_lantern"].map((key) => ({
    key,
    path: `assets/scenes/${key}.svg`,
  })),
  ...[...ENEMY_IDS, "golden_beast", "talisman_puppet_evolved"].map(enemy),
  ...PET_IDS.map(pet),
  ...EGG_QUALITIES.map((egg) => ({ key: `egg_${egg}`, path: `assets/eggs/${egg}.svg` })),
  { key: "hatching_lamp", path: "assets/objects/hatching_lamp.svg" },
  { key: "icon_spirit_banner", path: "assets/icons/misc/spirit_banner.svg" },
  ...["dao_talisman", "wanderer", "pioneer"].map((skin) => ({
    key: `skin_${skin}`,
    path: `assets/skins/${skin}.svg`,
    side: 256,
  })),
  ...["banner", "robe", "sash", "head_front", "head_side", "head_back"].map((layer) => ({
    key: `hero_${layer}`,
    path: `assets/skins/hero_${layer}.svg`,
  })),
  { key: "object_seek_immortal_stele", path: "assets/objects/seek_immortal_stele.svg", side: 128 },
  ...BOSSES.flatMap((boss) =>
    BOSS_LAYERS.map((layer) => ({
      key: `boss_${boss}_${layer}`,
      path: `assets/enemies/boss_${boss}_${layer}.svg`,
    })),
  ),
  ...Object.values(FALLEN_FX_TEXTURE_KEYS).map((key) => ({
    key,
    path: `assets/effects/${key.replace("_svg", "")}.svg`,
  })),
];
