/*
 * Checks the way from a path to its picture: that odd or unknown paths still draw something, that
 * certain frame names lead to pieces of the kit, and that item paths resolve to the right material
 * and shape. The last test compares the glyph names with the icon set itself, so a misspelt glyph
 * shows up here.
 */
import { createRequire } from "node:module";
import { describe, expect, it, vi } from "vitest";
import { pieceOf } from "./aliases";
import { drawPicture } from "./index";
import { kit } from "./kit";
import { thingOf } from "./thing/drawThing";
import { glyphs } from "./thing/glyphs";

describe("drawPicture", () => {
  it("gives a picture for every path, and says for which it has none of its own", () => {
    const missing = vi.spyOn(console, "error").mockReturnValue();
    for (const path of [
      "common/atlas/kit/nothing",
      "res/ui/items/",
      "",
      "res/ui/shop/atlas/shop/txt_shop_08",
      "箭塔",
    ])
      expect(drawPicture(path).width, path).toBeGreaterThan(0);
    // Four complaints for five paths: at least one of them has to pass without any.
    expect(missing).toHaveBeenCalledTimes(4);
    missing.mockRestore();
  });

  it.each([
    ["frame_item_05", "cell_5"],
    ["frame_jy_level05", "tablet_8"],
    ["icon_common_sx01", "class_4"],
    ["icon_treasure_sign06", "class_5"],
    ["quality/bg_hero_force03", "ring_4"],
    ["img_common_second", "rank_2"],
  ])("draws %s as the kit's %s", (name, piece) => {
    expect(pieceOf(name)).toBe(piece);
    // `toBe` asks for the very same object, so an equal picture drawn anew would fail.
    expect(drawPicture(`res/ui/any/atlas/${name}`)).toBe(kit[piece]);
  });
});

describe("things", () => {
  it.each([
    ["res/ui/items/item_101000", "gold", "yuanbao"],
    ["res/ui/items/item_medal_bronze", "wood", "medal"],
    ["res/ui/items/item_jade_pendant", "jade", "pendant"],
    ["res/ui/mail/atlas/mail/unheard", "paper", "envelope"],
    ["res/char/skill/icon_skill_202012", "jade", "sea-dragon"],
  ])("%s is %s %s", (path, material, shape) => {
    expect(thingOf(path)).toEqual([material, shape]);
  });

  it("knows every glyph that it names", () => {
    const { icons } = createRequire(import.meta.url)("@iconify-json/game-icons/icons.json");
    // Comparing the leftovers with an empty list makes a failure print the missing names.
    expect(glyphs.filter((glyph) => !icons[glyph])).toEqual([]);
  });
});
