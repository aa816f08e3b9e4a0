/*
 * Steps a real flight through five enemies set 40 apart and checks that an arrow strikes one more
 * than it pierces, each once and in order.
 */
import { expect, it } from "vitest";
import { SkillParticles } from "../looks/skill-particles";
import { createTarget } from "../skill-battle.fixture";
import { SkillFlights } from "./skill-flights";

it.each([
  { pierce: 0, struck: ["a"] },
  { pierce: 3, struck: ["a", "b", "c", "d"] },
])("an arrow that pierces $pierce strikes $struck", ({ pierce, struck }) => {
  const enemies = ["a", "b", "c", "d", "e"].map((id, i) => createTarget(id, 60 + 40 * i));
  const flights = new SkillFlights(new SkillParticles());
  const hits: string[] = [];
  flights.addArrow(0, 0, 60, 0, ({ id }) => hits.push(id), pierce, false);
  // 130 steps outlast the arrow's 120 steps of life, so no hit can still be pending when they are
  // compared.
  for (let step = 0; step < 130; step++) {
    flights.step(enemies as never);
    // Whom it has struck falls, so that it seeks the next.
    for (const enemy of enemies) if (hits.includes(enemy.id)) enemy.isAlive = false;
  }
  expect(hits).toEqual(struck);
});
