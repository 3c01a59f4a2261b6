/*
 * Keeps a card for each recorded general with the star it had then, which may lag behind the
 * roster. Updating a card raises the current honour, but attributes and force follow
 * lastAttrHonor, the honour at the last activation. So gains come in two steps: first the card is
 * updated, then the stages reached are activated.
 */
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { AtlasType } from "@/generals/atlas/AtlasType";
import { calls } from "@/generals/atlas/protocol";
import { type StageRow, stagesAt, totalsOf } from "@/generals/atlas/stages";
import type { GeneralMiscRow } from "@/generals/rows";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { attributesOf, forceAt, generalRows, roster } from "./generals";

const stages = table<StageRow>("info_card_general");
const { gQua2Honor } = table<{ gQua2Honor: Record<string, number> }>("info_card_misc")[1];
const { maxStar } = table<GeneralMiscRow>("info_general_misc")[1];
/** Force for one point of attack, and of life. */
const WORTH: Record<string, number> = { TJSX1002: 1, TJSX1001: 0.05 };

/** A card brings its quality's honour once, and again for each star. */
const honorOf = (cards: Map<number, number>) =>
  [...cards].reduce((sum, [gTmpId, star]) => sum + gQua2Honor[generalRows[gTmpId].quality] * (star + 1), 0);

const atlas = state((player) => {
  // The last two who joined have no card yet; a beginner has none at all.
  const cards = new Map(player.grade > 1 ? [...player.get(roster).stars].slice(0, -2) : []);
  // Activated honour starts a tenth below the current one, rounded down: 205 gives 184. Without
  // cards both are 0.
  return { cards, lastAttrHonor: Math.floor(0.9 * honorOf(cards)) };
});

/**
 * The current honour is summed from the cards at each call, so it cannot drift from them; only the
 * activated one is stored.
 */
function honorRecord(player: Player) {
  const { cards, lastAttrHonor } = player.get(atlas);
  return { type: AtlasType.GENERAL, curHonor: honorOf(cards), lastAttrHonor };
}

/** What the active stages add. */
const gainsOf = (player: Player) => totalsOf(stages, stagesAt(stages, player.get(atlas).lastAttrHonor));

feature(calls, {
  order: 52,
  login(player) {
    player.send("rpc_client_card_honor_info", [honorRecord(player)]);
    player.send(
      "rpc_client_card_general_rec",
      Array.from(player.get(atlas).cards, ([gid, star]) => ({ gid, star })),
    );
  },
  // 100 of attack and 1000 of life count 100 + 50 = 150. An id that WORTH lacks would turn the
  // whole sum into NaN.
  force: (player) => [...gainsOf(player)].reduce((sum, [id, value]) => sum + WORTH[id] * value, 0),
  attributes: (player) => [...gainsOf(player)],

  answers: {
    rpc_server_card_general_update(player, gTmpId) {
      const { cards } = player.get(atlas);
      // The two -1 defaults settle the edges: a general not owned is never ahead, while one with
      // star 0 and no card is. An equal star is refused.
      const star = player.get(roster).stars.get(gTmpId) ?? -1;
      const isAhead = star > (cards.get(gTmpId) ?? -1);
      if (isAhead) {
        cards.set(gTmpId, star);
        player.send("rpc_client_card_general_rec", [{ gid: gTmpId, star }]);
        player.send("rpc_client_card_honor_update", honorRecord(player));
      }
      player.send("rpc_client_card_general_update", resultOf(isAhead));
    },

    /** A general with all stars, at the player's level. */
    rpc_server_card_property(player, type, gTmpId) {
      if (type !== AtlasType.GENERAL || !generalRows[gTmpId]) return;
      const best = { gTmpId, star: maxStar, grade: player.grade };
      player.send("rpc_client_card_property", type, gTmpId, int64ToNumArr(forceAt(best)), attributesOf(best));
    },

    rpc_server_card_active_attr(player, type) {
      const { curHonor, lastAttrHonor } = honorRecord(player);
      // Stages are compared, not honour: more honour within the same stage is refused, and
      // lastAttrHonor stays as it was.
      const isReached =
        type === AtlasType.GENERAL && stagesAt(stages, curHonor) > stagesAt(stages, lastAttrHonor);
      if (isReached) {
        player.get(atlas).lastAttrHonor = curHonor;
        // First, since the screen of the result reads it.
        player.send("rpc_client_card_honor_update", honorRecord(player));
      }
      player.send("rpc_client_card_active_attr", type, resultOf(isReached));
    },
  },
});
