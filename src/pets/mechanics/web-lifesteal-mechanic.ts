/*
 * Lays a web near the pet every 8 s, slows enemies that stand in one, and heals the player for
 * blows that land on enemies inside. `update` lays the webs, runs the slows down and then lets
 * each web hold who is in it; in that order a slow that has run out is renewed in the same update.
 * `onEnemyDamaged` works from the same list of webs.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { randomBetween } from "../../core/random";
import type { ShapeLayer } from "../../effects/shape-layer";
import { distanceBetween, PetMechanicHandler, type Place } from "./pet-mechanic-handler";

const WEB = { MOST: 3, EVERY_MS: 8000, RADIUS: 50, LIFE_MS: 15_000, FADE_MS: 2000, AWAY: 100 };
const SLOW = { SHARE: 0.5, MS: 3000 };
/** The share of a blow that comes back as life. */
const LIFE_STEAL = 0.3;
/** A grown-up's webs draw blood by themselves. */
const BLEED = { DAMAGE: 5, EVERY_MS: 1000 };
const BLOOD = 0xff2222;
const SPOKES = 8;

interface WebRecord extends Place {
  leftMs: number;
  bleedMs: number;
}

/** Lays webs. They hold enemies back, and each blow that meets one inside brings life. */
export class WebLifestealMechanic extends PetMechanicHandler {
  private webs: WebRecord[] = [];
  private webMs = 0;
  /** For how long each caught enemy, by id, is still slow. */
  private readonly caught = new Map<string, number>();

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => {
      for (const web of this.webs) drawWeb(sheet, x + web.worldX, y + web.worldY, web.leftMs);
    }, "ground");
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.webMs -= elapsedMs;
    if (this.webMs <= 0) {
      this.webMs = WEB.EVERY_MS;
      this.layWeb();
    }
    // `caught` is shared by all webs, so an enemy where two overlap is not slowed twice. Its time
    // runs on after the enemy has left the web.
    for (const [id, leftMs] of this.caught)
      if (leftMs > elapsedMs) this.caught.set(id, leftMs - elapsedMs);
      else this.caught.delete(id);
    for (const web of this.webs) {
      web.leftMs -= elapsedMs;
      if (web.leftMs > 0) this.hold(web, elapsedMs, enemies);
    }
    this.webs = this.webs.filter(({ leftMs }) => leftMs > 0);
  }

  /** Every age of the pet has this. */
  override onEnemyDamaged(enemy: Enemy, damage: number): void {
    // One web is enough, and a second over the same spot adds no more life.
    if (!this.webs.some((web) => distanceBetween(web, enemy) <= WEB.RADIUS)) return;
    const life = Math.floor(LIFE_STEAL * damage);
    // A blow of 3 brings nothing, as 0.9 rounds down to 0, and then no blood flies either.
    if (life <= 0) return;
    this.playerRef?.heal(life);
    this.showBlood(enemy);
  }

  private layWeb(): void {
    const worldX = this.petFollower.worldX + randomBetween(-WEB.AWAY, WEB.AWAY);
    const worldY = this.petFollower.worldY + randomBetween(-WEB.AWAY, WEB.AWAY);
    // slice(-2) keeps the two newest, so a new web takes the place of the oldest when three lie.
    this.webs = [...this.webs.slice(1 - WEB.MOST), { worldX, worldY, leftMs: WEB.LIFE_MS, bleedMs: 0 }];
  }

  private hold(web: WebRecord, elapsedMs: number, enemies: readonly Enemy[]): void {
    web.bleedMs += elapsedMs;
    // One beat for the whole web: those inside bleed in the same update, and someone who steps in
    // just before it bleeds at once.
    const bleeds = web.bleedMs >= BLEED.EVERY_MS;
    if (bleeds) web.bleedMs = 0;
    for (const enemy of enemies) {
      if (!enemy.isAlive || distanceBetween(web, enemy) > WEB.RADIUS) continue;
      if (!this.caught.has(enemy.id)) {
        enemy.applySlow(SLOW.SHARE, SLOW.MS);
        this.caught.set(enemy.id, SLOW.MS);
      }
      if (!bleeds || !this.isPerfectStage) continue;
      this.strike(enemy, BLEED.DAMAGE, 0, "poison", web);
      // floor(0.3 × 5) = 1 for each enemy that bleeds.
      this.playerRef?.heal(Math.floor(LIFE_STEAL * BLEED.DAMAGE));
    }
  }

  /** Drops that fly from the enemy to the player. */
  private showBlood({ worldX, worldY }: Place): void {
    const { player } = this.scene;
    this.drawings.add(worldX, worldY - 10, 450, (sheet, x, y, progress) => {
      // The drawing starts 10 above the enemy; adding 10 here takes that back, so the drops aim at
      // the player's own place.
      const [dx, dy] = [player.worldX - worldX, player.worldY - worldY + 10];
      for (const lag of [0, 0.12, 0.24]) {
        const way = Math.max(0, progress - lag) ** 1.5;
        if (way > 0) sheet.stamp("dot", x + dx * way, y + dy * way, 9 - 16 * lag, BLOOD, 1 - 0.5 * progress);
      }
    });
  }
}

function drawWeb(sheet: ShapeLayer, x: number, y: number, leftMs: number): void {
  const age = WEB.LIFE_MS - leftMs;
  const radius = WEB.RADIUS * Math.min(1, age / 250);
  // Stays at 0.5 until 2 s are left, then fades evenly: with 1 s left it is 0.25.
  const alpha = 0.5 * Math.min(1, leftMs / WEB.FADE_MS);
  const corner = (ring: number, spoke: number): [x: number, y: number] => {
    const angle = (spoke * 2 * Math.PI) / SPOKES;
    return [x + ring * radius * Math.cos(angle), y + ring * radius * Math.sin(angle)];
  };
  for (let spoke = 0; spoke < SPOKES; spoke++) {
    sheet.line(x, y, ...corner(1, spoke), 1, 0xffffff, alpha);
    // The last spoke asks for corner 8, a full turn, which is corner 0 again and closes the rings.
    for (const ring of [0.33, 0.66, 0.99])
      sheet.line(...corner(ring, spoke), ...corner(ring, spoke + 1), 1, 0xffffff, alpha);
  }
  sheet.stamp("dot", x, y, 9, 0xcc0000, 1.5 * alpha);
}
