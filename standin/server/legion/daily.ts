/*
 * Runs the daily life of a legion: activity and its rewards, the day's gift, red packets and calls
 * for help at the forge. What belongs to the legion is kept in dayOf and calling, what belongs to
 * the player in ownDay; the day's records start afresh with a new day, while calls run out by
 * their own end time. handInActivity turns a player's activity items into activity of the legion,
 * which in turn opens rewards, lowers the gift's price and makes red packets. Rewards, gifts and
 * packets are answered with a result before the goods are given.
 */
import { getFloorValue } from "@/foundation/text/MapTools";
import { Mission_Type } from "@/home/missions/MissionConst";
import type { MissionScoreRow } from "@/home/missions/scoreBoxes";
import { calls } from "@/legion/daily/protocol";
import { HOUR } from "../../calendar";
import { anyOf } from "../../chance";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { kept, keptToday } from "../../kept";
import type { Player } from "../../Player";
import { type Rewards, times } from "../../rewards";
import { table } from "../../tables";
import { askForgeHelp, hastenForge } from "../forge/level";
import { gain, pay } from "../home/items";
import { type Legion, misc, placeOf, playersIn, type Someone } from "./legions";
import { lineOf } from "./roster";

type Client = Player<typeof calls>;

const helpMisc = table<{ helpTime: number; maxHelpTimes: number; helpReward: Rewards }>(
  "info_legion_help_misc",
)[1];
/** Red packets that a player may open in a day. */
const PACKETS_A_DAY = 3;
/** Milliseconds after which a member of this world helps. */
const THINKING = 3_000;

/**
 * One counter serves all legions, so a packId names a single packet while the server runs; the
 * first is 1.
 */
let packed = 0;
const packetOf = (giver: Someone) => ({ packId: ++packed, giver, openedBy: new Set<Player>() });
/**
 * helpers holds uids and not players, because people of this world answer calls too.
 */
const helpOf = (asker: Someone) => ({ asker, endTime: clock.now() + 2 * HOUR, helpers: new Set<number>() });

/** The old legions have been busy before the player comes. */
const dayOf = keptToday((legion: Legion, isFirstDay) => {
  // On the first day an old legion starts with 65 activity and a packet from each of its first two
  // members; later days start at 0 with no packets.
  const isBusy = legion.isOld && isFirstDay;
  return { active: isBusy ? 65 : 0, packets: isBusy ? legion.members.slice(0, 2).map(packetOf) : [] };
});
/**
 * Kept beyond the day, so a call made shortly before midnight can still be answered after it.
 */
const calling = kept((legion: Legion) => (legion.isOld ? legion.members.slice(3, 5).map(helpOf) : []));
const ownDay = keptToday((_: Player) => ({ took: [] as number[], hasGift: false, opened: 0 }));

const packetsFor = (player: Player, legion: Legion) =>
  dayOf(legion).packets.filter(({ openedBy }) => !openedBy.has(player));

/** The calls that somebody can still answer. */
const helpFor = (uid: number, legion: Legion) =>
  calling(legion).filter(
    ({ asker, endTime, helpers }) =>
      asker.uid !== uid && endTime > clock.now() && !helpers.has(uid) && helpers.size < helpMisc.maxHelpTimes,
  );

function sendActivity(player: Client) {
  const legion = placeOf(player)?.legion;
  player.send(
    "rpc_client_legion_active_info",
    Number(ownDay(player).hasGift),
    legion ? dayOf(legion).active : 0,
  );
}

function sendTaken(player: Client) {
  player.send("rpc_client_legion_active_drawed", ownDay(player).took);
}

function sendPackets(player: Client) {
  const legion = placeOf(player)?.legion;
  const packets = (legion ? packetsFor(player, legion) : []).map(({ packId, giver }) => {
    const { uid, name, avatar } = lineOf(giver);
    return { packId, uid, name, avatar };
  });
  player.send("rpc_client_legion_redpack_list", PACKETS_A_DAY - ownDay(player).opened, packets);
}

function sendHelp(player: Client) {
  const legion = placeOf(player)?.legion;
  const asking = legion ? helpFor(player.uid, legion) : [];
  player.send(
    "rpc_client_legion_help_info",
    asking.map(({ asker, endTime }) => ({ uid: asker.uid, endTime })),
  );
}

/** Tells the player the legion's activity, red packets and calls for help. */
export function sendDaily(player: Client): void {
  for (const send of [sendActivity, sendPackets, sendHelp]) send(player);
}

/** Lets somebody answer the calls of one member, or of all; gives their number. */
function answerCalls(helper: number, legion: Legion, only?: number) {
  // Without only, the uid is compared with itself and every open call passes.
  const answered = helpFor(helper, legion).filter(({ asker }) => asker.uid === (only ?? asker.uid));
  for (const { asker, helpers } of answered) {
    helpers.add(helper);
    // People of this world have no player object; their call just gains a helper.
    if (asker.player) hastenForge(asker.player, helpMisc.helpTime);
  }
  return answered.length;
}

function help(player: Client, only?: number) {
  const legion = placeOf(player)?.legion;
  const count = legion ? answerCalls(player.uid, legion, only) : 0;
  sendHelp(player);
  // The reward grows with the calls answered: three calls give three times helpReward, and none
  // gives nothing.
  if (count) gain(player, "item.sysOpen", times(helpMisc.helpReward, count));
}

/** The activity that a member's missions have brought goes to the legion, and each hundred of it is a red packet. */
function handInActivity(player: Client) {
  const amount = player.items.get(misc.activeItemId);
  const { legion, me } = placeOf(player) ?? {};
  // Without a legion the items stay with the player, so they can be handed in after joining one.
  if (!amount || !legion || !me) return;
  pay(player, { [misc.activeItemId]: amount });
  const day = dayOf(legion);
  // A function, because it is read before and after the gain. With a step of 100, going from 65 to
  // 105 gives 0 and then 1, so one packet; going from 95 to 315 would give three.
  const earned = () => Math.floor(day.active / misc.redPackTriggerVal);
  const before = earned();
  day.active += amount;
  day.packets.push(...Array.from({ length: earned() - before }, () => packetOf(me)));
  // All real players of the legion are told, since they share the activity and the packets.
  for (const send of [sendActivity, sendPackets]) playersIn(legion).forEach(send);
}

feature(calls, {
  login: sendDaily,
  nextDay: sendPackets,
  settle: handInActivity,
  answers: {
    rpc_server_legion_active_info: sendActivity,
    rpc_server_legion_active_drawed: sendTaken,
    rpc_server_legion_active_draw_reward(player, score) {
      const legion = placeOf(player)?.legion;
      const { took } = ownDay(player);
      const { target_reward } = table<MissionScoreRow>("info_mission_misc")[Mission_Type.LEGION_TASK];
      // score is both the key of the reward and the activity needed for it; a score that the table
      // lacks finds no reward and is refused.
      const reward = getFloorValue(player.grade, target_reward)?.[score];
      const isDue = legion && reward && dayOf(legion).active >= score && !took.includes(score);
      player.send("rpc_client_legion_active_draw_reward", resultOf(isDue));
      if (!isDue) return;
      // took is the array in today's record, so this push is what refuses the same score later in
      // the day.
      took.push(score);
      sendTaken(player);
      gain(player, "legion.active", reward);
    },
    rpc_server_legion_active_buy_gift(player, agreed) {
      const legion = placeOf(player)?.legion;
      const own = ownDay(player);
      // Reckoned twice: here and in src/legion/daily/LegionActivityPto.ts.
      const isReduced = legion && dayOf(legion).active >= misc.giftDiscountActive;
      const cost = isReduced ? misc.giftDiscount : misc.giftCost;
      // No single price may exceed what the player agreed to. Whoever agreed to the reduced price
      // before midnight is refused after it, rather than charged the full one.
      const isAgreed = Object.values(cost).every((price) => price <= agreed);
      // pay comes last, so a refusal for any of the other reasons costs nothing.
      const isBought = legion && !own.hasGift && isAgreed && pay(player, cost);
      player.send("rpc_client_legion_active_buy_gift", resultOf(isBought));
      if (!isBought) return;
      own.hasGift = true;
      gain(player, "legion.gift", misc.giftItem);
    },

    rpc_server_legion_redpack_draw(player, packId) {
      const legion = placeOf(player)?.legion;
      const own = ownDay(player);
      // Packets that the player has opened are not found again, so a repeated request is refused
      // without using up one of the day's three.
      const packet = legion && packetsFor(player, legion).find((one) => one.packId === packId);
      const isOpened = packet && own.opened < PACKETS_A_DAY;
      player.send("rpc_client_legion_redpack_draw", packId, resultOf(isOpened));
      if (isOpened) {
        own.opened++;
        packet.openedBy.add(player);
        gain(player, "lr.open", anyOf(player, misc.redPackShowArr));
      }
      // The list goes out after a refusal too, so the client gets the packets as they now stand.
      sendPackets(player);
    },

    rpc_server_legion_help_send_help(player) {
      const { legion, me } = placeOf(player) ?? {};
      // askForgeHelp comes last, so it is not called for a player without a legion.
      if (!legion || !me || !askForgeHelp(player)) return;
      calling(legion).push(helpOf(me));
      playersIn(legion).forEach(sendHelp);
      const friend = legion.members.find((member) => !member.player);
      // The first member of this world answers three seconds later, for this asker alone and
      // within the limits that helpFor sets. unref keeps the timer from holding the process open.
      if (friend) setTimeout(() => answerCalls(friend.uid, legion, me.uid), THINKING).unref();
    },
    rpc_server_legion_help_do_help: help,
    // Leaving out the uid makes help answer all open calls at once.
    rpc_server_legion_help_do_help_all: (player) => help(player),
  },
});
