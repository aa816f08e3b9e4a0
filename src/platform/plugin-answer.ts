import { after } from "../core/time";

const PATIENCE_MS = 15_000;

/** A phone's service that never answers has failed: nobody waits for it forever. */
export function answerOf<Answer>(
  ask: () => Promise<Answer> | undefined,
  patienceMs = PATIENCE_MS,
): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const stopWaiting = after(patienceMs, () => reject({ code: "no-answer" }));
    const answer = (async () => ask())();
    void answer.finally(stopWaiting).then(resolve, reject);
  });
}
