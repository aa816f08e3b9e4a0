import type { PetMechanic } from "../pet-catalogue";
import { DisguiseStealMechanic } from "./disguise-steal-mechanic";
import { FireSpreadMechanic } from "./fire-spread-mechanic";
import { GrowingHealerMechanic } from "./growing-healer-mechanic";
import { ParasiticBurstMechanic } from "./parasitic-burst-mechanic";
import type { PetMechanicHandler } from "./pet-mechanic-handler";
import { SwarmEvolveMechanic } from "./swarm-evolve-mechanic";
import { WebLifestealMechanic } from "./web-lifesteal-mechanic";

type PetMechanicClass = new (...args: ConstructorParameters<typeof PetMechanicHandler>) => PetMechanicHandler;

/** Who does what only one kind of pet does. A pet whose mechanic isn't here fights by its functions alone. */
export const PET_MECHANIC_HANDLERS: Readonly<Partial<Record<PetMechanic, PetMechanicClass>>> = {
  fire_spread: FireSpreadMechanic,
  parasitic_burst: ParasiticBurstMechanic,
  web_lifesteal: WebLifestealMechanic,
  growing_healer: GrowingHealerMechanic,
  disguise_steal: DisguiseStealMechanic,
  swarm_evolve: SwarmEvolveMechanic,
};
