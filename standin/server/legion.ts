/*
 * Answers a client's questions about its legion from one record per player and some fixed figures.
 * Login sends the red packets and the calls for help that wait; drawing a packet or helping takes
 * them out of the same record, so that later messages no longer list them. The schedules of battle
 * and brawl are not stored but reckoned from the clock on each request.
 */
import { calls, type LegionStatus } from "@/legion/protocol";
import { clock } from "../clock";
import { feature } from "../feature";
import { state } from "../Player";
import { personOf } from "../people";
import { gain } from "./items";

const HOUR = 3600;
const DAY = 24 * HOUR;
const MEMBER = 3;
/** Yuanbao in a red packet. */
const YUANBAO = { "101000": 88 };

/** Players who are past the beginning have joined 桃园义军, where two red packets and a call for help wait. */
const membership = state((player) => {
  // Grade 12 is still outside and gets an empty legionId, no packets and no calls for help; grade
  // 13 is in.
  const isIn = player.grade > 12;
  const status: LegionStatus = {
    legionId: isIn ? "legion1" : "",
    pos: MEMBER,
    signCnt: 0,
    icon: "img_juntuanqz1",
  };
  const packets = (isIn ? [20_003, 20_007] : []).map((uid, i) => {
    const { name, avatar } = personOf(uid);
    // The ids, 1 and 2, stay with their packets: once packet 1 is drawn, the other is still 2.
    return { packId: i + 1, uid, name, avatar };
  });
  return { status, packets, asking: isIn ? [20_005] : [] };
});

feature(calls, {
  login(player) {
    const { packets, asking } = player.get(membership);
    player.send("rpc_client_legion_redpack_list", 3, packets);
    // Only uids are kept, so the two hours count anew from each login.
    player.send(
      "rpc_client_legion_help_info",
      asking.map((uid) => ({ uid, endTime: clock.now() + 2 * HOUR })),
    );
  },
  answers: {
    rpc_server_legion_my_status(player) {
      player.send("rpc_client_legion_my_status", player.get(membership).status);
    },
    rpc_server_legion_active_info(player) {
      player.send("rpc_client_legion_active_info", 0, 25);
    },
    rpc_server_legion_active_drawed(player) {
      player.send("rpc_client_legion_active_drawed", [10]);
    },

    rpc_server_legion_redpack_draw(player, packId) {
      const own = player.get(membership);
      // Must be looked up before the filter takes the packet out. A second draw of packet 1 finds
      // nothing, answers 2 and gains nothing.
      const isThere = own.packets.some((packet) => packet.packId === packId);
      own.packets = own.packets.filter((packet) => packet.packId !== packId);
      player.send("rpc_client_legion_redpack_draw", packId, isThere ? 1 : 2);
      if (isThere) gain(player, "lr.open", YUANBAO);
      player.send("rpc_client_legion_redpack_list", own.packets.length, own.packets);
    },
    rpc_server_legion_help_do_help_all(player) {
      player.get(membership).asking = [];
      player.send("rpc_client_legion_help_info", []);
    },

    rpc_server_legion_boss_info(player) {
      player.send("rpc_client_legion_boss_info", { targetBoss: 1, lastChallengeTimes: 1, reward: 0 });
    },

    /** Signing up runs, and all phases follow day by day. */
    rpc_server_legion_battle_overview(player) {
      // One reading of the clock serves all bounds, so that each phase ends exactly where the next
      // one starts: signing up ends at now + 86,400, and grouping runs from there to now + 90,000.
      const now = clock.now();
      player.send("rpc_client_legion_battle_turn", {
        state: 1,
        turn: 1,
        stateTime: {
          signStart: now - HOUR,
          signEnd: now + DAY,
          groupStart: now + DAY,
          groupEnd: now + DAY + HOUR,
          fightingStart: now + DAY + HOUR,
          fightingEnd: now + 2 * DAY,
          group2Start: now + 2 * DAY,
          group2End: now + 2 * DAY + HOUR,
          fighting2Start: now + 2 * DAY + HOUR,
          fighting2End: now + 3 * DAY,
        },
      });
    },

    /** The next brawl begins in two days. */
    rpc_server_legion_brawl_turn_info(player) {
      // Fighting fills the third day from now and settling the fourth, with no gap between them.
      const start = clock.now() + 2 * DAY;
      player.send("rpc_client_legion_brawl_turn_info", {
        state: 1,
        battleTs: { startTs: start, endTs: start + DAY },
        settleTs: { startTs: start + DAY, endTs: start + 2 * DAY },
      });
    },
    rpc_server_legion_brawl_user_info(player, flag) {
      player.send("rpc_client_legion_brawl_user_info", flag, { score: 0, tili: 3, enemyLid: "" });
      player.send("rpc_client_legion_brawl_user_rank", flag, { canJoin: 1, rankNo: 0, legionRankNo: 0 });
    },
  },
});
