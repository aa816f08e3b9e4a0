/** The game's screens, in the order in which they are drawn over one another. */
export const SCENE_KEYS = {
  BOOT: "BootScene",
  PRELOAD: "PreloadScene",
  TITLE: "TitleScene",
  INTRO_STORY: "IntroStoryScene",
  STORY: "StoryScene",
  LOBBY: "LobbyScene",
  BATTLE: "BattleScene",
  RESULT: "ResultScene",
  CREDITS: "CreditsScene",
  /** Both for developers: nothing in the game leads there. */
  BOSS_SIMULATOR_MENU: "BossSimulatorMenuScene",
  BOSS_SIMULATOR: "BossSimulatorScene",
} as const;
