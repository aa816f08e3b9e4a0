import { BossStageManager } from "./stage-manager";

export class BaijiStageManager extends BossStageManager {}
