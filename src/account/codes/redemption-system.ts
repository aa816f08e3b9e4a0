import * as v from "valibot";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { storage, tryWrite } from "../../core/storage/storage";
import {
  type PlainRecord,
  storedFlag,
  storedText,
  storedTexts,
  storedTime,
} from "../../core/storage/stored-values";
import { now } from "../../core/time";
import { type Analytics, analytics } from "../../platform/analytics";
import { type CloudDocumentService, cloudDocumentService } from "../../platform/cloud-documents";
import { PlayerIdentity } from "../../platform/player-identity";
import { type SignIn, signIn } from "../../platform/sign-in";
import { type CodeReward, grantRewards, obstacleTo, storedRewards } from "./code-rewards";
import { DEVELOPER_GRANTS } from "./developer-codes";
import { type OwedCode, owedCodes } from "./owed-codes";

const log = GameLogger.create("RedemptionSystem");
const REDEEMED = "zovavid_redeemed_codes";
const DEV_MODE = "zovavid_dev_mode";

export type RedeemError =
  | "invalid_code"
  | "already_redeemed"
  | "expired"
  | "used_by_others"
  | "offline"
  | "auth_required"
  /** The device is full: a code that was used up now might never pay. */
  | "not_stored"
  /** It can be used as soon as there's room for what it brings. */
  | "bag_full"
  /** It brings what only a later version of the game has. */
  | "needs_update";

type RedeemResult =
  | {
      readonly success: true;
      /** What the code says of itself. */
      readonly message?: string | undefined;
      readonly rewards?: readonly CodeReward[];
      readonly codeType: "debug" | OwedCode["type"];
    }
  | { readonly success: false; readonly error: RedeemError; readonly errorDetails?: string };

/** Codes that many can use once each, and codes that only one player ever can. */
const COLLECTIONS = { promo: "promo_codes", unique: "unique_codes" } as const;

const StoredCode = v.object({
  active: storedFlag,
  validUntil: storedTime,
  redeemed: storedFlag,
  redeemedBy: v.optional(v.unknown()),
  rewards: storedRewards,
  description: storedText,
});
type StoredCode = v.InferOutput<typeof StoredCode>;

const refuse = (error: RedeemError, errorDetails?: string): RedeemResult => ({
  success: false,
  error,
  ...(errorDetails && { errorDetails }),
});

const listOf = (redeemedBy: unknown): unknown[] => (Array.isArray(redeemedBy) ? redeemedBy : []);

interface Services {
  readonly documents: CloudDocumentService;
  readonly signIn: SignIn;
  readonly analytics: Pick<Analytics, "logEvent">;
  /** In the order of what they bring. */
  readonly developerCodes: readonly string[];
}

/** Turns a code that the player types into what it promises, once. */
export class RedemptionSystem {
  private redeemed = new Set<string>();
  private isDevMode = false;
  /** What is being asked for each code. */
  private readonly running = new Map<string, Promise<RedeemResult>>();

  constructor(private readonly services: Services) {}

  get devModeEnabled(): boolean {
    return this.isDevMode;
  }

  enableDevMode(): void {
    this.isDevMode = true;
    tryWrite(DEV_MODE, "true");
    log.info("開發者模式已啟用");
  }

  /** At the start of the game, once the save is loaded. */
  async init(): Promise<void> {
    this.load();
    for (const owed of owedCodes.all()) await this.settle(owed);
  }

  load(): void {
    this.isDevMode = storage.getItem(DEV_MODE) === "true";
    this.redeemed = new Set(
      readRecord(REDEEMED, storedTexts, (error) => log.warn("載入兌換記錄失敗", error)),
    );
  }

  /** Whoever asks for a code twice at once gets the second answer after the first. */
  async redeemCode(text: string): Promise<RedeemResult> {
    const code = text.trim().toLowerCase();
    if (!code) return refuse("invalid_code");
    const earlier = this.running.get(code);
    const answer = (async () => {
      await earlier;
      return this.redeem(code);
    })();
    this.running.set(code, answer);
    const result = await answer;
    if (this.running.get(code) === answer) this.running.delete(code);
    return result;
  }

  private async redeem(code: string): Promise<RedeemResult> {
    const report = this.services.analytics;
    report.logEvent("code_redeem_attempt", { code_type: "unknown" });
    const result = await this.answer(code).catch((error): RedeemResult => {
      log.error("兌換失敗", error);
      return refuse(owedCodes.find(code) ? "not_stored" : "invalid_code");
    });
    if (result.success) report.logEvent("code_redeem_success", { code_type: result.codeType });
    else report.logEvent("code_redeem_fail", { reason: result.error });
    return result;
  }

  private async answer(code: string): Promise<RedeemResult> {
    if (this.redeemed.has(code)) return refuse("already_redeemed");
    const grant = this.isDevMode && DEVELOPER_GRANTS[this.services.developerCodes.indexOf(code)];
    if (grant) {
      this.pay(code, grant.grant);
      return { success: true, message: translate(grant.words), codeType: "debug" };
    }
    const owed = owedCodes.find(code);
    return owed?.isTaken ? this.payOwed(owed) : this.askCloud(code);
  }

  private async askCloud(code: string): Promise<RedeemResult> {
    const closed = await this.openStore();
    if (closed) return closed;
    const found = await this.findDocument(code);
    if ("success" in found) return found;
    return this.takeCode(code, found.type, found.document);
  }

  /** Why the store of documents can't be asked; nothing when it can. */
  private async openStore(): Promise<RedeemResult | undefined> {
    const { documents, signIn } = this.services;
    await documents.retryInit();
    if (!documents.isAvailable)
      return refuse(
        "offline",
        `docstore-unavailable: ${documents.lastInitDetails || "docstore-unavailable"}`,
      );
    return (await signIn.ensureSignedIn())
      ? undefined
      : refuse("auth_required", this.getLastAuthErrorDetails());
  }

  /** Why the last sign-in has failed; empty when it hasn't. */
  getLastAuthErrorDetails(): string {
    return this.services.signIn.lastErrorDetails;
  }

  getPlayerId(): string {
    return PlayerIdentity.getPlayerId();
  }

  private async findDocument(
    code: string,
  ): Promise<RedeemResult | { type: OwedCode["type"]; document: StoredCode }> {
    for (const type of ["promo", "unique"] as const) {
      const read = await this.services.documents.getDocument(COLLECTIONS[type], code.toUpperCase());
      log.warn(`查詢 ${COLLECTIONS[type]}: ${Object.keys(read).join(", ")}`);
      if ("offline" in read) return refuse("offline", read.errorDetails || "docstore-read-offline");
      if ("permissionDenied" in read)
        return refuse("auth_required", read.errorDetails || "docstore/permission-denied");
      if (read.exists) return { type, document: v.parse(StoredCode, read.data) };
    }
    return refuse("invalid_code");
  }

  private async takeCode(code: string, type: OwedCode["type"], document: StoredCode): Promise<RedeemResult> {
    const player = this.getPlayerId();
    const owed = owedCodes.find(code);
    // It was used up by this device, which never heard so.
    if (owed && this.isUsedBy(player, type, document)) return this.payOwed(owed);

    if (!document.active) return refuse("invalid_code");
    if (document.validUntil !== undefined && now() > document.validUntil) return refuse("expired");
    if (type === "promo" && this.isUsedBy(player, type, document)) return refuse("already_redeemed");
    if (type === "unique" && document.redeemed) return refuse("used_by_others");

    const { rewards = [], description } = document;
    const obstacle = obstacleTo(rewards);
    if (obstacle) return refuse(obstacle);
    const next: OwedCode = { code, type, description, rewards };
    if (!owedCodes.note(next)) return refuse("not_stored");
    const fields: PlainRecord =
      type === "promo"
        ? { redeemedBy: [...listOf(document.redeemedBy), player] }
        : { redeemed: true, redeemedBy: player, redeemedAt: now() };
    const update = await this.services.documents.updateDocument(
      COLLECTIONS[type],
      code.toUpperCase(),
      fields,
    );
    if (update.success) return this.payOwed(next);
    if (update.permissionDenied) owedCodes.forget(code);
    return refuse(
      update.permissionDenied ? "auth_required" : "offline",
      update.errorDetails || "docstore-update-failed",
    );
  }

  private isUsedBy(player: string, type: OwedCode["type"], { redeemed, redeemedBy }: StoredCode): boolean {
    return type === "promo"
      ? listOf(redeemedBy).includes(player)
      : redeemed === true && redeemedBy === player;
  }

  private payOwed(owed: OwedCode): RedeemResult {
    const { code, type, description, rewards } = owed;
    if (!this.redeemed.has(code)) {
      // Whatever becomes of the reward now, the code is used up.
      owedCodes.note({ ...owed, isTaken: true });
      const obstacle = obstacleTo(rewards);
      if (obstacle) return refuse(obstacle);
      this.pay(code, () => {
        grantRewards(rewards);
        owedCodes.forget(code);
      });
    }
    return { success: true, message: description, rewards, codeType: type };
  }

  /** The reward and the mark reach the device together. */
  private pay(code: string, grant: () => void): void {
    saveSystem.together(() => {
      grant();
      this.markRedeemed(code);
    });
    log.info("兌換成功");
  }

  /** From now on the code brings nothing any more. */
  markRedeemed(code: string): void {
    this.redeemed.add(code.toLowerCase());
    tryWrite(REDEEMED, JSON.stringify([...this.redeemed]));
  }

  /** Pays what an earlier run of the game didn't come to. Where the answer was lost, the document knows it. */
  private async settle(owed: OwedCode): Promise<void> {
    if (owed.isTaken) {
      this.payOwed(owed);
      return;
    }
    if (await this.openStore()) return;
    const found = await this.findDocument(owed.code);
    if (!("success" in found) && this.isUsedBy(this.getPlayerId(), found.type, found.document))
      this.payOwed(owed);
  }
}

export const redemptionSystem = new RedemptionSystem({
  documents: cloudDocumentService,
  signIn,
  analytics,
  developerCodes: GameConfig.DEVELOPER_CODES,
});
keepRecord({ service: "RedemptionSystem", key: REDEEMED, read: () => redemptionSystem.load() });
