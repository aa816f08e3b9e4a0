import { join } from "node:path";
import { build } from "vite";
import { root } from "../setup/packages.mjs";

/** Where the page of `test/page/` is served. */
const ADDRESS = "/play/";

/** The page and the whole game in a few files, kept in memory: its hundreds of modules would each be a request. */
async function bundle() {
  const { output } = await build({
    root,
    configFile: false,
    base: ADDRESS,
    publicDir: false,
    logLevel: "error",
    // The game's own functions keep their names for messages; the engine's would only be slow to load.
    resolve: { alias: { phaser: join(root, "node_modules/phaser/dist/phaser.esm.min.js") } },
    build: {
      write: false,
      minify: false,
      target: "es2022",
      modulePreload: false,
      rolldownOptions: { input: join(root, "test/page/index.html") },
    },
  });
  return new Map(
    output.map((file) => [
      file.fileName.endsWith(".html") ? ADDRESS : ADDRESS + file.fileName,
      file.type === "chunk" ? file.code : file.source,
    ]),
  );
}

/** Serves the driver's page, built at the first request and again after a change. */
export function driverPage() {
  let files;
  return {
    name: "driver-page",
    configureServer(server) {
      server.watcher.on("all", () => {
        files = undefined;
      });
      server.middlewares.use(async (request, response, next) => {
        const path = request.url?.split("?")[0] ?? "";
        if (!path.startsWith(ADDRESS)) return next();
        try {
          files ??= bundle();
          const body = (await files).get(path);
          response.statusCode = body === undefined ? 404 : 200;
          response.setHeader("Content-Type", path.endsWith(".js") ? "text/javascript" : "text/html");
          response.setHeader("Cache-Control", path === ADDRESS ? "no-store" : "max-age=3600");
          response.end(body);
        } catch (error) {
          files = undefined;
          response.statusCode = 500;
          response.end(`The game can't be built: ${error.message}`.replaceAll("<", "&lt;"));
        }
      });
    },
  };
}
