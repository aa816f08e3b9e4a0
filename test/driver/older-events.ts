/*
 * Holds hand-made realm events, one question with two steps and several trials, and plays them in
 * a driven battle. beginOlder starts the fight and shows an event; playOlderTo then brings it to a
 * given moment. The moments build on each other, so they have to be played in order on the same
 * game.
 */
import type { LegacyRealmEvent } from "../../src/events/questions/question-types";
import type { BattleDriver } from "./battle-driver";
import type { EventMoment } from "./event-strip";

/**
 * Spread into each event first, so that they share one story and differ only in their choices or
 * trial.
 */
const told = {
  id: "older",
  name: "古廟夜燈",
  description: ["破廟裡亮著一盞燈。", "燈下坐著一個人，像在等你。"],
};
/**
 * Used both as labels in the question and as the texts to tap in playOlderTo, so the two can't
 * drift apart.
 */
const [ENTER, BOW] = ["進去", "行禮"];

/** Events of the driver's own for those that no battle opens. */
export const OLDER_EVENTS: Readonly<Record<string, LegacyRealmEvent>> = {
  question: {
    ...told,
    immortalComment: "燈油是新添的。",
    choices: [
      {
        label: ENTER,
        description: "看看是誰",
        results: [
          {
            probability: 100,
            result: {
              description: "老人抬頭，遞來一碗熱湯。",
              immortalDialogue: "喝吧。沒毒。",
              hpChange: 20,
              exp: 15,
              materials: [{ id: "mat_lingmian", quantity: 2 }],
            },
            nextChoices: [
              {
                label: BOW,
                description: "謝過再走",
                results: [
                  {
                    probability: 100,
                    result: { description: "再抬頭時，廟裡沒有人，燈還亮著。", spiritChange: 10 },
                  },
                ],
              },
            ],
          },
        ],
      },
      { label: "離開", description: "夜路要緊", results: [] },
    ],
  },
  madness: { ...told, trial: { type: "madness", duration: 6000 } },
  safe_zone: {
    ...told,
    trial: {
      type: "safe_zone",
      duration: 8000,
      initialRadius: 180,
      minRadius: 60,
      shrinkRate: 20,
      damagePerSecond: 2,
    },
  },
  protection: {
    ...told,
    trial: { type: "protection", duration: 6000, radius: 120, exp: 10, centre: { x: 70, y: -200 } },
  },
  survival: { ...told, trial: { type: "survival", duration: 6000 } },
};

export async function beginOlder(game: BattleDriver, event: LegacyRealmEvent): Promise<void> {
  await game.startBattle("fanren", { immortal: "lian_wujin", god: true });
  await game.walkToRemains();
  // A choice of skills would stand before it.
  game.state.addExp = () => {};
  await game.run(3);
  // Handed straight to the event system, since no battle would open these by itself.
  game.view.scene.realmEventSystem.showEvent(event);
}

/** Answers as soon as it is asked, and stands still in a trial. */
export async function playOlderTo(
  game: BattleDriver,
  event: LegacyRealmEvent,
  moment: EventMoment,
): Promise<void> {
  // Played in turn, the moments of a trial lie at 1, 3.5 and 6.7 seconds. A question takes a tap
  // instead: the second label exists only among the choices that follow the first, so skipping the
  // middle would leave nothing to tap.
  if (moment === "start") await game.run(1);
  else if ("trial" in event) await game.run(moment === "middle" ? 2.5 : 3.2);
  else {
    await game.tapText(moment === "middle" ? ENTER : BOW);
    await game.run(2);
  }
}
