import type { BossEnemy } from "../boss-enemy";
import { glide } from "../glide";
import { strikeLanding } from "./leap-landing";
import { LEAP } from "./skill-rules";

const SHADOWS = 5;
const SHADOW_GAP_MS = 50;
const COLOR = 0x88aa88;
/** From one leap of the claw to the next. */
const CLAW_STEP_MS = 600;

export function castPhantomDash(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  leapTo(boss, targetX, targetY);
  strikeLanding(boss, targetX, targetY, {
    damage,
    source: "phantom_dash",
    color: COLOR,
    inMs: LEAP.FLIGHT_MS,
  });
}

/** Three leaps to one place, which stays marked until the last. */
export function castDesperateClaw(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const blow = { damage, source: "desperate_claw", color: COLOR } as const;
  leapTo(boss, targetX, targetY);
  strikeLanding(boss, targetX, targetY, { ...blow, inMs: LEAP.FLIGHT_MS });
  for (const leap of [1, 2]) {
    boss.field.after(leap * CLAW_STEP_MS, () => leapTo(boss, targetX, targetY));
    boss.field.after((leap - 1) * CLAW_STEP_MS + LEAP.FLIGHT_MS, () =>
      strikeLanding(boss, targetX, targetY, { ...blow, inMs: CLAW_STEP_MS, markedMs: 0 }),
    );
  }
}

function leapTo(boss: BossEnemy, targetX: number, targetY: number): void {
  const { field } = boss;
  for (let k = 0; k < SHADOWS; k++) field.after(k * SHADOW_GAP_MS, () => leaveShadow(boss));
  const from = { x: boss.worldX, y: boss.worldY };
  glide(boss, targetX, targetY, LEAP.FLIGHT_MS);
  field.show(LEAP.FLIGHT_MS, ({ above }, x, y) => {
    const ends = [x + from.x, y + from.y, x + boss.worldX, y + boss.worldY] as const;
    above.line(...ends, 10, 0xffffff, 0, 0.8, boss.size);
  });
}

function leaveShadow({ field, worldX, worldY, size, config }: BossEnemy): void {
  field.show(300, ({ below }, x, y, progress) =>
    below.stamp("glow", x + worldX, y + worldY, 2.6 * size, config.color, 0.7 * (1 - progress)),
  );
}
