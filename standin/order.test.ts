import { expect, test, vi } from "vitest";
import { randomNumbers } from "@/startup/rpc/testing";
import type { ViewKey } from "../tests/setup/samples";
import { wordsOf } from "../tests/setup/words";

/** Lists whose order hangs on several records. */
const LISTS: ViewKey[] = ["TREASURE", "MISSION_DAILY_TASK"];

// Each visit loads the whole client anew, also on a busy machine.
vi.setConfig({ testTimeout: 600_000 });

type Call = [name: string, ...args: unknown[]];

/** Takes the calls in any order, but those of one name in their own. */
function* shuffled(calls: Call[], below: (limit: number) => number) {
  while (calls.length) {
    const [wanted] = calls[below(calls.length)];
    yield* calls.splice(
      calls.findIndex(([name]) => name === wanted),
      1,
    );
  }
}

/** Lets the server tell the records of each login in another order, after the time; 0 leaves them in its own. */
async function shuffleLogins(seed: number) {
  const { Peer } = await import("./Peer");
  const below = randomNumbers(seed);
  const send = Peer.prototype.send as (...call: Call) => void;
  const greeted = new WeakSet<object>();
  let records: Call[] | undefined;
  Peer.prototype.send = function (this: object, ...call: Call) {
    const [name, ...args] = call;
    if (name === "rpc_client_user_login_finish") {
      for (const record of shuffled(records ?? [], below)) send.apply(this, record);
      records = undefined;
    }
    if (records) records.push([name, ...structuredClone(args)]);
    else send.apply(this, call);
    if (name !== "rpc_client_heartbeat" || greeted.has(this)) return;
    greeted.add(this);
    records = [];
  };
}

/** What a player finds at home after a login, and after a second one that brings news. */
async function visit(account: string, seed: number) {
  // Nobody has played on this machine.
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.resetModules();
  await shuffleLogins(seed);
  const { WholeGame } = await import("../tests/setup/WholeGame");
  const { RedDotManager } = await import("@/foundation/service/RedDotManager");
  const { ShowQueue } = await import("@/foundation/unlock/ShowQueue");
  const dots = vi.spyOn(RedDotManager.Instance, "setRedPointCnt");
  const news = vi.spyOn(ShowQueue, "add");
  const game = await WholeGame.start(account);
  const look = async () => {
    await game.show(...LISTS);
    const seen = {
      dots: [...new Map(dots.mock.calls)].flatMap(([path, count]) => (count ? path : [])).sort(),
      news: news.mock.calls.map(([{ name, view }]) => name ?? view?.viewName),
      lists: LISTS.map((key) => wordsOf(game, key)),
    };
    await game.goHome();
    return seen;
  };
  const first = await look();
  game.tell("stay silent 60", "set grade 130", "set mission 64", "raise treasures 1", "drop connection");
  await game.pass(8);
  return { first, second: await look() };
}

test.each(["veteran", "mid", "new"])(
  "%s comes home to the same, in whatever order the server tells of it",
  async (account) => {
    for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
    const home = await visit(account, 0);
    for (const seed of [1, 2, 3]) expect(await visit(account, seed)).toEqual(home);
  },
);
