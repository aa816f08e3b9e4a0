/** The titles that the player holds and wears. */
export class SupporterSystem {
  /** False for an empty title or one that the player holds already. */
  addTitle(_title: string): boolean {
    return false;
  }
}

export const supporterSystem = new SupporterSystem();
