export const realmEvents = {
  "FR-013": {
    name: "Spirit Stone Vein",
    ui_objective: "Mine the vein {progress}%",
    dialogue: {
      trigger_line: "Something glows underfoot. Stand on it, and don't let them push you off.",
      success_line: "Full. That vein won't sleep tonight.",
      failure_line: "The vein has closed. It waits for nobody.",
    },
  },
} as const;
