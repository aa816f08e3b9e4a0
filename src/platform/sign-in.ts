import { GameLogger } from "../core/logger";
import { type NativeBridge, nativeBridge } from "./native-bridge";
import { answerOf } from "./plugin-answer";
import { detailsOf } from "./plugin-errors";

const log = GameLogger.create("SignIn");

/** The phone's service wants to know its callers, though not by name. */
export class SignIn {
  private details = "";
  private running: Promise<boolean> | undefined;

  constructor(private readonly bridge: NativeBridge = nativeBridge) {}

  get lastErrorDetails(): string {
    return this.details;
  }

  /** Who asks while it's being done hears the same answer: two calls would make two users. */
  ensureSignedIn(): Promise<boolean> {
    this.running ??= this.signIn().finally(() => {
      this.running = undefined;
    });
    return this.running;
  }

  private async signIn(): Promise<boolean> {
    this.details = this.bridge.isNative ? "" : "web-platform";
    if (!this.bridge.isNative) return false;
    try {
      const plugin = await answerOf(() => this.bridge.loadSignIn?.());
      const known = await answerOf(() => plugin?.getCurrentUser());
      const user = known?.uid ? known : await answerOf(() => plugin?.signInAnonymously());
      if (!user?.uid) this.details = "signin-no-uid";
    } catch (error) {
      this.details = detailsOf(error);
    }
    log.warn(this.details ? `匿名登入失敗: ${this.details}` : "匿名登入成功");
    return this.details === "";
  }
}

export const signIn = new SignIn();
