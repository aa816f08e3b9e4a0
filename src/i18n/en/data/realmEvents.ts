/*
 * Provides the English wording of the realm events: titles, objective lines, spoken lines and, for
 * two events, whole branching scenes. An entry is found by event id, and its fields follow the
 * stages of the event, with a trigger line at the start, objective or progress text while it runs,
 * and a success or failure line at the end. Branching events replace that ending with options,
 * whose outcomes carry a summary and a short dialogue. Words in braces are slots for live values;
 * these are ordinary strings, not template literals, so the braces stay in the text until a
 * consumer replaces them.
 */
import type { Translation } from "../../translation";
import type { realmEvents as base } from "../../zh_TW/data/realmEvents";

/**
 * Slot names must survive rewording exactly: with hp 30 and maxHp 100, "Tree {hp}/{maxHp} HP" is
 * meant to read "Tree 30/100 HP". Some totals are fixed text instead, like the 3 in "{current}/3",
 * whereas LQ-005 takes its total from {need}. Options and outcomes have no ids, so position
 * identifies them: in FR-024, options[1].outcomes[0] is the clean kill, and reordering would
 * attach words to another result. Lengths vary, with 3, 2 and 2 outcomes there, so don't assume a
 * fixed count. Ids contain hyphens, hence the quoted keys and bracket access. Choice and CHAIN
 * entries have no success or failure line.
 */
export const realmEvents = {
  "FR-013": {
    name: "Spirit Stone Vein",
    ui_objective: "Mine the vein {progress}%",
    dialogue: {
      trigger_line: "Something glows underfoot. Stand on it, and don't get pushed off.",
      success_line: "Full. That vein won't sleep tonight.",
      failure_line: "The vein has closed. It waits for nobody.",
    },
  },
  "FR-020": {
    name: "Lingering Sword Energy",
    ui_objective: "Sword energy {current}/3",
    dialogue: {
      trigger_line: "Three strokes still stand in the ground. Step into each.",
      success_line: "All three know you now.",
      failure_line: "Gone. A stroke doesn't wait for the slow.",
    },
  },
  "FR-021": {
    name: "Poison Miasma",
    ui_objective: "Reach the safe zone! {countdown}s left",
    dialogue: {
      trigger_line: "Miasma. Get into the white ring. Careful, it shrinks.",
      success_line: "Breathe in. Yes. Clean.",
      failure_line: "It's in your lungs. Cough slowly.",
    },
  },
  "FR-022": {
    name: "A Master's Abode",
    dialogue: { trigger_line: "The stone door is open. Three rooms lit, time for one." },
    choices: {
      scene_description:
        "Half the cave has fallen in. Three stone rooms still have their lamps lit. The door won't hold long: you have time for one.",
      options: [
        {
          label: "Left: Pill Room",
          description: "Leftover pill ingredients, and poison gas",
          outcomes: [
            {
              description: "Venom sacs in hand, a lungful of gas as well.",
              dialogue: [
                "The furnace is still warm, as if someone had just left.",
                "You hold your breath and dig through the ash.",
                "One cough, and the room turns green.",
                '"Next time open a window, then get rich."',
              ],
            },
            {
              description: "The gas was long gone, the strength wasn't: you strike harder.",
              dialogue: [
                "The lid comes off, and the scent fills your face.",
                "No gas left. Only a layer of very good ash.",
                "Your palms grow hot, in waves.",
                '"Three hundred years on the fire, and you get it for nothing."',
              ],
            },
            {
              description: "A broken flask, and the whole room full of fumes.",
              dialogue: [
                "You step on a flask that was still sealed.",
                "Green smoke runs along the floor and takes your ankles first.",
                "The door is three steps away. They're long steps.",
                '"You came out alive. Call it even."',
              ],
            },
          ],
        },
        {
          label: "Middle: Scripture Hall",
          description: "Notes on the arts. You may learn something",
          outcomes: [
            {
              description: "One torn page, half understood.",
              dialogue: [
                "The shelves are down. One scroll still stands.",
                "Worms have eaten the words, and light falls through the holes.",
                "The light on the floor happens to be a move.",
                '"The worms read better than the scholars."',
              ],
            },
            {
              description: "Too deep for you. You remember a few footnotes.",
              dialogue: [
                "A whole library, and it's dust at a touch.",
                "You have time for a few footnotes.",
                "In the dust lie somebody's savings.",
                '"Scholars hide their money in volume three. Always."',
              ],
            },
            {
              description: "There was a sword in the book: one move learned, one cut taken.",
              dialogue: [
                "You open the thinnest volume.",
                "A word stands up from the page and thrusts at you.",
                "You bleed, and you remember how it was done.",
                '"Good books hurt."',
              ],
            },
          ],
        },
        {
          label: "Right: Forge",
          description: "Artifact materials, and an ancient seal",
          outcomes: [
            {
              description: "You got the materials. The seal got you: left is right.",
              dialogue: [
                "Half-tanned hides still hang over the anvil.",
                "You reach out, and the signs on the wall light up.",
                "You move the left hand. The right one moves.",
                '"Calm down. You\'re only the wrong way around for a while."',
              ],
            },
            {
              description: "The seal had long since failed. Arms full.",
              dialogue: [
                "You wait for the seal to strike. You wait a long time.",
                "One of the signs falls off the wall. Clack.",
                "You take everything you can carry.",
                '"Ancient things expire too."',
              ],
            },
            {
              description: "The seal went off, and the world was upside down for a good while.",
              dialogue: [
                "You touch the threshold, and the room roars.",
                "Fire rolls up between the floor tiles.",
                "You run out. Your feet walk in.",
                '"Think backwards. Yes. Like that. Come out."',
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-023": {
    name: "Urgent Brew",
    ui_objective: "Collect alchemy materials {countdown}s left",
    dialogue: {
      trigger_line: "The furnace is hungry: two fire, two water, one earth. Quick.",
      success_line: "It's open. Smells about right.",
      failure_line: "Burnt. Next time, fewer detours.",
    },
  },
  "FR-024": {
    name: "The Shapeshifter",
    dialogue: { trigger_line: "A rabbit at your feet, and the banner is shaking. Your choice." },
    choices: {
      scene_description: "A wounded white rabbit lies at your feet. The Soul Banner won't stop shaking.",
      options: [
        {
          label: "Help It",
          description: "Tend the wound and see what happens",
          outcomes: [
            {
              description: "It left you a bead for thanks.",
              dialogue: [
                "You tear off a sleeve and bind its leg.",
                "The rabbit looks up. Those are a fox's eyes.",
                "It coughs up a bead and pushes it toward your hand.",
                '"Take it. It needed a hundred years to learn to say thank you."',
              ],
            },
            {
              description: "It called its friends.",
              dialogue: [
                "You kneel down, and it stops trembling.",
                "Under the white fur there's a row of thin teeth.",
                "It howls, and is answered from all sides.",
                '"You see? The banner had its reasons."',
              ],
            },
            {
              description: "It knew the immortal in you, and left a bag of stones.",
              dialogue: [
                "The wound has closed, but it doesn't leave.",
                "It bows to your shadow, three times.",
                "For a long while the shadow says nothing.",
                "\"...An old friend's child. How you've grown.\"",
              ],
            },
          ],
        },
        {
          label: "Kill It",
          description: "No risks, sure materials",
          outcomes: [
            {
              description: "The rabbit was a beast, and its hide is whole.",
              dialogue: [
                "One stroke. It didn't flinch.",
                "What lies there is gray, and large, and no rabbit.",
                '"Clean. Don\'t look back."',
              ],
            },
            {
              description: "It bit you, dying.",
              dialogue: [
                "You were half a breath slow.",
                "In that half breath its teeth were quicker.",
                "You're the one that's hurt. It's the one that's dead.",
                '"A soft heart is fine. A soft hand isn\'t."',
              ],
            },
          ],
        },
        {
          label: "Walk Away",
          description: "Leave it and go on",
          outcomes: [
            {
              description: "Nothing happened.",
              dialogue: [
                "You walk around it and go on.",
                "You're a long way off when the banner falls still.",
                '"Nothing is the best that can happen. Really."',
              ],
            },
            {
              description: "It came back, and not alone.",
              dialogue: [
                "Ten steps on, somebody laughs behind you.",
                "You turn. The rabbit is standing on two legs.",
                '"We\'ll remember you," says the wind. Or someone in it.',
                '"Run or fight? Pick one."',
              ],
            },
          ],
        },
      ],
    },
  },
  "FR-025": {
    name: "Golden Beast",
    ui_objective: "Chase the golden beast! {countdown}s left",
    dialogue: {
      trigger_line: "Gold! Don't let it get away.",
      success_line: "All that gold, and all of it yours.",
      failure_line: "Gone. It'll have a story to tell tonight.",
    },
  },
  "FR-026": {
    name: "Qi Deviation",
    ui_objective: "Hold on! {countdown}s",
    dialogue: {
      trigger_line: "Don't trust your hands: left is right, up is down. Hold on.",
      success_line: "The hands are yours again. So is the heart.",
      failure_line: "You're still here. That's no defeat.",
    },
  },
  "LQ-001": {
    name: "Spirit Vein Eruption",
    ui_objective: "Absorb spirit vein {progress}%",
    dialogue: {
      trigger_line: "A spirit vein has broken through. Stand on it. Stay on it.",
      success_line: "Full. Your soles are still warm.",
      failure_line: "It sank back. Quicker than it came.",
    },
  },
  "LQ-002": {
    name: "Lingering Sword Intent",
    ui_objective: "Sword intent {current}/3",
    dialogue: {
      trigger_line: "Three sword intents, each older than you. Step in and wait for the nod.",
      success_line: "Three nods.",
      failure_line: "It's gone. It has known quicker people.",
    },
  },
  "LQ-003": {
    name: "Creeping Miasma",
    ui_objective: "Channel qi! Find the spirit eye! {countdown}s",
    dialogue: {
      trigger_line: "This miasma eats people. The spirit eye shrinks. Shrink with it.",
      success_line: "You're through. Don't breathe deep just yet.",
      failure_line: "It's in the bones now.",
    },
  },
  "LQ-004": {
    name: "Guard the Spirit Tree",
    ui_objective: "Defend the spirit tree! {countdown}s left",
    ui_progress: "Tree {hp}/{maxHp} HP",
    dialogue: {
      trigger_line: "That tree is calling for help. Stay close, and it can hold.",
      success_line: "It still stands. It'll remember you for a long time.",
      failure_line: "Half of it is eaten. You stood too far away.",
    },
  },
  "LQ-005": {
    name: "Forging Scraps",
    ui_objective: "Collect forging materials {countdown}s left",
    ui_progress: "Forging {total}/{need} (Fire {fire} Water {water} Earth {earth})",
    dialogue: {
      trigger_line: "Good material, just lying around. Gather it before the fire's lit.",
      success_line: "All there, and the fire is true.",
      failure_line: "Not enough. The furnace has gone cold.",
    },
  },
  "LQ-006": {
    name: "Ancient Array",
    ui_objective: "Find the array eye! {countdown}s left",
    ui_progress: "Stand 2s in a circle; leaving resets it",
    dialogue: {
      trigger_line: "Only one of these is the eye. Stand two seconds and you'll know.",
      success_line: "It's open. They left long ago. Their things didn't.",
      failure_line: "It has closed. Wrong guesses cost.",
    },
  },
  "LQ-008": {
    name: "Trial of the Inner Demon",
    ui_objective: "Hold on! {countdown}s",
    dialogue: {
      trigger_line: "That one over there is you, and does everything backwards. Hold on.",
      success_line: "It lowers its head. Demons tire too.",
      failure_line: "It gave half a step. So did you.",
    },
  },
  "LQ-009": {
    name: "Rogue Cultivator",
    ui_objective: "Defeat the rogue! {countdown}s",
    dialogue: {
      trigger_line: "Somebody wants your banner. Dodge the blade, then get close.",
      success_line: "He's convinced. He won't say so.",
      failure_line: "He's still standing. Another time.",
    },
  },
  "LQ-010": {
    name: "Omen of Tribulation",
    ui_objective: "Dodge thunder! {countdown}s",
    dialogue: {
      trigger_line: "The sky means to strike, and it means you. Watch the ground. Move.",
      success_line: "The sky gives up. It misses too, sometimes.",
      failure_line: "That one hit. Hair grows back.",
    },
  },
  "LQ-011": {
    name: "Immortal's Ruins",
    ui_objective: "Explore ruins! {countdown}s",
    ui_progress: "Stand 2s in a circle; leaving resets it",
    dialogue: {
      trigger_line: "The ruins open only for a moment. The locks are underfoot: try each.",
      success_line: "The locks surrender. Help yourself.",
      failure_line: "Shut. The rest is for whoever comes next.",
    },
  },
  "LQ-012": {
    name: "The Beast's Tribute",
    ui_objective: "Endure backlash! {countdown}s",
    dialogue: {
      trigger_line: "It gives you its treasure, and its venom with it. Grit your teeth.",
      success_line: "The venom fades. The treasure stays.",
      failure_line: "Too heavy. It took its treasure back.",
    },
  },
  "LQ-013": {
    name: "A Debate on the Dao",
    ui_objective: "Discuss Dao {progress}%",
    dialogue: {
      trigger_line: 'The old Daoist wants a word. When the light is in the bright part, press "Stop!"',
      success_line: "You left him without an answer.",
      failure_line: "He smiled and left. The argument is still standing there.",
    },
  },
  "LQ-014": {
    name: "The Blood Fiend",
    ui_objective: "Defeat blood fiend! {countdown}s",
    dialogue: {
      trigger_line: "Smell the blood? This one hasn't come to spar.",
      success_line: "The blood is dry, and he is gone.",
      failure_line: "He left, and took some of your blood along.",
    },
  },
  "FR-003-CHAIN": {
    name: "The Whole Map",
    description: "The pieces fit, and the map has one more red dot.",
    dialogue: { trigger_line: "Two halves of a map. Together they are a road." },
  },
  "FR-012-CHAIN": {
    name: "A Master's Bequest",
    description: "What is left of the master has accepted you.",
    dialogue: { trigger_line: "He has gone. What he left is for whoever can read it." },
  },
  "FR-013-CHAIN": {
    name: "Deep in the Vein",
    description: "Deeper down lies a brighter seam.",
    dialogue: { trigger_line: "There is more below. Brighter, too." },
  },
  "FR-015-CHAIN": {
    name: "Array Resonance",
    description: "The broken array answers your spirit.",
    dialogue: { trigger_line: "The array is answering. Stand still and let it." },
  },
  "FR-018-CHAIN": {
    name: "Meteor Treasure",
    description: "The meteor has burst, and its pieces lie all around.",
    dialogue: { trigger_line: "It fell from the sky. First come, first served." },
  },
} as const satisfies Translation<typeof base>;
