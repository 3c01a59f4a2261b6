/** The stalls of the shops, and the paintings of all that is paid for. */
import { byName, type PictureRule } from "../../PictureRule";
import { tone } from "../../scene/shapes";
import { giltGround, headline, rungMedal } from "../ornaments";
import { doorOf, headOf } from "./Offer";
import { doors, offers } from "./offers";
import {
  adGift,
  discountTag,
  lightCone,
  niche,
  prizeBand,
  productTile,
  tabCaption,
  themeButton,
} from "./pieces";
import { cabinet, paving, stalls } from "./stall";

/**
 * The rule for these captions has no capturing group, so it looks them up by the whole match; each
 * name its pattern admits (recharge 01 and 02, value 03 and 04) needs a row here.
 */
const TABS: Record<string, string> = {
  text_recharge_01: "累计充值",
  text_recharge_02: "累充天数",
  text_value_03: "每日礼包",
  text_value_04: "每周礼包",
};

/** The names of the growth gifts, from "text_gift_01". */
const GROWTH = ["锻造成长", "角色成长", "守卫剑阁", "冒险礼包"];

const pieces = {
  cabinet,
  niche,
  paving,
  prize_month: prizeBand(3, 60),
  prize_forever: prizeBand(5, 46),
  gilt: giltGround(212, 108, 1),
  medal: rungMedal(100, tone("red"), tone("gold")),
};

/**
 * The captured part of a path is the key into offers or doors. The names of the offers go into the
 * pattern unescaped, so a new key must hold no character that is special to a regular expression.
 */
export const pictures: PictureRule[] = [
  byName({ ...pieces, ...stalls }),
  { match: new RegExp(`/(${Object.keys(offers).join("|")})$`), draw: (_, [, name]) => headOf(offers[name]) },
  { match: /btn_activities_(\w+)$/, draw: (_, [, name]) => doorOf(...doors[name]) },
  { match: /btn_compliance_go_(\d)$/, draw: (_, [, theme]) => themeButton(Number(theme)) },
  {
    match: /img_(yuanbao|dianquan)_0(\d)$/,
    // File names count from 1 and productTile from 0: img_dianquan_04 gives vouchers of rank 3,
    // which floor(3 / 3) puts on the second recess colour.
    draw: (_, [, money, rank]) => productTile(money === "dianquan", Number(rank) - 1),
  },
  { match: /img_shop_libao0(\d)$/, draw: (_, [, number]) => adGift(Number(number) - 1) },
  { match: /txt_shop_0([\d.]+)$/, draw: (_, [, tenths]) => discountTag(tenths) },
  { match: /light_(\d+)$/, draw: (_, [, quality]) => lightCone(Number(quality)) },
  { match: /text_(?:recharge_0[12]|value_0[34])$/, draw: (_, [name]) => tabCaption(TABS[name]) },
  {
    match: /text_gift_0(\d)$/,
    draw: (_, [, number]) => headline(GROWTH[Number(number) - 1], 360, 110, 52, 70),
  },
];
