import Phaser from "phaser";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameLogger } from "../core/logger";
import type { PanelType } from "./panel-type";
import type { ToastGround } from "./toast-manager";

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    "panel:registered": [panel: { type: PanelType }];
    "panel:opened": [panel: { type: PanelType }];
    "panel:closed": [panel: { type: PanelType }];
    "panel:stackChanged": [change: { stack: PanelType[] }];
  }
}

/** What the manager asks of a panel; every `ModalPanel` has it. */
interface ManagedPanel {
  readonly opened: boolean;
  open(): unknown;
  close(): unknown;
  destroy(): void;
  readonly config?: ToastGround;
  /** Set by the manager; the panel calls it after every close. */
  afterClose: (() => void) | undefined;
}

export type PanelFactory = (scene: Phaser.Scene) => ManagedPanel;

const log = GameLogger.create("PanelManager");

/** The panels of a scene by key: built when first asked for, then kept, and told of on the bus. */
export class PanelManager {
  private readonly panels = new Map<PanelType, ManagedPanel>();
  private readonly factories = new Map<PanelType, PanelFactory>();
  private openStack: PanelType[] = [];
  private isInitialized = false;
  private isClosingAll = false;

  constructor(private scene: Phaser.Scene) {}

  init(): this {
    if (this.isInitialized) return this;
    this.scene.events.once(Phaser.Scenes.Events.SHUTDOWN, this.destroy, this);
    this.isInitialized = true;
    log.info("面板管理器已初始化");
    return this;
  }

  registerFactory(key: PanelType, factory: PanelFactory): this {
    this.factories.set(key, factory);
    eventBus.emit("panel:registered", { type: key });
    return this;
  }

  registerPanel(key: PanelType, panel: ManagedPanel): this {
    this.panels.set(key, panel);
    panel.afterClose = () => this.leave(key);
    return this;
  }

  getPanel(key: PanelType): ManagedPanel | null {
    const built = this.panels.get(key);
    if (built) return built;
    const factory = this.factories.get(key);
    if (!factory) {
      log.warn(`面板未註冊: ${key}`);
      return null;
    }
    const panel = factory(this.scene);
    this.registerPanel(key, panel);
    return panel;
  }

  open(key: PanelType): ManagedPanel | null {
    const panel = this.getPanel(key);
    if (!panel) return null;
    if (panel.opened) {
      log.info(`面板已開啟: ${key}`);
      return panel;
    }
    audioSystem.playSFXIfExists("sfx_button_click");
    // On the stack first: a panel may close itself while it opens.
    this.openStack.push(key);
    panel.open();
    if (!panel.opened) return panel;
    eventBus.emit("panel:opened", { type: key });
    this.announceStack();
    eventBus.emit(GameEvents.UI_PANEL_OPEN, key);
    log.info(`開啟面板: ${key}`);
    return panel;
  }

  close(key: PanelType): this {
    this.panels.get(key)?.close();
    return this;
  }

  toggle(key: PanelType): this {
    if (this.getPanel(key)?.opened) return this.close(key);
    this.open(key);
    return this;
  }

  /** Closes the panel that was opened last. */
  closeTop(): this {
    const top = this.getTopPanel();
    return top ? this.close(top) : this;
  }

  /** For panels that are still to be built. */
  setScene(scene: Phaser.Scene): this {
    this.scene = scene;
    return this;
  }

  closeAll(): this {
    this.isClosingAll = true;
    for (const key of this.getOpenStack().reverse()) this.close(key);
    this.isClosingAll = false;
    this.announceStack();
    log.info("關閉所有面板");
    return this;
  }

  hasOpenPanel(): boolean {
    return this.openStack.length > 0;
  }

  isOpen(key: PanelType): boolean {
    return this.openStack.includes(key);
  }

  /** The panel that was opened last. */
  getTopPanel(): PanelType | null {
    return this.openStack.at(-1) ?? null;
  }

  getOpenStack(): PanelType[] {
    return [...this.openStack];
  }

  /** Ends with the scene. The factories stay, so that a later scene builds its panels anew. */
  destroy(): void {
    this.guard(() => this.closeAll());
    for (const panel of this.panels.values()) this.guard(() => panel.destroy());
    this.panels.clear();
    this.openStack = [];
    this.isClosingAll = false;
    this.isInitialized = false;
    log.info("面板管理器已銷毀");
  }

  /** The one place where a panel leaves the stack, whoever closed it: its own button, the dimmed screen or we. */
  private leave(key: PanelType): void {
    this.openStack = this.openStack.filter((open) => open !== key);
    eventBus.emit("panel:closed", { type: key });
    if (!this.isClosingAll) this.announceStack();
    eventBus.emit(GameEvents.UI_PANEL_CLOSE, key);
    log.info(`關閉面板: ${key}`);
  }

  private announceStack(): void {
    eventBus.emit("panel:stackChanged", { stack: this.getOpenStack() });
  }

  /** One panel's fault while its scene ends must not keep the others alive. */
  private guard(end: () => void): void {
    try {
      end();
    } catch (error) {
      log.error("面板銷毀失敗", error);
    }
  }
}
