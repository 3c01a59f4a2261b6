/*
 * Runs the recruiting pool: it settles the price of a draw, rolls qualities, picks a general for
 * each and tells the client what came of it. Requests for one or ten draws and watched
 * advertisements all end in `draw`, which takes no payment itself. Every draw also raises a
 * counter, which the player later spends on staged rewards. The counter, the wishes and the time
 * of the next free draw live in one state per player, and `sendPool` follows each change to it.
 */
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { calls } from "@/generals/recruit/protocol";
import { type CountStageRow, type PoolRow, RECRUIT_AD, WISHES } from "@/generals/recruit/rows";
import type { calls as itemCalls } from "@/home/items/protocol";
import { HOUR } from "../../calendar";
import { anyBelow, anyOf, drawQuality } from "../../chance";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { times } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { whenWatched } from "../startup/ads";
import { addGeneral, generalRows } from "./generals";

/** This world has one pool. */
const POOL = 1;
/** Seconds from one free draw to the next. */
const FREE_EVERY = 8 * HOUR;
/** Share of the draws of a quality that go to the wishes of that quality. */
const WISH_SHARE = 0.5;

const { cost, qualityRate, reward } = table<PoolRow>("info_recruit")[POOL];
const candidates = Object.values(table<{ gid: number }>("info_card_3")).map(({ gid }) => gid);

const pool = state(({ grade }) => ({
  /** Server time in seconds from which a single draw is free. */
  freeAt: 0,
  wishList: [] as number[],
  isInCir: 0,
  getCountRewardId: 1,
  recruitCount: grade > 1 ? 22 : 0,
}));

// Nine costs are one short of a tenfold draw, so a new player begins with single ones; 23 pay for
// two tenfold draws and three single ones.
startWith(({ grade }) => times(cost, grade > 1 ? 23 : 9));

const stagesOf = (isInCir: number) =>
  table<CountStageRow>(`info_recruit_award${isInCir ? "_circulate" : ""}`);

function sendPool(player: Player<typeof calls>) {
  // Everything in the state except `freeAt` goes to the client as it is, so a field added there is
  // sent, too.
  const { freeAt, ...own } = player.get(pool);
  const freeRemainTime = Math.max(0, Math.ceil(freeAt - clock.now()));
  player.send("rpc_client_recruit_info", [{ ...own, recruitId: POOL, freeRemainTime }]);
}

function drawGeneral(player: Player, quality: number) {
  const { wishList } = player.get(pool);
  const all = Object.keys(generalRows)
    .map(Number)
    .filter((id) => generalRows[id].isAtlas && generalRows[id].quality === quality);
  // Wishes count only once the list is full. The other half of the draws still picks from all,
  // wished ones included: with 2 wished of 10, a wish comes in 0.5 + 0.5 × 2/10 = 60% of them.
  const wished = all.filter((id) => wishList.length >= WISHES && wishList.includes(id));
  const from = wished.length && player.random() < WISH_SHARE ? wished : all;
  return anyOf(player, from);
}

/** Draws that are paid for; ten of them bring at least one orange general. */
function draw(player: Player<typeof calls & typeof itemCalls>, count: number) {
  const qualities = Array.from({ length: count }, () => drawQuality(player, Object.entries(qualityRate)));
  // Replaces one roll at a random place instead of adding one, so the number of draws stays the
  // same. A single draw has no such guarantee.
  if (count > 1 && Math.max(...qualities) < GeneralQuality.ORANGE)
    qualities[anyBelow(player, count)] = GeneralQuality.ORANGE;
  // Each general joins before the next is drawn, so the second of two equal ones in a tenfold draw
  // already turns into fragments.
  const drawn = qualities.map((quality) => addGeneral(player, drawGeneral(player, quality)));
  player.get(pool).recruitCount += count;
  countDeed(player, "RecruitCntTemplate", count);
  gain(player, "recruit.fixedReward", times(reward, count));
  player.send("rpc_client_item_tips", "recruit.general", drawn, []);
  sendPool(player);
  player.send("rpc_client_recruit", count, 1);
}

whenWatched(RECRUIT_AD, (player) => draw(player, 1));

feature(calls, {
  login: sendPool,
  deeds: ["RecruitCntTemplate"],

  answers: {
    rpc_server_recruit_info: sendPool,

    rpc_server_recruit(player, recruitId, count) {
      const own = player.get(pool);
      const isFree = count === 1 && own.freeAt <= clock.now();
      const isGood = recruitId === POOL && (count === 1 || count === 10);
      // `pay` stands last because it takes the cost: a wrong request or a free draw must not reach
      // it.
      if (!isGood || !(isFree || pay(player, times(cost, count))))
        return player.send("rpc_client_recruit", 0, 0);
      if (isFree) own.freeAt = clock.now() + FREE_EVERY;
      draw(player, count);
    },

    rpc_server_recruit_wish_list(player, recruitId, wishList) {
      // No general may be listed twice. A shorter list is accepted, but has no effect on draws
      // yet.
      const isGood =
        recruitId === POOL &&
        wishList.length <= WISHES &&
        wishList.every((id, i) => candidates.includes(id) && wishList.indexOf(id) === i);
      player.send("rpc_client_recruit_wish_list", resultOf(isGood));
      if (!isGood) return;
      player.get(pool).wishList = wishList;
      sendPool(player);
    },

    rpc_server_recruit_count_reward(player) {
      const own = player.get(pool);
      const stage = stagesOf(own.isInCir)[own.getCountRewardId];
      const isDue = own.recruitCount >= stage.recruitCount;
      player.send("rpc_client_recruit_count_reward", resultOf(isDue));
      if (!isDue) return;
      // Draws beyond the stage's number carry over: 22 draws less a stage of 10 leave 12 for the
      // next.
      own.recruitCount -= stage.recruitCount;
      // After the last stage the circulating table takes over from its first row, and later starts
      // over in the same way. `stage` still holds the row that was reached, so its reward is the
      // one given below.
      if (!stagesOf(own.isInCir)[++own.getCountRewardId])
        Object.assign(own, { isInCir: 1, getCountRewardId: 1 });
      gain(player, "recruit.countReward", stage.reward);
      sendPool(player);
    },
  },

  commands: {
    "recruit free"(player, seconds = "0") {
      player.get(pool).freeAt = clock.now() + (Number(seconds) || 0);
      sendPool(player);
    },
  },
});
