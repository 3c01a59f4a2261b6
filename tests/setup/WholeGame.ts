import type { IncomingMessage, ServerResponse } from "node:http";
import { vi } from "vitest";
import type { WebSocket } from "ws";
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { openAll } from "@/engine/assets/bundles";
import { engine } from "@/engine/Engine";
import { measureWithoutBrowser } from "@/engine/testing";
import { ResLoader } from "@/foundation/service/ResLoader";
import { GameHandle } from "@/startup/game/GameHandle";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { Network } from "@/startup/rpc/Network";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import type { Socket } from "@/startup/rpc/Socket";
import { Pipe } from "./Pipe";
import { sampleOf, type ViewKey } from "./samples";

/** When the game begins, unless `STANDIN_TIME` says otherwise: a Monday, and all day before it. */
const NOON = "2026-01-05T12:00";
/** How the server is called; no name leaves this process. */
const HOST = "standin";
/** Seconds of a step. The game makes three times as many, which nobody sees here. */
const STEP = 0.05;

/**
 * The client and its stand-in in one process, without a browser: for all that needs no pixels. Its time passes only when
 * it is told to, so a busy machine changes nothing.
 */
export class WholeGame extends GameHandle {
  /** Starts both and leads the player home; `serve` answers in place of the stand-in. */
  static async start(account: string, serve?: Serve): Promise<WholeGame> {
    vi.useFakeTimers({
      now: new Date(NOON),
      toFake: ["setTimeout", "clearTimeout", "setInterval", "clearInterval", "Date", "performance"],
    });
    await import("@/features");
    await connectWithin(serve);
    measureWithoutBrowser();
    await loadArtist();
    await Promise.all([fetchArt(), openAll()]);
    // Only now: what finds a document while it loads takes this for a browser.
    vi.stubGlobal("document", { addEventListener() {} });
    const game = new WholeGame();
    engine.run((await ResLoader.fetch("main_scene", "scene_main", "prefab")).create());
    await game.pass(1);
    LoginHandler.ins.accountName = account;
    LoginHandler.ins.connect(`ws://${HOST}/game`);
    await game.pass(1);
    await LoginHandler.ins.selectHost(1);
    await game.pass(5);
    return game;
  }

  /** Lets this many seconds pass, in steps of so many. */
  async pass(seconds: number, step = STEP): Promise<void> {
    for (let passed = 0; passed < seconds; passed += step) {
      vi.advanceTimersByTime(step * 1000);
      engine.step(step);
      // Lets come what has been promised.
      await new Promise(setImmediate);
    }
  }

  /** The names of all requests that leave from now on, the last one last. */
  hearRequests(): string[] {
    const sent: string[] = [];
    const { call } = Network.prototype;
    vi.spyOn(Network.prototype, "call").mockImplementation(function (this: Network, name, ...args) {
      sent.push(name);
      return call.call(this, name, ...args);
    });
    return sent;
  }

  /** Sends these lines of the developer console on their way; the server runs them in this order. */
  tell(...lines: string[]): void {
    for (const line of lines) this.execute(line);
  }

  /** Opens these views over one another, each with its sample. */
  async show(...keys: ViewKey[]): Promise<void> {
    for (const key of keys) await this.open(key, sampleOf(key)).catch(() => {});
  }

  /** Closes every view above the home screen, and waits until they have gone. */
  async goHome(): Promise<void> {
    for (const key of this.views()) if (key !== "MAIN") this.close(key);
    await this.pass(1);
  }
}

/** Answers the client whose socket for this address is the other end. */
export type Serve = (client: Pipe, url: string) => void;

/** Lets the client find a server behind each of its addresses. */
async function connectWithin(serveOther?: Serve): Promise<void> {
  const { clock } = await import("../../standin/clock");
  // Before any feature has read the clock.
  clock.skipWeekend();
  const { serve } = await import("../../standin/main");
  const { answerPage } = await import("../../standin/pages");
  const headers = { host: HOST };
  const serveHere: Serve = (client) => serve(client as unknown as WebSocket, { headers } as IncomingMessage);
  NetworkManager.createSocket = (url) =>
    Pipe.open((client) => (serveOther ?? serveHere)(client, url)) as unknown as Socket;
  vi.stubGlobal("fetch", async (url: string) => {
    const request = { url: url.replace(/^\w+:\/\/[^/]*/, ""), headers, socket: {} } as IncomingMessage;
    return new Promise((done) => {
      const response = { writeHead() {}, end: (text: string) => done(new Response(text)) };
      answerPage(request, response as unknown as ServerResponse, () =>
        done(new Response("", { status: 404 })),
      );
    });
  });
}
