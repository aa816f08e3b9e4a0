import { EventRun } from "../event-run";

/** Somewhere to go. Nobody knows yet where: whoever leads there has to call `field.end`, or it's lost. */
export class ReachLocation extends EventRun {}
