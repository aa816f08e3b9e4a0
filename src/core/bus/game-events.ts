/** The names of the events that rooms share. Those without a place in `EventPayloads` aren't sent by anybody yet. */
export const GameEvents = {
  GAME_READY: "game:ready",
  GAME_PAUSE: "game:pause",
  GAME_RESUME: "game:resume",

  SCENE_CHANGE: "scene:change",
  SCENE_READY: "scene:ready",

  PLAYER_MOVE: "player:move",
  PLAYER_DAMAGE: "player:damage",
  PLAYER_HEAL: "player:heal",
  PLAYER_DEATH: "player:death",
  PLAYER_LEVEL_UP: "player:levelUp",
  PLAYER_CONTROL_INVERT: "player:control_invert",
  PLAYER_SCREEN_FILTER: "player:screen_filter",

  IMMORTAL_SUMMON: "immortal:summon",
  IMMORTAL_SUMMON_COMPLETE: "immortal:summonComplete",
  IMMORTAL_SKILL: "immortal:skill",
  IMMORTAL_TALK: "immortal:talk",
  IMMORTAL_FAVOR: "immortal:favor",

  BATTLE_START: "battle:start",
  BATTLE_END: "battle:end",
  PLAYER_FX_INTENSITY_CHANGED: "battle:playerFxIntensityChanged",

  ENEMY_SPAWN: "enemy:spawn",
  ENEMY_DEATH: "enemy:death",
  ENEMY_SPAWN_BOOST: "enemy:spawn_boost",
  ENEMY_STAT_BOOST: "enemy:stat_boost",

  BOSS_SPAWN: "boss:spawn",
  BOSS_DEATH: "boss:death",
  BOSS_PHASE_CHANGE: "boss:phaseChange",
  BOSS_SKILL_CAST: "boss:skillCast",
  BOSS_DIALOGUE: "boss:dialogue",
  BOSS_NEAR_DEATH: "boss:nearDeath",
  BOSS_ENTRANCE: "boss:entrance",
  BOSS_ENTRANCE_COMPLETE: "boss:entranceComplete",
  BOSS_DEATH_START: "boss:deathStart",
  BOSS_DEATH_COMPLETE: "boss:deathComplete",
  BOSS_ROUND_START: "boss:roundStart",
  BOSS_ROUND_END: "boss:roundEnd",
  BOSS_WEAKNESS_HIT: "boss:weaknessHit",
  BOSS_WEAKNESS_TRAP: "boss:weaknessTrap",
  PERFECT_DODGE: "boss:perfectDodge",
  GRUDGE_LANTERN_BROKEN: "boss:grudgeLanternBroken",
  BOSS_SHELL_BROKEN: "boss:shellBroken",
  BOSS_SLOW_MOTION_START: "boss:slowMotionStart",
  BOSS_SLOW_MOTION_END: "boss:slowMotionEnd",
  BOSS_CLEAR_MINIONS: "boss:clearMinions",
  BOSS_FREEZE_GAME: "boss:freezeGame",
  BOSS_START_FORCE_ABSORB: "boss:startForceAbsorb",

  WAVE_START: "wave:start",
  WAVE_END: "wave:end",

  SURGE_WARNING: "surge:warning",
  SURGE_START: "surge:start",
  SURGE_END: "surge:end",

  UPGRADE_SHOW: "upgrade:show",
  UPGRADE_SELECT: "upgrade:select",
  UPGRADE_REROLL: "upgrade:reroll",

  SPIRIT_CHANGE: "spirit:change",
  SPIRIT_LOW: "spirit:low",
  SPIRIT_EMPTY: "spirit:empty",

  EXP_GAIN: "exp:gain",

  ITEM_PICKUP: "item:pickup",

  UI_OPEN: "ui:open",
  UI_CLOSE: "ui:close",
  UI_BUTTON_CLICK: "ui:buttonClick",
  UI_PANEL_OPEN: "ui:panelOpen",
  UI_PANEL_CLOSE: "ui:panelClose",
  UI_TOAST: "ui:toast",

  SAVE_START: "save:start",
  SAVE_COMPLETE: "save:complete",

  LOAD_START: "load:start",
  LOAD_COMPLETE: "load:complete",

  REALM_EVENT_START: "realmEvent:start",
  REALM_EVENT_END: "realmEvent:end",
  REALM_EVENT_INTRO_REQUEST: "realmEvent:introRequest",
  REALM_EVENT_OUTRO_REQUEST: "realmEvent:outroRequest",

  SPAWN_ENEMY: "spawn:enemy",
  SPAWN_BOOST: "spawn:boost",

  APPLY_BUFF: "apply:buff",

  REWARD_GAINED: "reward:gained",

  SKILL_EVOLVE: "skill:evolve",
  SKILL_COMBO_ACTIVATE: "skill:comboActivate",
  SKILL_COMBO_DEACTIVATE: "skill:comboDeactivate",
  SKILL_UPGRADE_CHOICE: "skill:upgrade_choice",

  DROP_SPAWN: "drop:spawn",
  DROP_PICKUP: "drop:pickup",
  DROP_SKILL_BOOK: "drop:skillBook",

  RECIPE_BOON_ACQUIRED: "recipe:boonAcquired",

  WISH_UNLOCKED: "lastwish:unlocked",
  WISH_DIALOGUE_START: "lastwish:dialogue",
  WISH_REWARD_GIVEN: "lastwish:reward",

  MINIGAME_REQUEST_GOLDEN_BEAST: "minigame:request_golden_beast",
  MINIGAME_GOLDEN_BEAST_EVENT_ENDED: "minigame:golden_beast_event_ended",
  MINIGAME_GOLDEN_BEAST_KILLED: "minigame:golden_beast_killed",

  PET_EGG_OBTAINED: "pet:egg_obtained",
  PET_HATCHED: "pet:hatched",

  TOAST_SHOW: "toast:show",

  SHIELD_CREATE: "shield:create",

  REALM_CHOICE_EVENT: "realm:choice_event",
  REALM_CHOICE_RESULT: "realm:choice_result",

  ESCORT_SPAWN_NPC: "escort:spawn_npc",

  PICKUP_BOOST: "pickup:boost",

  HAZARD_SPAWN: "hazard:spawn",

  EASTER_EGG_TRIGGERED: "easterEgg:triggered",
  EASTER_ACHIEVEMENT: "easterEgg:achievement",

  ELITE_KILL: "achievement:eliteKill",
  BOSS_KILL: "achievement:bossKill",
  PERFECT_CLEAR: "achievement:perfectClear",
  PLAYER_REVIVE: "achievement:playerRevive",
  CRAFT_COMPLETE: "achievement:craftComplete",
  RECIPE_UNLOCK: "achievement:recipeUnlock",
  REINCARNATE: "achievement:reincarnate",
  SEALED_STORY_COMPLETE: "achievement:sealedStoryComplete",

  OPPORTUNITY_INTERACT: "opportunity:interact",
  OPPORTUNITY_RESOLVED: "opportunity:resolved",
} as const;
