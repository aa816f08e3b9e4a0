/*
 * Stages small battles for ten kinds of pet and pins the ranges, times and amounts of their
 * mechanics by number. Each test builds its own battle from the fixture, sets enemies on a line
 * with the pet at 0, moves the clock on in seconds with `run`, and reads back blows, statuses,
 * life and armour. Order within a test matters, since later expectations rest on the life and time
 * that earlier steps have used up.
 */
import { describe, expect, it } from "vitest";
import { startPetBattle } from "../pet-battle.fixture";

/**
 * Enemies of 1 life die from 1000 on, beyond the 150 that a bug bites and the 200 that a skeleton
 * sees, so their deaths count but their places don't.
 */
function killFar(battle: ReturnType<typeof startPetBattle>, count: number): void {
  for (let i = 0; i < count; i++) battle.addEnemy(1000 + i, 1).takeDamage(1);
}

describe("fire", () => {
  it("leaps from neighbour to neighbour, weaker each time, and not over a gap", () => {
    const battle = startPetBattle("flame_spirit");
    // Out of reach of the pet's own blows.
    const [first, second, third, apart] = [121, 170, 220, 300].map((x) => battle.addEnemy(x));
    // A blow of 20 leaves a burn of 6. The gaps to the next enemies are 49, 50 and 80: the first
    // two are leapt, the last is not.
    battle.strike(first!, 20);
    battle.run(1.1);
    expect([first, second, third, apart].map((enemy) => enemy?.statuses)).toEqual([
      ["burn 6"],
      ["burn 4"],
      ["burn 3"],
      [],
    ]);
    // Beside what they lose by their own burning.
    expect([first, second, third, apart].map((enemy) => enemy?.blows)).toEqual([[20, 6, 6], [4], [], []]);
  });

  it("of a grown-up pet runs through a crowd from death to death", () => {
    const battle = startPetBattle("flame_spirit", { stage: "perfect" });
    const crowd = [200, 260, 320, 380].map((x) => battle.addEnemy(x, 10));
    battle.run(0.02);
    for (const enemy of crowd) enemy.hp = 1;
    // No time passes after this blow, so the other three must fall within the same call, each 60
    // from the one before.
    crowd[0]?.takeDamage(1);
    expect(crowd.map(({ isAlive }) => isAlive)).toEqual([false, false, false, false]);
  });
});

describe("webs", () => {
  it("slow who steps in, and give life back for blows at them", () => {
    const battle = startPetBattle("blood_jade_spider");
    // They stand 10 apart from -200 to 200. A web 100 across covers at most 11 of them, hence the
    // bound of 12.
    const crowd = [...Array(41).keys()].map((i) => battle.addEnemy(10 * i - 200));
    battle.run(0.02);
    const caught = crowd.filter(({ statuses }) => statuses.includes("slow"));
    expect(caught.length).toBeGreaterThan(0);
    expect(caught.length).toBeLessThan(12);
    const free = crowd.find(({ statuses }) => statuses.length === 0)!;
    battle.strike(free, 40);
    expect(battle.player.hp).toBe(50);
    // Three tenths of 40 come back: 50 + 12 = 62. The same blow outside the web has just brought
    // nothing.
    battle.strike(caught[0]!, 40);
    expect(battle.player.hp).toBe(62);
  });
});

describe("the healer", () => {
  it("heals more with time, and once gives itself for its master", () => {
    const battle = startPetBattle("lingzhi_child");
    battle.run(2.1);
    // One each second by its age, two by its function.
    expect(battle.player.hp).toBe(56);
    expect(battle.pet.getMechanicHandler()?.getSpiritRegenBonus()).toBe(0);
    // Before it has grown, a deadly blow stays deadly. After 300 more seconds the first one is
    // undone with full life and the second is not.
    battle.hurt(56);
    expect(battle.player.hp).toBe(0);

    battle.run(300);
    expect(battle.pet.getMechanicHandler()?.getSpiritRegenBonus()).toBe(0.2);
    battle.hurt(100);
    expect(battle.player.hp).toBe(100);
    battle.hurt(100);
    expect(battle.player.hp).toBe(0);
  });

  it("hurries when little life is left", () => {
    const battle = startPetBattle("lingzhi_child");
    battle.hurt(30);
    expect(battle.player.hp).toBe(20);
    // The bound lies just below 20: at 20 nothing came at once, while at 19 the blow itself calls
    // up 3, and 19 + 3 = 22.
    battle.hurt(1);
    expect(battle.player.hp).toBe(22);
  });
});

describe("the thief", () => {
  it("gathers loot and protects while it hides, until a blow beside it gives it away", () => {
    const battle = startPetBattle("shapeshifter_cat");
    const mechanic = battle.pet.getMechanicHandler()!;
    // One on either side of the reach within which a blow gives the cat away: 80 is inside it, 101
    // outside.
    const [near, far] = [battle.addEnemy(80), battle.addEnemy(101)];
    battle.run(9.1);
    expect(mechanic.getDropBonus()).toBeCloseTo(0.2, 1);
    expect(battle.player.armour).toBe(0.2);

    battle.strike(far, 1);
    expect(battle.player.armour).toBe(0.2);
    battle.strike(near, 1);
    // What its own defence is worth.
    expect([battle.player.armour, mechanic.getDropBonus()]).toEqual([0.025, 0]);
    battle.run(0.1);
    expect([near.statuses, far.statuses]).toEqual([["blind"], []]);
    battle.run(5.1);
    expect(battle.player.armour).toBe(0.2);
    battle.run(20);
    expect(mechanic.getDropBonus()).toBe(0.5);
  });
});

describe("parasites", () => {
  it("burst from their host after three seconds, wound the neighbours and go on biting", () => {
    const battle = startPetBattle("parasitic_worm");
    const [host, neighbour] = [battle.addEnemy(130, 200), battle.addEnemy(200, 1000)];
    // These blows take 30 of the host's 200 life, so by themselves they leave it far from death.
    for (let blow = 0; blow < 30; blow++) battle.strike(host, 1);
    battle.run(2.9);
    expect([host.isAlive, neighbour.blows]).toEqual([true, []]);
    battle.run(0.2);
    expect([host.isAlive, neighbour.blows]).toEqual([false, [60]]);
    const prey = battle.addEnemy(115, 5000);
    battle.run(2);
    expect(prey.blows).toContain(30);
  });

  it("burst at once when the host dies before", () => {
    const battle = startPetBattle("parasitic_worm");
    const [host, neighbour] = [battle.addEnemy(130, 200), battle.addEnemy(200, 1000)];
    for (let blow = 0; blow < 30; blow++) battle.strike(host, 1);
    host.takeDamage(1000);
    battle.run(0.02);
    expect(neighbour.blows).toEqual([60]);
  });
});

describe("the swarm", () => {
  it("grows with kills up to eight, and bites all the harder", () => {
    const battle = startPetBattle("swarm_bug");
    // The pet starts with one bug and 50 kills breed the second, so two bites land, each of
    // floor(0.8 × attack) = 22.
    killFar(battle, 50);
    const target = battle.addEnemy(130, 1e6);
    battle.run(0.02);
    expect(target.blows).toEqual([22, 22]);
    // Six more bugs need 300 kills; the rest of the 1000 show that the count stops at eight. Bites
    // come 600 ms apart, so 0.62 s leaves room for one more round.
    killFar(battle, 1000);
    battle.run(0.62);
    expect(target.blows.length).toBe(2 + 8);
    // Nobody lives forever.
    battle.run(30);
    target.blows.length = 0;
    battle.run(2);
    expect(target.blows.length).toBe(0);
  });

  it("of a grown-up pet becomes armour, which breaks on a deadly blow", () => {
    const battle = startPetBattle("swarm_bug", { stage: "perfect" });
    const mechanic = battle.pet.getMechanicHandler()!;
    // One bug from the start and four bred by 200 kills make the five that the armour takes.
    killFar(battle, 200);
    battle.run(0.1);
    expect([mechanic.isArmorActive(), battle.player.armour]).toEqual([true, 0.5]);
    battle.hurt(10);
    expect(mechanic.isArmorActive()).toBe(true);
    // Life falls to 0, and the armour gives half of the full life back and is gone, so the next
    // such blow kills.
    battle.hurt(100);
    expect([battle.player.hp, battle.player.armour, mechanic.isArmorActive()]).toEqual([50, 0.115, false]);
    battle.hurt(100);
    expect(battle.player.hp).toBe(0);
  });
});

describe("souls", () => {
  it("raise soldiers that fight at a distance and fall apart in a blast", () => {
    const battle = startPetBattle("soul_banner");
    killFar(battle, 20);
    const target = battle.addEnemy(150, 1e6);
    // The first soldier lives 15 s, so up to here no blast may mix with the blows of 28. Three
    // seconds later one has burst for half of that, 14.
    battle.run(14);
    expect(new Set(target.blows)).toEqual(new Set([28]));
    battle.run(3);
    expect(target.blows).toContain(14);
  });
});

describe("the cocoon", () => {
  it("keeps its master safe and still, heals, bursts, and takes its time to come again", () => {
    const battle = startPetBattle("ice_silkworm");
    const mechanic = battle.pet.getMechanicHandler()!;
    // The burst reaches to less than 100: it meets the one at 99 and spares the one at 100.
    const [near, far] = [battle.addEnemy(99), battle.addEnemy(100)];
    battle.hurt(20);
    battle.run(0.1);
    expect(mechanic.isAttackDisabled()).toBe(false);
    // The step from 30 to 29 life calls the cocoon; at 30 it has not come.
    battle.hurt(1);
    battle.run(0.1);
    expect([mechanic.isAttackDisabled(), battle.player.isSafe]).toEqual([true, true]);
    battle.run(2);
    expect([mechanic.isAttackDisabled(), battle.player.isSafe, battle.player.hp]).toEqual([false, false, 39]);
    expect([near.blows, near.statuses, far.blows]).toEqual([[20], ["freeze"], []]);
    battle.hurt(30);
    // Life is down to 9 by now, so it is the wait between cocoons alone that holds the next one
    // back.
    battle.run(27);
    expect(battle.player.isSafe).toBe(false);
    battle.run(2);
    expect(battle.player.isSafe).toBe(true);
  });
});

describe("ink", () => {
  it("lies where the pet has walked: it slows enemies and hastens the player until it dries", () => {
    const battle = startPetBattle("ink_qilin");
    const [wet, dry] = [battle.addEnemy(19), battle.addEnemy(140)];
    battle.run(1);
    expect(battle.player.haste).toBe(0);
    battle.body.worldX = 6;
    battle.run(0.1);
    expect([wet.statuses.length > 0, dry.statuses, battle.player.haste]).toEqual([true, [], 20]);
    battle.run(8);
    expect(battle.player.haste).toBe(0);
  });
});

describe("a reflection", () => {
  it("lures enemies, and its glass cuts whoever breaks it", () => {
    const battle = startPetBattle("mirror_illusion");
    const crowd = [...Array(45).keys()].map((i) => battle.addEnemy(5 * i - 110));
    // Its roar calls them to the pet itself, at 0.
    const isFooled = () =>
      crowd.some(({ statuses }) => statuses.some((status) => /^lured to -?[^0]/.test(status)));
    battle.run(4.9);
    expect(isFooled()).toBe(false);
    battle.run(60);
    expect(isFooled()).toBe(true);
    expect(crowd.some(({ blows }) => blows.includes(6))).toBe(true);
  });
});
