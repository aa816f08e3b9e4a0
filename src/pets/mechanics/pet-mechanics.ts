/*
 * Maps each mechanic a pet may have to the class that plays it. It holds classes and not
 * instances, because handlers keep the state of one pet, such as its webs or bugs. The keys are
 * the whole of `PetMechanic`, so a mechanic without a class does not compile.
 */
import type { PetMechanic } from "../pet-catalogue";
import { DisguiseStealMechanic } from "./disguise-steal-mechanic";
import { FireSpreadMechanic } from "./fire-spread-mechanic";
import { GrowingHealerMechanic } from "./growing-healer-mechanic";
import { IceCocoonMechanic } from "./ice-cocoon-mechanic";
import { InkDomainMechanic } from "./ink-domain-mechanic";
import { MirrorIllusionMechanic } from "./mirror-illusion-mechanic";
import { ParasiticBurstMechanic } from "./parasitic-burst-mechanic";
import type { PetMechanicHandler } from "./pet-mechanic-handler";
import { SoulSummonMechanic } from "./soul-summon-mechanic";
import { SwarmEvolveMechanic } from "./swarm-evolve-mechanic";
import { WebLifestealMechanic } from "./web-lifesteal-mechanic";

/**
 * Takes what the base constructor takes, so that all kinds can be built by one and the same call.
 */
type PetMechanicClass = new (...args: ConstructorParameters<typeof PetMechanicHandler>) => PetMechanicHandler;

/** Who does what only one kind of pet does. */
export const PET_MECHANIC_HANDLERS: Readonly<Record<PetMechanic, PetMechanicClass>> = {
  fire_spread: FireSpreadMechanic,
  parasitic_burst: ParasiticBurstMechanic,
  web_lifesteal: WebLifestealMechanic,
  growing_healer: GrowingHealerMechanic,
  disguise_steal: DisguiseStealMechanic,
  swarm_evolve: SwarmEvolveMechanic,
  soul_summon: SoulSummonMechanic,
  ice_cocoon: IceCocoonMechanic,
  ink_domain: InkDomainMechanic,
  mirror_illusion: MirrorIllusionMechanic,
};
