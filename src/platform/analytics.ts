export type AnalyticsParams = Readonly<Record<string, unknown>>;

export class Analytics {
  setScreen(_name: string): void {}
  logEvent(_name: string, _params?: AnalyticsParams): void {}
  gameStart(params: AnalyticsParams): void {
    this.logEvent("game_start", params);
  }
  immortalSummon(params: AnalyticsParams): void {
    this.logEvent("immortal_summon", params);
  }
  skillCombo(params: AnalyticsParams): void {
    this.logEvent("skill_combo", params);
  }
}

export const analytics = new Analytics();
