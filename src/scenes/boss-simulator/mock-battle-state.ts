import type { RealmId } from "../../core/config";
import { type BattleState, createBattleState } from "../../core/state/battle-state";
import { type GameMoment, type GameState, gameState } from "../../core/state/game-state";

const HP = 1000;
const LEVEL = 10;
const EXP_TO_NEXT = 100;

/** A made-up battle in the place of the real one, for whoever only wants to try a boss. */
export class MockBattleState {
  private before: GameMoment | undefined;

  constructor(private readonly state: GameState = gameState) {}

  enter(realm: RealmId, immortalId: string): void {
    if (this.before) return;
    const battle = createBattleState(realm, immortalId, HP);
    Object.assign(battle, { playerLevel: LEVEL, playerExpToNext: EXP_TO_NEXT });
    this.before = this.state.exchangeBattle({ battle, phase: "battle" });
  }

  /** The real battle, or none, is back as it was. */
  exit(): void {
    if (this.before) this.state.exchangeBattle(this.before);
    this.before = undefined;
  }

  /** Whether it stands in the place of the real one. */
  isActive(): boolean {
    return this.before !== undefined;
  }

  setPlayerHp(hp: number): void {
    const { battle } = this;
    if (battle) battle.playerHp = Math.min(battle.playerMaxHp, Math.max(0, hp));
  }

  /** As at its beginning, wherever the player stands. */
  reset(): void {
    const { battle } = this;
    if (!battle) return;
    this.setPlayerHp(battle.playerMaxHp);
    Object.assign(battle, { elapsedTime: 0, killCount: 0, damageDealt: 0, damageTaken: 0 });
  }

  private get battle(): BattleState | null {
    return this.before ? this.state.battleState : null;
  }

  updatePlayerPosition(x: number, y: number): void {
    if (this.battle) Object.assign(this.battle, { playerX: x, playerY: y });
  }

  advanceElapsed(elapsedMs: number): void {
    if (this.battle) this.battle.elapsedTime += elapsedMs;
  }
}
