import type { RealmId } from "../../core/config";
import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";
import type { BattleSecret } from "./battle-secret";
import { DirectionCodeEasterEgg } from "./direction-code";
import { FiveImmortals } from "./five-immortals";
import { GrassShoes } from "./grass-shoes";
import { IceBloom } from "./ice-bloom";
import { IdleUrgeEasterEgg } from "./idle-urge";
import { MemorialBarrage } from "./memorial-barrage";
import { ProducerEgg } from "./producer-egg";
import { Reincarnation } from "./reincarnation";
import { RingDropEasterEgg } from "./ring-drop";
import { ShiGangSummonEasterEgg } from "./shi-gang-summon";
import { SpellCardEasterEgg } from "./spell-card";
import { VajraFlame } from "./vajra-flame";
import { XuanTieSword } from "./xuan-tie-sword";

type Kind = new (scene: BattleScene) => BattleSecret;

const EVERYWHERE: readonly Kind[] = [
  MemorialBarrage,
  ProducerEgg,
  GrassShoes,
  IdleUrgeEasterEgg,
  RingDropEasterEgg,
  SpellCardEasterEgg,
  DirectionCodeEasterEgg,
];
const BY_REALM: Readonly<Partial<Record<RealmId, readonly Kind[]>>> = {
  fanren: [ShiGangSummonEasterEgg],
  lianqi: [VajraFlame, XuanTieSword, IceBloom, FiveImmortals, Reincarnation],
};

/** The secrets of the battlefield. None is needed to win, and none stands in the way. */
export class BattleEggs {
  private readonly secrets: readonly BattleSecret[];

  constructor(scene: BattleScene) {
    const kinds = [...EVERYWHERE, ...(BY_REALM[scene.currentRealm] ?? [])];
    this.secrets = kinds.map((Secret) => new Secret(scene));
  }

  /** Every frame, also while play stands still: secrets that count wall-clock time. */
  updateAlways(realMs: number): void {
    for (const secret of this.secrets) secret.updateAlways(realMs);
  }
  /** Each frame of running play, after the player has moved. */
  update(ms: number): void {
    for (const secret of this.secrets) secret.update(ms);
  }
  /** How much of the player's pace they leave. */
  get pace(): number {
    return this.secrets.reduce((pace, secret) => pace * secret.pace, 1);
  }

  /** The result waits for it. */
  get delaysVictory(): boolean {
    return this.secrets.some((secret) => secret.delaysVictory);
  }

  onSummonStart(): void {
    for (const secret of this.secrets) secret.onSummonStart();
  }
  /** May put a secret among the cards; tells which of them are special. */
  onChoiceOpened(options: SkillOption[]): ReadonlySet<number> {
    const places = this.secrets.map((secret) => secret.onChoiceOpened(options));
    return new Set(places.filter((place) => place !== undefined));
  }
  /** True when the chosen card was a secret that has now taken effect. */
  onChoiceMade(cardId: string): boolean {
    return this.secrets.some((secret) => secret.onChoiceMade(cardId));
  }
  destroy(): void {
    for (const secret of this.secrets) secret.destroy();
  }
}
