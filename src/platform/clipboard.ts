import { type NativeBridge, nativeBridge } from "./native-bridge";
import { answerOf } from "./plugin-answer";

/** The player waits for it, and the page's own clipboard only takes what follows a touch. */
const CLIPBOARD_MS = 1500;

/** The phone's own clipboard first, then the page's. False when neither takes the text. */
export async function copyText(text: string, bridge: NativeBridge = nativeBridge): Promise<boolean> {
  const ways = [
    () => bridge.writeClipboard && answerOf(() => bridge.writeClipboard?.(text), CLIPBOARD_MS),
    () => navigator.clipboard?.writeText(text),
  ];
  for (const write of ways) {
    try {
      const written = write();
      if (!written) continue;
      await written;
      return true;
    } catch {
      // Refused: the next way may do.
    }
  }
  return false;
}
