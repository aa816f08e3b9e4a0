import { BossStageManager } from "./stage-manager";

export class FallenBodyStageManager extends BossStageManager {}
