/*
 * Checks the rules of the bag, the skills and the patrol by comparing what they return with
 * literal results. The rules read static state and game tables, so openStable() runs before each
 * test, and own() then supplies horses where a test needs them. Prices, refunds and limits follow
 * the tables and change with them.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { HorsePto } from "./HorsePto";
import { idleHorses, patrolSlots, planPatrol } from "./patrol/patrolRules";
import { mayOverwrite, ON_PAPER, skillPlaces, skillText, skillTextAt, titledSkillText } from "./skills";
import { bagCells, doSort, nextSlotPrice, refundOf } from "./stable/bagRules";
import { HorseStablePto } from "./stable/HorseStablePto";
import { BLUE, GREEN, horseOf, ORANGE, openStable, own, PURPLE, passives } from "./testing";

beforeEach(async () => void (await openStable()));

const kind = (onHookType: number, canOnHookCnt: number, ...hids: string[]) => ({
  onHookType,
  canOnHookCnt,
  hids,
});

// Eight open cells end partway through a row of five, so one offer and one closed cell complete
// it; with four to a row they end evenly and a whole row follows. Nine horses in eight slots all
// stay visible, without an offer.
test.each([
  [0, 8, 4, ""],
  [3, 8, 5, "hhh_____$x"],
  [3, 8, 4, "hhh_____$xxx"],
  [9, 8, 4, "hhhhhhhhhxxx"],
  [1, 40, 4, `h${"_".repeat(39)}`],
])("%i horses in %i slots, %i to a row", (count, capacity, inRow, expected) => {
  const cells = bagCells(Array(count).fill(horseOf("a", GREEN)), capacity, inRow);
  const signs = cells.map(({ horse, open, showCost }) => (horse ? "h" : open ? "_" : showCost ? "$" : "x"));
  expect(signs.join("")).toBe(expected);
});

test("slots grow dearer up to the fifth, and a refund counts quality and levels", () => {
  const prices = [0, 1, 4, 9].map((extSize) => {
    HorseStablePto.rpc_client_horse_pack_size(extSize);
    return nextSlotPrice().amount;
  });
  // An extSize of 4 asks for the fifth price, which the tenth purchase repeats.
  expect(prices).toEqual([1000, 1500, 3000, 3000]);
  expect([refundOf([horseOf("a", GREEN)]), refundOf([horseOf("a", ORANGE, { lv: 10 })])]).toEqual([58, 4900]);
});

test("the bag begins with the horse shown and the ridden ones, and puts low levels first", () => {
  const horses = [
    horseOf("old", BLUE, { lv: 30 }),
    horseOf("young", BLUE, { lv: 5 }),
    horseOf("fine", ORANGE),
  ];
  own([...horses, horseOf("shown", GREEN), horseOf("ridden", PURPLE)], "shown", "ridden");
  const hids = doSort(HorsePto.getAllHorse(), "shown").map(({ hid }) => hid);
  expect(hids).toEqual(["shown", "ridden", "fine", "young", "old"]);
});

test("a battle skill reads the same from a record and from the table", () => {
  const horse = horseOf("a", GREEN);
  const words = "血量首次低于50%触发，每秒回复1%血量，持续3秒。";
  // A record's args are a hundred times the table's values, so the two paths divide by different
  // scales.
  expect([skillText(horse), skillTextAt(GREEN, 1)]).toEqual([words, words]);
  expect(titledSkillText(horse, ON_PAPER)).toMatch(
    /^<color=#685646>参战技能\(Lv.1\)：.*<color=#19980B>1<\/color>%/,
  );
});

test("passive skills lie in the table's order before the empty places", () => {
  const ids = skillPlaces(passives("ZQBD1009", "ZQBD1001")).map((skill) => skill?.id);
  expect(ids).toEqual(["ZQBD1001", "ZQBD1009", undefined, undefined]);
});

// Each letter is one skill, and there are four places. ABC with BDE makes five kinds and warns;
// ABC with CD makes four. With all four locked nothing can be lost, so E does not warn.
test.each([
  ["ABC", "C", "BDE", true],
  ["ABC", "C", "CD", false],
  ["A", "", "AB", false],
  ["ABCD", "ABCD", "E", false],
])("a fusion of %s, locked %s, with %s warns: %s", (main, locked, sub, warns) => {
  const horse = (ids: string) =>
    horseOf("a", GREEN, { passiveSkills: passives(...ids), lockSkills: [...locked] });
  expect(mayOverwrite(horse(main), horse(sub))).toBe(warns);
});

test("the patrol lists horses, free places, those still to buy and that of the month card", () => {
  own([horseOf("a", GREEN, { hookTs: 1 })]);
  const slots = (...kinds: ReturnType<typeof kind>[]) =>
    patrolSlots(kinds).map(({ hid, open, id }) => hid || (open ? "free" : (id ?? "card")));
  vi.spyOn(ClientConfig, "isSupportPayment", "get").mockReturnValue(true);
  expect(slots(kind(2, 0), kind(1, 1))).toEqual(["free", 1, 2, "card"]);
  // The unknown "released" leaves its place free. Type 2 has its one place already, so no card
  // entry follows.
  expect(slots(kind(1, 2, "released"), kind(2, 1, "a"))).toEqual(["a", "free", "free", 2]);
  vi.spyOn(ClientConfig, "isSupportPayment", "get").mockReturnValue(false);
  expect(slots(kind(1, 3), kind(2, 0))).toEqual(["free", "free", "free"]);
});

test("filling the patrol takes the free places first, and swaps only for a higher quality", () => {
  own([horseOf("g", GREEN), horseOf("p", PURPLE), horseOf("o", ORANGE), horseOf("b", BLUE, { hookTs: 1 })]);
  // Each kind has one free place: "o" and "p" take them, and the green "g" cannot displace the
  // blue "b".
  expect(planPatrol([kind(1, 2, "b"), kind(2, 1)], idleHorses())).toEqual({
    placements: [
      { type: 1, hids: ["o"] },
      { type: 2, hids: ["p"] },
    ],
    swaps: [],
  });
  // With a single free place "o" fills it, and the purple "p" is left to relieve "b".
  expect(planPatrol([kind(1, 2, "b")], idleHorses()).swaps).toEqual([{ type: 1, oldHid: "b", newHid: "p" }]);
});
