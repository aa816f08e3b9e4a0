import { GameLogger } from "../core/logger";
import { storage, tryWrite } from "../core/storage/storage";

const log = GameLogger.create("PlayerIdentity");
const KEY = "zovavid_player_uuid";

/** A random name in the usual form. Not by the game's dice: a replayed game would give two players the same. */
function randomId(): string {
  // Where the page isn't served safely there is no `randomUUID`.
  if (crypto.randomUUID) return crypto.randomUUID();
  const [...bytes] = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = 0x40 | (bytes[6]! & 0x0f);
  bytes[8] = 0x80 | (bytes[8]! & 0x3f);
  const digits = bytes.map((byte) => byte.toString(16).padStart(2, "0")).join("");
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, "$1-$2-$3-$4-");
}

/** Who plays on this device, as far as anybody else needs to know. */
export const PlayerIdentity = {
  hasPlayerId: (): boolean => storage.getItem(KEY) !== null,

  /** Made when it's first asked for, and then kept. */
  getPlayerId(): string {
    const known = storage.getItem(KEY);
    if (known !== null) return known;
    const id = randomId();
    tryWrite(KEY, id);
    log.info("產生新的玩家 UUID");
    return id;
  },
};
