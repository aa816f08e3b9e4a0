export type EggQuality = "common" | "advanced" | "rare" | "legendary" | "ancient";

/** Eggs, incubators and what hatched. */
export class PetHatchSystem {
  /** An egg, a taken incubator or a pet that waits. */
  hasAnything(): boolean {
    return false;
  }
  addEgg(_quality: EggQuality, _source: string): void {}
}

export const petHatchSystem = new PetHatchSystem();
