/*
 * Holds the English lines a boss speaks about its weak points, with the action each one points to.
 * An entry pairs a truthful hint with a lying one about the same action, and actionText states
 * that action plainly. Nothing here picks between the two hints; the caller does that by reading
 * one field or the other.
 */
import type { Translation } from "../../translation";
import type { weakness as base } from "../../zh_TW/data/weakness";

/**
 * Both hints must keep pointing at the action in actionText, or the player is sent after the wrong
 * thing. In magic_stay_far, the true hint begs you not to go far, the lie dares you to run
 * farther, and the action is "Attack from afar". The stage direction in brackets carries the tone:
 * pain or fear for the truth, scorn or coaxing for the lie. Action texts repeat, as with the two
 * dash_through entries, so identify a weakness by its key. The 3s in body_stand_still is literal
 * text.
 */
export const weakness = {
  sword_stand_on_glyph: {
    truthHint: "(in pain) That glyph... if you stood on it... I would...",
    lieHint: "(sneering) Do stand on the glyph... you'll be quite safe there...",
    actionText: "Attack on the glyph",
  },
  sword_cross_trail: {
    truthHint: "(trembling) That trail of light... don't cross it... please...",
    lieHint: "(grinning) Go on, cross the light... what, afraid?",
    actionText: "Cross the qi trail",
  },
  sword_approach_from_behind: {
    truthHint: "(gasping) Behind me... there's nothing behind me...",
    lieHint: "(chuckling) Try my back... I'll be waiting...",
    actionText: "Attack from behind",
  },
  sword_dash_through: {
    truthHint: "(struggling) Too fast... don't rush through me like that...",
    lieHint: "(mocking) Rush me, then... faster... faster...",
    actionText: "Dash through Boss",
  },
  magic_stay_far: {
    truthHint: "(weakly) Don't go far... from far away, I can't hold you...",
    lieHint: "(with contempt) Run if you're scared... the farther, the better...",
    actionText: "Attack from afar",
  },
  magic_stand_in_zone: {
    truthHint: "(flinching) That light... when someone stands in it... it hurts...",
    lieHint: "(coaxing) It's warm in the light... go and stand there a while...",
    actionText: "Attack in the light",
  },
  magic_stand_on_glyph: {
    truthHint: "(in pain) When someone treads on the glyph... my fog comes apart...",
    lieHint: "(sneering) I drew that glyph myself... do take a seat...",
    actionText: "Attack on the glyph",
  },
  magic_circle_boss: {
    truthHint: "(dizzy) Stop circling... stop going around me...",
    lieHint: "(scoffing) Go round and round... you'll never get off this mountain...",
    actionText: "Circle the Boss",
  },
  body_stay_close: {
    truthHint: "(shrinking back) Keep away... this close... there's nowhere to hide...",
    lieHint: "(growling) Come closer... where I can bite you...",
    actionText: "Stay close to Boss",
  },
  body_stand_still: {
    truthHint: "(restless) When you stop moving... I can't find you...",
    lieHint: "(grinning) Hold still now... it'll be over in a moment...",
    actionText: "Stand still for 3s",
  },
  body_move_constantly: {
    truthHint: "(gasping) Slow down... stop running... I can't keep up...",
    lieHint: "(mocking) Run... that's what prey is for...",
    actionText: "Keep moving",
  },
  body_dash_through: {
    truthHint: "(grunting) That charge just now... don't do it again...",
    lieHint: "(taunting) Charge me... let's see whose bones are harder...",
    actionText: "Dash through Boss",
  },
} as const satisfies Translation<typeof base>;
