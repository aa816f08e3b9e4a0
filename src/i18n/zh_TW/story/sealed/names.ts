/**
 * Speaker names plus five act titles; the export shares its name with sealed.ts, so check import
 * paths.
 */
export const sealed = {
  speakers: {
    shadow: { name: "幡中之影" },
    yuehua: { name: "月華" },
    suyuehua: { name: "蘇月華" },
  },
  arcs: {
    act1: { title: "契約與試探" },
    act2: { title: "利用與裂痕" },
    act3: { title: "真相浮現" },
    act4: { title: "愧疚與抉擇" },
    act5: { title: "並肩與新生" },
  },
} as const;
