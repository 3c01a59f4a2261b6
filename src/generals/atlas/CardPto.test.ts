/*
 * Checks the atlas from the server's messages to levels, progress, attribute totals and red dots.
 * Honour and cards arrive through `CardPto`'s `rpc_client_` methods, while owned generals come
 * from `GeneralPto`, since a card's dot depends on both.
 */
import { beforeEach, expect, test } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { isRedDot } from "@/foundation/service/light";
import { loseConnection, openEmptyScene } from "@/foundation/view/testing";
import { GeneralPto } from "../GeneralPto";
import { generalOf, own } from "../testing";
import { AtlasType, CardPto } from "./CardPto";
import { progressOf, stagesAt, totalsOf } from "./stages";

beforeEach(async () => void (await openEmptyScene()));

// Progress counts from the last activated stage: 25 lies past the second stage at 20, so 45 honour
// gives 25 of the 10 needed. At level 122 nothing is left, so 470 of 438 lights no dot.
test.each([
  [25, 45, 2, [25, 10], true],
  [0, 5, 0, [5, 10], false],
  [18_768, 18_800, 122, [470, 438], false],
  [18_330, 20_000, 121, [1670, 438], true],
])(
  "activated up to %i with %i honour: level %i, progress %j",
  (lastAttrHonor, curHonor, level, progress, canRise) => {
    const stages = CardPto.getStages(AtlasType.GENERAL);
    CardPto.rpc_client_card_honor_info([{ type: AtlasType.GENERAL, curHonor, lastAttrHonor }]);
    expect(stagesAt(stages, lastAttrHonor)).toBe(level);
    expect(progressOf(stages, curHonor, lastAttrHonor)).toEqual(progress);
    expect(isRedDot(RedDotConfig.ATLAS_TAG_0_UP)).toBe(canRise);
  },
);

test("an atlas without stages is full", () => {
  expect(progressOf({}, 1002, 0)).toEqual([1002, 1002]);
});

test("stages add up by attribute", () => {
  // Spreading the map makes the order of the attributes part of the comparison.
  expect([...totalsOf(CardPto.getStages(AtlasType.GENERAL), 3)]).toEqual([
    ["TJSX1002", 90],
    ["TJSX1001", 900],
  ]);
});

test("a general that is ahead of its card asks for the player", () => {
  const dot = () => isRedDot(RedDotConfig.ATLAS_TAG_0_CRAD);
  own([generalOf(201001, 5)]);
  CardPto.rpc_client_card_general_rec([{ gid: 201001, star: 5 }]);
  expect(dot()).toBe(false);
  GeneralPto.rpc_client_general_add([generalOf(201002)]);
  expect(dot()).toBe(true);
  // Star 0 is a real record, not a lack of one; the card of 201001 must survive this message too,
  // or the dot would stay lit.
  CardPto.rpc_client_card_general_rec([{ gid: 201002, star: 0 }]);
  expect(dot()).toBe(false);
});

test("a card that a restarted server has forgotten can be recorded again", () => {
  own([generalOf(201001, 5)]);
  CardPto.rpc_client_card_general_rec([{ gid: 201001, star: 5 }]);
  // Without the lost connection the empty list would not show whether old cards are forgotten.
  loseConnection();
  CardPto.rpc_client_card_general_rec([]);
  expect(CardPto.canRecord(201001)).toBe(true);
});
