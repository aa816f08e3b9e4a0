/*
 * Passes errors, log lines and the player's id to the phone's crash plugin. init loads and sets up
 * the plugin, then listens for the page's uncaught errors and unhandled rejections, which take the
 * same path as errors reported by hand. Everything goes out through send, which drops what comes
 * while there is no plugin.
 */
import { GAME } from "../core/config";
import { GameLogger } from "../core/logger";
import { type CrashReportPlugin, type NativeBridge, nativeBridge } from "./native-bridge";
import { messageOf } from "./plugin-errors";
import { withoutSecrets } from "./secrets";

const log = GameLogger.create("CrashReportService");

/** Tells us of errors on phones that the game has lived on after. In a browser they are only logged. */
class CrashReportService {
  private plugin: CrashReportPlugin | undefined;
  private isInitialized = false;

  constructor(private readonly bridge: NativeBridge = nativeBridge) {}

  /** Once: a start that failed isn't tried again. */
  async init(): Promise<void> {
    if (this.isInitialized) return;
    this.isInitialized = true;
    if (!this.bridge.isNative) {
      log.info("Web 環境，跳過當機回報");
      return;
    }
    try {
      const plugin = await this.bridge.loadCrashReports?.();
      if (!plugin) return;
      await plugin.setCollectionEnabled(true);
      await plugin.setCustomKey("app_version", GAME.VERSION, "string");
      // Kept only after both settings have gone through: if either fails, nothing is sent and the
      // page isn't listened to.
      this.plugin = plugin;
      this.followPage();
      log.info("當機回報初始化成功");
    } catch (error) {
      log.warn("當機回報初始化失敗", error);
    }
  }

  recordError(message: string, detail?: string): void {
    // Cleaned before either use, since the text may go to the log or to the plugin.
    const told = withoutSecrets(message);
    if (!this.plugin) log.warn(`[non-fatal] ${told}`);
    this.send(async (plugin) => {
      await plugin.recordException(told);
      if (detail) await plugin.addLog(withoutSecrets(detail));
    });
  }

  addLog(message: string): void {
    this.send((plugin) => plugin.addLog(withoutSecrets(message)));
  }

  /**
   * An id given before init is done is dropped, not kept for later.
   */
  setUserId(id: string): void {
    this.send((plugin) => plugin.setUserId(id));
  }

  private followPage(): void {
    window.addEventListener("error", ({ message, error, filename, lineno, colno }) => {
      // An error without a stack is told by its place, as in "game.js:12:5".
      this.recordError(message || "Unknown error", error?.stack || [filename, lineno, colno].join(":"));
    });
    window.addEventListener("unhandledrejection", ({ reason }) => {
      // Anything can be a reason: a rejected "boom" gives the message "boom" and no detail.
      this.recordError(`Unhandled rejection: ${messageOf(reason)}`, reason?.stack);
    });
  }

  /** A report that can't be sent must not become the next one. */
  private send(action: (plugin: CrashReportPlugin) => Promise<void>): void {
    const { plugin } = this;
    // The async wrapper turns a throw into a rejection as well, and the empty catch ends both.
    // Otherwise a failed report would raise "unhandledrejection", be recorded by followPage, and
    // fail again.
    if (plugin) void (async () => action(plugin))().catch(() => {});
  }
}

export const crashReportService = new CrashReportService();
