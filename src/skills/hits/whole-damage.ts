/** Full points only. To a computer 100 × 1.15 is a hair less than 115, and no hit may lose a point to that. */
export const wholeDamage = (damage: number): number => Math.floor(damage + 1e-6);
