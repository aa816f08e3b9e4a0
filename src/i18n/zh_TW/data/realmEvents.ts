export const realmEvents = {
  "FR-013": {
    name: "靈石礦脈",
    ui_objective: "開採礦脈 {progress}%",
    dialogue: {
      trigger_line: "腳下有東西在發光。站過去，別讓牠們擠開你。",
      success_line: "滿了。這條脈今晚睡不著了。",
      failure_line: "礦脈合上了。它不等人。",
    },
  },
} as const;
