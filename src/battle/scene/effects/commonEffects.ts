// What every fight shows: blows, healing, entrances, smoke and fire, and the statuses.
import * as f from "./families";
import { AMBER, CREAM, FROST, JADE, NIGHT, RAGE, SAND, SOOT, SUN, VENOM } from "./families";
import { type Layer, layer, loop, once, placed, type Recipe, type SpriteName } from "./recipe";

/**
 * For blows drawn off-centre or pointing right, such as the spark that stands 10 to the right of
 * the origin. The drawing needs the angle it is played with, and a turn of 0 adds nothing to that
 * angle.
 */
const ANY_TURN = { turn: 0, onMap: true };
/**
 * Names no turn, unlike ANY_TURN. It goes with drawings that have an upright of their own, such as
 * the flame that climbs from y -6 to 22.
 */
const ON_MAP = { onMap: true };
/**
 * For what is shown on a fighter; `status` below passes it for each of its loops. The healing
 * recipes tx_jn_ty_jiaxue_bz and tx_jn_ty_jiaxue_wj have the same layers and time and differ in
 * this flag alone.
 */
const FITS = { fits: true };

/**
 * Tints of the entrances, by the digit that ends their name: 4 becomes tx_jn_dengchang_04. The
 * zero before the digit is fixed text, so a key of 10 would give 010. A grade added here also
 * joins COMMON_EFFECTS, which is read from the keys of the finished table.
 */
const GRADES = { 4: 0xbe96ff, 5: 0xffb05a, 6: 0xff9cc8, 7: SUN, 8: 0xff6b55, 9: 0x8ceff5 };

/** Effects that any fighter may show, by name. */
export const commonEffects: Record<string, Recipe> = {
  tx_jn_ty_sj_01: once(0.2, placed(f.hit(), { x: 10 }), ANY_TURN),
  tx_jn_ty_sj_02: once(0.2, placed(f.hit(0xff8a45), { x: 14, s: 0.9 }), ANY_TURN),
  tx_jn_ty_zhong_sj: once(0.3, placed(f.heavyHit(), { x: 12 }), ANY_TURN),
  tx_jn_ty_huo_sj: once(
    0.35,
    [layer("flame", {}, { y: -6, s: 0.25 }, { y: 6, s: 0.5 }, { y: 22, s: 0.3 }), ...f.flare(RAGE)],
    ON_MAP,
  ),
  tx_jn_ty_bing_sj: once(0.35, f.sprinkle("stars", FROST), ANY_TURN),
  tx_jn_ty_bao: once(0.6, f.explosion()),
  tx_jn_ty_luodi_yan: once(0.45, f.landingDust()),
  tx_jn_ty_yidong_yan: loop(
    0.6,
    [-1, 1].map((side) =>
      layer(
        "puff",
        { under: true, tint: SAND, drifts: true, late: side / 4 + 0.25 },
        { x: 28 * side, y: -34, s: 0.16 },
        { x: 42 * side, y: -38, s: 0.3 },
        { x: 52 * side, y: -36, s: 0.38, a: 0.5 },
      ),
    ),
  ),
  tx_jn_ty_zhenwang: once(1.2, [
    f.wave(CREAM, 2),
    layer("stars", { tint: AMBER }, { s: 0.8 }, { y: 24, s: 1.2 }, { y: 80, s: 1.3, r: 30 }),
  ]),
  tx_jn_ty_shifa4_wj: once(0.2, f.flare(SUN), ON_MAP),
  tx_jn_ty_jiaxue_bz: once(0.7, f.heal(), FITS),
  tx_jn_ty_jiaxue_wj: once(0.7, f.heal()),
  tx_jn_ty_jiaxue_jz: once(0.7, placed(f.heal(), { y: 10, s: 0.8 }), FITS),
  tx_jn_buff_jinghua: once(
    0.6,
    [
      layer("ring", { tint: FROST, flat: 0.34 }, { y: -36, s: 1.2 }, { y: -4, s: 1.35 }, { y: 52, s: 0.9 }),
      layer("glow", { under: true, tint: FROST }, { s: 1.1 }, { s: 1.7 }, { s: 1.4, a: 0.4 }),
      layer("stars", { tint: CREAM }, { y: -16, s: 0.8 }, { y: 6, s: 1.35 }, { y: 30, s: 1.3 }),
    ],
    FITS,
  ),
  tx_jn_ty_po_yan: once(3.2, [f.smoke(SOOT), f.smoke(0xa9a59c, 0.2), f.smoke(SOOT, 0.45)], FITS),
  tx_jn_jz_sj_yan_01: once(0.5, placed([f.smoke(SAND)], { x: 30, y: -30 }), ANY_TURN),
  tx_jn_jz_sj_yan_02: once(0.45, placed([f.smoke(SAND)], { y: -6, s: 0.7 }), ON_MAP),
  tx_jn_ty_fenghuo: loop(
    0.6,
    [...placed([f.smoke(SOOT)], { x: 8, y: 36, s: 0.8 }), f.flame(13, 0, 0.44), f.flame(-17, -20, 0.32, 0.5)],
    FITS,
  ),
  tx_sprinkle_coin: once(0.6, [
    layer("coins", {}, { y: 20, s: 0.6 }, { y: 56, s: 1.2 }, { y: -30, s: 1.5, r: -16 }),
    layer("stars", { tint: CREAM }, { y: 20, s: 0.5 }, { y: 40, s: 1.3 }, { y: 40, s: 1.4, a: 0 }),
  ]),
  ...Object.fromEntries(
    Object.entries(GRADES).map(([grade, tint]) => [`tx_jn_dengchang_0${grade}`, once(0.9, f.entrance(tint))]),
  ),
};

/**
 * For statuses that repeat until they are ended; `seconds` is one round, not the whole stay. What
 * plays once, what holds its last look and the beam of tx_jn_lx_lianjie are written out below
 * instead, because they need other settings.
 */
const status = (seconds: number, layers: Layer[]) => loop(seconds, layers, FITS);
/**
 * The sprite swells from 0.3 to 0.32 and is back at 0.3 when the round ends, so the repeat shows
 * no jump in size. Keep the first and last scale equal when changing it.
 */
const badge = (sprite: SpriteName) =>
  status(0.9, [layer(sprite, {}, { s: 0.3 }, { y: 4, s: 0.32 }, { y: 1, s: 0.3 })]);
/**
 * Returns one layer rather than a list, so that a status can show it alone or over others, as
 * tx_jn_buff_wudi does over its rays. The last scale, 1.16, stays close to the first, 1.14, to
 * keep the repeat smooth.
 */
const dome = (tint: number) =>
  layer("dome", { tint, y: 4 }, { s: 1.14, a: 0.85 }, { s: 1.22 }, { s: 1.16, a: 0.75 });
/**
 * Half an orbit, seen from the front: the star goes from x -36 to 34, and is lowest and largest
 * midway, at y 44 and 0.32, where it would be nearest. Its heights lie around the flat ring that
 * tx_jn_ty_xuanyun puts at y 54. The two stars there differ only in `late`; with equal values they
 * would cover each other.
 */
const circlingStar = (late: number) =>
  layer(
    "star",
    { late },
    { x: -36, y: 56, s: 0.24 },
    { x: 4, y: 44, s: 0.32, r: -24 },
    { x: 34, y: 60, s: 0.22, r: -48 },
  );

/** The effects of statuses, by name. */
export const buffEffects: Record<string, Recipe> = {
  tx_jn_ty_hd: status(1.6, [dome(0xffd24a)]),
  tx_jn_ty_hd_kai: once(
    0.35,
    [layer("ring", { tint: SUN }, { s: 1.8, a: 0.2 }, { s: 1.3, a: 0.6 }, { s: 1.2, a: 0.2 })],
    FITS,
  ),
  tx_jn_buff_wudi: status(0.8, [layer("rays", { under: true, tint: SUN, s: 1.55, spin: -40 }), dome(CREAM)]),
  tx_jn_ty_bing: {
    seconds: 0.15,
    lasts: "hold",
    fits: true,
    layers: [
      layer("ice", {}, { y: -22, sy: 0.5 }, { y: 4, s: 1.08 }),
      layer("stars", { tint: CREAM, spin: 20 }, { a: 0 }, { y: 10, s: 0.95 }),
    ],
  },
  tx_jn_ty_xuanyun: status(0.9, [
    layer("ring", { tint: SUN, y: 54, flat: 0.3, s: 0.85 }),
    circlingStar(0),
    circlingStar(0.5),
  ]),
  tx_jn_ty_debuff_huo: status(0.5, [
    layer("glow", { under: true, tint: RAGE }, { s: 1.5 }, { s: 1.7 }, { s: 1.55 }),
    f.flame(-34, -42, 0.5),
    f.flame(34, -42, 0.46, 0.5),
  ]),
  tx_jn_ty_debuff_du: status(1.2, [
    layer("glow", { tint: 0x9a4be0, y: -10 }, { s: 1.1, a: 0.35 }, { s: 1.2, a: 0.6 }, { s: 1.1, a: 0.35 }),
    layer("bubbles", { tint: VENOM, drifts: true }, { y: -16, s: 0.8 }, { y: 6, s: 1.1 }, { y: 30, s: 1.15 }),
  ]),
  tx_jn_ty_atk_buff: status(0.9, f.attribute(0xff8a45, 1)),
  tx_jn_ty_atk_debuff: status(0.9, f.attribute(NIGHT, -1)),
  tx_jn_ty_gong_buff: status(0.6, f.attribute(SUN, 1)),
  tx_jn_ty_gong_debuff: status(1.2, f.attribute(VENOM, -1)),
  tx_jn_ty_su_buff: status(0.6, f.attribute(JADE, 1)),
  tx_jn_ty_su_debuff: status(1.2, f.attribute(FROST, -1)),
  tx_jn_buff_jianshang: badge("badge_guard"),
  tx_jn_buff_chaofeng: badge("badge_taunt"),
  tx_jn_buff_chenmo: badge("badge_silence"),
  tx_jn_buff_meihuo: badge("badge_charm"),
  tx_jn_buff_shufu: status(
    0.8,
    [18, -18].map((r) => layer("chain", { y: -24, r }, { s: 1 }, { s: 0.94 }, { s: 1 })),
  ),
  tx_jn_buff_sha: status(1.4, f.aura(AMBER, "swirl")),
  tx_jn_buff_feng: status(1.4, f.aura(FROST, "swirl")),
  tx_jn_buff_xue: status(1.4, f.aura(RAGE, "rays")),
  tx_jn_lx_lianjie: loop(1.2, [
    layer("beam", { tint: SUN }, { sy: 0.3, a: 0.6 }, { sy: 0.6 }, { sy: 0.4, a: 0.7 }),
  ]),
  tx_jn_ty_fanji: once(0.25, f.thrust(AMBER), ANY_TURN),
};
