/*
 * Runs the catching ground, where a player sees offers of wild horses, pays to have them redrawn
 * and tames them. A refresh draws a quality for each offer, then a kind of that quality, and
 * `wildHorse` makes the horse from it. An empty `hid` marks an offer as untamed; `adopt` supplies
 * the `hid` that closes it and takes the horse into the stable. The ground's own state holds the
 * offers, the wish and the refresh counters, while the lasting totals are kept in the stable's
 * `counts`.
 */
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { NEW_LIST, REFRESH_AD, RefreshKind, TAMED } from "@/horses/HorseConst";
import { calls } from "@/horses/protocol";
import { CardType } from "@/shop/cards/CardType";
import { anyOf, drawQuality } from "../../chance";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { pay } from "../home/items";
import { isVeteran } from "../home/player";
import { holdsCard } from "../shop/cards";
import { whenWatched } from "../startup/ads";
import { gradeOf, type Horse, kinds, misc, qualities, recordOf, wildHorse } from "./breed";
import { adopt, isFull, type Rider, sendCounts, stable } from "./stable";

const { ORANGE } = GeneralQuality;
/** On offer at first: a beginner can afford the first one, and a veteran rides one like the last. */
const FIRST = [250201, 250301, 250402];
const FIRST_OF_VETERANS = [250303, 250502, 250401];

/**
 * The number of offers is settled here, since a refresh maps over the existing ones. A `wishTmpId`
 * of 0 means that nothing is wished for.
 */
const ground = state((player) => ({
  offers: (isVeteran(player) ? FIRST_OF_VETERANS : FIRST).map((tmpId) => wildHorse(player, tmpId)),
  wishTmpId: 0,
  wishTrigLeft: misc.wishTriggerTimes,
  freeCnt: 0,
  paiedCnt: 0,
}));

function sendGround(player: Rider, withList = true) {
  const { offers, wishTmpId, wishTrigLeft, freeCnt, paiedCnt } = player.get(ground);
  // Without the list the offers stay as they were, and just the wish and the counters are told.
  const list = withList ? offers.map(recordOf) : [];
  player.send(
    "rpc_client_horse_catch_info",
    wishTmpId,
    wishTrigLeft,
    freeCnt,
    paiedCnt,
    withList ? NEW_LIST : 1,
    list,
  );
}

const sendSetting = (player: Rider) =>
  player.send("rpc_client_horse_catch_setting", { wishTmpId: player.get(ground).wishTmpId });

/** The odds of each quality with this kind of refresh. */
const oddsOf = (kind: RefreshKind) =>
  Object.entries(qualities).map(([quality, row]): [string, number] => [
    quality,
    kind === RefreshKind.Premium ? row.premiumPickWeight : row.normalPickWeight,
  ]);

function anyKind(player: Player, quality: number): number {
  // Keys of an object are strings, so the drawn one has to become a number again.
  const ids = Object.keys(kinds).filter((id) => kinds[id].quality === quality);
  return Number(anyOf(player, ids));
}

/** A kind of this quality; after so many orange ones comes the one that is wished for. */
function drawKind(player: Player, quality: number): number {
  const own = player.get(ground);
  // The order of the tests matters: the count falls only for an orange draw while a wish is set.
  // From 3, three such draws read 3, 2 and 1, and the fourth reads 0 and brings the wished kind.
  if (quality === ORANGE && own.wishTmpId && own.wishTrigLeft-- === 0) {
    own.wishTrigLeft = misc.wishTriggerTimes;
    return own.wishTmpId;
  }
  return anyKind(player, quality);
}

/** Takes the lassos for a horse; false when they do not suffice, or the bag is full. */
const payFor = (player: Player, horse: Horse) => !isFull(player) && pay(player, gradeOf(horse).pickCost);

function refresh(player: Rider, kind: RefreshKind) {
  const own = player.get(ground);
  const isPremium = kind === RefreshKind.Premium;
  // A premium refresh is paid for within this condition, so nothing after it may refuse any more.
  if (isPremium ? !pay(player, misc.refreshCost) : own.freeCnt >= misc.maxFreeRefresh)
    return player.send("rpc_client_horse_catch_list_refresh", 0);
  const drawn = own.offers.map(() => drawQuality(player, oddsOf(kind)));
  if (!isPremium) own.freeCnt++;
  else if (holdsCard(player, CardType.LIFETIME) && ++own.paiedCnt >= misc.safeTriggerTimes) {
    // Premium refreshes count towards this only while the lifetime card is held. The second offer
    // is raised to orange before the kinds are drawn, so it also counts towards the wish.
    own.paiedCnt = 0;
    drawn[1] = ORANGE;
  }
  own.offers = drawn.map((quality) => wildHorse(player, drawKind(player, quality)));
  player.get(stable).counts.refreshes++;
  countDeed(player, "HorseRefreshTemplate");
  sendGround(player);
  player.send("rpc_client_horse_catch_list_refresh", 1);
  sendCounts(player);
}

whenWatched(REFRESH_AD, (player) => refresh(player, RefreshKind.Normal));

feature(calls, {
  login: sendSetting,
  nextDay(player) {
    // The wish, its countdown and `paiedCnt` carry over to the next day.
    player.get(ground).freeCnt = 0;
    sendGround(player);
  },
  deeds: ["HorseAccquireTemplate", "HorseCatchTemplate", "HorseRefreshTemplate"],
  standing: {
    HorseAccquireTotalTemplate: (player) => player.get(stable).counts.tamed,
    HorseRefreshTotalTemplate: (player) => player.get(stable).counts.refreshes,
  },

  answers: {
    rpc_server_horse_catch_info: (player) => sendGround(player),
    rpc_server_horse_catch_list_refresh: refresh,

    rpc_server_horse_accquire(player, slot) {
      const horse = player.get(ground).offers[slot - 1];
      // Slots count from 1. A slot without an offer and an offer already tamed both fail before
      // `payFor`, so neither costs lassos.
      const isTamed = horse?.hid === "" && payFor(player, horse);
      if (isTamed) {
        horse.hid = adopt(player, horse, TAMED);
        player.get(stable).counts.tamed++;
        countDeed(player, "HorseAccquireTemplate");
        sendGround(player);
        sendCounts(player);
      }
      player.send("rpc_client_horse_accquire", resultOf(isTamed));
    },

    // A throw into the herd, which no screen offers: whichever horse it catches, at the price of taming it.
    rpc_server_horse_catch(player) {
      // The price depends on the quality, so the horse is drawn before paying. `anyKind` leaves
      // the wish and its countdown alone.
      const horse = wildHorse(player, anyKind(player, drawQuality(player, oddsOf(RefreshKind.Normal))));
      if (!payFor(player, horse)) return player.send("rpc_client_horse_catch", 0, 0, "");
      player.send("rpc_client_horse_catch", 1, 1, adopt(player, horse, "horse.catch"));
      countDeed(player, "HorseCatchTemplate");
    },

    rpc_server_horse_catch_set(player, tmpId) {
      // An unknown kind has no quality and is refused; the old wish is then sent back unchanged.
      const isGood = kinds[tmpId]?.quality === ORANGE;
      if (isGood) player.get(ground).wishTmpId = tmpId;
      sendSetting(player);
      sendGround(player, false);
      player.send("rpc_client_horse_catch_set", resultOf(isGood));
    },
  },
});
