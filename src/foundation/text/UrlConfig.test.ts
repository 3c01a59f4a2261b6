/*
 * Checks how UrlConfig turns ids, qualities, kinds and ranks into picture paths, using three small
 * tables loaded once into the shared TableManager. The methods go to map unbound, which works
 * because they refer to UrlConfig by name and not through this.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { UrlConfig } from "./UrlConfig";

beforeAll(() =>
  TableManager.Instance.load(async () => ({
    info_items: { 1: { icon: "item_1", smallIcon: "small_1" }, 2: { icon: "item_2", smallIcon: "" } },
    info_legion_icon: { 1: { icon: "img_juntuanqz1" } },
    info_quality_config: { 1: { name: "白" }, 2: { name: "绿", bgItem: "frame_item_02" } },
  })),
);

test("an item without a small icon shows its full one, an unknown item nothing", () => {
  expect([1, 2, 3].map(UrlConfig.getItemSmallIconById)).toEqual([
    ["small_1", "common/atlas/item"],
    ["ui/items/item_2", ""],
    [""],
  ]);
  expect([1, 3].map(UrlConfig.getItemIconById)).toEqual(["ui/items/item_1", ""]);
});

test("a legion wears only what legions may choose", () => {
  // Every plain object inherits "constructor"; it falls back to icon 0 because names are compared
  // with the rows' icon values, not looked up as keys.
  const icons = ["img_juntuanqz1", "申请", "constructor"].map(UrlConfig.getLegionIcon);
  expect(icons).toEqual([1, 0, 0].map((number) => `ui/legion/icon/img_juntuanqz${number}`));
});

test("a quality may have no frame", () => {
  const atlas = "common/atlas/quality";
  // Quality 1 has a row without bgItem, so its atlas stays; 99 has no row, so both parts are
  // empty.
  expect([2, 1, 99].map(UrlConfig.getQualityFrame)).toEqual([
    ["frame_item_02", atlas],
    [undefined, atlas],
    ["", ""],
  ]);
});

test("kinds and ranks have their pictures", () => {
  // Kind 5 shows sign 06 and kind 6 sign 05; kind 7 lies past the end of the list.
  expect([4, 5, 6, 7].map(UrlConfig.getTresureType)).toEqual([
    "icon_treasure_sign04",
    "icon_treasure_sign06",
    "icon_treasure_sign05",
    undefined,
  ]);
  expect([3, 4].map(UrlConfig.getRankBg)).toEqual(["img_common_third", "img_common_lines18"]);
});
