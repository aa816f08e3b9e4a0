import { GameLogger } from "../core/logger";
import { type NativeBridge, nativeBridge } from "./native-bridge";
import { detailsOf } from "./plugin-errors";

const log = GameLogger.create("SignIn");

/** The phone's service wants to know its callers, though not by name. */
export class SignIn {
  private details = "";

  constructor(private readonly bridge: NativeBridge = nativeBridge) {}

  get lastErrorDetails(): string {
    return this.details;
  }

  async ensureSignedIn(): Promise<boolean> {
    this.details = this.bridge.isNative ? "" : "web-platform";
    if (!this.bridge.isNative) return false;
    try {
      const plugin = await this.bridge.loadSignIn?.();
      const known = await plugin?.getCurrentUser();
      const user = known?.uid ? known : await plugin?.signInAnonymously();
      if (!user?.uid) this.details = "signin-no-uid";
    } catch (error) {
      this.details = detailsOf(error);
    }
    log.warn(this.details ? `匿名登入失敗: ${this.details}` : "匿名登入成功");
    return this.details === "";
  }
}

export const signIn = new SignIn();
