import type { IncomingMessage, Server } from "node:http";
import { isIP } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import { RPC } from "@/startup/rpc/RPC";
import { Schema } from "@/startup/rpc/Schema";
import { answers } from "./feature";
import { Peer } from "./Peer";
import { answerPage, pathOf } from "./pages";
import { schemaText } from "./schema";
import { warnOnce } from "./warnOnce";

// Each module adds its feature to the server.
import.meta.glob(["./server/**/*.ts", "!./server/**/*.test.ts"], { eager: true });

/** The addresses of the game server and of the battle server, below the page's own. */
const SOCKET_PATHS = ["/game", "/battle"];

const rpc = new RPC(new Schema());
rpc.cfg.load(schemaText);

/** Answers one call of a client. */
function take(peer: Peer, name: string, args: unknown[]): void {
  if (peer.deafTo.delete(name)) return;
  const answer = answers.get(name);
  if (!answer) {
    warnOnce(`nothing answers ${name}`);
    return;
  }
  try {
    answer(peer, ...args);
  } catch (error) {
    console.error(`[standin] ${name}`, error);
  }
}

/** Serves one client until its socket closes. */
export function serve(socket: WebSocket, { headers }: IncomingMessage): void {
  const peer = new Peer(headers.host ?? "localhost", socket, rpc);
  socket.on("error", (error) => console.warn(`[standin] ${error}`));
  socket.on("close", () => {
    if (peer.player?.peer === peer) peer.player.peer = undefined;
  });
  socket.on("message", (message: Buffer) => {
    try {
      for (const [name, args] of peer.receive(message)) take(peer, name, args);
    } catch (error) {
      console.error(`[standin] ${error}`);
      peer.drop();
    }
  });
}

/** Whether a page that this server did not serve asks for the socket; what is no page names no origin. */
function isForeign({ headers: { origin, host = "" } }: IncomingMessage): boolean {
  if (origin === undefined) return false;
  // Anybody can let a name of their own lead to this machine.
  const name = host.replace(/:\d+$/, "").replace(/^\[|\]$/g, "");
  return origin !== `http://${host}` || !(name === "localhost" || isIP(name));
}

/**
 * Puts the game's outside world on a web server: its sockets on the server itself, and its web endpoints as the
 * middleware that this returns.
 */
export function attachStandin(server: Server) {
  const sockets = new WebSocketServer({ noServer: true });
  server.on("upgrade", (request, socket, head) => {
    // Other sockets belong to the development server.
    if (!SOCKET_PATHS.includes(pathOf(request))) return;
    if (isForeign(request)) socket.end("HTTP/1.1 403 Forbidden\r\n\r\n");
    else sockets.handleUpgrade(request, socket, head, (opened) => serve(opened, request));
  });
  return answerPage;
}
