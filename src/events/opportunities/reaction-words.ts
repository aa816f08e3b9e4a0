import { translate } from "../../core/locale";
import type { ImmortalClass } from "../../immortals/immortal-catalogue";
import type { OpportunityType } from "./opportunity-catalogue";

/** What an immortal's deed with a thing is called, and what it brings. */
export const reactionWords = (type: OpportunityType, immortalClass: ImmortalClass) => ({
  title: translate(`opportunity.${type}.${immortalClass}.name`),
  text: translate(`opportunity.${type}.${immortalClass}.desc`),
});
