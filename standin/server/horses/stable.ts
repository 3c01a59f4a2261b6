import type { calls as atlasCalls } from "@/generals/atlas/protocol";
import { CollectType } from "@/generals/bonds/CollectType";
import { ItemCategory } from "@/home/items/ItemCategory";
import type { calls } from "@/horses/protocol";
import { type Player, state } from "../../Player";
import { bondMembers } from "../generals/bonds";
import { startWith, whenGiven } from "../home/items";
import { isVeteran } from "../home/player";
import { type Horse, kinds, misc, recordOf, wildHorse } from "./breed";

// The horses that a player has.

export type Rider = Player<typeof calls & typeof atlasCalls>;

/** A veteran's horses: the first three are ridden, the fifth is a second 赤兔. */
const HERD: [tmpId: number, lv: number, stars: number][] = [
  [250506, 42, 3],
  [250501, 58, 7],
  [250401, 19, 10],
  [250505, 24, 5],
  [250501, 1, 0],
  [250302, 5, 0],
  [250201, 1, 0],
  [250203, 3, 1],
];
const RIDDEN = 3;

export const stable = state((player) => {
  const herd = (isVeteran(player) ? HERD : []).map(([tmpId, lv, stars], i): Horse => {
    return { ...wildHorse(player, tmpId), hid: `h${i + 1}`, lv, stars };
  });
  const history = new Map<number, number>();
  for (const { tmpId, stars } of herd) history.set(tmpId, Math.max(stars, history.get(tmpId) ?? 0));
  return {
    horses: new Map(herd.map((horse) => [horse.hid, horse])),
    formation: [0, 1, 2, 3].map((i) => (i < RIDDEN && herd[i]?.hid) || ""),
    /** Kind → the most stars that one of it had. */
    history,
    extSize: isVeteran(player) ? 2 : 0,
    lastHid: herd.length,
    counts: { refreshes: 0, tamed: 0, fusions: 0 },
  };
});

/** Whether the bag has no room for another horse. */
export function isFull(player: Player): boolean {
  const { horses, extSize } = player.get(stable);
  return horses.size >= misc.initSlotCnt + extSize;
}

/** Tells the client of new or changed horses, and of what its history and its atlas gain by them. */
export function sendHorses(player: Rider, horses: Horse[], reason: string): void {
  player.send("rpc_client_horse_update", horses.map(recordOf), reason);
  const { history } = player.get(stable);
  for (const { tmpId, stars } of horses) {
    if (stars <= (history.get(tmpId) ?? -1)) continue;
    history.set(tmpId, stars);
    player.send("rpc_client_horse_history_update", { hsTmpId: tmpId, maxStar: stars });
    player.send("rpc_client_card_horse_update", { hsTmpId: tmpId, star: stars });
  }
}

/** Tells the client of all kinds that the player has ever owned: the history, and a card of the atlas for each. */
export function sendHistory(player: Rider): void {
  const best = [...player.get(stable).history];
  player.send(
    "rpc_client_horse_history_info",
    best.map(([hsTmpId, maxStar]) => ({ hsTmpId, maxStar })),
  );
  player.send(
    "rpc_client_card_horse_list",
    best.map(([hsTmpId, star]) => ({ hsTmpId, star })),
  );
}

/** Makes a copy of this horse the player's, and answers its hid. */
export function adopt(player: Rider, wild: Horse, reason: string): string {
  const own = player.get(stable);
  const horse = { ...structuredClone(wild), hid: `h${++own.lastHid}` };
  own.horses.set(horse.hid, horse);
  sendHorses(player, [horse], reason);
  return horse.hid;
}

/** Tells the client how often the player has refreshed, tamed and fused. */
export function sendCounts(player: Rider): void {
  const { refreshes, tamed, fusions } = player.get(stable).counts;
  player.send("rpc_client_horse_msn_info", refreshes, tamed, fusions);
}

/** The kind of horse that an item stands for; 0 for none. */
export const kindOfItem = (itemId: number) =>
  Number(Object.keys(kinds).find((id) => kinds[id].itemId === itemId) ?? 0);

startWith((player) =>
  isVeteran(player) ? { "106000": 60_000, "106001": 900 } : { "106000": 300, "106001": 120 },
);

// A horse that is given comes also into a full bag.
whenGiven(ItemCategory.zuoqi, (player, itemId, amount) => {
  for (let i = 0; i < amount; i++) adopt(player, wildHorse(player, kindOfItem(itemId)), "item");
});

bondMembers(CollectType.Horse, (player, tmpId) => player.get(stable).history.get(tmpId));
