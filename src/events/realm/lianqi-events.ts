import type { RealmEvent } from "./event-types";

export const LIANQI_REALM_EVENTS: readonly RealmEvent[] = [];
