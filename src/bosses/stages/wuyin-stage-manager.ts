import { BossStageManager } from "./stage-manager";

export class WuyinStageManager extends BossStageManager {}
