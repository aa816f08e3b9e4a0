/*
 * Sends currency changes over a bus and checks which secrets StoneSecrets puts on its stage. The
 * table covers balances just beside 711 and below 9999, and repeats that may show a secret just
 * once.
 */
import { expect, test } from "vitest";
import { AchievementSystem } from "../../account/achievements/achievement-system";
import { EventBus } from "../../core/bus/event-bus";
import { type StoneSecret, StoneSecrets } from "./stone-secrets";

test.each<{ totals: number[]; shown: StoneSecret[] }>([
  { totals: [710, 712, 9998], shown: [] },
  { totals: [711, 711], shown: ["sevenEleven"] },
  { totals: [11_000, 9999], shown: ["hoarder"] },
])("balances of $totals show $shown", ({ totals, shown }) => {
  const bus = new EventBus();
  const secrets = new StoneSecrets(bus, new AchievementSystem());
  const seen: StoneSecret[] = [];
  secrets.stage = (secret) => void seen.push(secret);
  for (const total of totals) {
    // Another currency at 9999 must not count as hoarded stones.
    bus.emit("inventory:currencyChanged", { type: "yuanbao", amount: 1, total: 9999 });
    bus.emit("inventory:currencyChanged", { type: "spiritStones", amount: 1, total });
  }
  expect(seen).toEqual(shown);
});

test("whoever is away from home has missed the show", () => {
  const bus = new EventBus();
  const secrets = new StoneSecrets(bus, new AchievementSystem());
  const earn = () => bus.emit("inventory:currencyChanged", { type: "spiritStones", amount: 1, total: 711 });
  // With no stage set, the secret passes unseen. The same balance later, with a stage, must not
  // bring it back.
  earn();
  secrets.stage = () => expect.unreachable();
  earn();
  secrets.destroy();
  // After destroy no listener may be left on the bus.
  expect(bus.listenerCount()).toBe(0);
});
