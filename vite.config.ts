import { defineConfig, type Plugin } from "vite";

/** Tells the page how large the files are that it waits for. */
const sizesForPage: Plugin = {
  name: "sizes-for-page",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (html, { bundle = {} }) =>
      html.replace(/(?:src|href)="\.\/([^"]+\.js)"/g, (link, file: string) => {
        const chunk = bundle[file];
        return chunk?.type === "chunk" ? `${link} data-bytes="${Buffer.byteLength(chunk.code)}"` : link;
      }),
  },
};

export default defineConfig({
  // A phone's web view opens the built page from a file or a custom scheme, so every address is relative.
  base: "./",
  plugins: [sizesForPage],
  build: {
    target: "es2022",
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
    // WebKit never asks again for a file that was refused when it was asked for ahead. So only the page's own files are.
    modulePreload: {
      resolveDependencies: (_file, files, { hostType }) => (hostType === "html" ? files : []),
    },
    // The engine changes rarely: in a file of its own it's read while the game's is still coming.
    rolldownOptions: {
      output: { codeSplitting: { groups: [{ name: "phaser", test: /node_modules.phaser/ }] } },
    },
  },
  server: { host: true },
});
