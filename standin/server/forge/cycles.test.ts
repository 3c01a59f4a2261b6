import { beforeEach, describe, expect, test, vi } from "vitest";
import { ForgeCycle } from "@/forge/drum/ForgeCycle";
import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { ForgeUpgradesPto } from "@/forge/drum/ForgeUpgradesPto";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { TalentCycle } from "@/forge/talent/TalentCycle";
import { TalentDrawsPto } from "@/forge/talent/TalentDrawsPto";
import { TalentPotentialPto } from "@/forge/talent/TalentPotentialPto";
import { TalentPto } from "@/forge/talent/TalentPto";
import { TalentSettingPto } from "@/forge/talent/TalentSettingPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ItemPto } from "@/home/items/ItemPto";
import { Network } from "@/startup/rpc/Network";
import { features } from "../../feature";
import { forceOf } from "../../force";
import { enter } from "../../testing";
import { give } from "../home/items";
import "./drum";
import "./talents";

type Call = [name: string, ...args: unknown[]];

const SEVERAL = '{"dz":["1"]}';

/** The two draws as a player meets them, and what is known of a waiting piece without asking the cycle. */
const draws = {
  forge: {
    setting: ForgeSettingPto,
    cycle: ForgeCycle.ins,
    request: "mbox_open",
    price: 103000,
    qualities: [3, 4],
    draw: () => MagicBoxPto.clickBox(),
    start: (qua: number) => ForgeSettingPto.sendBoxSetting({ qua, openAmount: 3, extra: SEVERAL }),
    swap: () => MagicBoxPto.changeItem(ForgeCycle.ins.choices[0].index),
    floor: () => ForgeSettingPto.boxSetting?.qua ?? 0,
    pieces: () =>
      MagicBoxPto.mInfo.map(({ index, openId }) => {
        // A piece whose magical the client does not know is described by zeros, so the checks can
        // go on without throwing.
        const { sbTmpId, qua, force } = MagicalPto.getMagicalById(openId) ?? {
          sbTmpId: 0,
          qua: 0,
          force: [0, 0],
        };
        // Dropping the last two digits leaves what pieces for the same place share: 243103 becomes
        // 2431.
        return { index, qua, place: Math.floor(sbTmpId / 100), force: getInt64(force) };
      }),
  },
  talents: {
    setting: TalentSettingPto,
    cycle: TalentCycle.ins,
    request: "talent_draw",
    price: 103001,
    qualities: [5, 6],
    draw: () => TalentDrawsPto.talentClick(),
    start: (qua: number) => TalentSettingPto.sendTalentSetting({ qua, amount: 6, extra: SEVERAL }),
    swap: () => TalentDrawsPto.changeTalent(TalentCycle.ins.choices[0]),
    floor: () => TalentSettingPto.tSetting?.qua ?? 0,
    pieces: () =>
      TalentDrawsPto.retInfo.map(({ index, openId, swapForce }) => {
        const { tfTmpId = 0, qua = 0 } = TalentPto.getTalentInfo(openId) ?? {};
        return { index, qua, place: tfTmpId, force: getInt64(swapForce) };
      }),
  },
};

/** The state classes of both. */
const ptos = [
  MagicBoxPto,
  ForgeSettingPto,
  ForgeUpgradesPto,
  TalentPto,
  TalentDrawsPto,
  TalentPotentialPto,
  TalentSettingPto,
];

/** A client and the stand-in, between which calls wait until the test lets them through. */
function connect(onRequest: (call: Call) => void) {
  const { player, ask } = enter();
  const [up, down]: Call[][] = [[], []];
  // The server's messages are copied when sent. They may wait in the queue while the server
  // changes the same objects, and the client must hear the state as it was at sending.
  Object.assign(player.peer!, { send: (...call: Call) => down.push(structuredClone(call)) });
  // Below the senders, which know what waits for its answer.
  vi.spyOn(Network.prototype, "call").mockImplementation((name, ...args) => {
    // The observer runs before the call is queued, while the client's state is still the one that
    // led to the request.
    onRequest([name, ...args]);
    up.push([name, ...args]);
    return true;
  });
  // A break loses whatever was on its way in both directions. The queues are emptied in place,
  // because the test holds the same arrays, and then the logins of the registered features fill
  // down afresh.
  const reconnect = () => {
    up.length = 0;
    down.length = 0;
    EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
    for (const feature of features) feature.login?.(player);
  };
  return { player, ask, up, down, reconnect };
}

function deliver([name, ...args]: Call) {
  if (name === "rpc_client_item_tips") return;
  // A message goes to each state class that has a method of its name. The method is called without
  // its class as receiver, so a handler that relied on this would fail.
  for (const pto of [...ptos, MagicalPto, ItemPto]) Reflect.get(pto, name)?.(...args);
}

beforeEach(async () => {
  await openEmptyScene();
  vi.spyOn(console, "warn").mockReturnValue();
});

describe.each(Object.entries(draws))("%s", (_, kind) => {
  const { setting, cycle } = kind;

  test("whatever happens it does not hang, pay twice, or sell by itself what was asked for", () => {
    const count = { draws: 0, unanswered: 0, ownSales: 0 };
    const faults: string[] = [];
    let isPlayersSale = false;
    let isPlayersDraw = false;
    /** Whether the last draw was the player's. */
    let isByHand = false;
    const { player, ask, up, down, reconnect } = connect(([name, indexes]) => {
      if (name.endsWith(kind.request)) {
        count.draws++;
        // The count is tested before it rises, so it is truthy exactly when an earlier draw still
        // waits for its answer.
        if (count.unanswered++) faults.push("a second draw");
        isByHand = isPlayersDraw;
      }
      // Sales made through the test's own sell are not judged; the flag is up only while that call
      // runs. Everything below concerns sales that the cycle decided on by itself.
      if (!name.endsWith("sell") || isPlayersSale || !Array.isArray(indexes)) return;
      count.ownSales++;
      const kept = kind.pieces().filter(({ index }) => !indexes.includes(index));
      for (const sold of kind.pieces().filter(({ index }) => indexes.includes(index))) {
        // A sold piece is beaten when one that stays has the same place and at least the same
        // force.
        const isBeaten = kept.some(({ place, force }) => place === sold.place && force >= sold.force);
        // An unbeaten piece may go only if the last draw was automatic, repeating is on and its
        // quality is under the floor. With a floor of 4, quality 3 may be sold then, while quality
        // 4 is a fault.
        if (!isBeaten && (isByHand || !setting.isRepeat || sold.qua >= kind.floor()))
          faults.push(`sold ${JSON.stringify(sold)}`);
      }
    });
    const hear = () => {
      const call = down.shift()!;
      // The answer is counted before it is delivered, because hearing it may set off the next draw
      // at once, which would otherwise look like a second one.
      if (call[0].endsWith(kind.request)) count.unanswered--;
      deliver(call);
    };
    const cut = () => {
      // Answers lost in the break will never be heard, so the count starts again from zero.
      count.unanswered = 0;
      reconnect();
      while (down.length) hear();
    };
    const flush = () => {
      // Requests go up before answers come down, and the loop lasts until neither side has
      // anything left, including calls that the answers themselves cause.
      while (up.length || down.length) up.length ? ask(...up.shift()!) : hear();
    };
    const sell = () => {
      isPlayersSale = true;
      cycle.sell([cycle.choices[0].index]);
      isPlayersSale = false;
    };
    const draw = () => {
      isPlayersDraw = true;
      kind.draw();
      isPlayersDraw = false;
    };
    // The weights add up to 105, so time passes in 30 of 105 cases and the connection breaks in
    // one. Swaps and sales happen only when there is a choice to act on. One event replaces the
    // count of a waiting draw with 0, so that the client also meets the answer to such a request.
    const events: [weight: number, happen: () => unknown][] = [
      [30, () => pass(player.random())],
      [14, flush],
      [14, () => up.length && ask(...up.shift()!)],
      [20, () => down.length && hear()],
      [6, draw],
      [5, () => kind.start(kind.qualities[Math.floor(2 * player.random())])],
      [1, () => Object.assign(setting, { isRepeat: false })],
      [5, () => cycle.choices.length && kind.swap()],
      [8, () => cycle.choices.length && sell()],
      [1, () => up[0]?.[0].endsWith(kind.request) && ask(up.shift()![0], 0)],
      [1, cut],
    ];
    // Each event is repeated as often as its weight, which lets a plain even pick respect the
    // weights.
    const lots = events.flatMap(([weight, happen]) => Array.from({ length: weight }, () => happen));
    give(player, kind.price, 1e6);
    // The opening break serves as the first login and gives the client its state before the rounds
    // begin.
    cut();

    for (let round = 0; round < 300; round++) {
      for (let i = 0; i < 30; i++) lots[Math.floor(lots.length * player.random())]();
      // Left alone with a server that answers, it waits for the player or draws on.
      const before = count.draws;
      // Sixteen passes of 0.5 give the cycle a stretch of 8 in which every request is answered. If
      // it still claims to be at work and has made no draw, it is stuck.
      for (let i = 0; i < 16; i++) {
        flush();
        pass(0.5);
      }
      if (cycle.isAtWork && count.draws === before) faults.push(`hangs in round ${round}`);
    }
    expect(faults).toEqual([]);
    // An empty list of faults proves little if hardly anything happened, so both the draws and the
    // cycle's own sales must exceed 200.
    expect(Math.min(count.draws, count.ownSales)).toBeGreaterThan(200);
  }, 30_000);

  test("a draw costs its price, and a swap changes the force by the difference", () => {
    const { player, ask, up, down, reconnect } = connect(() => {});
    const flush = () => {
      // Taking the whole queue at once leaves calls that arise during delivery for the next flush.
      for (const call of up.splice(0)) ask(...call);
      for (const call of down.splice(0)) deliver(call);
      pass(5);
    };
    reconnect();
    flush();
    const [held, force] = [ItemPto.getItemCounts(kind.price), forceOf(player)];
    kind.draw();
    flush();
    expect(ItemPto.getItemCounts(kind.price)).toBe(held - 1);
    const [drawn] = kind.pieces();
    // What is worn has to be read before the swap, which puts the drawn piece in its place.
    const worn =
      setting === TalentSettingPto
        ? TalentDrawsPto.retInfo[0].fmtForce
        : wornInsteadOf(MagicBoxPto.mInfo[0].openId);
    kind.swap();
    flush();
    // The player's total force must move by exactly the drawn piece less the one it replaced,
    // which may also be a loss.
    expect(forceOf(player) - force).toBe(drawn.force - getInt64(worn));
  });
});

/**
 * Being a const, it is ready only once the module has run to its end; the test body calls it later
 * than that. It needs a known magical and an occupied place.
 */
const wornInsteadOf = (sbid: string) => MagicalPto.getEquipped(MagicalPto.getMagicalById(sbid)!)!.force;
