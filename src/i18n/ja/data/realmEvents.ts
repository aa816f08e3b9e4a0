export const realmEvents = {
  "FR-013": {
    name: "霊石の鉱脈",
    ui_objective: "鉱脈を採掘 {progress}%",
    dialogue: {
      trigger_line: "足元で何か光っている。そこに立て、押し出されるな。",
      success_line: "満ちた。あの脈、今夜は眠れまい。",
      failure_line: "脈が閉じた。待ってはくれん。",
    },
  },
} as const;
