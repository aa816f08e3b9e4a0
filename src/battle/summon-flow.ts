import { tutorialSystem } from "../account/tutorial/tutorial-system";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { inOwnFrame } from "../core/screen/own-frame";
import { lastWishSystem } from "../immortals/last-wish-system";
import { prepareSummonRite } from "../immortals/summon-rite";
import { analytics } from "../platform/analytics";
import { startSkillsOf } from "../skills/catalogue/skill-lookup";
import type { BattleScene } from "./battle-scene";
import { Guide } from "./guide";
import { Remains } from "./remains";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const REMAINS = { X: 0, Y: -200 };
const TRIGGER_DISTANCE = 80;
/** The game designer's own immortal, who comes when the search has lasted too long. */
const PRODUCER_IMMORTAL_ID = "ce_xuzi";
/** Enemies that close in, one after the other, on a ring around the place where the player stands. */
const SUMMON_RING = { count: 6, everyMs: 400, radius: 250 };
const FIRST_WAVE = { count: 8, everyMs: 100, radius: 200 };
const BLAST = { RADIUS: 300, DAMAGE: 9999 };
const BONUS_ORBS = { COUNT: 5, EXP: 15, RADIUS: 100 };
/** From so many meetings on, an old friend needs no card. */
const FAMILIAR_AFTER = 5;
/** So long may the card take to come, and to call back after it has gone. */
const CARD_PATIENCE_MS = 2000;

type Ring = typeof SUMMON_RING;

/** From the first step to the first wave: the search, the summon, the card, the start of play. */
export class SummonFlow {
  private remains: Remains | undefined;
  private guide: Guide | undefined;
  private waitedMs = 0;
  private immortalId = "";

  constructor(private readonly scene: BattleScene) {
    this.remains = new Remains(scene);
    this.placeRemains();
    prepareSummonRite(scene);
    if (!tutorialSystem.isCompleted("movement_tutorial")) this.teachWalking();
  }

  private teachWalking(): void {
    eventBus.on("tutorial:complete", this.onTutorialEnd);
    eventBus.on("tutorial:skip", this.onTutorialEnd);
    this.scene.time.delayedCall(500, () => {
      if (!this.scene.remainsFound) tutorialSystem.startSequence("movement_tutorial");
    });
  }

  private readonly onTutorialEnd = ({ sequenceId }: { sequenceId?: string } = {}): void => {
    if (sequenceId !== "movement_tutorial") return;
    this.forgetTutorial();
    if (!this.scene.remainsFound) this.guide = new Guide(this.scene);
  };

  private forgetTutorial(): void {
    eventBus.off("tutorial:complete", this.onTutorialEnd);
    eventBus.off("tutorial:skip", this.onTutorialEnd);
  }

  /** Each frame of the search, after the player has moved. */
  updateExploring(): void {
    const { player, controls } = this.scene;
    this.placeRemains();
    const x = REMAINS.X - player.worldX;
    const y = REMAINS.Y - player.worldY;
    this.guide?.pointTo(x, y);
    if (controls.isSteering) this.guide?.fadeHint();
    const distance = Math.hypot(x, y);
    if (distance > TRIGGER_DISTANCE) return;
    log.info("找到遺骨，距離:", Math.round(distance));
    this.triggerSummon();
  }

  private placeRemains(): void {
    const { x, y } = this.scene.hooks.worldToScreen(REMAINS.X, REMAINS.Y);
    this.remains?.setScreenPosition(x, y);
  }

  private triggerSummon(): void {
    const { scene } = this;
    scene.remainsFound = true;
    scene.visualEffects.shake("MEDIUM");
    scene.visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2 - 50, "FIRE");
    this.leaveSearch(1.5);
    if (!tutorialSystem.isCompleted("summon_tutorial")) tutorialSystem.startSequence("summon_tutorial");
    scene.eggs.onSummonStart();
    audioSystem.playSFXIfExists("sfx_explosion");
    inOwnFrame(scene, () => this.summon());
  }

  /** The search has lasted too long: somebody else answers. */
  triggerProducerSummon(): void {
    if (this.scene.remainsFound) return;
    this.scene.remainsFound = true;
    log.info("製作人彩蛋觸發");
    this.leaveSearch(0.5);
    this.summon(PRODUCER_IMMORTAL_ID);
  }

  private leaveSearch(scale: number): void {
    this.remains?.vanish(scale);
    this.remains = undefined;
    this.guide?.endHint();
    this.guide?.fadeArrow();
  }

  private summon(immortalId?: string): void {
    const { immortalSystem, currentRealm } = this.scene;
    immortalSystem.startSummon(currentRealm, immortalId);
    if (!immortalSystem.isSummoning()) {
      this.startFallback();
      return;
    }
    this.spawnRing(SUMMON_RING, () => immortalSystem.isSummoning());
  }

  private spawnRing({ count, everyMs, radius }: Ring, isWanted = () => true): void {
    const { worldX, worldY } = this.scene.player;
    for (let i = 0; i < count; i++) {
      const angle = (i / count) * 2 * Math.PI;
      this.scene.time.delayedCall(everyMs * i, () => {
        if (!isWanted()) return;
        const { enemySpawner } = this.scene;
        enemySpawner.spawnEnemyAt(worldX + Math.cos(angle) * radius, worldY + Math.sin(angle) * radius);
      });
    }
  }

  /** Runs inside the immortal's own announcement. */
  onSummonComplete(immortalId: string): void {
    this.immortalId = immortalId;
    audioSystem.playSFXIfExists("sfx_inspiration");
    try {
      this.welcome(immortalId);
    } catch (error) {
      log.error("仙人召喚完成流程出錯:", error);
      this.startFallback();
    }
  }

  private welcome(id: string): void {
    const { scene } = this;
    const { immortalSystem, immortalIntroOverlay, visualEffects } = scene;
    log.info("仙人召喚完成:", id);
    const immortalClass = immortalSystem.getCurrentImmortal()?.class ?? "unknown";
    analytics.immortalSummon({ immortalId: id, immortalClass, realm: scene.currentRealm });
    scene.barrageSystem.setImmortal(id);
    immortalSystem.initContextualDialogues(id);
    scene.hooks.tryApplyPetClassResonance();
    if (tutorialSystem.isRunning() && !tutorialSystem.isCompleted("summon_tutorial")) tutorialSystem.skip();
    // A meeting counts as the first until its card has been read to the end.
    const isFirstMeeting = lastWishSystem.getStats(id)?.firstSummoned === false;
    const meetings = lastWishSystem.incrementMeetCount(id);

    visualEffects.shake("HEAVY");
    scene.cameras.main.flash(400, 255, 255, 255);
    visualEffects.zoom("IMPACT");
    visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2, "MAGIC");
    visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2, "SPARK");
    audioSystem.playSFXIfExists("sfx_explosion");
    inOwnFrame(scene, () => this.blast());

    const start = () => inOwnFrame(scene, () => this.startPlay());
    if (id === PRODUCER_IMMORTAL_ID) immortalIntroOverlay.showFullIntro(id, start);
    else if (isFirstMeeting)
      immortalIntroOverlay.showFullIntro(id, () => {
        saveSystem.together(() => {
          lastWishSystem.recordFirstSummon(id);
          lastWishSystem.markIntroSeen(id);
        });
        start();
      });
    else if (meetings < FAMILIAR_AFTER) immortalIntroOverlay.showBriefIntro(id, start);
    else start();
  }

  /** The immortal's arrival sweeps the field. Where there is nothing to sweep, it leaves experience. */
  private blast(): void {
    const { player, enemySpawner, expOrbs, visualEffects, hooks } = this.scene;
    let hits = 0;
    for (const enemy of [...enemySpawner.getEnemies()]) {
      if (Math.hypot(enemy.worldX - player.worldX, enemy.worldY - player.worldY) > BLAST.RADIUS) continue;
      const { x, y } = hooks.worldToScreen(enemy.worldX, enemy.worldY);
      visualEffects.emitParticles(x, y, "DEATH_NORMAL");
      enemy.takeDamage(BLAST.DAMAGE);
      hits += 1;
    }
    log.info("召喚衝擊擊中:", hits);
    if (hits > 0) return;
    for (let i = 0; i < BONUS_ORBS.COUNT; i++) {
      const angle = (i / BONUS_ORBS.COUNT) * 2 * Math.PI;
      const x = player.worldX + Math.cos(angle) * BONUS_ORBS.RADIUS;
      const y = player.worldY + Math.sin(angle) * BONUS_ORBS.RADIUS;
      expOrbs.spawn(x, y, BONUS_ORBS.EXP);
    }
  }

  /** Each frame between the summon and play: a card that never came, or never called back, starts the battle. */
  awaitPlay(frameMs: number): void {
    this.waitedMs = this.scene.immortalIntroOverlay.isVisible() ? 0 : this.waitedMs + frameMs;
    if (this.waitedMs > CARD_PATIENCE_MS) this.startFallback();
  }

  private startPlay(): void {
    const { scene } = this;
    if (scene.gameStarted) return;
    this.learnStartSkills();
    scene.gameStarted = true;
    log.info("戰鬥開始");
    this.spawnRing(FIRST_WAVE);
    if (!tutorialSystem.isCompleted("combat_tutorial")) tutorialSystem.startSequence("combat_tutorial");
    scene.skillChoice.openPending();
  }

  /** A battle always starts, also without an immortal or without the card. */
  private startFallback(): void {
    if (this.scene.gameStarted) return;
    log.warn("備援啟動:", this.immortalId);
    this.startPlay();
  }

  /** One that can't be learned doesn't keep the player from the others. */
  private learnStartSkills(): void {
    for (const skillId of startSkillsOf(this.immortalId)) {
      try {
        this.scene.skillSystem.learnSkill(skillId);
      } catch (error) {
        log.error("學習起始技能失敗:", skillId, error);
      }
    }
  }

  destroy(): void {
    this.forgetTutorial();
    this.remains?.destroy();
    this.guide?.destroy();
  }
}
