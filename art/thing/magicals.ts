/** The weapons, armours and charms that the forge makes. */
import { numbered } from "./numbered";

/**
 * With one digit the names end in a bare number: the first shield weapon is
 * `magical_shield_weapon_1` and the third `magical_shield_weapon_3`, where the default of two
 * digits would give `_01` and `_03`. The place in a row is the number, so new entries belong at
 * the end. A pair may occur under several names, such as the jade pendant for sword and fan, and
 * those then look the same.
 */
export const magicals = numbered(
  {
    magical_shield_weapon_: [
      ["iron", "round-shield"],
      ["jade", "turtle-shell"],
      ["gold", "tiger-head"],
    ],
    magical_shield_armour_: [
      ["iron", "lamellar"],
      ["gold", "lamellar"],
      ["wood", "lamellar"],
    ],
    magical_shield_charm_: [
      ["dark", "token"],
      ["gold", "tally"],
      ["wood", "pendant"],
    ],
    magical_sword_weapon_: [
      ["blue", "relic-blade"],
      ["gold", "broadsword"],
      ["iron", "crossed-swords"],
    ],
    magical_sword_armour_: [
      ["iron", "scale-mail"],
      ["dark", "lamellar"],
      ["iron", "lamellar"],
    ],
    magical_sword_charm_: [
      ["jade", "pendant"],
      ["jade", "seal"],
      ["red", "gem-pendant"],
    ],
    magical_bow_weapon_: [
      ["wood", "pocket-bow"],
      ["iron", "bow-arrow"],
      ["gold", "high-shot"],
    ],
    magical_bow_armour_: [
      ["wood", "scale-mail"],
      ["leaf", "lamellar"],
      ["paper", "robe"],
    ],
    magical_bow_charm_: [
      ["wood", "quiver"],
      ["jade", "gem-pendant"],
      ["gold", "feather"],
    ],
    magical_fan_weapon_: [
      ["paper", "handheld-fan"],
      ["purple", "handheld-fan"],
      ["paper", "feather"],
    ],
    magical_fan_armour_: [
      ["blue", "robe"],
      ["purple", "robe"],
      ["paper", "robe"],
    ],
    magical_fan_charm_: [
      ["jade", "pendant"],
      ["gold", "yin-yang"],
      ["purple", "gem-pendant"],
    ],
  },
  1,
);
