import { type ImmortalId, isImmortalId } from "../immortals/immortal-catalogue";
import { immortalText } from "../immortals/immortal-words";
import { getShownName } from "../immortals/shown-name";

interface Speaker {
  /** As far as the player knows it. */
  readonly name: string;
  /** Without one it is the boss's. */
  readonly face: ImmortalId | undefined;
}

/** Who talks in a boss's fight: the immortal who rides along, the boss, or the master whom it wears. */
export function speakerOf(name: string, companion: string | null, master: ImmortalId | undefined): Speaker {
  if (companion && isImmortalId(companion) && name === immortalText(companion, "name"))
    return { name: getShownName(companion), face: companion };
  return { name, face: master };
}
