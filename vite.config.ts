import { defineConfig } from "vite";

export default defineConfig({
  // A phone's web view opens the built page from a file or a custom scheme, so every address is relative.
  base: "./",
  build: {
    target: "es2022",
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
    // The engine changes rarely: in a file of its own it's read while the game's is still coming.
    rolldownOptions: {
      output: { codeSplitting: { groups: [{ name: "phaser", test: /node_modules.phaser/ }] } },
    },
  },
  server: { host: true },
});
