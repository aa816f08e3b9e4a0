import { defineConfig } from "vite";

export default defineConfig({
  // A phone's web view opens the built page from a file or a custom scheme, so every address is relative.
  base: "./",
  build: {
    target: "es2022",
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
  },
  server: { host: true },
});
