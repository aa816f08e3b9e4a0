import { BossStageManager } from "./stage-manager";

export class FallenMagicStageManager extends BossStageManager {}
