import type Phaser from "phaser";
import type { BattleScene } from "../../src/battle/battle-scene";
import type { ResultData } from "../../src/battle/result-data";
import type { BossSkill, BossSkillId } from "../../src/bosses/boss-types";
import type { TelegraphShape } from "../../src/bosses/field/hit-shape-rules";
import type { ThreatenedZone } from "../../src/bosses/field/telegraphed-zone";
import { castSkill } from "../../src/bosses/skills/boss-routines";
import { StageProp } from "../../src/bosses/stages/stage-prop";
import { randomBetween } from "../../src/core/random";
import type { EventRun } from "../../src/events/realm/event-run";
import { getSkillConfig, isImmortalSkillId, isPublicSkillId } from "../../src/skills/catalogue/skill-lookup";

export interface Spot {
  x: number;
  y: number;
}

export interface SeenEnemy extends Spot {
  size: number;
}

/** A skill on offer, as far as its card tells. */
export interface SeenCard {
  /** Only attacks have a figure. */
  isAttack: boolean;
  /** The immortal's own art. */
  isTaught: boolean;
  level: number;
}

const REMAINS: Spot = { x: 0, y: -200 };
/** The middle of the first offered card and the way to the next, when there are three; and of all that they are in. */
const CARDS = { x: 195, top: 222, step: 115, middle: 422 };

const PLAYER_RADIUS = 18;
/** Nobody jumps aside at the first glimpse. */
const NOTICED_AFTER_MS = 300;
const DOUBLE_RADIUS = 30;
const FIRE_RADIUS = 30;

type Placed = { worldX: number; worldY: number };
const spotOf = ({ worldX, worldY }: Placed): Spot => ({ x: worldX, y: worldY });

/** A marked place, as round as a hurried eye takes it. */
function roundsOf(shape: TelegraphShape): SeenEnemy[] {
  const along = (x: number, y: number, angle: number, length: number, width: (at: number) => number) =>
    [0.1, 0.3, 0.5, 0.7, 0.9].map((share) => ({
      x: x + Math.cos(angle) * length * share,
      y: y + Math.sin(angle) * length * share,
      size: width(length * share) / 2,
    }));
  switch (shape.kind) {
    case "circle":
      return [{ x: shape.x, y: shape.y, size: shape.radius }];
    case "fan": {
      const { x, y, startAngle, endAngle, radius } = shape;
      return along(x, y, (startAngle + endAngle) / 2, radius, (at) => at * (endAngle - startAngle));
    }
    case "line": {
      const { x1, y1, x2, y2, width } = shape;
      return along(x1, y1, Math.atan2(y2 - y1, x2 - x1), Math.hypot(x2 - x1, y2 - y1), () => width);
    }
    case "rect": {
      const { x, y, width, height, rotation = 0 } = shape;
      const [middleX, middleY] = [x + width / 2, y + height / 2];
      const [dx, dy] = [(Math.cos(rotation) * width) / 2, (Math.sin(rotation) * width) / 2];
      return along(middleX - dx, middleY - dy, rotation, width, () => height);
    }
  }
}

/**
 * What a player sees of a battle, in world pixels. The only file of the driver that knows how the battle scene is
 * made: a change there is followed here.
 */
export class BattleView {
  constructor(private readonly game: Phaser.Game) {}

  get scene(): BattleScene {
    return this.game.scene.getScene<BattleScene>("BattleScene");
  }

  get isOpen(): boolean {
    return this.game.scene.isActive("BattleScene");
  }

  get player(): Spot {
    return spotOf(this.scene.player);
  }

  /** Pixels a second. */
  get speed(): number {
    return this.scene.player.speed;
  }

  get remains(): Spot | undefined {
    return this.scene.remainsFound ? undefined : REMAINS;
  }

  /** Play proper runs: the summon is over and the immortal's card closed. */
  get isUnderWay(): boolean {
    return this.scene.gameStarted;
  }

  get enemies(): SeenEnemy[] {
    return this.scene.enemySpawner.getEnemies().map((enemy) => ({ ...spotOf(enemy), size: enemy.size }));
  }

  get boss(): SeenEnemy | undefined {
    const { enemySpawner } = this.scene;
    const boss = enemySpawner.getAdvancedBoss() ?? enemySpawner.getBoss();
    return boss?.isAlive ? { ...spotOf(boss), size: boss.size } : undefined;
  }

  /** Whether the player stands so near that the boss's skin burns them. */
  get isAtBoss(): boolean {
    const { boss, player } = this;
    return (
      boss !== undefined && Math.hypot(boss.x - player.x, boss.y - player.y) <= boss.size + PLAYER_RADIUS
    );
  }

  /** What the boss has sent out: doubles that hurt by touch, fires, and places that are marked as dangerous. */
  get threats(): SeenEnemy[] {
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    if (!boss?.isAlive) return [];
    const { deeds } = boss.field as unknown as { deeds: ReadonlySet<object> };
    const noticed = [...deeds].filter((deed) => "ageMs" in deed && Number(deed.ageMs) >= NOTICED_AFTER_MS);
    const fires = noticed.filter((deed): deed is Spot & { radius?: number } => "x" in deed && "y" in deed);
    const marks = noticed.flatMap((deed) =>
      "standing" in deed ? (deed.standing as readonly ThreatenedZone[]) : [],
    );
    const { announced } = boss;
    const isBlowNear = announced?.skill.warningShape === "area" && announced.ageMs >= NOTICED_AFTER_MS;
    return [
      ...(isBlowNear ? announced.zones.map(({ x, y, radius }) => ({ x, y, size: radius })) : []),
      ...boss.getClones().map((double) => ({ ...spotOf(double), size: DOUBLE_RADIUS })),
      ...fires.map(({ x, y, radius = FIRE_RADIUS }) => ({ x, y, size: radius })),
      ...marks.flatMap(({ shape }) => roundsOf(shape)),
    ];
  }

  /** What stands on a boss's stage and breaks under whoever stays near it: lanterns, pillars, springs. */
  get stageProps(): Spot[] {
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    if (!boss?.isAlive) return [];
    const { deeds } = boss.field as unknown as { deeds: ReadonlySet<object> };
    return [...deeds].filter((deed) => deed instanceof StageProp).map(spotOf);
  }

  /** What is left of the boss, from 1 to 0. */
  get bossHealth(): number | undefined {
    const boss = this.scene.enemySpawner.getAdvancedBoss() ?? this.scene.enemySpawner.getBoss();
    return boss ? boss.hp / boss.maxHp : undefined;
  }

  /** A panel lies over the field, and what is behind it isn't to be read. */
  get isCovered(): boolean {
    const { words, clock, skillSelectPanel, bossEntranceUI } = this.scene;
    return words.isCovered && !(bossEntranceUI.isShowing && !clock.isHeld && !skillSelectPanel.visible);
  }

  get hasBossCome(): boolean {
    return this.scene.enemySpawner.isBossSpawned();
  }

  /** Experience and other drops that lie about. */
  get loot(): Spot[] {
    const { expOrbs, dropSystem } = this.scene as unknown as {
      expOrbs: { lying: Placed[] };
      dropSystem: { drops: Placed[] };
    };
    return [...expOrbs.lying, ...dropSystem.drops].map(spotOf);
  }

  /** Things that answer to the immortal. They shine, or a mark at the edge of the screen points to them. */
  get opportunities(): Spot[] {
    return this.scene.opportunitySpawner.waiting.map(spotOf);
  }

  get spiritOrbs(): Spot[] {
    const { orbs } = this.scene.spiritManager as unknown as { orbs: Placed[] };
    return orbs.map(spotOf);
  }

  /** The place of an offered card on the screen, also of one that is still being made; nothing while no choice is open. */
  cardAt(index: number): Spot | undefined {
    const { skillSelectPanel: panel } = this.scene;
    if (!panel.visible) return undefined;
    const card = (panel as unknown as { cards: Phaser.GameObjects.Container[] }).cards[index];
    // A fourth card moves the others.
    return { x: CARDS.x, y: card ? CARDS.middle + card.y : CARDS.top + CARDS.step * index };
  }

  /** The thumb's left is right, as anybody notices at once. */
  get isTurnedAround(): boolean {
    return (this.scene.controls as unknown as { isInverted: boolean }).isInverted;
  }

  /** The realm event that runs, whether the player reads already what it has brought, and where its arrow points. */
  get event(): { run: EventRun | undefined; isOver: boolean; place: Spot | undefined } {
    const { run, isOver, field } = this.scene.newEventManager as unknown as {
      run: EventRun | undefined;
      isOver: boolean;
      field: { display: { aim: Spot | undefined } };
    };
    return { run, isOver: !run || isOver, place: field.display.aim };
  }

  /** The offered cards from top to bottom; none while no choice is open. */
  get cards(): SeenCard[] {
    const { skillSelectPanel: panel, skillSystem } = this.scene;
    if (!panel.visible) return [];
    return (panel as unknown as { cards: Phaser.GameObjects.Container[] }).cards.map(({ name: id }) => ({
      isAttack: (isPublicSkillId(id) || isImmortalSkillId(id)) && getSkillConfig(id).baseDamage > 0,
      isTaught: isImmortalSkillId(id),
      level: skillSystem.getSkillLevel(id),
    }));
  }

  get skills(): string[] {
    const { skillSystem } = this.scene;
    return [...skillSystem.getLearnedSkills(), ...skillSystem.getPublicSkills()].map(
      ({ config, level }) => `${config.id} ${level}`,
    );
  }

  /** What the battle handed to the result screen. */
  get result(): ResultData | undefined {
    if (!this.game.scene.isActive("ResultScene")) return undefined;
    return this.game.scene.getScene("ResultScene").sys.settings.data as ResultData;
  }

  /** Has this immortal answer the summon, whatever the dice say. */
  forceImmortal(id: string): void {
    const { immortalSystem } = this.scene;
    const summon = immortalSystem.startSummon.bind(immortalSystem);
    immortalSystem.startSummon = (realm) => summon(realm, id);
  }

  /** Has the realm's boss come before its time. */
  summonBoss(): void {
    this.scene.bossManager.startBossFight();
  }

  /** Has the boss cast one of its skills at the player, with its warning or without. */
  castBossSkill(id: BossSkillId, isWarned = false): void {
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    const skill = boss?.config.skills.find((known) => known.id === id);
    if (!boss || !skill) throw new Error(`${boss?.id ?? "Nobody"} has no skill ${id}`);
    const { x, y } = this.player;
    const { skills } = boss as unknown as {
      skills: {
        announce(skill: BossSkill, playerX: number, playerY: number): void;
        announceCast(skill: BossSkill): void;
      };
    };
    if (isWarned) {
      skills.announce(skill, x, y);
      return;
    }
    castSkill(boss, skill, x, y);
    skills.announceCast(skill);
  }

  /** Has the boss forget its wounds. */
  healBoss(): void {
    this.woundBoss(1);
  }

  /** Leaves the boss this share of its HP. */
  woundBoss(share: number): void {
    const boss = this.scene.enemySpawner.getAdvancedBoss() as { left: number; maxHp: number } | null;
    if (boss) boss.left = share * boss.maxHp;
  }

  /** Fills the screen around the player with enemies, up to so many. */
  crowd(count: number): void {
    const { enemySpawner, player } = this.scene;
    for (let missing = count - enemySpawner.getEnemies().length; missing > 0; missing--) {
      const angle = randomBetween(0, Math.PI * 2);
      const distance = randomBetween(100, 190);
      enemySpawner.spawnEnemyAt(
        player.worldX + Math.cos(angle) * distance,
        player.worldY + Math.sin(angle) * distance * 2,
      );
    }
  }

  /** Teaches so many of the skills that the game offers, each up to the level. */
  learnSkills(count: number, level: number): void {
    const { skillSystem } = this.scene;
    const offered = new Set<string>();
    for (let draws = 0; draws < 100 && offered.size < count; draws++)
      for (const { id } of skillSystem.getAvailableSkillsForSelection(3)) offered.add(id);
    for (const id of [...offered].slice(0, count))
      for (let lessons = 0; lessons < level && skillSystem.getSkillLevel(id) < level; lessons++)
        skillSystem.learnSkill(id);
  }
}
