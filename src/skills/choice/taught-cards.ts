/**
 * Which of the cards come from the immortal's own teaching. Worth telling only where it sets some apart: when all of
 * them do, or none, nothing is marked.
 */
export function findTaught(ids: readonly string[], corePool: readonly string[]): ReadonlySet<string> {
  const taught = ids.filter((id) => corePool.includes(id));
  return new Set(taught.length < ids.length ? taught : []);
}
