export interface MemorialSong {
  readonly lines: readonly string[];
  readonly tribute: string;
  readonly color: number;
}

/** Songs of people who sang in this world once, and are still heard where the dead are called. Chinese only. */
export const MEMORIAL_LYRICS: readonly MemorialSong[] = [
  {
    lines: ["水不問人往哪裡去", "船記得誰上過岸", "你在對岸回頭看", "這邊的燈還點著"],
    tribute: "《晚渡》，老艄公唱到了對岸。",
    color: 0xffd700,
  },
  {
    lines: ["花賣完了，香還在手上", "人走遠了，名還在嘴邊"],
    tribute: "《花籃空》，阿婆說這首不收錢。",
    color: 0xffd700,
  },
  {
    lines: ["胭脂一擦，月亮老了一點", "臺下沒有人，我也唱完", "掌聲晚到，就先欠著"],
    tribute: "《卸妝》，小雲仙。後來，座無虛席。",
    color: 0xff69b4,
  },
  {
    lines: ["雪落下來，沒有一片走錯路", "我看不見白，聽得見輕", "鐘敲到最後一下", "那一下，替你留著"],
    tribute: "《聽雪》，敲鐘人的鐘還在響。",
    color: 0x87ceeb,
  },
  {
    lines: ["潮來的時候，別數日子", "潮退的時候，別數人", "歌我放進貝殼裡了", "你貼著耳朵，我就在"],
    tribute: "《潮信》，採珠女託浪帶回來的。",
    color: 0x4169e1,
  },
];
