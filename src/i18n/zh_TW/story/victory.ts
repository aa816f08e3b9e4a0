/** After the first victory: praise, as far as the banner's voice is able to. */
export const victory = {
  act1: {
    lines: ["妖倒下了。招魂幡微微發燙。", "", "裡頭有人鬆了一口氣，", "又假裝那是風。"],
  },
  act2: {
    lines: ["「贏了？......咳。還行。」", "", "「別急著得意，這才凡人期。」", "「後頭的妖，吃得更好。」"],
  },
  act3: {
    lines: [
      "「回去先開寶箱。」",
      "「有蛋，就拿去孵化；",
      "　有材料，就合成法寶。」",
      "",
      "「然後，陪吾去煉氣期走走。」",
    ],
  },
} as const;
