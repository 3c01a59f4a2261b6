// What only some fighters show: their bullets, their skills, the shots of towers.
import * as f from "./families";
import { AMBER, CREAM, FROST, JADE, LIFE, NIGHT, PEACH, RAGE, SAND, SUN, VENOM, VOLT } from "./families";
import { type Layer, layer, loop, once, placed, type Recipe } from "./recipe";

/** Drawn pointing right, and played with an angle that means so. */
const ANY_TURN = { turn: 0, onMap: true };
/** Drawn pointing right, and played with a skill's angle, which counts from straight up. */
const AIMED = { turn: 90, onMap: true };
/**
 * Names no turn, for the ring and flare of tx_jn_ty_fu_sj, which lie around the origin and have no
 * front.
 */
const ON_MAP = { onMap: true };
/**
 * For what is shown on one fighter. Wide ground effects leave it out, such as tx_jn_ty_huoquan
 * with its ring of fire of radius 96.
 */
const FITS = { fits: true };

/**
 * A loop, because a recipe can't know how long its flight lasts: FlyWeapon works that out from
 * distance and speed. Layers are drawn for a flight to the right, and the node's angle turns them.
 */
const bullet = (...layers: Layer[]) => loop(0.25, layers);
/**
 * The trail follows `s` all the way down, but the arrow stops shrinking at 0.8 so that it stays
 * visible. With 0.6 the trail lies at x -21.6 and the arrow is 0.8; with 2 they are -72 and 2.
 */
const arrow = (tint: number, s: number, ...more: Layer[]) =>
  bullet(f.trail(tint, s), ...more, layer("arrow", { s: Math.max(0.8, s) }));
/**
 * The flame is drawn upright, so a turn of 90 lays its tip to the left, behind a shot that flies
 * right. It ends at the scale it began with, which lets the short loop close. No pose sets x, so a
 * caller may add one to the layer, as tx_jn_ty_jian_huo does.
 */
const fireball = (s: number) => layer("flame", { r: 90 }, { s }, { sx: s * 0.9, sy: s * 1.25 }, { s });
/**
 * Has no poses, so the glow keeps its size through the round. It sits 10 ahead of the origin,
 * towards the head of the shot.
 */
const halo = (tint: number, s: number) => layer("glow", { tint, s, x: 10 });

/**
 * In tx_jn_ty_huofeng the two flames at y 26 and -26 are wings that mirror each other across the
 * line of flight. For side 1 the turns are 55, 25 and 70; for side -1 the formula gives 125, 155
 * and 110, which is 180 less each of them. The knives of tx_jn_ty_feiji start 180 degrees apart
 * and share one spin, so they stay opposite.
 */
const bullets = {
  tx_jn_ty_jian: arrow(CREAM, 0.6),
  tx_jn_ty_jian_pro: arrow(AMBER, 1.3, halo(AMBER, 0.7)),
  tx_jn_ty_jian_huo: arrow(RAGE, 1.1, { ...fireball(0.36), x: 12 }),
  tx_jn_ty_jian_bing: bullet(f.trail(FROST, 1.6), halo(FROST, 0.9), layer("shard", { s: 1.5 })),
  tx_jn_ty_jian_tao: arrow(PEACH, 1.3, layer("leaves", { tint: PEACH, x: -30, s: 0.6, spin: 400 })),
  tx_jn_ty_chuanyun: arrow(FROST, 2, layer("arc", { tint: CREAM, x: 34, s: 0.7, a: 0.8 })),
  tx_jn_ty_paota_zd: bullet(f.trail(AMBER, 0.9), layer("shell", {})),
  tx_jn_zd_fu: bullet(f.trail(JADE, 0.8), layer("charm", {}, { r: 14 }, { r: -14 }, { r: 0 })),
  tx_jn_zd_dao: bullet(f.trail(FROST, 0.7), layer("knife", { spin: -900 })),
  tx_jn_zd_bing: bullet(f.trail(FROST, 0.9), layer("shard", {})),
  tx_jn_zd_huo: bullet(f.trail(RAGE, 1.1), fireball(0.42)),
  tx_jn_zd_hua: bullet(f.trail(PEACH, 0.8), layer("leaves", { tint: PEACH, s: 0.5, spin: 500 })),
  tx_jn_zd_an: bullet(
    f.trail(VOLT, 1),
    halo(0x7a3be0, 0.6),
    layer("spark", { tint: VENOM, s: 0.3, x: 8, spin: 600 }),
  ),
  tx_jn_zd_hudie: bullet(
    f.trail(PEACH, 0.9),
    layer("butterfly", { sx: 0.55 }, { sy: 0.55 }, { sy: 0.2 }, { sy: 0.5 }),
  ),
  tx_jn_ty_feiji: bullet(
    f.trail(AMBER, 1.4),
    ...[0, 180].map((r) => layer("knife", { r, s: 1.6, spin: -1100 })),
  ),
  tx_jn_ty_feishan: bullet(f.trail(PEACH, 1.3), layer("fan", { s: 0.7, spin: -900 })),
  tx_jn_ty_feidao: bullet(
    f.trail(JADE, 2),
    layer("arc", { tint: 0x4fe0a0, s: 1.35 }),
    layer("arc", { tint: CREAM, x: 12, sx: 0.9, sy: 1.15 }),
  ),
  tx_jn_ty_huofeng: bullet(
    f.trail(RAGE, 2),
    ...[1, -1].map((side) =>
      layer(
        "flame",
        { x: -16, y: 26 * side, s: 0.55 },
        { r: 55 * side + 90 - 90 * side },
        { r: 25 * side + 90 - 90 * side },
        { r: 70 * side + 90 - 90 * side },
      ),
    ),
    fireball(0.7),
  ),
};

/**
 * Sparks with a direction take ANY_TURN, and some are shifted along x to sit off the centre of the
 * hit. `ringOfFire` staggers its flames for loops, with `late` up to 1.11 for four of them;
 * tx_jn_huo_manyan plays once, so it sets them all to 0 and they burn together.
 */
const hits = {
  tx_jn_ty_jian_sj: once(0.18, placed(f.hit(CREAM), { x: 8, s: 0.8 }), ANY_TURN),
  tx_jn_ty_jian_pro_sj: once(0.25, f.heavyHit(AMBER), ANY_TURN),
  tx_jn_ty_paota_sj: once(0.25, f.heavyHit(), ANY_TURN),
  tx_jn_ty_tuci_sj: once(0.22, placed(f.hit(FROST), { x: 12, s: 1.3 }), ANY_TURN),
  tx_jn_bz_hb_sj: once(0.2, f.hit(SUN), ANY_TURN),
  tx_jn_ty_dao_sj: once(0.25, placed(f.cut(AMBER, 0), { s: 0.55 }), ANY_TURN),
  tx_jn_ty_dao_jianshe: once(0.35, [f.wave(FROST, 2), ...f.whirl(FROST, 0.9)]),
  tx_jn_ty_fu_sj: once(
    0.3,
    [layer("ring", { tint: JADE }, { s: 0.2 }, { s: 0.55 }, { s: 0.75, a: 0.5 }), ...f.flare(JADE)],
    ON_MAP,
  ),
  tx_jn_ty_hua_sj: once(0.45, f.sprinkle("leaves", PEACH), ANY_TURN),
  tx_jn_ty_an_sj: once(0.3, f.hit(VENOM), ANY_TURN),
  tx_jn_ty_lei_sj: once(0.25, placed(f.hit(VOLT), { s: 1.4 }), ANY_TURN),
  tx_jn_huo_manyan: once(
    0.9,
    [f.pool(RAGE, 1.8), ...f.ringOfFire(44, 4).map((one) => ({ ...one, late: 0 }))],
    FITS,
  ),
};

/**
 * The tx_jn_lx_ recipes are lines and must fill 100 pixels along x, since LineEffect divides the
 * distance by 100 to get scaleX: fighters 250 apart stretch them 2.5 times. Changing their length
 * here would make them miss the fighters.
 */
const towers = {
  tx_jn_ta_gong_sf: once(0.15, placed(f.flare(CREAM), { s: 0.6 })),
  tx_jn_ta_bing_sf: once(0.3, f.sprinkle("stars", FROST)),
  tx_jn_ta_huo_sf: once(0.3, [...f.flare(RAGE), f.flame(0, -16, 0.5)]),
  tx_jn_ta_lei_sf: once(0.25, f.flare(VOLT)),
  tx_jn_ta_fu_sf: once(0.3, f.flare(JADE)),
  // On the barrel, which points down.
  tx_jn_ty_paota_sf: once(0.3, [
    layer("puff", { tint: SAND }, { y: -22, s: 0.1, a: 0 }, { y: -42, s: 0.4 }, { y: -58, s: 0.56, a: 0.6 }),
    layer("flame", { r: 180 }, { y: -26, s: 0.26 }, { y: -44, sx: 0.42, sy: 0.6 }, { y: -50, s: 0.1, a: 0 }),
  ]),
  tx_jn_ta_huo_sj: once(0.5, placed(f.explosion(), { s: 0.42 })),
  tx_jn_lx_lei: once(0.25, f.lightning(VOLT)),
  tx_jn_lx_huo: once(0.35, [
    ...f.beam(RAGE),
    layer("beam", { tint: AMBER }, { sy: 0.3 }, { sy: 0.6 }, { sy: 0.3 }),
  ]),
};

/**
 * The first four differ in tint alone. `casting` doesn't return to its start, as its seal grows
 * from 0.9 to 1.85, so the loop tx_jn_ty_xuli marks each layer as drifting, like the other layers
 * in loops that end away from where they began.
 */
const casts = {
  tx_jn_ty_shifa1: once(0.55, f.casting(AMBER)),
  tx_jn_ty_shifa2: once(0.55, f.casting(0xff8a5a)),
  tx_jn_ty_shifa3: once(0.55, f.casting(JADE)),
  tx_jn_ty_shifa5: once(0.55, f.casting(0x7cc6ff)),
  tx_jn_ty_xuli: loop(
    0.5,
    f.casting(AMBER).map((one) => ({ ...one, drifts: true })),
  ),
};

/**
 * A front that widens as it runs right from x 30 to 160, growing faster in height than in width.
 * Its middle pose stands at x 80, where tx_jn_ty_dunji puts its hit. The three of tx_jn_ty_nuhou
 * need different `late` values, or they would run as one.
 */
const shout = (tint: number, late: number) =>
  layer(
    "arc",
    { tint, late },
    { x: 30, s: 0.6 },
    { x: 80, sx: 1.1, sy: 1.4 },
    { x: 160, sx: 1.5, sy: 2.3, a: 0.7 },
  );
/**
 * The hit starts a little after the cut, so that it reads as its result. The tint reaches the
 * first streak and one spark; the second streak, the ring and the other spark stay cream.
 */
const chop = (tint: number) => [...f.cut(tint, -65), ...placed(f.heavyHit(tint), { s: 1.2, late: 0.15 })];

/**
 * AIMED and ANY_TURN are 90 degrees apart, so the choice must match the angle that the caller
 * plays with: tx_jn_ty_tuci and tx_jn_ty_tuci_dan both show a thrust, yet take different ones.
 * Blows around the origin, such as tx_jn_ty_zhendi, take neither. The cuts of tx_jn_ty_shizi, at
 * -45 and -135, cross at a right angle.
 */
const blows = {
  tx_jn_ty_shayun: once(0.8, [...f.landingDust(), ...f.whirl(0xf09a2a), f.wave(SUN, 2.6)]),
  tx_jn_ty_dunji: once(0.4, [shout(AMBER, 0), ...placed(f.heavyHit(), { x: 80, s: 1.3, late: 0.15 })], AIMED),
  tx_jn_ty_hengsao: once(0.45, placed(f.slash(0x5fb2ff), { s: 1.7 }), AIMED),
  tx_jn_ty_nuhou: once(0.7, [shout(RAGE, 0), shout(AMBER, 0.18), shout(CREAM, 0.36)], AIMED),
  tx_jn_ty_zhendi: once(0.9, f.quake(AMBER)),
  tx_jn_ty_pikan: once(0.45, chop(AMBER)),
  tx_jn_ty_pikan_xue: once(0.45, chop(0xff3b30)),
  tx_jn_ty_shizi: once(0.45, [...f.cut(VENOM, -45), ...f.cut(VENOM, -135, 0.25)]),
  tx_jn_ty_lianzhan: once(0.25, [...f.cut(NIGHT, -50), ...f.cut(FROST, 40, 0.3)], ANY_TURN),
  tx_jn_ty_xuanfeng: once(0.6, [f.wave(JADE, 3), ...f.whirl(JADE, 2.1), ...f.whirl(CREAM, 1.6)]),
  tx_jn_ty_tuci: once(0.18, f.thrust(AMBER), AIMED),
  tx_jn_ty_tuci_dan: once(0.3, placed(f.thrust(FROST), { s: 1.2 }), ANY_TURN),
  tx_jn_bz_hb_kan: once(0.4, f.slash(RAGE), AIMED),
  tx_jn_ty_qinglong: once(0.25, f.slash(0x4fe0a0), AIMED),
  tx_jn_pkz_dao: once(
    0.5,
    [
      layer(
        "bolt",
        { tint: SUN },
        { x: 20, s: 0.6 },
        { x: 80, sx: 1.7, sy: 1.8 },
        { x: 120, sx: 1.8, sy: -1.4 },
      ),
      ...placed(f.slash(SUN), { s: 1.4 }),
    ],
    AIMED,
  ),
  tx_jn_ty_shan_huo: once(
    0.6,
    [-36, 36, -18, 18, 0].map((angle) => {
      // The point `far` pixels from the origin along this flame's direction. Dividing by 57.3
      // turns degrees into radians: at 36 degrees and 130 pixels it gives about x 105, y 76.
      const at = (far: number) => ({ x: far * Math.cos(angle / 57.3), y: far * Math.sin(angle / 57.3) });
      // The flame is drawn upright, so -90 points it right before the fan's angle is added; the
      // one at 36 gets -54. All five share the distances 16, 72 and 130, which keeps the front of
      // the fan round.
      return layer(
        "flame",
        { r: angle - 90 },
        { ...at(16), s: 0.25 },
        { ...at(72), s: 0.72 },
        { ...at(130), s: 0.85 },
      );
    }),
    AIMED,
  ),
  // Played 45 pixels behind the runner.
  tx_jn_ty_chongfeng: loop(
    0.2,
    [
      layer(
        "streak",
        { under: true, tint: FROST, x: -20 },
        { sx: 1.3, sy: 3.4 },
        { sx: 1.7, sy: 4.6 },
        { sx: 1.4, sy: 3.6 },
      ),
      layer("arc", { tint: CREAM, x: 72 }, { s: 1 }, { s: 1.2 }, { s: 1.1 }),
    ],
    ANY_TURN,
  ),
};

/**
 * In tx_jn_ty_jian_jm an arrow's turn must agree with its path. The outermost, place 2, goes from
 * 10, 16 to 250, 68, a slope of about 12 degrees, and is turned by 2 * 6 = 12. Midway the outer
 * arrows lag, at x 84 against 100 for the middle one, so the volley flies as a wedge. Changing the
 * spread in y means changing the 6 as well.
 */
const volleys = {
  tx_jn_ty_jian_jm: once(
    0.45,
    [-2, -1, 0, 1, 2].map((place) =>
      layer(
        "arrow",
        { s: 1.15, r: place * 6 },
        { x: 10, y: place * 8 },
        { x: 100 - 8 * Math.abs(place), y: place * 18 },
        { x: 250, y: place * 34 },
      ),
    ),
    AIMED,
  ),
  tx_jn_ty_yunshi_bao: once(0.7, [f.wave(AMBER, 3.4), ...placed(f.explosion(), { s: 1.5 })]),
  tx_jn_ty_jianyu_di: once(1.2, [f.circle(RAGE, 2.1)]),
  tx_jn_ty_jianyu: once(1, f.arrowRain()),
  tx_jn_ty_jianyu_di_du: once(2.4, [
    f.circle(VENOM, 2.1),
    layer("bubbles", { tint: VENOM, late: 0.2 }, { y: -20 }, { s: 1.7 }, { y: 30, s: 1.9 }),
  ]),
  tx_jn_ty_jianyu_du: once(1, f.arrowRain(VENOM)),
};

/**
 * Some recipes lean on the order of lists. tx_jn_ty_haoling keeps the first two layers of
 * `entrance`, its rays and seal, and leaves out the pillar. tx_jn_ty_jianzhen pairs each x with a
 * y by index, so both lists need the same length. In tx_jn_ty_qixingzhen the spin of 50 must
 * follow the spread, or the circle's own -30 would win. The bolts of tx_jn_ty_tianlei stand
 * upright at y 60 and 170, each 125 long, so they overlap by 15 and look like one.
 */
const spells = {
  tx_jn_ty_tiebi: loop(1.2, [
    ...f.aura(FROST, "seal"),
    layer("dome", { tint: 0xcfe0ea, spin: 40 }, { s: 1.2 }, { s: 1.28 }, { s: 1.22 }),
  ]),
  tx_jn_ty_jinguang: once(1, [f.wave(SUN, 5), ...placed(f.entrance(SUN), { s: 1.15 })]),
  tx_jn_ty_huguang: once(0.9, f.heal(SUN), FITS),
  tx_jn_ty_haoling: once(
    0.8,
    [
      ...f.entrance(RAGE).slice(0, 2),
      layer("chevrons", { tint: SUN, s: 1.4 }, { y: -30 }, { y: 0 }, { y: 60 }),
    ],
    FITS,
  ),
  tx_jn_ty_huoquan: loop(0.5, [f.pool(RAGE, 2.8), ...f.ringOfFire(96, 9)]),
  tx_jn_ty_huohai: loop(0.5, [
    f.pool(RAGE, 2.7),
    f.circle(AMBER, 2.1),
    ...f.ringOfFire(80, 7),
    ...f.ringOfFire(30, 2),
  ]),
  tx_jn_ty_zhou: loop(
    1,
    [...f.aura(VENOM, "seal"), layer("charm", { y: 26, r: 80 }, { s: 1.1 }, { s: 1.2, r: 96 }, { s: 1.1 })],
    FITS,
  ),
  tx_jn_ty_jianzhen: once(1, [
    f.circle(FROST, 2.1),
    ...[-62, 58, -22, 26, 0].map((x, index) =>
      f.falling("knife", x, [0, -8, -44, 16, -18][index], index * 0.11, 1.7),
    ),
  ]),
  tx_jn_ty_bingzhui: once(0.6, [
    f.wave(FROST, 2),
    ...[-30, 32, 0].map((x, index) => f.falling("shard", x, -14, index * 0.14, index === 2 ? 2.2 : 1.4)),
    ...placed(f.sprinkle("stars", FROST), { s: 1.7, late: 0.4 }),
  ]),
  tx_jn_ty_qixingzhen: loop(2, [
    f.pool(NIGHT, 3.2),
    f.circle(FROST, 2.6),
    { ...f.circle(SUN, 1.4), spin: 50 },
    ...[0, 0.5].map((late) =>
      layer(
        "stars",
        { tint: CREAM, drifts: true, late, r: late * 200, s: 1.9 },
        { y: -20 },
        { y: 0 },
        { y: 50 },
      ),
    ),
  ]),
  tx_jn_buff_qxd: loop(0.7, [
    layer("glow", { tint: SUN, y: 6 }, { s: 0.55 }, { s: 0.7 }, { s: 0.6 }),
    layer("lamp", { s: 0.38 }, { y: 0 }, { y: 3 }, { y: 1 }),
  ]),
  tx_jn_ty_meihuo: once(
    1,
    [
      f.wave(PEACH, 2),
      layer("leaves", { tint: PEACH, spin: -240 }, { s: 0.8 }, { s: 1.4 }, { s: 1.7 }),
      ...[-30, 32].map((x, index) =>
        layer("heart", { x, late: index * 0.2 }, { y: 10, s: 0.1 }, { y: 40, s: 0.34 }, { y: 76, s: 0.4 }),
      ),
    ],
    FITS,
  ),
  tx_jn_ty_tianlei: once(0.35, [
    f.wave(VOLT, 2),
    ...[60, 170].flatMap((y) => f.bolt(VOLT, { y, r: 90, sx: 1.25 })),
    ...f.heavyHit(VOLT),
  ]),
  tx_jn_lx_shengming: loop(0.8, f.beam(LIFE)),
  tx_jn_lx_xiqu: once(0.55, f.beam(0xff4a6a)),
  tx_jn_lx_youlei: once(0.4, f.lightning(0x8a4bf0)),
  tx_jn_lx_suolian: loop(0.6, [
    layer("beam", { tint: VENOM, a: 0.7 }, { sy: 0.8 }, { sy: 1.1 }, { sy: 0.8 }),
    ...[-1, 1].map((side) => layer("chain", { x: 25 * side, sx: 0.5, sy: 0.9 })),
  ]),
};

/** Effects of some fighters only, by name. */
export const fighterEffects: Record<string, Recipe> = {
  ...bullets,
  ...hits,
  ...towers,
  ...casts,
  ...blows,
  ...volleys,
  ...spells,
};
