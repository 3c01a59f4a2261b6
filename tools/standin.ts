import { mkdtemp, rm } from "node:fs/promises";
import type { Server } from "node:http";
import { join, resolve } from "node:path";
import { build, type Plugin, type ViteDevServer } from "vite";

const ENTRY = "standin/start.ts";
const root = resolve(import.meta.dirname, "..");

type Start = typeof import("../standin/start").start;

/**
 * Starts the stand-in for the game's outside world with the page's own server, on the same port: web
 * endpoints, game socket and battle socket.
 */
export function standin(): Plugin {
  async function attach(start: Start, server: Server | null, middlewares: ViteDevServer["middlewares"]) {
    if (server) middlewares.use(await start(server));
  }
  return {
    name: "standin",
    apply: (_, { mode }) => mode !== "test",
    async configureServer(server) {
      const { start } = await server.ssrLoadModule(`/${ENTRY}`);
      await attach(start, server.httpServer as Server, server.middlewares);
    },
    // The page takes new code at once; with the stand-in its players would go, so that is left to the developer.
    hotUpdate: {
      order: "post",
      handler({ file, modules, server }) {
        if (this.environment.name === "ssr" && (modules.length || file.includes("/assets/data/")))
          server.config.logger.warn("The stand-in still runs as it was: press r + enter to start it anew");
      },
    },
    async configurePreviewServer({ httpServer, middlewares }) {
      await attach(await buildStart(), httpServer as Server, middlewares);
    },
  };
}

/** The built page brings no loader for TypeScript: one file with all of the stand-in takes its place. */
async function buildStart(): Promise<Start> {
  // Beside `standin/`, since it looks for the tables from where it lies.
  const outDir = await mkdtemp(join(root, ".standin-"));
  try {
    await build({
      root,
      mode: "development",
      logLevel: "warn",
      build: {
        ssr: ENTRY,
        outDir,
        minify: false,
        rolldownOptions: { output: { codeSplitting: false } },
      },
    });
    return (await import(join(outDir, "start.js"))).start;
  } finally {
    await rm(outDir, { recursive: true });
  }
}
