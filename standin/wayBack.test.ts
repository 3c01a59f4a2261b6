import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import type { WebSocket } from "ws";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { type Serve, WholeGame } from "../tests/setup/WholeGame";
import { serve } from "./main";
import { Peer } from "./Peer";

vi.setConfig({ hookTimeout: 120_000, testTimeout: 120_000 });

/** While true, new connections open and carry nothing. */
let isDead = false;
const serveUnlessDead: Serve = (client) => {
  // isDead is read only when a connection opens. One that opened during the dead time stays mute
  // after isDead is false again, so the client has to give it up by itself.
  if (!isDead) serve(client as unknown as WebSocket, { headers: {} } as Parameters<typeof serve>[1]);
};

let game: WholeGame;
let isBack = false;
let returns = 0;
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("veteran", serveUnlessDead);
  const onBack = () => {
    isBack = true;
    returns++;
  };
  EventManager.Instance.on(EventConfig.GAME_RECONNECT, onBack, onBack);
});
beforeEach(() => game.pass(15));

/** Cuts the connection. */
async function cut() {
  isBack = false;
  game.tell("drop connection");
  await game.pass(0.1);
}

/** Seconds until the player is in the game again. */
async function wayBack(): Promise<number> {
  let seconds = 0;
  // The limit ends the loop if he never returns; the answer is then 600, which fails both bounds
  // used below, 180 and 30.
  while (!isBack && seconds < 600) {
    await game.pass(1);
    seconds++;
  }
  return seconds;
}

/** From now on the server needs so many seconds before it says this. */
function slowDown(word: string, seconds: number) {
  // Taken before the spy replaces it: looked up inside the mock, it would be the mock itself and
  // call itself without end.
  const send = Peer.prototype.send as (name: string, ...args: unknown[]) => void;
  vi.spyOn(Peer.prototype, "send").mockImplementation(function (this: Peer, ...call) {
    Peer.lagMs = call[0] === word ? seconds * 1000 : 0;
    send.apply(this, call);
    Peer.lagMs = 0;
  });
}

test.each(
  [
    "rpc_client_update_pto_str",
    "rpc_client_version_return",
    "rpc_client_roll_login_server_list",
    "rpc_client_basic_info",
    "rpc_client_enter_scene",
  ].flatMap((word) => [20, 40].map((seconds) => [word, seconds] as const)),
)(
  "a server that says %s after %i s has the player back within three minutes, and keeps him",
  async (word, seconds) => {
    slowDown(word, seconds);
    await cut();
    expect(await wayBack()).toBeLessThan(180);
    // The server is quick again for the last minute. Another GAME_RECONNECT in that time sets
    // isBack and fails the case.
    vi.mocked(Peer.prototype.send).mockRestore();
    isBack = false;
    await game.pass(60);
    expect({ isBack, views: game.views() }).toEqual({ isBack: false, views: ["MAIN"] });
  },
);

test.each([
  ...[5, 20, 40, 50, 60, 75, 115, 200].map((seconds) => ["is cut", "drop connection", seconds] as const),
  ...[1, 5, 10, 40].map((seconds) => ["says nothing", "stay silent 600", seconds] as const),
])(
  "a line that %s (%s) and is dead for %i s after two short cuts has him home soon",
  async (_, end, seconds) => {
    for (let i = 0; i < 2; i++) {
      await cut();
      await wayBack();
      await game.pass(3);
    }
    // The end is told directly here and not through cut(), so the flag of the last return has to
    // be cleared by hand.
    isBack = false;
    game.tell(end);
    await game.pass(0.1);
    isDead = true;
    await game.pass(seconds);
    isDead = false;
    expect(await wayBack()).toBeLessThan(30);
  },
);

test.each([12, 40])(
  "a server that needs %i s for every answer loses nobody over and over",
  async (seconds) => {
    returns = 0;
    Peer.lagMs = seconds * 1000;
    await game.pass(600);
    Peer.lagMs = 0;
    // Nothing cuts the line in this case. 0 would mean that he never came back, 2 or more that he
    // was lost again after his return.
    expect(returns).toBe(1);
  },
);
