import { answerOf } from "../platform/plugin-answer";

/** A new page costs a slow line all that has come so far: the second one is given more time. */
const PATIENCE_MS = { FIRST: 30_000, AGAIN: 120_000 };
const RENEWED = "renewed";

/** Whether this page was loaded anew for a file that didn't come. */
export const isRenewed = (): boolean => history.state === RENEWED;

/**
 * Waits for a file without which there is no way on. One that hangs can't be asked for twice, and after an update it may
 * be gone: then the page starts anew, if there is a line. Throws if there is none.
 */
export async function needFile<File>(ask: () => Promise<File>): Promise<File | undefined> {
  try {
    return await answerOf(ask, isRenewed() ? PATIENCE_MS.AGAIN : PATIENCE_MS.FIRST);
  } catch (error) {
    // Past what the browser has kept, which may be the page from before the update.
    const page = await answerOf(() => fetch(location.href, { cache: "reload" }));
    if (page?.ok) {
      history.replaceState(RENEWED, "");
      location.reload();
    }
    throw error;
  }
}
