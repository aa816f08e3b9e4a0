/*
 * Runs the lobby: loads the slot, builds the parts of the hub and connects them with panels,
 * realms and battles. The slot is loaded first, because the parts show what the player data holds.
 * The parts get callbacks into this scene, which changes the data, saves it and then tells the
 * views to look again, either all at once in updateDisplay or one by one. The way to a battle or
 * to the credits leads through leaveFor, which lets the scene be left only once. When the scene
 * ends, shutdown lets go of what outlives it or has to be destroyed by hand.
 */
import Phaser from "phaser";
import { staminaSystem } from "../account/stamina-system";
import { tutorialSystem } from "../account/tutorial/tutorial-system";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { GAME, type RealmId } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { SCENE_ENDING } from "../core/screen/scene-end";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, FONT_SIZES } from "../core/screen/theme";
import { gameManager } from "../core/state/game-manager";
import { storage, tryWrite } from "../core/storage/storage";
import { inventorySystem } from "../items/inventory-system";
import { needPictures } from "../pictures/load-pictures";
import { LOBBY_PICTURES } from "../pictures/picture-catalogue";
import { analytics } from "../platform/analytics";
import { DIALOG_DEPTH } from "../ui/modal-panel";
import { NavBar } from "../ui/nav-bar";
import { PanelManager } from "../ui/panel-manager";
import { PanelType } from "../ui/panel-type";
import { ToastManager } from "../ui/toast-manager";
import { LobbyBackdrop } from "./hub/backdrop";
import { ChestRow } from "./hub/chest-row";
import { addFortuneChild } from "./hub/fortune-child";
import { GoalCard } from "./hub/goal-card";
import { hasNews } from "./hub/goals";
import { addHeroFigure } from "./hub/hero-figure";
import { lobbyLayout, NAV_HEIGHT } from "./hub/layout";
import { listenToLobby } from "./hub/lobby-events";
import { registerPlaces } from "./hub/lobby-panels";
import { isBeyondOpen, isRealmUnlocked, selectorLook, stepRealm } from "./hub/realm-rules";
import { RealmSelector } from "./hub/realm-selector";
import { showRestoredNotice } from "./hub/restored-notice";
import { addSideButtons, type SideButton } from "./hub/side-button";
import { StartArea } from "./hub/start-area";
import { SeekersStele } from "./hub/stele";
import { StelePanel } from "./hub/stele-panel";
import { TitlePanel } from "./hub/title-panel";
import { TopBar } from "./hub/top-bar";
import { PetPanel } from "./pets/pet-panel";
import { missedStory } from "./result/guide-rules";
import { tellGuide } from "./result/guide-stories";
import { stoneSecrets } from "./secrets/stone-secrets";
import { STONE_SHOWS } from "./secrets/stone-shows";

const log = GameLogger.create("LobbyScene");
const FADE_MS = 300;
const GUIDE_DELAY_MS = 800;
const BADGE_DELAY_MS = 100;
const TAB_DELAY_MS = 50;
/** The lower bar, from left to right. */
const NAV_PLACES = [
  { key: PanelType.SHOP, icon: "shop", label: "nav.shop" },
  { key: PanelType.EQUIPMENT, icon: "equipment", label: "nav.equipment" },
  { key: PanelType.IMMORTAL, icon: "book", label: "nav.codex" },
  { key: PanelType.PET, icon: "pet", label: "nav.pet" },
  { key: PanelType.ACHIEVEMENT, icon: "trophy", label: "nav.achievement" },
] as const;
/**
 * Only these are asked for news in updateAllBadges; a place listed here needs a button in
 * NAV_PLACES to carry its dot.
 */
const NAV_PLACES_WITH_NEWS = [PanelType.SHOP, PanelType.ACHIEVEMENT];

const realmName = (realm: RealmId): string => translate(`realms.${realm}`);
/** Set once the player has stepped up into a realm. */
const knownKey = (realm: RealmId): string => `realm_guide_${realm}`;

export interface LobbyParams {
  /** After the first victory: tells what to do with what it brought. */
  showVictoryTutorial?: boolean;
}

/**
 * Home between two battles. It loads the slot whenever it opens: whoever sends the player here, or opens it anew,
 * saves first.
 */
export class LobbyScene extends Phaser.Scene {
  /** Stays as long as the game runs. */
  selectedRealm: RealmId = "fanren";
  /**
   * The fields marked with ! are set in create, not in the constructor. Phaser keeps one scene
   * object for all visits, so until create has run again they still hold the parts of the last
   * visit.
   */
  toastManager!: ToastManager;
  panelManager!: PanelManager;
  navBar!: NavBar;
  private backdrop!: LobbyBackdrop;
  private topBar!: TopBar;
  private realmSelector!: RealmSelector;
  private goalCard!: GoalCard;
  private chestRow!: ChestRow;
  private stele!: SeekersStele;
  private startArea!: StartArea;
  private sideButtons: readonly SideButton[] = [];
  private params: LobbyParams = {};
  private hasBadgeUpdatePending = false;
  private isLeaving = false;

  constructor() {
    super(SCENE_KEYS.LOBBY);
  }

  init(params: LobbyParams = {}): void {
    // Taken over before the engine's own copy is emptied; create looks here for the flag.
    this.params = params;
    // The engine would hand it to every later start that brings nothing of its own.
    this.sys.settings.data = {};
  }

  preload(): void {
    needPictures(this, ...LOBBY_PICTURES);
  }

  create(): void {
    log.info("進入大廳");
    audioSystem.setScene(this).playBGM("bgm_lobby");
    analytics.setScreen(SCENE_KEYS.LOBBY);
    // The scene object is used again, so both flags may still be true from the last visit. A badge
    // timer that died with the scene would otherwise block every later badge update, and isLeaving
    // would block realm changes and battles.
    this.hasBadgeUpdatePending = this.isLeaving = false;
    // This hook belongs to a module that outlives the scene. A secret is shown only while the
    // lobby is active, and shutdown takes the hook away.
    stoneSecrets.stage = (secret) => {
      if (this.scene.isActive()) STONE_SHOWS[secret](this);
    };
    this.loadSlot();
    const missed = missedStory();
    // A story still to be told takes the place of the lobby. This returns before any view is built
    // and before shutdown is hooked up, so there is no half-built lobby to take down.
    if (missed) {
      tellGuide(this, missed.guide, missed.realm);
      return;
    }
    // Comes before the views are built, so that whatever they read of the inventory is merged
    // already.
    inventorySystem.mergeEnhanceStones();
    this.cameras.main.fadeIn(FADE_MS);

    this.backdrop = new LobbyBackdrop(this, this.selectedRealm);
    this.topBar = new TopBar(this, {
      // This panel and the stele's are made anew for each press, unlike the places that the panel
      // manager opens by their type.
      chooseTitle: () => new TitlePanel(this).setDepth(DIALOG_DEPTH).openOnce(),
      openRoadAhead: () => this.panelManager.open(PanelType.DEV_PROGRESS),
      openSettings: () => this.openSettings(),
    });
    const { center, heroY } = lobbyLayout();
    this.realmSelector = new RealmSelector(this, (step) => this.switchRealm(step));
    addHeroFigure(this, center, heroY, () => this.openEquipmentPanel());
    addFortuneChild(this);
    // The panel manager doesn't exist yet. The arrow function looks it up when it is called,
    // whereas a method bound here would fail.
    const open = (place: PanelType) => this.panelManager.open(place);
    this.goalCard = new GoalCard(this, open);
    this.chestRow = new ChestRow(this, () => this.openChestPanel());
    this.stele = new SeekersStele(this, () => new StelePanel(this).setDepth(DIALOG_DEPTH).openOnce());
    this.sideButtons = addSideButtons(this, open);
    this.startArea = new StartArea(this, () => this.startBattle());
    this.buildNavigation();

    this.panelManager = new PanelManager(this).init();
    // The toasts can ask for the config of the panel on top; with no panel open they get
    // undefined. This is why the panel manager is made first.
    this.toastManager = new ToastManager(this, () => {
      const place = this.panelManager.getTopPanel();
      return place ? this.panelManager.getPanel(place)?.config : undefined;
    }).listen();
    registerPlaces(this.panelManager);
    // The top bar is still empty up to here. This fills it and brings the other views to the
    // loaded realm.
    this.updateDisplay();
    this.setupEventListeners();
    this.updateAllBadges();
    showRestoredNotice(this);
    // The delay runs on the scene's clock, so the guide doesn't start if the lobby is left within
    // these 800 ms.
    if (this.params.showVictoryTutorial)
      this.time.delayedCall(GUIDE_DELAY_MS, () => this.guideAfterVictory());
  }

  private loadSlot(): void {
    // Without a slot to load, stamina is taken from the game manager's present state, and the
    // selected realm stays as it is.
    if (!saveSystem.load()) {
      staminaSystem.loadFromGameManager();
      return;
    }
    // A save without a realm counts as "fanren". Only another realm, and one that isn't beyond the
    // open ones, replaces the current choice.
    const { selectedRealm = "fanren" } = gameManager.playerData;
    if (selectedRealm === "fanren" || isBeyondOpen(selectedRealm)) return;
    this.selectedRealm = selectedRealm;
    log.info(`存檔境界: ${selectedRealm}`);
  }

  private buildNavigation(): void {
    const { width, height, navY } = lobbyLayout();
    this.navBar = new NavBar(this, {
      y: navY,
      width,
      height: NAV_HEIGHT,
      buttons: NAV_PLACES.map(({ label, ...place }) => ({ ...place, label: translate(label) })),
    });
    // The bar goes on below, down to the screen's rounded corners.
    const ground = this.add.rectangle(0, 0, width, height - navY, 0x1a1a1a).setOrigin(0);
    // Index 0 puts the ground behind the bar's buttons, though it is made after them.
    this.navBar.container.addAt(ground, 0);
    const style = buildTextStyle({ fontSize: FONT_SIZES.XXXS, color: "#555555" });
    // Origin 1 makes this point the text's lower right corner, so the version grows to the left
    // and stays above the bar.
    this.add.text(width - 8, navY - 4, GAME.VERSION, style).setOrigin(1);
  }

  setupEventListeners(): void {
    const stopListening = listenToLobby(this);
    // The emitter lives as long as the scene object. With once the handler is gone after one
    // ending and doesn't pile up from visit to visit.
    this.events.once(SCENE_ENDING, () => {
      stopListening();
      this.shutdown();
    });
  }

  shutdown(): void {
    stoneSecrets.stage = undefined;
    tutorialSystem.destroy();
    this.navBar.destroy();
    this.panelManager.destroy();
    // leaveFor has stopped the music already; this covers endings that don't pass through it.
    audioSystem.stopBGM(false);
  }

  private guideAfterVictory(): void {
    // Another sequence may have begun during the delay, and it isn't interrupted.
    if (tutorialSystem.isRunning()) return;
    tutorialSystem.bindScene(this);
    tutorialSystem.startSequence("victory_fanren_guide");
  }

  // ---- What is shown

  updateDisplay(): void {
    // The full refresh, for the first filling and after a change of realm. For a single change the
    // narrower methods below are enough.
    this.topBar.show(realmName(this.selectedRealm));
    this.backdrop.setRealm(this.selectedRealm);
    this.updateAvatar();
    this.updateCurrencyDisplay();
    this.updateStaminaDisplay();
    this.updateRealmArrows();
    this.stele.update(this.selectedRealm);
    this.updateChests();
    this.updateGoal();
  }

  updateChests(): void {
    this.chestRow.update(this.selectedRealm);
  }

  updateAvatar(): void {
    const { currentImmortal, equippedFrame, level } = gameManager.playerData;
    this.topBar.showAvatar(currentImmortal, equippedFrame, level);
  }

  updateCurrencyDisplay(): void {
    this.topBar.showStones();
  }

  updateStaminaDisplay(): void {
    this.startArea.update();
  }

  updateGoal(): void {
    this.goalCard.update();
  }

  updateRealmArrows(): void {
    const { clearedRealms } = gameManager.playerData;
    // The mark lies in storage under a key of its own, not in the player data. Any text that isn't
    // empty counts as known.
    const isKnown = (realm: RealmId) => Boolean(storage.getItem(knownKey(realm)));
    this.realmSelector.show(
      realmName(this.selectedRealm),
      selectorLook(this.selectedRealm, clearedRealms, isKnown),
    );
  }

  updateAllBadges(): void {
    // Sets or clears the dot each time, so that it also goes away once there is no more news.
    for (const place of NAV_PLACES_WITH_NEWS) {
      if (hasNews(place)) this.navBar.showRedDot(place);
      else this.navBar.hideBadge(place);
    }
    for (const button of this.sideButtons) button.update();
  }

  /** Changes come in bursts: one look at the badges covers them all. */
  scheduleBadgeUpdate(): void {
    // The first change starts the clock and later ones join it: changes at 0, 30 and 90 ms give
    // one update at about 100 ms.
    if (this.hasBadgeUpdatePending) return;
    this.hasBadgeUpdatePending = true;
    this.time.delayedCall(BADGE_DELAY_MS, () => {
      // Cleared before the update, so that a change which the update itself sets off gets a timer
      // of its own.
      this.hasBadgeUpdatePending = false;
      this.updateAllBadges();
    });
  }

  // ---- Realms and battles

  isRealmUnlocked(realm: RealmId): boolean {
    // The bare name is the imported rule, not this method; the method only adds the realms cleared
    // so far.
    return isRealmUnlocked(realm, gameManager.playerData.clearedRealms);
  }

  switchRealm(step: -1 | 1): void {
    if (this.isLeaving) return;
    audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
    // The rule decides and this method acts on it: a locked realm gives a warning with both names,
    // the credits end the visit, and a realm is selected. Any other answer changes nothing.
    const way = stepRealm(this.selectedRealm, step, gameManager.playerData.clearedRealms);
    if (way.to === "locked") {
      const names = { prev: realmName(way.before), next: realmName(way.realm) };
      this.toastManager.warning(translate("lobby.needClearRealm", names));
    } else if (way.to === "credits") {
      log.info("開放境界已盡，前往製作名單");
      this.leaveFor(SCENE_KEYS.CREDITS);
    } else if (way.to === "realm") this.selectRealm(way.realm, step > 0);
  }

  private selectRealm(realm: RealmId, isStepUp: boolean): void {
    this.selectedRealm = realm;
    // Written to the player data and saved at once, because the next opening of the lobby loads
    // the slot and would bring back the former realm.
    gameManager.updatePlayerData({ selectedRealm: realm });
    saveSystem.save();
    // Only a step up marks a realm as known. It has to happen before updateDisplay, which reads
    // the marks for the arrows.
    if (isStepUp) tryWrite(knownKey(realm), "true");
    this.updateDisplay();
    this.toastManager.info(translate("lobby.switchedToRealm", { realm: realmName(realm) }));
    // Even if the realm after this one is new, too: its arrow glows from the next visit on.
    this.realmSelector.stopGuide();
  }

  startBattle(): void {
    if (this.isLeaving) return;
    audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
    log.info(`開始戰鬥: 體力 ${staminaSystem.getCurrent()}`);
    // What has come back by itself is written apart from what is spent: else both together might look like no change.
    saveSystem.save();
    // When this fails, the player stays in the lobby with a warning, and the chosen realm isn't
    // written as the one fought in.
    if (!staminaSystem.consumeForBattle()) {
      log.info("體力不足，無法開始");
      this.toastManager.warning(translate("messages.notEnoughStamina"));
      return;
    }
    const { selectedRealm: realm } = this;
    gameManager.updatePlayerData({ realm });
    // Keeps the spent stamina and the realm of the battle together. The lobby loads the slot when
    // it opens again, so without this save the spending would be undone.
    saveSystem.save();
    this.leaveFor(SCENE_KEYS.BATTLE, { realm });
  }

  /** Once on the way out, nothing more can be pressed. */
  leaveFor(key: string, data?: object): void {
    if (this.isLeaving) return;
    // The flag stops calls that come from code, and the disabled input stops the player's presses,
    // both for the whole fade.
    this.isLeaving = true;
    this.input.enabled = false;
    audioSystem.stopBGM(false);
    const camera = this.cameras.main;
    camera.fadeOut(FADE_MS, 0, 0, 0);
    // The next scene starts only when the screen is dark; starting it at once would cut off the
    // fade.
    camera.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () => this.scene.start(key, data));
  }

  // ---- Places

  onNavButtonClick(key: string): void {
    log.info(`導覽: ${key}`);
    // The bar reports a plain string. Looking it up here turns it into a known place, and an
    // unknown key opens nothing.
    const place = NAV_PLACES.find((known) => known.key === key);
    if (place) this.panelManager.open(place.key);
  }

  openImmortalPanel(): void {
    this.panelManager.open(PanelType.IMMORTAL);
  }
  openEquipmentPanel(): void {
    this.panelManager.open(PanelType.EQUIPMENT);
  }
  openAchievementPanel(): void {
    this.panelManager.open(PanelType.ACHIEVEMENT);
  }
  openShopPanel(): void {
    this.panelManager.open(PanelType.SHOP);
  }
  openPetPanel(): void {
    this.panelManager.open(PanelType.PET);
  }
  openChestPanel(): void {
    this.panelManager.open(PanelType.CHEST);
  }
  openSettings(): void {
    this.panelManager.open(PanelType.SETTINGS);
  }

  openPetPanelWithTab(tab: string): void {
    const panel = this.panelManager.open(PanelType.PET);
    // The tab is switched a moment after opening, and only if what was opened really is the pet
    // panel; otherwise the tab is ignored.
    if (panel instanceof PetPanel) this.time.delayedCall(TAB_DELAY_MS, () => panel.switchToTab(tab));
  }
}
