import type { RealmId } from "../config";

export interface AudioAsset<Key extends string = string> {
  readonly key: Key;
  /** Relative to the page. */
  readonly path: string;
}

interface MusicAsset<Key extends string = string> extends AudioAsset<Key> {
  readonly loop: boolean;
  /** Loaded while the player looks at the title; the others come when they are first played. */
  readonly preload: boolean;
  /** Kept decoded for the whole run, since the player comes back to it all the time. */
  readonly stays?: boolean;
}

const effect = <Key extends string>(key: Key, file: string = key): AudioAsset<Key> => ({
  key,
  path: `assets/audio/sfx/${file}.mp3`,
});

export const SFX_ASSETS = [
  effect("sfx_button_click"),
  effect("sfx_skill_select"),
  effect("sfx_level_up"),
  effect("sfx_equip"),
  effect("sfx_craft_success"),
  effect("sfx_enhance_success"),
  effect("sfx_enhance_fail"),
  effect("sfx_chest_open"),
  effect("sfx_pet_hatch"),
  effect("sfx_pet_evolve"),
  effect("sfx_player_hit"),
  effect("sfx_enemy_death"),
  effect("sfx_enemy_death2"),
  effect("sfx_enemy_death3"),
  effect("sfx_enemy_death4"),
  effect("sfx_explosion"),
  effect("sfx_stone_hit"),
  effect("sfx_inspiration", "inspiration"),
  effect("sfx_realm_event"),
] as const;

/** The sounds of the sealed immortal's story, by the tags of its script. They come when it opens. */
const STORY_SOUND_TAGS = [
  ...(["SFX-01", "SFX-03", "SFX-04", "SFX-06", "SFX-07", "SFX-08", "SFX-09"] as const),
  ...(["SFX-10", "SFX-12", "SFX-13", "SFX-14", "SFX-15", "SFX-16", "SFX-17"] as const),
] as const;
const STORY_MUSIC_TAGS = ["BGM-01", "BGM-02", "BGM-03", "BGM-04", "BGM-05", "BGM-06", "BGM-07"] as const;
export type StorySoundTag = (typeof STORY_SOUND_TAGS)[number];
export type StoryMusicTag = (typeof STORY_MUSIC_TAGS)[number];

const lower = <Tag extends string>(tag: Tag) => tag.toLowerCase() as Lowercase<Tag>;
export const storySoundKey = <Tag extends StorySoundTag>(tag: Tag) => `story_sfx_${lower(tag)}` as const;
export const storyMusicKey = <Tag extends StoryMusicTag>(tag: Tag) => `story_bgm_${lower(tag)}` as const;

const storyFile = (tag: string): string => `assets/audio/story/${tag}.mp3`;

export const storySound = (tag: StorySoundTag) => ({ key: storySoundKey(tag), path: storyFile(tag) });

export const STORY_SFX_ASSETS = STORY_SOUND_TAGS.map(storySound);

const music = <Key extends string>(key: Key, preload: boolean): MusicAsset<Key> => ({
  key,
  path: `assets/audio/bgm/${key}.mp3`,
  loop: true,
  preload,
});

const BGM = [
  music("bgm_title", true),
  { ...music("bgm_lobby", true), stays: true },
  music("bgm_battle_fanren", false),
  music("bgm_battle_lianqi", false),
  music("bgm_boss", false),
  music("bgm_story", true),
  { key: "bgm_credits", path: "sound/end.mp3", loop: false, preload: false },
  ...STORY_MUSIC_TAGS.map((tag) => ({
    key: storyMusicKey(tag),
    path: storyFile(tag),
    loop: true,
    preload: false,
  })),
] as const;

export type MusicKey = (typeof BGM)[number]["key"] | `bgm_battle_${RealmId}`;

export const BGM_ASSETS: readonly MusicAsset<MusicKey>[] = BGM;

/** The later realms have no music yet: their battles are silent. */
export const REALM_BGM: Readonly<Record<RealmId, MusicKey>> = {
  fanren: "bgm_battle_fanren",
  lianqi: "bgm_battle_lianqi",
  zhuji: "bgm_battle_zhuji",
  jiedan: "bgm_battle_jiedan",
  yuanying: "bgm_battle_yuanying",
  huashen: "bgm_battle_huashen",
};

/** What callers play. A key without a file is silent. */
export const SFX_KEYS = {
  buttonClick: "sfx_button_click",
  skillSelect: "sfx_skill_select",
  levelUp: "sfx_level_up",
  equip: "sfx_equip",
  craftSuccess: "sfx_craft_success",
  enhanceSuccess: "sfx_enhance_success",
  enhanceFail: "sfx_enhance_fail",
  bossAppear: "sfx_boss_appear",
  playerHit: "sfx_player_hit",
  explosion: "sfx_explosion",
  pickup: "sfx_pickup",
  chestOpen: "sfx_chest_open",
  petHatch: "sfx_pet_hatch",
  inspiration: "sfx_inspiration",
  realmEvent: "sfx_realm_event",
} as const;

export const ENEMY_DEATH_SFX = [
  "sfx_enemy_death",
  "sfx_enemy_death2",
  "sfx_enemy_death3",
  "sfx_enemy_death4",
] as const;

/** Whatever can be asked for as a sound effect. */
export type SoundKey =
  (typeof SFX_ASSETS | typeof STORY_SFX_ASSETS)[number]["key"] | (typeof SFX_KEYS)[keyof typeof SFX_KEYS];
