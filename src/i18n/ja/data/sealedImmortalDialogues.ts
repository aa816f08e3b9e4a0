/*
 * Supplies the Japanese lines one speaker says across five stages, with the voice moving from curt
 * and distant in the first to warm and welcoming in the last.
 */
import type { Translation } from "../../translation";
import type { sealedImmortalDialogues as base } from "../../zh_TW/data/sealedImmortalDialogues";

/**
 * Keep each line in its stage: the archaic 我 and おらぬ of stage2 would clash with the soft endings
 * of stage5. Lines have no keys, so their array position is their sole identity.
 */
export const sealedImmortalDialogues = {
  stage1: {
    lines: [
      "何だ。幡が珍しいか。",
      "用があるなら言え。ないなら窓を閉めよ。",
      "手は洗ったか。まだなら触るな。",
    ],
  },
  stage2: {
    lines: [
      "待ってはおらぬ。戸が勝手に開いたのだ。",
      "霊石はそこだ、自分で数えよ。我は九十九で眠くなる。",
      "妖の匂いがする。離れて立て……離れすぎだ。",
    ],
  },
  stage3: {
    lines: [
      "昨日より遅い。たまたま空を見ていただけだ。",
      "椀はかまどの上だ。汁が呼んだ。",
      "また膝か。灯りのそばに来い。",
    ],
  },
  stage4: {
    lines: [
      "風が出た。座るなら、こちら側。",
      "今日の傷は三つ。小さいのが、いちばん腹立たしい。",
      "慌てて食べないこと。店子の話は、汁のあと。",
    ],
  },
  stage5: {
    lines: [
      "足音でわかるよ。よく帰ったね。",
      "灯りはついてる。戸も開けてある。",
      "話を聞くか、黙って座ってるか。どっちもいいね。",
    ],
  },
} as const satisfies Translation<typeof base>;
