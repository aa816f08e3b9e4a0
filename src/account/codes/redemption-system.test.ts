/*
 * Runs the redemption of codes against the real save, bag and storage in memory; only the phone's
 * documents and sign-in are made up. A test builds a phone from plain documents, starts a system
 * on its bridge and checks the answer, the spirit stones and the updates sent. Another system on
 * the same bridge stands for a restart, since it knows only what storage and the documents hold.
 * The save and the bag are shared by all tests, so each begins with an empty device under them.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { type KeyValueStore, memoryStore, setStore, storage } from "../../core/storage/storage";
import type { PlainRecord } from "../../core/storage/stored-values";
import { inventorySystem } from "../../items/inventory-system";
import { CloudDocumentService } from "../../platform/cloud-documents";
import type { NativeBridge } from "../../platform/native-bridge";
import { PlayerIdentity } from "../../platform/player-identity";
import { SignIn } from "../../platform/sign-in";
import { RedemptionSystem } from "./redemption-system";

const SPRING = { active: true, description: "春節", rewards: [{ type: "lingshi", amount: 300 }] };
const LATER_ITEM = { type: "material", itemId: "mat_of_a_later_version" };

/** A phone whose store holds these documents, and whose next answers to an update may fail. */
function phone(documents: Record<string, PlainRecord>) {
  // Each update takes the first entry off, and an empty queue means success. `arrives` tells a
  // lost answer, where the document did change, from a refusal, where it didn't.
  const failures: { error: object; arrives: boolean }[] = [];
  const updateDocument = vi.fn(async (reference: string, fields: PlainRecord) => {
    const failure = failures.shift();
    if (!failure || failure.arrives) Object.assign(documents[reference]!, fields);
    if (failure) throw failure.error;
  });
  const bridge = {
    isNative: true,
    loadDocuments: async () => ({
      // A copy, so a document that the system has already read doesn't change under it when an
      // update arrives.
      getDocument: async (reference: string) => structuredClone(documents[reference]),
      updateDocument,
    }),
    loadSignIn: async () => ({
      getCurrentUser: async () => ({ uid: "me" }),
      signInAnonymously: async () => null,
    }),
  } as unknown as NativeBridge;
  return { bridge, failures, updateDocument };
}

function start(
  bridge = { isNative: false } as NativeBridge,
  developerCodes: string[] = [],
): RedemptionSystem {
  const logEvent = vi.fn();
  const system = new RedemptionSystem({
    documents: new CloudDocumentService(bridge),
    signIn: new SignIn(bridge),
    analytics: { logEvent },
    developerCodes,
  });
  // Only the marks and developer mode are read here. Codes still owed wait until a test calls
  // init() itself.
  system.load();
  return system;
}

/** The app starts with what the device holds. */
function startApp(device: KeyValueStore): void {
  // The store has to be in place before the save and the bag are read, or they would still show
  // the last test's player.
  setStore(device);
  saveSystem.init();
  saveSystem.load();
  inventorySystem.reload();
}

let device: KeyValueStore;
beforeEach(() => {
  GameLogger.setLevel(0);
  device = memoryStore();
  startApp(device);
});

it("pays a code once, however it's written and however often it's asked for at once", async () => {
  const { bridge, updateDocument } = phone({ "promo_codes/SPRING": { ...SPRING, redeemedBy: ["other"] } });
  const codes = start(bridge);
  // Both spellings become "spring", so the second call waits for the first and then finds its
  // mark. Without the wait, both could read the document before either had changed it.
  const answers = await Promise.all([codes.redeemCode(" Spring "), codes.redeemCode("SPRING")]);
  expect(answers).toMatchObject([
    { success: true, message: "春節", codeType: "promo" },
    { success: false, error: "already_redeemed" },
  ]);
  expect(inventorySystem.spiritStones).toBe(300);
  // The list is written whole, so "other" must still be in it.
  expect(updateDocument.mock.calls).toEqual([
    ["promo_codes/SPRING", { redeemedBy: ["other", PlayerIdentity.getPlayerId()] }],
  ]);
  expect(await start(bridge).redeemCode("spring")).toMatchObject({ error: "already_redeemed" });
});

// The first row is both inactive and expired: `active` is checked first, so it says invalid_code.
// In the fourth, the document is Y while the player asks for X. The last two hold 300 stones that
// could be paid, but one unknown reward holds back the whole code.
it.each<[string, PlainRecord | undefined, string]>([
  ["promo_codes/X", { ...SPRING, active: false, validUntil: 1 }, "invalid_code"],
  ["promo_codes/X", { ...SPRING, validUntil: 1 }, "expired"],
  ["unique_codes/X", { ...SPRING, redeemed: true, redeemedBy: "other" }, "used_by_others"],
  ["unique_codes/Y", SPRING, "invalid_code"],
  ["unique_codes/X", { ...SPRING, rewards: [...SPRING.rewards, LATER_ITEM] }, "needs_update"],
  ["unique_codes/X", { ...SPRING, rewards: [...SPRING.rewards, { type: "later" }] }, "needs_update"],
])("refuses %s as %j", async (reference, document, error) => {
  const { bridge, updateDocument } = phone(document ? { [reference]: document } : {});
  expect(await start(bridge).redeemCode("x")).toMatchObject({ success: false, error });
  expect(updateDocument).not.toHaveBeenCalled();
  expect(inventorySystem.spiritStones).toBe(0);
});

it("asks for no document but the code's own, and a browser has none", async () => {
  // The code becomes part of the reference, so "a/b/c" would name this nested document if its
  // slashes were let through.
  const { bridge } = phone({ "promo_codes/A/B/C": SPRING });
  expect(await start(bridge).redeemCode("a/b/c")).toMatchObject({ error: "invalid_code" });
  expect(await start().redeemCode("spring")).toEqual({
    success: false,
    error: "offline",
    errorDetails: "docstore-unavailable: web-platform",
  });
  expect(await start().redeemCode("  ")).toEqual({ success: false, error: "invalid_code" });
});

it("pays at the next start what was used up without an answer, and never again for an old save", async () => {
  // A copy, because updates write into the document and would otherwise change SPRING for the
  // tests that follow.
  const { bridge, failures } = phone({ "unique_codes/GIFT": { ...SPRING } });
  // The document is changed, but the system hears only an error. Its message of 200 characters is
  // cut to 80 in the details.
  failures.push({ error: { code: "unavailable", message: "x".repeat(200) }, arrives: true });
  storage.setItem("zovavid_redeemed_codes", '["earlier"]');
  saveSystem.save();
  const old = saveSystem.exportSave() ?? "";
  expect(await start(bridge).redeemCode("gift")).toEqual({
    success: false,
    error: "offline",
    errorDetails: `unavailable: ${"x".repeat(80)}`,
  });
  expect(inventorySystem.spiritStones).toBe(0);
  // The note on the device doesn't say that the code was taken, so init() asks the document, finds
  // this player in it and pays. Paying removes the note, which leaves the next start nothing to
  // do.
  await start(bridge).init();
  expect(inventorySystem.spiritStones).toBe(300);
  await start(bridge).init();
  expect(inventorySystem.spiritStones).toBe(300);

  expect(saveSystem.importSave(old)).toBe(true);
  const codes = start(bridge);
  await codes.init();
  // The old save has no mark for the code, so the document is asked again. It names this very
  // player, but without a note of a debt that counts as used up, and nothing is paid.
  expect(await codes.redeemCode("gift")).toMatchObject({ error: "used_by_others" });
  expect(inventorySystem.spiritStones).toBe(0);
});

it("pays once, at whatever moment the app dies", async () => {
  const texts = new Map<string, string>();
  const documents: Record<string, PlainRecord> = { "promo_codes/SPRING": { ...SPRING } };
  const moments: { texts: [string, string][]; documents: typeof documents }[] = [];
  // Pairs what the device holds after a write or removal with the documents at that moment. Both
  // are copied, as the run goes on changing them.
  const note = () => moments.push({ texts: [...texts], documents: structuredClone(documents) });
  startApp({
    ...memoryStore(),
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => {
      texts.set(key, text);
      note();
    },
    removeItem: (key) => {
      texts.delete(key);
      note();
    },
  });
  await start(phone(documents).bridge).redeemCode("spring");
  // With few or no moments the loop below would pass without proving anything.
  expect(moments.length).toBeGreaterThan(6);
  for (const moment of moments) {
    startApp(memoryStore(moment.texts));
    const codes = start(phone(moment.documents).bridge);
    await codes.init();
    // Either init() or this call may be the one that pays, depending on the moment. A sum of 0
    // would mean a lost reward, 600 one paid twice.
    await codes.redeemCode("spring");
    expect(inventorySystem.spiritStones).toBe(300);
  }
});

it("doesn't use up a code that the device couldn't note, and forgets one that was refused", async () => {
  const { bridge, failures, updateDocument } = phone({ "promo_codes/SPRING": { ...SPRING } });
  const codes = start(bridge);
  // Asked for while the device still takes writes, so that what fails below is the note of the
  // code.
  PlayerIdentity.getPlayerId();
  const { setItem } = device;
  device.setItem = () => {
    throw new Error("full");
  };
  expect(await codes.redeemCode("spring")).toMatchObject({ error: "not_stored" });
  expect(updateDocument).not.toHaveBeenCalled();
  device.setItem = setItem;
  // A refusal is certain, so the note is dropped and the code stays usable. After a lost answer
  // the note has to stay.
  failures.push({ error: { code: "Permission-Denied" }, arrives: false });
  expect(await codes.redeemCode("spring")).toMatchObject({ error: "auth_required" });
  expect(storage.getItem("zovavid_owed_codes")).toBeNull();
  expect(await codes.redeemCode("spring")).toMatchObject({ success: true });
});

it("waits with what a full bag would swallow, also when the code is used up already", async () => {
  const boots = { type: "material", itemId: "boots_jifeng", amount: 2 };
  const gift = { ...SPRING, rewards: [{ type: "gengJing", amount: 5 }, boots, ...SPRING.rewards] };
  const { bridge, updateDocument } = phone({ "unique_codes/GIFT": gift });
  const codes = start(bridge);
  // full() brings geng_jing to its cap of 999 whatever was there, and room() takes off the 5 that
  // the gift brings.
  const [full, room] = [
    () => inventorySystem.addItem("geng_jing", 999),
    () => inventorySystem.removeItem("geng_jing", 5),
  ];
  full();
  expect(await codes.redeemCode("gift")).toEqual({ success: false, error: "bag_full" });
  expect(updateDocument).not.toHaveBeenCalled();

  room();
  // The bag fills up while the answer is on its way.
  updateDocument.mockImplementationOnce(async () => void full());
  expect(await codes.redeemCode("gift")).toMatchObject({ error: "bag_full" });
  await start(bridge).init();
  // The stones alone would have fitted, but a reward is paid whole or not at all, and the code
  // isn't marked until then.
  expect([inventorySystem.spiritStones, storage.getItem("zovavid_redeemed_codes")]).toEqual([0, null]);
  room();
  expect(await start(bridge).redeemCode("gift")).toMatchObject({ success: true });
  expect([inventorySystem.spiritStones, inventorySystem.getItemCount("geng_jing")]).toEqual([300, 999]);
  expect(inventorySystem.getAllItems().filter(({ itemId }) => itemId === "boots_jifeng")).toHaveLength(2);
});

it("knows our own codes only where the build names them, and in developer mode", async () => {
  // The place in this list chooses the grant, so the order matters and not just the names.
  const codes = start(undefined, ["pets", "gear", "stones", "jade"]);
  expect(await codes.redeemCode("stones")).toMatchObject({ error: "offline" });
  codes.enableDevMode();
  expect(await codes.redeemCode("Stones")).toMatchObject({ success: true, codeType: "debug" });
  expect(await codes.redeemCode("stones")).toMatchObject({ error: "already_redeemed" });
  expect(inventorySystem.spiritStones).toBe(9999);
  const shipped = start(undefined, [""]);
  expect(shipped.devModeEnabled).toBe(true);
  // Developer mode came back from storage, but this build doesn't list "jade", so it is looked up
  // like a player's code.
  expect(await shipped.redeemCode("jade")).toMatchObject({ error: "offline" });
});
