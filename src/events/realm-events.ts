/** The events of the realms' fields. */
export interface RealmEvent {
  id: string;
  name: string;
}

export const FANREN_REALM_EVENTS: readonly RealmEvent[] = [];
export const LIANQI_REALM_EVENTS: readonly RealmEvent[] = [];
export const FANREN_CHAIN_EVENTS: readonly RealmEvent[] = [];
