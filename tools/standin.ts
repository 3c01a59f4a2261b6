import type { Server } from "node:http";
import { createServer, type Plugin, type ViteDevServer } from "vite";

/**
 * Starts the stand-in for the game's outside world with the page's own server, on the same port: web
 * endpoints, game socket and battle socket.
 */
export function standin(): Plugin {
  async function attach(
    loader: ViteDevServer,
    server: Server | null,
    use: ViteDevServer["middlewares"]["use"],
  ) {
    if (!server) return;
    // Before any feature has read the clock.
    (await loader.ssrLoadModule("/standin/clock.ts")).clock.skipWeekend();
    const { attachStandin } = await loader.ssrLoadModule("/standin/main.ts");
    use(attachStandin(server));
  }
  return {
    name: "standin",
    apply: (_, { mode }) => mode !== "test",
    async configureServer(server) {
      if (server.config.server.middlewareMode) return;
      await attach(server, server.httpServer as Server, server.middlewares.use.bind(server.middlewares));
    },
    async configurePreviewServer(preview) {
      // The built page brings no loader for TypeScript: a second server without a port lends its own.
      const loader = await createServer({
        server: { middlewareMode: true, ws: false, watch: null },
        optimizeDeps: { noDiscovery: true },
      });
      await attach(loader, preview.httpServer as Server, preview.middlewares.use.bind(preview.middlewares));
    },
  };
}
