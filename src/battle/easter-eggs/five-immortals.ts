import { achievementSystem } from "../../account/achievements/achievement-system";
import { completeSecret } from "../../account/achievements/complete-secret";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import { inKnownWords } from "../../immortals/shown-name";
import type { BattleScene } from "../battle-scene";
import { BattleSecret } from "./battle-secret";
import { lightGround, presence } from "./secret-looks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Who they are, and the colour of each. */
const FIVE = {
  qin_wuyou: 0xc0c0c0,
  ling_shuangyue: 0x87cefa,
  zhong_daniu: 0xff6347,
  zhuge_yunzhou: 0x228b22,
  ayuan: 0xffd700,
} as const;
const COLORS = Object.values(FIVE);
/** The green that can be read on the field. */
const LEAF = 0x66dd88;
/** What each says is written in their colour. */
const VOICES = {
  qin: FIVE.qin_wuyou,
  ling: FIVE.ling_shuangyue,
  zhong: FIVE.zhong_daniu,
  zhuge: LEAF,
  ayuan: FIVE.ayuan,
} as const;
/** Those who have fought along since the five were last together. */
const MET = "five_immortals_met";
const PILLARS = { EVERY_MS: 100, MS: 3200, WIDTH: 16 };
/** Since the first of them has come, and from one voice to the next. */
const SHOW = { VOICES_MS: 500, VOICE_MS: 600, STRIKE_MS: 4000, GIFT_MS: 6000 };
const STRIKE = 5;
const GIFTS = { attack: 15, damageReduction: 15, cooldownReduction: 20 } as const;
const IVORY = 0xfffff0;

/**
 * Once each of the five masters of Qi Refining has fought along in some battle, they come together, strike everybody
 * on the field and strengthen the player.
 */
export class FiveImmortals extends BattleSecret {
  private areComing = false;

  constructor(scene: BattleScene) {
    super(scene);
    this.heard.on("immortal:summonComplete", (id) => {
      if (id in FIVE) this.areComing = this.remember(id) === COLORS.length;
    });
  }

  /** How many different ones have been met. */
  private remember(id: string): number {
    const stored = achievementSystem.getMeta(MET);
    const met = new Set([...(Array.isArray(stored) ? stored : []), id]);
    achievementSystem.setMeta(MET, [...met]);
    return met.size;
  }

  /** They wait until the newcomer has introduced himself. */
  override update(): void {
    if (!this.areComing) return;
    this.areComing = false;
    const { scene } = this;
    lightGround(scene, 0xffffff, 0.5, 300);
    this.raisePillars();
    for (const [i, name] of (Object.keys(VOICES) as (keyof typeof VOICES)[]).entries())
      this.later(SHOW.VOICES_MS + SHOW.VOICE_MS * i, () => {
        const title = inKnownWords(name, translate(`easterEgg.fiveImmortals.${name}`));
        scene.words.announce("voice", { title, color: VOICES[name] });
      });
    this.later(SHOW.STRIKE_MS, () => this.strike());
    this.later(SHOW.GIFT_MS, () => this.give());
  }

  private raisePillars(): void {
    const { skillSystem, player } = this.scene;
    const lifeMs = PILLARS.MS + PILLARS.EVERY_MS * COLORS.length;
    skillSystem.fieldDrawings.follow(
      player,
      lifeMs,
      (layer, _x, _y, progress) => {
        for (const [i, color] of COLORS.entries()) {
          const alpha = presence(progress * lifeMs - PILLARS.EVERY_MS * i, PILLARS.MS, 200, 500);
          const x = WIDTH * (0.15 + 0.175 * i);
          layer.stamp("pixel", x, HEIGHT / 2, PILLARS.WIDTH, color, 0.4 * alpha, 0, 1.2 * HEIGHT);
          layer.stamp("glow", x, HEIGHT / 2, 5 * PILLARS.WIDTH, color, 0.4 * alpha, 0, 1.6 * HEIGHT);
        }
      },
      "ground",
    );
  }

  /** Whoever is on the field feels all five at once. A master among the enemies stands it. */
  private strike(): void {
    const { scene } = this;
    const { player, skillSystem, enemySpawner } = scene;
    this.announce("easterEgg.fiveImmortals.title", IVORY);
    scene.shakeView(500, 0.02);
    lightGround(scene, IVORY, 0.55, 600);
    for (const [i, color] of COLORS.entries())
      this.later(80 * i, () =>
        skillSystem.fieldDrawings.addRing(player.worldX, player.worldY, 10, 160 + 40 * i, color, 800),
      );
    const damage = Math.floor(STRIKE * (gameState.battleState?.playerMaxHp ?? 100));
    for (const enemy of [...enemySpawner.getEnemies()]) enemy.takeDamage(damage);
  }

  private give(): void {
    const { skillSystem } = this.scene;
    for (const stat of Object.keys(GIFTS) as (keyof typeof GIFTS)[])
      skillSystem.addBonusStat(stat, GIFTS[stat]);
    this.say("easterEgg.fiveImmortals.ending", LEAF);
    completeSecret("five_immortals");
    achievementSystem.setMeta(MET, []);
  }
}
