/*
 * Holds the rules of a duel apart from its picture: positions, timers and HP change here, and the
 * show is told of events as they happen. One update moves the duelist towards the player, lets the
 * player strike, then runs shots, slash, bursts and shield in that order. Damage to the player
 * goes through one method, which also remembers whether any of it landed. The outcome is worked
 * out from that memory and the HP of both whenever it is read.
 */
import type { Point } from "../../../../combat/field";
import { hurt } from "../../../../combat/health";
import { GameConfig } from "../../../../core/config";
import { chance } from "../../../../core/random";
import { gameState } from "../../../../core/state/game-state";
import type { DuelNpcConfig } from "./duelist-catalogue";

const { GAME_WIDTH, GAME_HEIGHT, PLAYER } = GameConfig;

/**
 * At 30 pixels, a knockback of 18 leaves the duelist at 48, still within the reach of 80; a dodge
 * to 100 takes it out of reach until it has come back.
 */
export const DUEL = {
  /** The duelist comes no nearer than this. */
  elbowRoom: 30,
  /** Whoever stands so near the duelist strikes them, so often. */
  reach: 80,
  hitInterval: 500,
  knockback: 18,
  /** How far from the player the duelist is after a dodge. */
  dodgeDistance: 100,
  charge: 600,
  shot: { reach: 28, damage: 8, margin: 60 },
  slash: { warning: 1000, reach: 120, halfAngle: Math.PI / 6, damage: 15 },
  burst: { warning: 1000, reach: 60, damage: 12 },
  shield: { duration: 3000, below: 0.5, share: 0.5 },
  /** Of the pause between shots, once the duelist has raised a shield. */
  rage: 0.6,
} as const;

export interface DuelBullet {
  x: number;
  y: number;
  vx: number;
  vy: number;
  ageMs: number;
}

/** The place that will burst; what lies around the duelist's slash moves with them. */
interface BloodBurst extends Point {
  ageMs: number;
}

export type DuelOutcome = "counterKill" | "unscathed" | "survived" | "died";

/** What there is to be seen and heard, besides where everything is. */
export interface DuelShow {
  struck(at: Point): void;
  dodged(from: Point, to: Point): void;
  shielded(at: Point): void;
  shotHit(at: Point): void;
  slashed(from: Point, angle: number): void;
  burst(at: Point): void;
  beaten(at: Point): void;
}

/** A fight between the player and one who isn't of the horde: only who stands near hurts them. */
export class DuelFight implements Point {
  hp: number;
  shots: DuelBullet[] = [];
  bursts: BloodBurst[] = [];
  slash: { readonly angle: number; ageMs: number } | undefined;
  /** Of the shot that is being made ready. */
  chargeMs: number | undefined;
  shieldMs = 0;
  private isEnraged = false;
  private isPlayerHurt = false;
  private readonly sinceMs = { hit: 0, shot: 0, slash: 0, burst: 0 };

  constructor(
    readonly duelist: DuelNpcConfig,
    public x: number,
    public y: number,
    private readonly show: DuelShow,
  ) {
    this.hp = duelist.hp;
  }

  get isOver(): boolean {
    return this.hp <= 0;
  }

  get outcome(): DuelOutcome {
    // Asked first, so a duelist who is beaten counts as beaten even when the player has no HP left
    // either.
    if (this.isOver) return "counterKill";
    if ((gameState.battleState?.playerHp ?? 1) <= 0) return "died";
    return this.isPlayerHurt ? "survived" : "unscathed";
  }

  update(ms: number, player: Point): void {
    if (this.isOver) return;
    this.chase(ms, player);
    // The timer is asked first and so runs on at any distance. A strike that falls due while the
    // player is too far off is lost, and the next chance comes 500 ms later.
    if (this.isDue("hit", ms, DUEL.hitInterval) && this.distanceTo(player) < DUEL.reach)
      this.takeHit(PLAYER.BASE_ATTACK, player);
    // What was thrown by then hangs in the air.
    if (this.isOver) return;
    this.shoot(ms, player);
    this.moveShots(ms, player);
    this.swing(ms, player);
    this.letBurst(ms, player);
    this.guard(ms);
  }

  private distanceTo({ x, y }: Point): number {
    return Math.hypot(x - this.x, y - this.y);
  }

  /**
   * Gives true at most once an update and drops what is over: with steps of 16 ms, an interval of
   * 500 comes due after 512.
   */
  private isDue(what: keyof DuelFight["sinceMs"], ms: number, interval: number): boolean {
    this.sinceMs[what] += ms;
    if (this.sinceMs[what] < interval) return false;
    this.sinceMs[what] = 0;
    return true;
  }

  private chase(ms: number, player: Point): void {
    const distance = this.distanceTo(player);
    const step = Math.min((this.duelist.chaseSpeed * ms) / 1000, distance - DUEL.elbowRoom);
    if (step > 0) this.moveFrom(player, -step);
  }

  /** So far away from a place, or towards it. */
  private moveFrom({ x, y }: Point, way: number): void {
    const distance = this.distanceTo({ x, y }) || 1;
    // A way above 0 leads away, one below 0 nearer: from 30 pixels off, 18 gives a share of 0.6
    // and ends at 48. On the very same spot both differences are 0, so nothing moves.
    const share = way / distance;
    this.x += (this.x - x) * share;
    this.y += (this.y - y) * share;
  }

  takeHit(attack: number, player: Point): void {
    const { dodgeChance } = this.duelist;
    const damage = this.shieldMs > 0 ? Math.floor(DUEL.shield.share * attack) : attack;
    this.hp -= damage;
    // Told before the knockback, so that the show gets the place where the blow landed.
    this.show.struck(this);
    this.moveFrom(player, DUEL.knockback);
    if (this.isOver) {
      // A beaten duelist is no longer updated, so a warning or a shield left here would never run
      // out.
      this.slash = this.chargeMs = undefined;
      this.shieldMs = 0;
      this.show.beaten(this);
    } else if (chance(dodgeChance)) this.dodge(player);
  }

  private dodge(player: Point): void {
    const from = { x: this.x, y: this.y };
    const side = chance(0.5) ? Math.PI / 2 : -Math.PI / 2;
    const angle = Math.atan2(this.y - player.y, this.x - player.x) + side;
    this.x = player.x + DUEL.dodgeDistance * Math.cos(angle);
    this.y = player.y + DUEL.dodgeDistance * Math.sin(angle);
    this.show.dodged(from, this);
  }

  private shoot(ms: number, player: Point): void {
    const { shotInterval, shotSpeed } = this.duelist;
    // Counts on while a shot is charging; an interval that ends meanwhile starts no second charge.
    const isReady = this.isDue("shot", ms, shotInterval * (this.isEnraged ? DUEL.rage : 1));
    if (this.chargeMs === undefined) {
      if (isReady) this.chargeMs = 0;
      return;
    }
    this.chargeMs += ms;
    if (this.chargeMs < DUEL.charge) return;
    this.chargeMs = undefined;
    const shot: DuelBullet = { x: this.x, y: this.y, vx: 0, vy: 0, ageMs: 0 };
    aim(shot, player, shotSpeed);
    this.shots.push(shot);
  }

  private moveShots(ms: number, player: Point): void {
    const { shotTracking, shotSpeed } = this.duelist;
    const { reach, damage, margin } = DUEL.shot;
    this.shots = this.shots.filter((shot) => {
      // While young, a shot turns to the player at every step; afterwards it keeps its last
      // velocity and can be outrun or sidestepped.
      if (shot.ageMs < shotTracking) aim(shot, player, shotSpeed);
      shot.ageMs += ms;
      shot.x += (shot.vx * ms) / 1000;
      shot.y += (shot.vy * ms) / 1000;
      const [dx, dy] = [Math.abs(shot.x - player.x), Math.abs(shot.y - player.y)];
      if (Math.hypot(dx, dy) >= reach) return dx <= GAME_WIDTH / 2 + margin && dy <= GAME_HEIGHT / 2 + margin;
      this.show.shotHit(shot);
      this.strike(damage, "duel_bullet");
      return false;
    });
  }

  private swing(ms: number, player: Point): void {
    const { warning, reach, halfAngle, damage } = DUEL.slash;
    const angle = Math.atan2(player.y - this.y, player.x - this.x);
    if (this.isDue("slash", ms, this.duelist.slashInterval)) this.slash = { angle, ageMs: 0 };
    else if (this.slash) {
      this.slash.ageMs += ms;
      if (this.slash.ageMs < warning) return;
      // Brings the difference back into half a turn: from 3.1 to -3.1 radians it is 6.2 by
      // subtraction, but the two directions lie only about 0.08 apart.
      const aside = Math.abs(
        Math.atan2(Math.sin(angle - this.slash.angle), Math.cos(angle - this.slash.angle)),
      );
      this.show.slashed(this, this.slash.angle);
      this.slash = undefined;
      if (this.distanceTo(player) < reach && aside <= halfAngle) this.strike(damage, "duel_slash");
    }
  }

  private letBurst(ms: number, player: Point): void {
    const { burstInterval } = this.duelist;
    if (!burstInterval) return;
    const { warning, reach, damage } = DUEL.burst;
    this.bursts = this.bursts.filter((burst) => {
      burst.ageMs += ms;
      if (burst.ageMs < warning) return true;
      this.show.burst(burst);
      if (Math.hypot(burst.x - player.x, burst.y - player.y) < reach) this.strike(damage, "blood_burst");
      return false;
    });
    // Added after the others have aged, so a new burst gets its whole warning. The numbers are
    // copied, so it stays where the player stood.
    if (this.isDue("burst", ms, burstInterval)) this.bursts.push({ x: player.x, y: player.y, ageMs: 0 });
  }

  /** Raised again and again while the duelist is badly hurt. */
  private guard(ms: number): void {
    const { duration, below } = DUEL.shield;
    if (!this.duelist.burstInterval || this.hp >= below * this.duelist.hp) return;
    // Starts from 0, so the first update below half raises the shield. It is renewed in the same
    // update in which it runs out, which leaves no gap for a full hit.
    this.shieldMs -= ms;
    if (this.shieldMs > 0) return;
    this.shieldMs = duration;
    this.isEnraged = true;
    this.show.shielded(this);
  }

  private strike(damage: number, source: string): void {
    // Damage that doesn't come back as hurt leaves the player unscathed.
    if (hurt(damage, "event", { source }) === "hurt") this.isPlayerHurt = true;
  }
}

function aim(shot: DuelBullet, { x, y }: Point, speed: number): void {
  const distance = Math.hypot(x - shot.x, y - shot.y) || 1;
  shot.vx = ((x - shot.x) / distance) * speed;
  shot.vy = ((y - shot.y) / distance) * speed;
}
