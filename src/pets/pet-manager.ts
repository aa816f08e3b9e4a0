export interface PetData {
  id: string;
  configId: string;
  name: string;
}

export class PetManager {
  getActivePetId(): string | null {
    return null;
  }
  getActivePet(): PetData | null {
    return null;
  }
  getAllPets(): PetData[] {
    return [];
  }
}

export const petManager = new PetManager();
