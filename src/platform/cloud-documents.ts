/*
 * Reads and updates documents through the phone's plugin and hands back each outcome as a value,
 * so that a caller learns of a failing plugin without having to catch anything. init has to load
 * the plugin first; until then reads and updates answer at once with UNAVAILABLE. Each wait for
 * the plugin goes through answerOf, which gives up after 15 seconds.
 */
import { GameLogger } from "../core/logger";
import { isRecord, type PlainRecord } from "../core/storage/stored-values";
import { type DocumentPlugin, type NativeBridge, nativeBridge } from "./native-bridge";
import { answerOf } from "./plugin-answer";
import { detailsOf, isPermissionError } from "./plugin-errors";
import { withoutSecrets } from "./secrets";

const log = GameLogger.create("CloudDocumentService");

interface Failure {
  readonly errorDetails: string;
}
/**
 * `exists` is there only when the question was settled; the two failures leave open whether there
 * is such a document.
 */
type DocumentRead =
  | { readonly exists: true; readonly data: PlainRecord }
  | { readonly exists: false }
  | (Failure & { readonly offline: true })
  | (Failure & { readonly permissionDenied: true });
type DocumentUpdate =
  { readonly success: true } | (Failure & { readonly success: false; readonly permissionDenied?: true });

const UNAVAILABLE = "docstore-not-available";

/** What a player types may name a document, and never a way to another one. */
const isName = (id: string): boolean => !id.includes("/") && !/^\.*$/.test(id);

/** Documents that lie outside of the phone. Only the app's shell knows the way; a browser has none. */
export class CloudDocumentService {
  private plugin: DocumentPlugin | undefined;
  private isInitialized = false;
  private details = "";

  constructor(private readonly bridge: NativeBridge = nativeBridge) {}

  get isAvailable(): boolean {
    return this.plugin !== undefined;
  }

  /** Why it isn't available. */
  get lastInitDetails(): string {
    return this.details;
  }

  async init(): Promise<void> {
    if (this.isInitialized) return;
    // Set before the wait, so a second call can't load twice. That call returns at once, though,
    // perhaps before the plugin is there.
    this.isInitialized = true;
    if (!this.bridge.isNative) {
      this.details = "web-platform";
      log.info("雲端兌換碼僅支援原生平台");
      return;
    }
    try {
      // A missing loader gives undefined and a shell without an instance gives null; both end as
      // undefined, the one value that isAvailable tests for.
      this.plugin = (await answerOf(() => this.bridge.loadDocuments?.())) ?? undefined;
      this.details = this.plugin ? "" : "plugin-singleton-null";
      log.warn(this.plugin ? "雲端文件服務可用" : "雲端文件服務沒有實例");
    } catch (error) {
      const name = error instanceof Error ? error.name : undefined;
      // The error's own code wins, then its name, then "init-throw". A load that timed out reads
      // "no-answer".
      this.details = detailsOf(error, name || "init-throw");
      log.warn("雲端文件服務初始化失敗", error);
    }
  }

  async retryInit(): Promise<void> {
    if (this.isAvailable) return;
    // Without this init would return at its first line.
    this.isInitialized = false;
    await this.init();
  }

  async getDocument(collection: string, id: string): Promise<DocumentRead> {
    const { plugin } = this;
    if (!plugin) return { offline: true, errorDetails: UNAVAILABLE };
    // An empty id, one of dots alone or one like "a/b" counts as a document that doesn't exist,
    // and the plugin isn't asked.
    if (!isName(id)) return { exists: false };
    const reference = `${collection}/${id}`;
    try {
      const data = await answerOf(() => plugin.getDocument(reference));
      return isRecord(data) ? { exists: true, data } : { exists: false };
    } catch (error) {
      const errorDetails = detailsOf(error);
      log.warn(`讀取失敗: ${reference}`, withoutSecrets(errorDetails));
      // A refusal is kept apart from a service out of reach; a timeout's "no-answer" counts as
      // offline.
      return isPermissionError(error)
        ? { permissionDenied: true, errorDetails }
        : { offline: true, errorDetails };
    }
  }

  /** Writes these fields; the document's others stay. */
  async updateDocument(collection: string, id: string, fields: PlainRecord): Promise<DocumentUpdate> {
    const { plugin } = this;
    if (!plugin) return { success: false, errorDetails: UNAVAILABLE };
    const reference = `${collection}/${id}`;
    try {
      // Giving up doesn't call the write back: after "no-answer" the fields may still have been
      // written.
      await answerOf(() => plugin.updateDocument(reference, fields));
      return { success: true };
    } catch (error) {
      const errorDetails = detailsOf(error);
      log.warn(`更新失敗: ${reference}`, withoutSecrets(errorDetails));
      return isPermissionError(error)
        ? { success: false, permissionDenied: true, errorDetails }
        : { success: false, errorDetails };
    }
  }
}

export const cloudDocumentService = new CloudDocumentService();
