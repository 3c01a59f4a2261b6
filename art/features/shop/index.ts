/** The stalls of the shops, and the paintings of all that is paid for. */
import { picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { drawHeadline } from "../../scene/shapes";
import { doorOf, headOf } from "./Offer";
import { doors, offers } from "./offers";
import {
  adGift,
  discountTag,
  gilt,
  lightCone,
  medal,
  niche,
  productTile,
  tabCaption,
  themeButton,
} from "./pieces";
import { cabinet, stalls } from "./stall";

const TABS: Record<string, string> = {
  text_recharge_01: "累计充值",
  text_recharge_02: "累充天数",
  text_value_03: "每日礼包",
  text_value_04: "每周礼包",
};

/** The names of the growth gifts, from "text_gift_01". */
const GROWTH = ["锻造成长", "角色成长", "守卫剑阁", "冒险礼包"];

const pieces = { cabinet, niche, gilt, medal };

export const pictures: PictureRule[] = [
  ...Object.entries({ ...pieces, ...stalls }).map(([name, piece]) => ({
    match: new RegExp(`/${name}$`),
    draw: () => piece,
  })),
  { match: new RegExp(`/(${Object.keys(offers).join("|")})$`), draw: (_, [, name]) => headOf(offers[name]) },
  { match: /btn_activities_(\w+)$/, draw: (_, [, name]) => doorOf(...doors[name]) },
  { match: /btn_compliance_go_(\d)$/, draw: (_, [, theme]) => themeButton(Number(theme)) },
  {
    match: /img_(yuanbao|dianquan)_0(\d)$/,
    draw: (_, [, money, rank]) => productTile(money === "dianquan", Number(rank) - 1),
  },
  { match: /img_shop_libao0(\d)$/, draw: (_, [, number]) => adGift(Number(number) - 1) },
  { match: /txt_shop_0([\d.]+)$/, draw: (_, [, tenths]) => discountTag(tenths) },
  { match: /light_(\d+)$/, draw: (_, [, quality]) => lightCone(Number(quality)) },
  { match: /text_(?:recharge_0[12]|value_0[34])$/, draw: (_, [name]) => tabCaption(TABS[name]) },
  {
    match: /text_gift_0(\d)$/,
    draw: (_, [, number]) =>
      picture(360, 110, (pen) => drawHeadline(pen, GROWTH[Number(number) - 1], 180, 52, 70)),
  },
];
