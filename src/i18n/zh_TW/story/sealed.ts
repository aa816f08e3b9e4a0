/**
 * Display names for three speakers, repeated in sealed/names.ts; change both together.
 */
export const sealed = {
  speakers: {
    shadow: { name: "幡中之影" },
    yuehua: { name: "月華" },
    suyuehua: { name: "蘇月華" },
  },
} as const;
