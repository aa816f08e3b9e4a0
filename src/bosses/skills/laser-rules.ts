/** Arms of light about a middle. `REACH` is half the width of what an arm hurts. */
export const LASER = { ARMS: 3, LENGTH: 400, HUB: 20, REACH: 29 } as const;

/** Whether a blow of arms at this angle meets somebody (dx, dy) away from their middle. */
export function isSwept(dx: number, dy: number, angle: number): boolean {
  const distance = Math.hypot(dx, dy);
  if (distance < LASER.HUB) return true;
  if (distance > LASER.LENGTH) return false;
  for (let arm = 0; arm < LASER.ARMS; arm++) {
    const at = angle + (arm * 2 * Math.PI) / LASER.ARMS;
    const ahead = dx * Math.cos(at) + dy * Math.sin(at);
    const aside = Math.abs(dx * Math.sin(at) - dy * Math.cos(at));
    if (ahead > 0 && aside < LASER.REACH) return true;
  }
  return false;
}
