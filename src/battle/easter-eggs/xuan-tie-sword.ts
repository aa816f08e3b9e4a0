/*
 * Goes through four states: watching the player's HP, drawing the sword, holding it, and done.
 * While isSpent is false it watches; once it is true and there is no sword yet, only the timers
 * set by draw move things on. A TimedPower then measures how long the sword is held, and end gives
 * back what begin has lent.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import { translate } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import { msSince, now } from "../../core/time";
import { BattleSecret } from "./battle-secret";
import { wearAura } from "./secret-looks";
import { TimedPower } from "./timed-power";

const AT_DEATHS_DOOR = { HP: 0.1, MS: 15_000 };
const DRAWING_MS = 3500;
const SWORD = { MS: 20_000, SPEAKS_MS: 5000, ATTACK: 80, PACE: 0.8 };
const VORTEX = { MS: 1500, DOTS: 12, RADIUS: 40 };
const SILVER = 0xc0c0c0;

/** With Qin Wuyou, a while near death brings a heavy sword: much more attack and a slower pace, for some seconds. */
export class XuanTieSword extends BattleSecret {
  private weakSince: number | undefined;
  private isSpent = false;
  private sword: TimedPower | undefined;
  private endAura: (() => void) | undefined;
  private layDown: (() => void) | undefined;

  /**
   * Follows the sword alone, so the slower pace starts and stops with it and needs no resetting.
   */
  override get pace(): number {
    return this.sword ? SWORD.PACE : 1;
  }

  override update(): void {
    // During the drawing the secret is spent but the sword not yet there, and neither branch runs.
    if (!this.isSpent) this.watch();
    else if (this.sword && !this.sword.update()) this.end();
  }

  private watch(): void {
    const { playerHp = 0, playerMaxHp = 1 } = gameState.battleState ?? {};
    // Exactly a tenth still counts, as 100 of 1000 does. The dead don't, and without a battle
    // state the HP defaults to 0 and doesn't either.
    const isWeak = playerHp > 0 && playerHp / playerMaxHp <= AT_DEATHS_DOOR.HP;
    if (!isWeak || !this.isWith("qin_wuyou")) {
      // The 15 seconds must be unbroken: a moment above the limit, or without Qin Wuyou, starts
      // them over.
      this.weakSince = undefined;
      return;
    }
    // Keeps the first weak moment; a plain assignment would push it forward at each update, and
    // the time would never be reached.
    this.weakSince ??= now();
    if (msSince(this.weakSince) >= AT_DEATHS_DOOR.MS) this.draw();
  }

  private draw(): void {
    // Set at once and not in begin, or else the updates in the 3.5 seconds until then would each
    // draw again.
    this.isSpent = true;
    // The motto stands alone after it.
    this.announce("easterEgg.xuanTieSword.trigger", SILVER).leaveIn(600);
    this.turnVortex();
    this.later(1400, () => {
      this.scene.words.announce("motto", translate("easterEgg.xuanTieSword.motto"));
      this.scene.shakeView(200, 0.015);
    });
    this.later(DRAWING_MS, () => this.begin());
  }

  /** Silver gathers around the feet. */
  private turnVortex(): void {
    const { skillSystem, player } = this.scene;
    const { MS, DOTS, RADIUS } = VORTEX;
    skillSystem.fieldDrawings.follow(
      player,
      MS,
      (layer, x, y, progress) => {
        for (let k = 0; k < DOTS; k++) {
          // Twelve dots, 30 degrees apart, make one full turn while they fade.
          const angle = 2 * Math.PI * (k / DOTS + progress);
          const [atX, atY] = [x + RADIUS * Math.cos(angle), y + RADIUS * Math.sin(angle)];
          layer.stamp("dot", atX, atY, 8, SILVER, 1 - progress);
        }
      },
      "ground",
    );
  }

  private begin(): void {
    const { scene } = this;
    const say = (line: 1 | 2 | 3) => () => this.say(`easterEgg.xuanTieSword.dialogue${line}`, SILVER);
    // Speaks after 5, 10 and 15 seconds of the 20.
    this.sword = new TimedPower(SWORD.MS, SWORD.SPEAKS_MS, [say(1), say(2), say(3)]);
    this.endAura = wearAura(scene, SWORD.MS, 700, [0x9a9aaa, 0x555566], [SILVER, 0x8a8a8a]);
    // Lent without a time limit, so the returned function must be kept: calling it in end is what
    // takes the attack back.
    this.layDown = scene.skillSystem.lend("attack", SWORD.ATTACK);
  }

  private end(): void {
    this.sword = undefined;
    this.endAura?.();
    this.layDown?.();
    this.say("easterEgg.xuanTieSword.ending", SILVER);
    completeSecret("xuantie_sword");
  }
}
