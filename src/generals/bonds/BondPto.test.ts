/*
 * Checks the bond rules through BondPto and GeneralPto: server messages are played in by calling
 * the client handlers directly, and the red dot or the sorted list is read afterwards.
 */
import { beforeEach, expect, test } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { placeholder } from "@/foundation/view/placeholder";
import { openEmptyScene, unlockAll } from "@/foundation/view/testing";
import { GeneralPto } from "../GeneralPto";
import { generalOf, own } from "../testing";
import { BondPto, CollectType } from "./BondPto";

/** The members of bond 101. */
const DUN = 202003;
const YUAN = 203003;

const dot = () => isRedDot(RedDotConfig.GENERAL_COLLECT);
/**
 * Replaces the whole list of general bonds, as a server message would, and so also recomputes the
 * dot.
 */
const tell = (...bonds: [bondId: number, lv: number][]) =>
  BondPto.rpc_client_bond_list(
    CollectType.General,
    bonds.map(([bondId, lv]) => ({ bondId, lv })),
  );

beforeEach(async () => {
  const { STAR_UP_WIN } = ViewConfig;
  await openEmptyScene({ [STAR_UP_WIN.path]: placeholder(STAR_UP_WIN) });
  unlockAll();
});

// The dot goes on when the second member arrives at level 0, off at level 1, and on again once
// both have star 2. At level 40 it stays off although both have star 50.
test("a bond is activated with all members, and raised when all have the next star", () => {
  own([generalOf(DUN, 2)]);
  tell([101, 0]);
  expect(dot()).toBe(false);
  GeneralPto.rpc_client_general_add([generalOf(YUAN)]);
  expect(dot()).toBe(true);
  BondPto.rpc_client_bond_upgrade({ bondId: 101, lv: 1 });
  expect(dot()).toBe(false);
  GeneralPto.rpc_client_general_update(generalOf(YUAN, 2));
  GeneralPto.rpc_client_general_up_star(1, generalOf(YUAN, 1), generalOf(YUAN, 2));
  expect(dot()).toBe(true);
  own([generalOf(DUN, 50), generalOf(YUAN, 50)]);
  tell([101, 40]);
  expect(dot()).toBe(false);
});

// Bond 101 leads despite its low level because it alone can rise; 102 and 103 tie at level 5, so
// the smaller id wins.
test("bonds that can rise come first, then the higher ones", () => {
  own([generalOf(DUN, 3), generalOf(YUAN, 3)]);
  tell([103, 5], [102, 5], [101, 2], [110, 7]);
  expect(BondPto.getSorted(CollectType.General).map(({ bondId }) => bondId)).toEqual([101, 110, 102, 103]);
});
