/** The weapons, armours and charms that the forge makes, each with a shape of its own. */
import lantern from "virtual:icon/asian-lantern";
import breastplate from "virtual:icon/breastplate";
import capeArmour from "virtual:icon/cape-armor";
import chestArmour from "virtual:icon/chest-armor";
import featherNecklace from "virtual:icon/feather-necklace";
import kimono from "virtual:icon/kimono";
import layeredArmour from "virtual:icon/layered-armor";
import leatherArmour from "virtual:icon/leather-armor";
import leatherVest from "virtual:icon/leather-vest";
import mailShirt from "virtual:icon/mail-shirt";
import sabre from "virtual:icon/sparkling-sabre";
import wingCloak from "virtual:icon/wing-cloak";
import { picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { type Look, struck } from "../../thing/Look";
import { featherFan, inlaid, plate, roundFan, slips, tassel, thumbRing, towerShield } from "./drawn";

/** Three of each kind. */
const looks: Record<string, Look[]> = {
  shield_weapon: [
    struck("iron", "round-shield"),
    struck("jade", "turtle-shell"),
    inlaid(towerShield, struck("gold", "tiger-head")),
  ],
  shield_armour: [
    struck("iron", "lamellar"),
    struck("gold", breastplate),
    inlaid(struck("red", chestArmour), struck("gold", "oni"), 0.45),
  ],
  shield_charm: [
    struck("dark", "token"),
    struck("gold", "tally"),
    inlaid(plate("bronze"), struck("jade", "lion")),
  ],
  sword_weapon: [struck("blue", "relic-blade"), struck("gold", sabre), struck("iron", "crossed-swords")],
  sword_armour: [struck("blue", "scale-mail"), struck("iron", mailShirt), struck("white", layeredArmour)],
  sword_charm: [struck("jade", "pendant"), struck("jade", "seal"), tassel],
  bow_weapon: [struck("wood", "pocket-bow"), struck("iron", "bow-arrow"), struck("gold", "high-shot")],
  bow_armour: [struck("wood", leatherVest), struck("leaf", capeArmour), struck("paper", leatherArmour)],
  bow_charm: [struck("wood", "quiver"), thumbRing, struck("gold", featherNecklace)],
  fan_weapon: [featherFan, struck("paper", "handheld-fan"), roundFan],
  fan_armour: [struck("white", wingCloak), struck("blue", "robe"), struck("purple", kimono)],
  fan_charm: [slips, struck("gold", lantern), inlaid(plate("jade"), struck("paper", "yin-yang"))],
};

/**
 * A name becomes a picture through its last digit and whatever stands between it and the prefix:
 * magical_bow_weapon_2 gives the kind bow_weapon and the number 2, hence entry 1 of that list, the
 * iron bow-arrow. Looks are drawn around their own origin, which is put at 72,72, the middle of
 * the picture. At the scale of 1.33 a look reaches the edge about 54 units from its origin.
 */
export const pictures: PictureRule[] = [
  {
    match: /magical_(\w+)_(\d)$/,
    // The first element is the whole match and is skipped. Both groups are required by the
    // pattern, so they exist whenever it matches, which is what the assertion on the kind relies
    // on.
    draw(_, [, kind, number]) {
      // Numbers in names count from 1, entries from 0. An unknown kind, or a number such as 0 or 4
      // outside the three entries, yields undefined and falls back to the iron anvil instead of
      // failing.
      const look = looks[kind!]?.[Number(number) - 1] ?? struck("iron", "anvil");
      // Large enough for the head of the comparison.
      return picture(144, 144, (pen) => pen.put(72, 72, 1.33, look), { bleed: [6, 6, 6, 6] });
    },
  },
];
