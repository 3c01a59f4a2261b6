/*
 * Reads each data table once, as text and as parsed rows, and checks first its form and then its
 * references, where an id in one table needs a row in another. The text is kept because parsed
 * rows no longer show a repeated key. All tests share these tables and only read them. They gather
 * faults with their places and compare them with the list that is expected, so a failure names all
 * that it found.
 */
import { readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType } from "@/foundation/config/ViewConfig";
import { CHANNEL_LIST } from "@/startup/sdk/SDKConst";
import { SHOPS } from "../standin/server/shop/stock";
import { parseTable, tableNames } from "../standin/tables";

type Row = Record<string, unknown>;

const folder = resolve(import.meta.dirname, "../assets/data");
const texts = tableNames().map((name) => ({
  name,
  json: readFileSync(resolve(folder, `${name}.json`), "utf8"),
}));
const tables = new Map(texts.map(({ name, json }) => [name, parseTable<Row>(name, json)]));
/**
 * An unknown name gives an empty table. References into it then count as lost, but a check that
 * walks its rows finds nothing to complain about, which is why some tests first ask that there are
 * any.
 */
const table = (name: string) => tables.get(name) ?? {};

/** Tables that are loaded with the others, though no code names them yet. */
const unnamed =
  `inf_chat info_act_talent_amount_reward info_act_talent_gift info_act_talent_misc info_card_jh info_choose_item
  info_defence_prop_lock info_defence_war_rank_reward info_general_other info_general_skill
  info_general_step info_general_upgrade info_general_upstage info_general_upstar info_horse_upgrade
  info_legion_battle_fight_reward info_legion_battle_settle_reward info_npc_guide info_print_ins info_print_rune_lv
  info_pve_fight_data info_soldier_other info_talent_quality info_troops_count info_weekly_act`.split(/\s+/);

test("a table that is no JSON is named, with the line of its fault", () => {
  // The comma at the end of the second line becomes a fault only when the brace on the third
  // follows it, hence the `:3`.
  const broken = '{\n  "1": { "name": "元宝" },\n}\n';
  expect(() => parseTable("info_items", broken)).toThrow(
    /^assets\/data\/info_items\.json:3 has to be put right/,
  );
});

test("every table is there", () => {
  // Works both ways: a file that neither list names fails, and so does a name without a file. A
  // table that moves into `TableConfig` has to leave `unnamed`, or it would be expected twice.
  expect([...tables.keys()].sort()).toEqual([...Object.values(TableConfig), ...unnamed].sort());
});

/** The keys that stand a second time in their object, where `JSON.parse` silently keeps the last. */
function repeatedKeys(json: string): string[] {
  // One set of keys for each object that is open at this point, the innermost last. Lists need
  // none, as they have no keys.
  const open: Set<string>[] = [];
  const repeated: string[] = [];
  // Strings are matched whole, so that braces and escaped quotes within them do not open or close
  // anything. A string counts as a key only when a colon follows it.
  for (const [token, key, colon] of json.matchAll(/"((?:[^"\\]|\\.)*)"(\s*:)?|[{}]/g)) {
    if (token === "{") open.push(new Set());
    else if (token === "}") open.pop();
    else if (colon && open.at(-1)!.has(key)) repeated.push(key);
    else if (colon) open.at(-1)!.add(key);
  }
  return repeated;
}

test("no table has a key twice, neither of a row nor within one", () => {
  // The brace inside the string closes nothing, and the "a" in the list belongs to an object of
  // its own. What remains is the second "a" of the first row and the second "1" of the table.
  expect(repeatedKeys('{"1": {"a": "}\\"", "a": 2}, "2": {"a": [{"a": "a"}]}, "1": {}}')).toEqual(["a", "1"]);
  expect(texts.flatMap(({ name, json }) => repeatedKeys(json).map((key) => `${name}: ${key}`))).toEqual([]);
});

/** Keys of six digits below a row always name items: rewards, costs, contents of boxes. */
function itemsIn(value: unknown): string[] {
  // Only keys are gathered, at any depth: `{"reward": {"100001": 5}}` gives `["100001"]`, while an
  // id that stands as a value is not seen.
  if (typeof value !== "object" || value === null) return [];
  return [
    ...Object.keys(value).filter((key) => /^\d{6}$/.test(key)),
    ...Object.values(value).flatMap(itemsIn),
  ];
}

test("rewards and costs are items", () => {
  const items = table("info_items");
  const unknown = [...tables].flatMap(([name, rows]) =>
    Object.entries(rows).flatMap(([key, row]) =>
      itemsIn(row)
        .filter((id) => !items[id])
        .map((id) => `${name} ${key}: ${id}`),
    ),
  );
  expect(unknown).toEqual([]);
});

/** What a cell holds; whole amounts of items are a kind of their own. */
function kindOf(value: unknown): string {
  if (typeof value !== "object") return typeof value;
  // `null` gets this far because its `typeof` is "object" too.
  if (!value || Array.isArray(value)) return value ? "list" : "nothing";
  const amounts = Object.entries(value);
  const areItems = amounts.every(([id, amount]) => /^\d{6}$/.test(id) && Number.isInteger(amount));
  // `every` also holds for an empty object, so the length keeps that one from counting as items.
  return amounts.length && areItems ? "items" : "object";
}

/** All that a table or a cell holds: its place, the column that it shares with other rows, and its kind. */
function cellsOf(value: object, place: string, column = ""): [place: string, column: string, kind: string][] {
  return Object.entries(value).flatMap(([key, held]) => {
    // Keys of digits are taken for ids of equal rows and share the column `*`, as do all keys of
    // the first level; the places of a list stay apart. In a table `{"7": {"cost": {"100001":
    // 5}}}` the columns are `.*`, `.*.cost` and `.*.cost.*`, of the kinds object, items and
    // number.
    const isOneOfMany = /^\d+$/.test(key) && !Array.isArray(value);
    const own = `${column}.${isOneOfMany || !column ? "*" : key}`;
    const here = `${place} ${key}`;
    const below = typeof held === "object" && held ? cellsOf(held, here, own) : [];
    return [[here, own, kindOf(held)], ...below];
  });
}

test("a column holds the same kind of value in each row", () => {
  const odd = [...tables].flatMap(([name, rows]) => {
    const cells = cellsOf(rows, name);
    const counts: Record<string, number> = {};
    const usual: Record<string, string> = {};
    for (const [, column, kind] of cells) {
      const count = (counts[column + kind] ?? 0) + 1;
      counts[column + kind] = count;
      // The count of this kind is already raised here, so the usual kind changes only when another
      // is strictly ahead; in a tie the earlier leader stays. With list, number, number the third
      // cell makes number the usual one. The cells are then gone through again, since the winner
      // is known only at the end.
      if (count > (counts[column + usual[column]] ?? 0)) usual[column] = kind;
    }
    return cells
      .filter(([, column, kind]) => kind !== usual[column])
      .map(([place, column, kind]) => `${place}: ${kind}, elsewhere ${usual[column]}`);
  });
  expect(odd).toEqual([]);
});

test.each([
  ["info_items", "source", "info_jump"],
  ["info_generals", "fragment", "info_items"],
  ["info_generals", "skill", "info_skill"],
  ["info_generals", "buff1", "info_buff_desc"],
  ["info_generals", "buff2", "info_buff_desc"],
  ["info_generals", "buff3", "info_buff_desc"],
  ["info_card_3", "gid", "info_generals"],
  ["info_collect", "buffId", "info_buff_desc"],
  ["info_horse", "itemId", "info_items"],
  ["info_mission", "jumpId", "info_jump"],
  ["info_mission", "guideIds", "info_guide"],
  ["info_main_mission_config", "mid", "info_mission"],
  ["info_zhugong_lv", "missions", "info_mission"],
  ["info_lock_lv", "showView", "info_jump"],
  ["info_jump", "openId", "info_lock_lv"],
  ["info_newbie_gift_misc", "productId", "info_ios_iap"],
  ["info_market", "product_id", "info_ios_iap"],
  ["info_rechange_voucher", "product_id", "info_ios_iap"],
  ["info_cz_gift", "product_id", "info_ios_iap"],
  ["info_gift_rcmd_data", "productId", "info_ios_iap"],
  ["info_gift_rcmd_data", "rcmdId", "info_gift_rcmd"],
  ["info_gift_feedback_misc", "payId", "info_ios_iap"],
  ["info_compliance_gift", "actId", "info_compliance_act"],
])("%s.%s names rows of %s", (from, column, to) => {
  // A cell may hold one id or a list of them, and rows without the cell are passed over. A 0 is
  // not: it is looked up like any other id.
  const named = Object.values(table(from)).flatMap((row) => row[column] ?? []) as string[];
  // A column that is renamed or emptied would otherwise leave nothing to check and pass.
  expect(named).not.toHaveLength(0);
  expect(named.filter((id) => !table(to)[id])).toEqual([]);
});

test.each([
  "info_compliance_gift",
  "info_gift_task",
  "info_discount",
  "info_act_fl",
  "info_weekly_act_gift",
  "info_act_draw_gift",
  "info_act_horse_gift",
  "info_act_tkt_gift",
])("each paid pack of %s is a product", (name) => {
  // A pack without `freeReward` counts as paid, and its own key has to be the key of the product.
  const paid = Object.keys(table(name)).filter((id) => !table(name)[id].freeReward);
  expect(paid).not.toHaveLength(0);
  expect(paid.filter((id) => !table("info_ios_iap")[id])).toEqual([]);
});

// The ids of the shop's wares become keys of small objects below, because `itemsIn` looks at keys
// alone.
test("the ways to get an item lead where it is won or sold", () => {
  // A pack with a product has its reward in the product's row, any other in its own.
  const packs = Object.values(table("info_cz_gift")).map(({ product_id, reward }) =>
    product_id ? table("info_ios_iap")[`${product_id}`].reward : reward,
  );
  const missions = Object.values(table("info_mission")).filter(({ type }) => type === 2 || type === 3);
  // Jump → what is to be had there; of the others no table tells it.
  const prizes: Record<number, unknown> = {
    1: table("info_pve_pass"),
    7: table("info_pve_chapter"),
    8: SHOPS[ShopType.SECRET_ID].wares.map(([id]) => ({ [id]: 1 })),
    9: packs,
    10: table("info_sign"),
    11: table("info_collection"),
    13: missions,
    29: table("info_defence_war_chapter"),
    30: [table("info_maneuver_misc")[1].fightReward, table("info_maneuver_weekly_reward")],
    32: table("info_alien_invade_reward_list"),
  };
  // An item with the sources 7 and 12 is looked for in `info_pve_chapter` only, since `prizes` has
  // no entry for 12.
  const lost = Object.entries(table("info_items")).flatMap(([id, { name, source = [] }]) =>
    (source as number[])
      .filter((jump) => prizes[jump] && !itemsIn(prizes[jump]).includes(id))
      .map((jump) => `${name}: ${jump}`),
  );
  expect(lost).toEqual([]);
});

test("every channel sells, also the version that its store reviews", () => {
  const sold = Object.entries(table("info_channel")).filter(
    ([, { market }]) => table("info_market")[`${market}`],
  );
  // A channel `x` needs the rows `x` and `x_verify`, each with a `market` that exists. As whole
  // lists are compared, a selling row for an unknown channel fails as well.
  const keys = Object.values(CHANNEL_LIST).flatMap((channel) => [channel, `${channel}_verify`]);
  expect(sold.map(([key]) => key).sort()).toEqual(keys.sort());
});

test("every lock has a row, without which it would stand open from the start", () => {
  // The list has to be exactly this one: another lock without a row fails, and so would a row for
  // the exception.
  const rows = table("info_lock_lv");
  // This one belongs to a feature that is not there.
  expect(Object.values(UnLockConfig).filter((id) => !rows[id])).toEqual(["YL"]);
});

test("a feature's guide has steps, and each step something to point at or to say", () => {
  const steps = Object.values(table("info_sys_guide")) as { guide: number; type: number; stepId: number }[];
  const chains = steps.map((step) => step.guide);
  // A lock may start one guide, several or none.
  const started = Object.values(table("info_lock_lv")).flatMap((row) => row.guide ?? []) as number[];
  expect(started.filter((guide) => !chains.includes(guide))).toEqual([]);
  // The type decides where `stepId` is looked up: 1 means `info_guide`, anything else
  // `info_dialog_guide`.
  const lost = steps.filter(
    ({ type, stepId }) => !table(type === 1 ? "info_guide" : "info_dialog_guide")[stepId],
  );
  expect(lost).toEqual([]);
});

test.each([
  ["info_item_box", 1],
  ["info_item_choose", 2],
])("%s holds what is in each box that opens in the way %i", (contents, way) => {
  const boxes = Object.entries(table("info_items")).filter(([, row]) => row.optType === way);
  // Fails for a box without contents and for contents without a box. The lists need no sorting,
  // because JavaScript puts keys that are whole numbers in rising order, however the file has
  // them.
  expect(Object.keys(table(contents))).toEqual(boxes.map(([id]) => id));
});

test.each([
  ["info_generals", "info_general_res"],
  ["info_building", "info_building_res"],
])("each row of %s has its looks in %s", (things, looks) => {
  // Looks that belong to nothing are not reported; only the other direction is checked.
  expect(Object.keys(table(things)).filter((id) => !table(looks)[id])).toEqual([]);
});

test("a fight loads the effects of each general's skill: they stand in his row of info_eff_config", () => {
  const unloaded = Object.entries(table("info_generals")).flatMap(([id, { skill }]) => {
    if (!skill) return [`wj${id}: no skill`];
    // Without a row nothing counts as loaded, so each effect of the skill is reported.
    const loaded = Object.values(table("info_eff_config")[`wj${id}`] ?? {}).flat();
    // A skill without a row names no effects and passes here; the test of `info_generals` and
    // `skill` above catches it.
    const { performEffect, skillEffect, hurtEffect } = table("info_skill")[`${skill}`] ?? {};
    return [performEffect, skillEffect, hurtEffect]
      .filter((name) => name && !loaded.includes(name))
      .map((name) => `wj${id}: ${name}`);
  });
  expect(unloaded).toEqual([]);
});

test("the members of every bond exist", () => {
  const kinds = ["info_generals", "info_horse", "info_treasure", "info_zhanfa_zhanfa"];
  const bonds = Object.values(table("info_collect")) as { sys: number; members: number[] }[];
  // `sys` counts from 1, so 1 is `info_generals` and 4 is `info_zhanfa_zhanfa`, and the order of
  // `kinds` must stay. A number beyond these finds an empty table, and all members of that bond
  // are reported.
  expect(bonds.flatMap(({ sys, members }) => members.filter((id) => !table(kinds[sys - 1])[id]))).toEqual([]);
});
