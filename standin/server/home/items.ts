import { rewardsToArray } from "@/foundation/text/MapTools";
import type { BagItemRow } from "@/home/items/bag/BagItemRow";
import { ItemCategory } from "@/home/items/ItemCategory";
import { calls } from "@/home/items/protocol";
import type { RecipeRow } from "@/home/items/recipes";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { type Rewards, times, together } from "../../rewards";
import { table } from "../../tables";
import { gainExp, isNewcomer } from "./player";

/** What a player who is not new has gathered: money, tickets, and one thing of each kind that the bag can open. */
const BELONGINGS: Rewards = {
  "101000": 3_000,
  "101001": 120_000,
  "103000": 60,
  "103003": 40,
  "103004": 25,
  "103010": 3,
  "103014": 9,
  "103017": 12,
  "103108": 14,
  "105131": 6,
  "105953": 2,
  "200001": 30,
  "200004": 12,
  "200005": 8,
  "200102": 5,
  "200201": 4,
  "214006": 16,
  "230100": 1,
};

const { born_reward: bornReward } = table<{ born_reward: Rewards }>("info_player_info")[1];

const starts: ((player: Player) => Rewards)[] = [(player) => (isNewcomer(player) ? bornReward : BELONGINGS)];

/** Category → the feature that keeps such things instead of the bag. */
const keepers = new Map<number, (player: Player, itemId: number, amount: number) => void>();

const belongings = state((player) => {
  for (const [id, amount] of starts.flatMap((start) => Object.entries(start(player))))
    player.items.set(Number(id), (player.items.get(Number(id)) ?? 0) + amount);
  return player.items;
});

const expenses = state(() => new Map<number, number>());

/** Adds a feature's items to what players begin with. */
export function startWith(start: (player: Player) => Rewards): void {
  starts.push(start);
}

/** Lets a feature take over the items of a category that do not go into the bag, such as whole generals. */
export function whenGiven(
  category: ItemCategory,
  keep: (player: Player, itemId: number, amount: number) => void,
): void {
  keepers.set(category, keep);
}

/** Gives an item without telling why. */
export function give(player: Player<typeof calls>, id: number, amount: number): void {
  const category = table<BagItemRow>("info_items")[id]?.category;
  if (category === ItemCategory.exp && !isHeld(id)) gainExp(player, amount);
  else (keepers.get(category) ?? change)(player, id, amount);
}

/** Gives items to the player and tells why; experience counts at once. */
export function gain(player: Player<typeof calls>, reason: string, rewards: Rewards): void {
  const items = rewardsToArray(rewards);
  for (const { id, amount } of items) {
    give(player, id, amount);
    countDeed(player, "ItemCollectTemplate", amount, id);
  }
  player.send("rpc_client_item_tips", reason, items, []);
}

/** Takes the price, or answers false and takes nothing from a player who cannot pay it. */
export function pay(player: Player<typeof calls>, price: Rewards): boolean {
  const held = player.get(belongings);
  const costs = Object.entries(price).map(([id, amount]) => [Number(id), amount]);
  if (costs.some(([id, amount]) => amount < 0 || (held.get(id) ?? 0) < amount)) return false;
  for (const [id, amount] of costs) {
    change(player, id, -amount);
    player.get(expenses).set(id, spentOf(player, id) + amount);
  }
  return true;
}

/** How much of an item the player has ever paid. */
export const spentOf = (player: Player, itemId: number) => player.get(expenses).get(itemId) ?? 0;

/** A book of experience lies in the bag until it is read. */
function isHeld(itemId: number) {
  return table<BagItemRow>("info_items")[itemId].showInBag === 1;
}

function change(player: Player<typeof calls>, id: number, by: number) {
  const held = player.get(belongings);
  const amount = (held.get(id) ?? 0) + by;
  if (amount) held.set(id, amount);
  else held.delete(id);
  player.send("rpc_client_item_update", [{ id, amount }]);
}

feature(calls, {
  order: 40,
  deeds: ["ItemCollectTemplate"],
  login(player) {
    const held = Array.from(player.get(belongings), ([id, amount]) => ({ id, amount }));
    player.send("rpc_client_item_list", held);
  },

  answers: {
    rpc_server_item_use(player, itemId, count) {
      const content = table<{ reward: Rewards }>("info_item_box")[itemId]?.reward;
      const isUsed = count > 0 && pay(player, { [itemId]: count });
      player.send("rpc_client_item_use", resultOf(isUsed));
      if (isUsed && content) gain(player, "item.use", times(content, count));
    },

    rpc_server_item_choose(player, itemId, choices) {
      const contents =
        table<{ choose_item_list: Rewards[] }>("info_item_choose")[itemId]?.choose_item_list ?? [];
      const list = contents.flatMap((one) => Object.entries(one));
      const count = choices.reduce((sum, { num }) => sum + num, 0);
      const isGood = count > 0 && choices.every(({ idx, num }) => num >= 0 && list[idx - 1]);
      const isOpened = isGood && pay(player, { [itemId]: count });
      player.send("rpc_client_item_choose", resultOf(isOpened));
      if (!isOpened) return;
      const chosen = choices
        .filter(({ num }) => num)
        .map(({ idx, num }) => times(Object.fromEntries([list[idx - 1]]), num));
      gain(player, "item.choose", together(chosen));
    },

    rpc_server_item_compose(player, recipe, count) {
      const row = table<RecipeRow>("info_item_compose")[recipe];
      const isMade = row && count > 0 && pay(player, times(row.costItem, count));
      player.send("rpc_client_item_compose", resultOf(isMade));
      if (isMade) gain(player, "item.compose", { [row.composeItemId]: count });
    },
  },

  commands: {
    "add item"(player, id, amount = "1") {
      gain(player, "wizard", { [id]: Number(amount) });
    },
  },
});
