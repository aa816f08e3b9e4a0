import { BossStageManager } from "./stage-manager";

export class FallenSwordStageManager extends BossStageManager {}
