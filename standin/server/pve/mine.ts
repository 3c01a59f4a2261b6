/*
 * Answers for the player's own mining area and for those of others that the player robs. The state
 * from mineState holds the home area, the areas abroad, the rob list and the log; mineAreas
 * changes the points themselves. Time is reckoned on demand: passTime brings the points up to the
 * present before they are sent or judged. Orders for miners go through dispatch, and driving off a
 * robber goes through a fight whose end looks at the point afresh.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { getFloorValue } from "@/foundation/text/MapTools";
import { MINE_AD_ID, MineCategory, MineLogKind } from "@/pve/mine/MineConst";
import { efficiencyAt } from "@/pve/mine/mineRules";
import { calls, type MineInfo, type RobTarget } from "@/pve/mine/protocol";
import { armyOfPerson } from "../../battle/armies";
import { isFighting, startFight } from "../../battle/startFight";
import { anyBelow } from "../../chance";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import type { Player } from "../../Player";
import { strangerOf } from "../../people";
import type { Rewards } from "../../rewards";
import { hasTip } from "../home/commonTips";
import { pay, startWith } from "../home/items";
import { isVeteran } from "../home/player";
import { cardOf } from "../home/profile";
import { whenWatched } from "../startup/ads";
import { type Area, areaIdOf, type Miner, misc, renew, resources, rob, work } from "./mineAreas";
import { areaOf, entryOf, groupsOf, minersOf, mining, note, ownerOf, passTime } from "./mineState";

type Owner = Player<typeof calls>;

/** Areas nearby on the rob list. */
const NEARBY = 4;

/**
 * What only the owner may know, such as groups and energy, stays empty here; sendHome writes the
 * true values over it, while sendAbroad sends it as it is.
 */
const recordOf = ({ owner, points }: Area): MineInfo => ({
  ownerOneId: areaIdOf(owner),
  ownerId: owner.uid,
  ownerName: owner.name,
  ownerGrade: owner.grade,
  publicMines: points,
  proMines: [],
  disInfos: [],
  buyMinerNum: 0,
  energy: 0,
  refreshMineTimes: 0,
  proNum: 0,
});

function sendHome(player: Owner) {
  // Points whose time has run out are settled first, so the groups read below are those still at
  // work.
  passTime(player);
  const { home, buyMinerNum, energy, refreshMineTimes } = player.get(mining);
  const disInfos = groupsOf(player);
  player.send("rpc_client_mine_info", { ...recordOf(home), disInfos, buyMinerNum, energy, refreshMineTimes });
}

function sendAbroad(player: Owner, areaId: string, hasPointEnded = 0) {
  passTime(player);
  player.send("rpc_client_goto_mine_info", hasPointEnded, recordOf(areaOf(player, ownerOf(areaId))));
}

/** Other areas nearby; those in which the player robs stay. */
function findNearby(player: Player) {
  const own = player.get(mining);
  // An owner in whose area the player has a group must not vanish from the list, or the group
  // could no longer be reached from there.
  const kept = own.nearby.filter((owner) => groupsOf(player).some(({ oneId }) => oneId === areaIdOf(owner)));
  const first = 50 + anyBelow(player, 100);
  const found = Array.from({ length: NEARBY }, (_, i) => strangerOf(first + i));
  // Kept owners come first and push out new ones: one kept and four found make five, of which the
  // last is cut. Someone already kept is not listed twice.
  own.nearby = [...kept, ...found.filter(({ uid }) => !kept.some((one) => one.uid === uid))].slice(0, NEARBY);
}

function sendRobList(player: Owner) {
  const own = player.get(mining);
  // Fills the list at the first look, without touching lastRefreshTime, so this does not start the
  // wait for a refresh.
  if (!own.nearby.length) findNearby(player);
  const targetOf = (owner: Miner): RobTarget => {
    const { name, grade, avatar: icon } = owner;
    return { oneId: areaIdOf(owner), name, grade, icon, mineTmp: areaOf(player, owner).points };
  };
  const { nearby, enemies, lastRefreshTime } = own;
  const [infos, antiInfos] = [nearby.map(targetOf), enemies.map(targetOf)];
  player.send("rpc_client_mine_match_info", { infos, antiInfos, lastRefreshTime });
}

/** Makes the player's group at a point so large; false when that cannot be. */
function dispatch(player: Player, areaId: string, index: number, miners: number): boolean {
  const own = player.get(mining);
  const isHome = areaId === areaIdOf(player);
  // An area abroad has to be in the state already; for one that is not there no point is found and
  // the order fails.
  const point = (isHome ? own.home : own.abroad.get(areaId))?.points[index];
  if (!point || point.isEnd || miners < 0 || miners > resources[point.mineTmp].dispatchMiner) return false;
  // The number is the new size of the group, not an addition, so the group at this very point is
  // left out of the count. With 10 miners, 3 of them elsewhere and 4 here, the order may be for up
  // to 7.
  const others = groupsOf(player).filter(({ oneId, idx }) => oneId !== areaId || idx !== index);
  const busy = others.reduce((sum, { num }) => sum + num, 0);
  if (busy + miners > minersOf(player)) return false;
  // Abroad the player may hold one point in each area; at home there is no such limit.
  if (!isHome && others.some(({ oneId }) => oneId === areaId)) return false;
  (isHome ? work : rob)(point, cardOf(player), miners, efficiencyAt(own.energy, misc));
  return true;
}

startWith((player): Rewards => (isVeteran(player) ? { "103012": 2_400 } : {}));
// Renews the area without a price and without raising refreshMineTimes, so the next paid refresh
// does not move on in the price table.
whenWatched(MINE_AD_ID, (player) => renew(player, player.get(mining).home));

feature(calls, {
  deeds: ["MineColletCntTemplate", "MineRobCntTemplate", "MineCollectOrRobCompeteTemplate"],
  standing: { MineBuyCntTemplate: (player) => player.get(mining).buyMinerNum },
  nextDay(player) {
    // Bought miners are kept; only energy and the count of refreshes start anew each day.
    Object.assign(player.get(mining), { energy: misc.maxEnergy, refreshMineTimes: 0 });
    sendHome(player);
  },

  answers: {
    rpc_server_mine_info: sendHome,
    rpc_server_goto_mine_info: sendAbroad,
    rpc_server_mine_match_info: sendRobList,
    // Nothing happens in a stranger's area that the visitor does not do or see coming.
    rpc_server_mine_enter() {},
    rpc_server_mine_leave() {},

    rpc_server_mine_red_view(player, index) {
      const point = player.get(mining).home.points[index];
      // Notes which robber the player has seen at this point; with nobody robbing there is nothing
      // to note.
      if (point?.robNum) point.redList.push(point.robOneId);
    },

    rpc_server_mine_dispatch(player, areaId, category, index, miners) {
      // A point that has just run out must be marked as ended before dispatch looks at it, or the
      // order would still be taken.
      passTime(player);
      const isSent = category === MineCategory.PUBLIC && dispatch(player, areaId, index, miners);
      player.send("rpc_client_mine_dispatch", areaId, resultOf(isSent));
      sendHome(player);
      // The home message carries all groups but only the home points, so the area robbed is sent
      // as well.
      if (isSent && areaId !== areaIdOf(player)) sendAbroad(player, areaId);
    },

    rpc_server_mine_anti_rob(player, index) {
      passTime(player);
      const point = player.get(mining).home.points[index];
      // An index without a point gives undefined, which is not greater than 0, so it is refused
      // too.
      const mayFight = point?.robNum > 0 && !isFighting(player);
      player.send("rpc_client_mine_anti_rob", index, resultOf(mayFight));
      if (!mayFight) return;
      const robber = ownerOf(point.robOneId);
      startFight(player, {
        type: BattleType.Mine,
        opponent: armyOfPerson(robber.uid),
        onEnd({ star }) {
          // The mine has gone on during the battle. If the point has ended by now there is no
          // robber left to drive off, and only the log entry is written.
          passTime(player);
          if (star && !point.isEnd) rob(point, robber, 0);
          // The third value is the winner: the player after a victory, otherwise the robber.
          note(player, entryOf(MineLogKind.ATTACKED, point.mineTmp, star ? cardOf(player) : robber, robber));
          sendHome(player);
        },
      });
    },

    rpc_server_buy_miner(player) {
      const own = player.get(mining);
      // Reckoned twice: here and in src/pve/mine/point/MineManagerView.ts.
      const price = misc.unlockMinerCost[own.buyMinerNum + 1];
      const isHired = price !== undefined && pay(player, price);
      if (isHired) own.buyMinerNum++;
      player.send("rpc_client_buy_miner", resultOf(isHired));
      sendHome(player);
    },

    // The tables name no price for these two.
    rpc_server_buy_energy: (player) => player.send("rpc_client_buy_energy", 0),
    rpc_server_unlock_pro_mine: (player) => player.send("rpc_client_unlock_pro_mine", 0),

    rpc_server_refresh_all_mine(player) {
      passTime(player);
      const own = player.get(mining);
      // Reckoned twice: here and in src/pve/mine/area/MineView.ts.
      const isPaid = pay(player, getFloorValue(own.refreshMineTimes + 1, misc.refreshMineCost) ?? {});
      if (isPaid) {
        own.refreshMineTimes++;
        renew(player, own.home);
      }
      sendHome(player);
      player.send("rpc_client_refresh_all_mine", resultOf(isPaid));
    },

    rpc_server_mine_match_refresh(player) {
      const own = player.get(mining);
      // With a wait of 60 seconds and the last refresh at 1000, the next is due from 1060 on. The
      // list is sent in either case, but only a refresh that was due changes it and restarts the
      // wait.
      const isDue = clock.now() >= own.lastRefreshTime + misc.matchRefreshTime;
      if (isDue) {
        own.lastRefreshTime = clock.now();
        findNearby(player);
      }
      player.send("rpc_client_mine_match_refresh", Number(isDue));
      sendRobList(player);
    },

    rpc_server_mine_log(player) {
      // While the tip is up there are entries not yet read, and 0 lies before all of them;
      // otherwise everything up to now counts as read.
      const lastReadTime = hasTip(player, CommonTipsConfig.MINE_LOG) ? 0 : clock.now();
      player.send("rpc_client_mine_log", { infos: player.get(mining).log, lastReadTime });
    },
  },

  commands: {
    /** Brings all of the player's groups to the end of their work. */
    "finish mine"(player) {
      const { home, abroad } = player.get(mining);
      // The groups are listed before sendHome settles them, so the last loop still knows which
      // areas abroad to send, each with the mark that a point has ended.
      const groups = groupsOf(player);
      for (const { oneId, idx } of groups) (abroad.get(oneId) ?? home).points[idx].endTime = clock.now();
      sendHome(player);
      for (const { oneId } of groups) if (abroad.has(oneId)) sendAbroad(player, oneId, 1);
    },
  },
});
