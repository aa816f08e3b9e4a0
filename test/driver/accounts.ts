import type { BattleWishes } from "./battle-driver";

/** What somebody owns who has come so far. */
type Account = Pick<BattleWishes, "gear" | "pet" | "talents">;

const ACCOUNTS: Readonly<Record<string, Account>> = {
  /** Has beaten the fox demon, and spent what some fifteen battles bring: 3500 stones on talents. */
  lianqi: { gear: "fanren", pet: "flame_spirit+10", talents: { combat: 2, survival: 2, resource: 1 } },
};

export function accountOf(name: string): Account {
  const account = ACCOUNTS[name];
  if (!account) throw new Error(`There is no account "${name}": ${Object.keys(ACCOUNTS).join(", ")}`);
  return account;
}
