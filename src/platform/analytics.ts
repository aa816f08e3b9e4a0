/*
 * Sends named events and user properties to the phone's analytics plugin, or logs them while there
 * is none. The methods named after game events go through `logEvent`, which like the setters
 * passes the plugin call to one private sender that swallows failures. `init` has to finish before
 * anything reaches the plugin: what is reported earlier is not kept for later.
 */
import { GAME, type RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { type AnalyticsPlugin, type NativeBridge, nativeBridge } from "./native-bridge";

const log = GameLogger.create("Analytics");

export type AnalyticsParams = Readonly<Record<string, string | number | boolean | undefined>>;

interface BattleReport {
  realm: RealmId;
  duration: number;
  immortalId: string;
  wave: number;
  killCount: number;
  level: number;
}

/** Reports named events from phones. Nobody waits for it, nobody sees it fail, and in a browser it only logs. */
export class Analytics {
  private plugin: AnalyticsPlugin | undefined;
  /**
   * Set before the first await, so that overlapping calls load the plugin once. It stays set after
   * a failure: there is no second try.
   */
  private initialized = false;

  constructor(private readonly bridge: NativeBridge = nativeBridge) {}

  get isAvailable(): boolean {
    return this.plugin !== undefined;
  }

  async init(): Promise<void> {
    if (this.initialized) return;
    this.initialized = true;
    if (!this.bridge.isNative) {
      log.info("Web 環境，Analytics 僅記錄到 console");
      return;
    }
    try {
      const plugin = await this.bridge.loadAnalytics?.();
      if (!plugin) return;
      await plugin.setCollectionEnabled(true);
      await plugin.setUserProperty("app_version", GAME.VERSION);
      // Comes last, so that no event goes out before collection is enabled. If one of the steps
      // above throws, the field stays undefined and events go on being logged.
      this.plugin = plugin;
      log.info("Analytics 初始化成功");
    } catch (error) {
      log.warn("Analytics 初始化失敗，可能缺少設定檔", error);
    }
  }

  logEvent(name: string, params: AnalyticsParams = {}): void {
    if (!this.plugin) log.info(`[Event] ${name}`, params);
    this.send(`事件上報失敗: ${name}`, (plugin) => plugin.logEvent(name, params));
  }

  setUserProperty(key: string, value: string): void {
    if (!this.plugin) log.info(`[UserProp] ${key} = ${value}`);
    this.send(`用戶屬性設定失敗: ${key}`, (plugin) => plugin.setUserProperty(key, value));
  }

  /**
   * Unlike its neighbours it logs nothing without a plugin, so an id given before `init` is done
   * leaves no trace and has to be given again.
   */
  setUserId(id: string): void {
    this.send("用戶 ID 設定失敗:", (plugin) => plugin.setUserId(id));
  }

  setScreen(name: string): void {
    if (!this.plugin) log.info(`[Screen] ${name}`);
    this.send(`畫面設定失敗: ${name}`, (plugin) => plugin.setCurrentScreen(name));
  }

  gameStart(params: { realm: RealmId }): void {
    this.logEvent("game_start", params);
  }

  gameComplete(params: BattleReport): void {
    // The copy is for the type checker: an interface has no implicit index signature, so a
    // `BattleReport` itself doesn't fit `AnalyticsParams`.
    this.logEvent("game_complete", { ...params });
  }

  gameOver(params: BattleReport): void {
    this.logEvent("game_over", { ...params });
  }

  shopView(): void {
    this.logEvent("shop_view");
  }

  purchaseAttempt(params: { itemId: string }): void {
    this.logEvent("purchase_attempt", params);
  }

  adWatched(params: { adType: string; reward: string }): void {
    this.logEvent("ad_watched", params);
  }

  /** Hands out what an ad was watched for, and reports how that went. */
  grantForAd(scene: string, sessionId = "none", grant: () => void): void {
    const params = { session_id: sessionId, scene };
    this.logEvent("ad_grant_called", params);
    try {
      // Runs synchronously and isn't awaited: if `grant` starts a promise that rejects later,
      // success has been reported already.
      grant();
      this.logEvent("ad_grant_success", params);
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      this.logEvent("ad_grant_failure", { ...params, error: message.slice(0, 100) });
      // Thrown on after the report, so that the caller learns that the reward wasn't handed out.
      throw error;
    }
  }

  immortalSummon(params: { immortalId: string; immortalClass: string; realm: RealmId }): void {
    this.logEvent("immortal_summon", params);
  }

  realmAdvance(params: { fromRealm: RealmId; toRealm: RealmId }): void {
    this.logEvent("realm_advance", params);
    this.setUserProperty("current_realm", params.toRealm);
  }

  equipmentCraft(params: { equipmentId: string; quality: string }): void {
    this.logEvent("equipment_craft", params);
  }

  petHatch(params: { petId: string; quality: string }): void {
    this.logEvent("pet_hatch", params);
  }

  skillCombo(params: { comboId: string; skills: string }): void {
    this.logEvent("skill_combo", params);
  }

  tutorialSkip(params: { step: string | number }): void {
    this.logEvent("tutorial_skip", params);
  }

  tutorialComplete(): void {
    this.logEvent("tutorial_complete");
  }

  spiritStoneZero(params: AnalyticsParams): void {
    this.logEvent("spirit_stone_zero", params);
  }

  languageChange(params: AnalyticsParams): void {
    this.logEvent("language_change", params);
  }

  /**
   * The async wrapper turns a synchronous throw of the plugin into a rejection, so that one
   * `catch` logs both kinds and callers hear of neither.
   */
  private send(failure: string, action: (plugin: AnalyticsPlugin) => Promise<void>): void {
    const { plugin } = this;
    if (plugin) void (async () => action(plugin))().catch((error) => log.warn(failure, error));
  }
}

/**
 * The instance that the other modules share; until its `init` has succeeded it only logs.
 */
export const analytics = new Analytics();
