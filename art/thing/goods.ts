/** What lies in the bag by the dozen: each kind has one shape, and a mark says which one it is. */

import { box, disc, down, type Material, materials } from "../pen";
import { drawGlow } from "../scene/light";
import { tone } from "../scene/tones";
import { type Look, marked, struck } from "./Look";
import { strike } from "./strike";
import { drawVoucher } from "./voucher";
import type { Thing } from "./words";

/**
 * One gold for the fittings of chests, caskets and signs, so that they match whatever the body is
 * made of.
 */
const gold = tone("gold");

/** A chest with an arched lid, for what comes by chance. */
const chest =
  (body: Material): Look =>
  (pen) => {
    // The pieces here count from the middle at 0,0: this body runs from −45 to 45 across and down
    // to 38. The material's tones are spread into the shading from light to dark.
    pen.ink("M-45,-4 C-45,-50 45,-50 45,-4 V38 H-45Z", down(...materials[body]), 5);
    // A veil of black darkens the box below the lid. It comes before the fittings, which would
    // otherwise lose their shine.
    pen.wash(box(-43, 2, 86, 34), "#000000", 0.18);
    // Two straps, at −33 to −23 and 23 to 33, so they lie evenly about the middle. They end at 38,
    // the foot of the body.
    for (const x of [-33, 23]) pen.ink(box(x, -31, 10, 69), gold, 3);
    // The band from −7 to 3 hides the seam where the lid meets the box at −4, and crosses over the
    // straps.
    pen.ink(box(-45, -7, 90, 10), gold, 3);
    pen.ink(disc(0, 2, 12), gold, 4);
    pen.circle(0, 2, 4, "#B9321F");
  };

/** An open casket, from which the player chooses. */
const casket =
  (body: Material): Look =>
  (pen) => {
    // The raised lid stands behind everything else, so it is drawn first: 88 wide at its top edge,
    // 72 where it meets the box.
    pen.ink("M-36,-2 L-44,-42 H44 L36,-2Z", down(...materials[body]), 5);
    pen.path("M-29,-4 L-35,-34 H35 L29,-4Z", down("#FFC85A", "#FFFBE0"));
    // The glow must come after the lid's lining and before the front wall. The wall starts at −2
    // and covers the lower part of the light, so that it seems to rise from inside.
    drawGlow(pen, 0, -8, 44, "#FFFFFF", 0.9);
    // The lower edge steps up from 42 to 35 between the corners, which leaves two feet.
    pen.ink("M-44,-2 H44 V42 H28 L24,35 H-24 L-28,42 H-44Z", down(...materials[body]), 5);
    pen.ink(box(-46, -4, 92, 10), gold, 3);
    pen.ink("M0,4 l12,12 -12,12 -12,-12Z", gold, 3);
  };

/** One or two characters on a disc. */
const sign =
  (words: string, ground: Material): Look =>
  (pen) => {
    // The gold disc has a radius of 46 and the ground laid on it 38, which leaves a rim of 8.
    pen.ink(disc(0, 0, 46), gold, 7);
    // Takes the middle and dark tones and leaves out the lightest.
    pen.circle(0, 0, 38, down(materials[ground][1], materials[ground][2]));
    pen.text(words, 0, -2, { size: 60, serif: true, align: "center", outline: 8, fit: 64 });
  };

/** A prayer slip with the sign of what it wins. */
const lot =
  (...[material, shape]: Thing): Look =>
  (pen) =>
    pen.group({ rotate: 10 }, () => {
      pen.ink("M0,-50 L28,-36 V48 H-28 V-36Z", tone("thatch"), 5);
      // Repeats the slip's pointed top edge down to −24, so the coloured head fits the paper below
      // it exactly.
      pen.ink("M0,-50 L28,-36 V-24 H-28 V-36Z", down(...materials[material]), 4);
      // A size of 54 around y 12 spans −15 to 39, clear of the coloured head and of the foot at
      // 48. A `Thing` may lack a shape as far as its type goes, but the lots below all name one.
      strike(pen, shape!, 0, 12, 54, material);
    });

const helmet = struck("gold", "helmet");
/**
 * The piece and its sign stay the same for each grade; the material alone tells the grades apart.
 */
const anyFragment = (material: Material) => marked(struck(material, "jigsaw-piece"), sign("宝", "dark"));
/**
 * The hours are passed as text because they are painted on the disc as they stand.
 */
const taxOrder = (material: Material, hours: string) => marked(struck(material, "token"), sign(hours, "red"));
/**
 * The gold key sets these apart from the other chests, and the body's material tells one cache
 * from the next.
 */
const cache = (body: Material) => marked(chest(body), struck("gold", "key"));

/**
 * Keys are icon names. In `marked` the first look is the shape and the second its mark. Items that
 * can meet in one choice must differ in shape, material or mark, as goods.test.ts compares their
 * drawings; a new entry that repeats a combination may fail there.
 */
export const goods: Record<string, Look> = {
  // Drawn around 0,0 like the other looks, so it needs no shift.
  item_101003: (pen) => pen.put(0, 0, 1, drawVoucher, -14),
  item_box_wood: chest("wood"),
  item_box_iron: marked(chest("dark"), struck("iron", "anvil")),
  item_box_ore: marked(chest("wood"), struck("iron", "war-pick")),
  item_box_supply: marked(chest("leaf"), struck("iron", "spears")),
  item_box_seal: marked(chest("red"), struck("jade", "seal")),
  item_box_jade: marked(chest("jade"), struck("blue", "rune-stone")),
  item_box_gold: marked(chest("blue"), struck("gold", "token")),
  item_box_red: marked(chest("paper"), sign("签", "red")),
  item_box_banner: marked(chest("iron"), struck("red", "vertical-banner")),
  item_box_horse: marked(chest("leaf"), struck("wood", "horse-head")),
  item_box_horse_gold: marked(chest("red"), struck("white", "horse-head")),
  item_box_general_shield: marked(chest("blue"), struck("iron", "round-shield")),
  item_box_general_sword: marked(chest("dark"), struck("iron", "broadsword")),
  item_box_general_bow: marked(chest("leaf"), struck("gold", "pocket-bow")),
  item_box_general_fan: marked(chest("purple"), struck("white", "handheld-fan")),
  item_box_camp_wei: marked(casket("blue"), sign("魏", "blue")),
  item_box_camp_shu: marked(casket("leaf"), sign("蜀", "leaf")),
  item_box_camp_wu: marked(casket("paper"), sign("吴", "red")),
  item_box_camp_qun: marked(casket("purple"), sign("群", "purple")),
  item_box_phoenix: marked(casket("gold"), helmet),
  item_box_choice: marked(casket("wood"), struck("iron", "metal-bar")),
  item_box_choice_gold: marked(casket("blue"), struck("iron", "helmet")),
  item_box_treasure: marked(casket("jade"), struck("gold", "jeweled-chalice")),
  item_chest_coins: marked(chest("wood"), struck("gold", "coin")),
  item_silk_bag: marked(struck("red", "swap-bag"), struck("gold", "yuanbao")),
  item_pouch_small: marked(struck("paper", "swap-bag"), struck("gold", "coin")),
  item_pouch_big: marked(struck("wood", "swap-bag"), struck("gold", "coins")),

  item_cache_2: cache("paper"),
  item_cache_3: cache("iron"),
  item_cache_4: cache("jade"),
  item_cache_5: cache("dark"),
  item_cache_8: cache("gold"),
  item_relic_2: struck("wood", "broken-pottery"),
  item_relic_3: struck("paper", "jug"),
  item_relic_4: struck("gold", "mirror-mirror"),
  item_relic_5: struck("jade", "lion"),
  item_relic_8: struck("gold", "double-dragon"),

  item_fragment_any: marked(struck("gold", "jigsaw-piece"), struck("iron", "helmet")),
  item_treasure_any_2: anyFragment("wood"),
  item_treasure_any_3: anyFragment("iron"),
  item_treasure_any_4: anyFragment("gold"),
  item_treasure_any_5: anyFragment("jade"),

  item_order_bronze: taxOrder("wood", "2"),
  item_order_silver: taxOrder("iron", "8"),
  item_order_gold: taxOrder("jade", "24"),
  item_tally_bronze: marked(struck("wood", "tally"), sign("下", "dark")),
  item_tally_silver: marked(struck("iron", "tally"), sign("中", "dark")),
  item_tally_gold: marked(struck("gold", "tally"), sign("上", "dark")),
  item_tally_red: marked(struck("iron", "token"), struck("red", "archery-target")),
  item_scroll_blue: marked(struck("paper", "tied-scroll"), sign("功", "red")),
  item_scroll_purple: marked(struck("jade", "book-cover"), sign("功", "red")),
  item_scroll_horse: marked(struck("paper", "scroll-unfurled"), struck("wood", "horse-head")),
  item_letter_war: marked(struck("paper", "envelope"), sign("战", "red")),
  item_invitation: marked(struck("red", "envelope"), sign("访", "jade")),
  item_chip: struck("white", "chess-pawn"),
  item_book_war: struck("paper", "open-book"),
  item_coin_ancient: struck("jade", "coins"),
  item_talent_stone: struck("blue", "rune-stone"),
  item_meteorite: struck("red", "burning-meteor"),

  item_lot_general: lot("red", "vertical-banner"),
  item_lot_horse: lot("wood", "horse-head"),
  item_lot_tactic: lot("blue", "open-book"),
  item_lot_treasure: lot("jade", "locked-chest"),
};
