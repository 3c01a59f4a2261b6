/*
 * Runs two timed offers with packs: a round of goals on one theme, and a startup offer. Progress
 * in a round is not counted here but derived from lifetime totals kept elsewhere, less the total
 * at which the round began. The round's actId ties everything together, since it selects the
 * theme, the goals and the packs on show. Settling compares the progress with what was last sent,
 * so deeds done in other features reach the client.
 */
import type { OfferPackRow } from "@/shop/common/rows";
import type { TargetRow } from "@/shop/targets/ActivityTargetPto";
import { calls } from "@/shop/targets/protocol";
import { DAY } from "../../calendar";
import { timesDone } from "../../deeds";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, spentOf } from "../home/items";
import { isVeteran } from "../home/player";
import { PackShop } from "./PackShop";
import { ProductKind } from "./ProductKind";
import { TimedOffer } from "./TimedOffer";

const goals = table<TargetRow>("info_compliance_task");
const { startup_target_last } = table<{ startup_target_last: number }>("info_startup_misc")[1];

/** Theme → how much the player has ever done of it. */
const THEMES: Record<number, (player: Player) => number> = {
  1001: (player) => timesDone(player, "RecruitCntTemplate"),
  1002: (player) => timesDone(player, "HorseAccquireTemplate"),
  1003: (player) => timesDone(player, "ZhanfaDrawTemplate"),
  1004: (player) => timesDone(player, "TreasureRecruitTemplate"),
  1005: (player) => spentOf(player, 101000),
};

/**
 * A veteran's starting point is set 12 lower: with 5 deeds done, before is -7 and the progress 12.
 * Anyone else starts at 0.
 */
const round = state((player) => ({
  actId: 1001,
  /** What does not count, since it was done before the theme began. */
  before: THEMES[1001](player) - (isVeteran(player) ? 12 : 0),
  drawn: new Set<number>(),
  /** The progress as the client knows it. */
  told: 0,
}));

const compliance = new TimedOffer("target", 3 * DAY, sendCompliance);
/**
 * The last argument limits the shop to packs of the current round, and is given the player because
 * rounds differ between players.
 */
const complianceShop = new PackShop<OfferPackRow & { actId: number; resetType?: number }>(
  "info_compliance_gift",
  ProductKind.TARGET_GIFT,
  compliance,
  (player, { actId }) => actId === player.get(round).actId,
);
const startup = new TimedOffer("startup", startup_target_last * DAY, sendStartup);
const startupShop = new PackShop("info_gift_task", ProductKind.STARTUP_GIFT, startup);

/**
 * A total of 40 with 25 done before the round gives 15. The theme must be one of THEMES, which is
 * why the command below checks it before storing it.
 */
function progressOf(player: Player) {
  const { actId, before } = player.get(round);
  return THEMES[actId](player) - before;
}

function sendCompliance(player: Player<typeof calls>): void {
  const own = player.get(round);
  const ids = Object.keys(goals)
    .map(Number)
    .filter((id) => goals[id].actId === own.actId);
  // Remembered with every message, or settling would go on sending the same progress.
  own.told = progressOf(player);
  player.send("rpc_client_activity_target_info", {
    ...compliance.spanOf(player),
    actId: own.actId,
    curVal: own.told,
    targets: ids.map((rewardId) => ({ rewardId, drawed: Number(own.drawn.has(rewardId)) })),
    gifts: complianceShop.packsOf(player),
  });
}

function sendStartup(player: Player<typeof calls>): void {
  player.send("rpc_client_startup_target_info", startup.spanOf(player).endTime, startupShop.packsOf(player));
}

feature(calls, {
  nextDay(player) {
    // Only packs marked with resetType 1 return daily; the others stay as they are until a new
    // round.
    complianceShop.refill(player, ({ resetType }) => resetType === 1);
    sendCompliance(player);
  },
  settle(player) {
    if (player.get(round).told !== progressOf(player)) sendCompliance(player);
  },
  answers: {
    rpc_server_activity_target_draw(player, rewardId) {
      const { actId, drawn } = player.get(round);
      const goal = goals[rewardId];
      // For an unknown id the comparison is with undefined and fails, so cond is not read from a
      // missing row.
      const isReached = goal?.actId === actId && progressOf(player) >= goal.cond;
      // Reaching the goal is not enough: the offer must still stand, and each reward is drawn once
      // in a round.
      if (isReached && compliance.stands(player) && !drawn.has(rewardId)) {
        drawn.add(rewardId);
        gain(player, "activity.target", goal.reward);
      }
      sendCompliance(player);
    },
    rpc_server_activity_target_buy_free_gift: (player, giftId) => complianceShop.draw(player, giftId),
    rpc_server_startup_target_draw_gift: (player, giftId) => startupShop.draw(player, giftId),
  },
  commands: {
    "start target"(player, theme = "1001") {
      const actId = Number(theme);
      // A theme that is unknown or not a number leaves the running round untouched.
      if (!THEMES[actId]) return;
      // Taking the present total as before puts the progress back to 0, and the empty set lets
      // rewards be drawn again. The refill follows because it should find the new actId in place.
      Object.assign(player.get(round), { actId, before: THEMES[actId](player), drawn: new Set() });
      complianceShop.refill(player);
      compliance.endIn(player);
    },
  },
});
