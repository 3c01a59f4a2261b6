/*
 * Runs ladders of rewards that open rung by rung as a player's progress climbs, each rung having a
 * free reward and one that needs a purchase. A rung's state is worked out on demand from the
 * current measures, so only the purchases and the taken rungs are stored. Login, a purchase and a
 * draw request send all ladders, while settling sends them only if a measure has moved since the
 * last message.
 */
import type { RungRow } from "@/shop/growth/GiftGrowPto";
import { calls, type GrowthGift } from "@/shop/growth/protocol";
import { RungState } from "@/shop/growth/rungs";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { forgeLevel } from "../forge/level";
import { gain } from "../home/items";
import { layersPassed } from "../military/pavilion";
import { stagesOf } from "../pve/road";
import { sellWhile, whenBought } from "../startup/pay";
import { ProductKind } from "./ProductKind";

const rows = table<RungRow>("info_gift_grow");

/** What each gift climbs by, from type 1. */
const MEASURES = [
  (player: Player) => player.grade,
  (player: Player) => player.get(forgeLevel).grade,
  layersPassed,
  stagesOf,
];

const ladders = state(() => ({
  bought: new Set<number>(),
  /** Rungs whose free reward has been taken, and those whose paid one has. */
  taken: [new Set<number>(), new Set<number>()],
  /** The measures as the client knows them. */
  told: "",
}));

const levelsOf = (player: Player) => MEASURES.map((measure) => measure(player));

/**
 * Taken is tested first, so a taken rung stays so even if its measure falls again. isPaid is 0 or
 * 1, since it also picks one of the two sets. With a rung at level 10 and a measure of 12, the
 * free side is READY, but the paid side is CLOSED until the gift's type is in bought.
 */
function stateOf(player: Player, id: number, isPaid: number): RungState {
  const { bought, taken } = player.get(ladders);
  const { gift_type, level } = rows[id];
  if (taken[isPaid].has(id)) return RungState.TAKEN;
  // Gift types count from 1 and the measures from 0.
  const isReached = MEASURES[gift_type - 1](player) >= level;
  return isReached && (!isPaid || bought.has(gift_type)) ? RungState.READY : RungState.CLOSED;
}

function sendLadders(player: Player<typeof calls>) {
  const own = player.get(ladders);
  const gifts = levelsOf(player).map((curLevel, i): GrowthGift => {
    const ids = Object.keys(rows)
      .map(Number)
      .filter((id) => rows[id].gift_type === i + 1);
    const rewardList = ids.map((id) => ({
      id,
      freeDrawed: stateOf(player, id, 0),
      payDrawed: stateOf(player, id, 1),
    }));
    return { type: i + 1, rewardList, paied: Number(own.bought.has(i + 1)), curLevel };
  });
  // Joined into one string, the measures can be compared at settling in a single step.
  own.told = levelsOf(player).join();
  player.send("rpc_client_gift_grow_info", gifts);
}

/** "grow_product_id_type_3" sells the third gift. */
const typeOf = (productId: string) => Number(productId.at(-1));

sellWhile(ProductKind.GROWTH_GIFT, (player, productId) => !player.get(ladders).bought.has(typeOf(productId)));
whenBought(ProductKind.GROWTH_GIFT, (player, productId) => {
  player.get(ladders).bought.add(typeOf(productId));
  sendLadders(player);
});

feature(calls, {
  login: sendLadders,
  settle(player) {
    if (player.get(ladders).told !== levelsOf(player).join()) sendLadders(player);
  },
  answers: {
    rpc_server_gift_grow_draw(player, id, paid) {
      const isPaid = paid ? 1 : 0;
      // The row is tested first because stateOf reads fields of it and would throw on an unknown
      // id.
      if (rows[id] && stateOf(player, id, isPaid) === RungState.READY) {
        player.get(ladders).taken[isPaid].add(id);
        gain(player, "gift.grow", isPaid ? rows[id].paied_reward : rows[id].reward);
      }
      sendLadders(player);
    },
  },
});
