/** What she says to a visitor, by how much she likes them. */
export const sealedImmortalDialogues = {
  stage1: {
    lines: ["看什麼？沒見過幡嗎。", "有事說事。沒事，把窗關上。", "手洗了沒有？沒洗別碰。"],
  },
  stage2: {
    lines: [
      "吾沒在等。門是自己開的。",
      "靈石在那邊，自己數。吾數到九十九就睏。",
      "一身妖味。站遠一點......太遠了。",
    ],
  },
  stage3: {
    lines: [
      "比昨天晚。吾只是剛好在看天色。",
      "碗在灶上。不是吾叫汝，是湯叫的。",
      "膝蓋又擦破了？過來，燈下坐好。",
    ],
  },
  stage4: {
    lines: ["起風了。坐這邊，擋得住。", "今天傷了三處。最小那處最氣人。", "慢慢吃。房客的事，湯喝完再說。"],
  },
  stage5: {
    lines: ["聽腳步就知道是誰。回來就好。", "燈留著。門也留著。", "想聽故事，還是坐著不說話？都好。"],
  },
} as const;
