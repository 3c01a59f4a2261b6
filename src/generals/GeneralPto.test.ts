import { beforeAll, expect, test, vi } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { ItemPto } from "@/home/items/ItemPto";
import { GeneralPto } from "./GeneralPto";
import type { GeneralRecord } from "./protocol";

/** 许褚, purple, whose first star costs 80 fragments. */
const general: GeneralRecord = {
  gid: "g1",
  gTmpId: 201001,
  name: "",
  grade: 1,
  star: 0,
  headSkinId: 0,
  force: [0, 10],
};
const FRAGMENT = 211001;

const dots = () =>
  [RedDotConfig.GENERAL_BAG, RedDotConfig.GENERAL_TEAM].map((path) => RedDotManager.Instance.isRedDot(path));

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  await TableManager.Instance.init();
  PlayerProgress.grade = () => 999;
});

test("roster and team ask for the player while fragments pay for the next star", () => {
  ItemPto.rpc_client_item_list([{ id: FRAGMENT, amount: 79 }]);
  GeneralPto.rpc_client_general_list([general]);
  GeneralPto.rpc_client_general_formation_info([general, { ...general, gid: "" }]);
  expect(dots()).toEqual([false, false]);

  ItemPto.rpc_client_item_list([{ id: FRAGMENT, amount: 80 }]);
  expect(dots()).toEqual([true, true]);
  GeneralPto.rpc_client_general_list([{ ...general, star: 50 }]);
  expect(dots()[0]).toBe(false);
});

test("a general is looked up with the stars and level that were asked for", () => {
  GeneralPto.rpc_server_general_property_custom = vi.fn();
  const look = vi.fn();
  GeneralPto.lookGenInfo(201012, 5, 60, look);
  expect(GeneralPto.rpc_server_general_property_custom).toHaveBeenCalledWith(201012, 5, 60);
  GeneralPto.rpc_client_general_property_custom(201012, [0, 99], { extra: "{}" });
  const expected = expect.objectContaining({ gTmpId: 201012, star: 5, grade: 60, force: [0, 99] });
  expect(look.mock.calls).toEqual([[expected, { extra: "{}" }]]);
});
