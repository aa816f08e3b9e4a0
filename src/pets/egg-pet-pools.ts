import type { PetId } from "./pet-catalogue";

interface PooledPet {
  readonly petId: PetId;
  readonly weight: number;
}

const pool = (weights: Partial<Record<PetId, number>>): readonly PooledPet[] =>
  Object.entries(weights).map(([petId, weight]) => ({ petId: petId as PetId, weight }));

/** Pets with a way of fighting all their own: the rare ones, and those for beginners. Eggs draw from the whole catalogue. */
export const EGG_PET_POOLS: readonly (readonly PooledPet[])[] = [
  pool({ swarm_bug: 25, soul_banner: 20, ice_silkworm: 20, ink_qilin: 20, mirror_illusion: 15 }),
  pool({
    flame_spirit: 25,
    parasitic_worm: 20,
    blood_jade_spider: 20,
    lingzhi_child: 20,
    shapeshifter_cat: 15,
  }),
];
