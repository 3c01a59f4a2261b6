/*
 * Guards that items can be told apart by their pictures. Each item id leads through its row to an
 * icon, whose drawing is recorded, and a Set counts the different recordings. The art has to be
 * fetched before the first drawing, hence the hook ahead of both tests.
 */
import { beforeAll, expect, it } from "vitest";
import choices from "../../assets/data/info_item_choose.json";
import items from "../../assets/data/info_items.json";
import treasures from "../../assets/data/info_treasure.json";
import { drawPicture, fetchArt } from "..";
import { record } from "../pen/record";

const rows: Record<string, { icon: string }> = items;
const lookOf = (item: string | number) => record(drawPicture(`res/ui/items/${rows[item]!.icon}`));

beforeAll(() => fetchArt());

it("gives every treasure a picture of its own, which its fragments share", () => {
  const all = Object.entries(treasures);
  expect(new Set(all.map(([id]) => lookOf(id))).size).toBe(all.length);
  for (const [id, { icon, fragmentId }] of all)
    expect([rows[id]!.icon, rows[fragmentId]!.icon]).toEqual([icon, icon]);
});

it("shows no two things of a choice alike", () => {
  for (const [box, { choose_item_list }] of Object.entries(choices)) {
    // A general and his fragments show his head, whatever their icon.
    const things = choose_item_list
      .flatMap(Object.keys)
      .filter((id) => !rows[id]!.icon.startsWith("item_general"));
    // Two equal drawings make the Set smaller than the list; the box id in the message tells which
    // choice failed.
    expect(new Set(things.map(lookOf)).size, box).toBe(things.length);
  }
});
