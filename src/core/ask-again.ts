import { after } from "./time";

const PAUSES_MS = [500, 1000, 2000];

/** Asks a few times for a file that a weak line breaks off. Only Firefox remembers the first refusal. */
export async function askAgain<File>(ask: () => Promise<File>): Promise<File> {
  for (const pause of PAUSES_MS) {
    try {
      return await ask();
    } catch {
      await new Promise<void>((done) => void after(pause, done));
    }
  }
  return ask();
}
