/** The painting of each offer, by the name of its picture. */
import { drawHorse } from "../../horse";
import { horseOf } from "../../horse/coats";
import { type Drawing, disc, down, type Pen } from "../../pen";
import { drawFigure } from "../../people/figure";
import { personOf } from "../../people/personOf";
import { drawChest } from "../../scene/chest";
import {
  drawAnvil,
  drawCauldron,
  drawCrystals,
  drawFlame,
  drawGateTower,
  drawGranary,
  drawHoard,
  drawPine,
  drawPuff,
  type Tone,
} from "../../scene/shapes";
import { camp, grove, hall, land, skies, street } from "./grounds";
import { drawBowl, drawCrock, drawPresent, drawPurse, drawTreasure, drawVouchers } from "./hoards";
import type { Offer } from "./Offer";

/**
 * Scales a drawing about its own 0, 0, so what stands there keeps its foot in place. The result is
 * again a Drawing, and person puts it down at scale 1, so a prop's size is settled here.
 */
const sized =
  (scale: number, draw: Drawing): Drawing =>
  (pen) =>
    pen.put(0, 0, scale, draw);

/** Somebody who looks towards the headline, and what lies before them. */
const person =
  (name: string, prop?: Drawing): Drawing =>
  (pen) => {
    // The negative scale mirrors the figure. With a prop it moves from x 20 to 56, which leaves
    // 140 units to the prop's origin at -84; the prop is painted second and so lies in front.
    pen.put(prop ? 56 : 20, 4, -0.72, () => drawFigure(pen, personOf(name), { mood: "smile" }));
    if (prop) pen.put(-84, 4, 1, prop);
  };

/**
 * Painted from back to front: the two tilted side gifts, the large one between them, then the
 * ingots at y 8, a little lower and so nearer to the viewer. Offers use it as a whole hero, not as
 * somebody's prop.
 */
const presents: Drawing = (pen) => {
  pen.put(-96, 0, 0.86, () => drawPresent(pen, "jade"), -5);
  pen.put(104, 0, 0.8, () => drawPresent(pen, "purple"), 6);
  // Passed bare, drawPresent gets no silk and falls back on its own default, while the two beside
  // it name theirs.
  pen.put(0, 0, 1.7, drawPresent);
  pen.put(-70, 8, 1, () => drawHoard(pen, 2, 46));
};

/**
 * Makes a prop in a chosen silk; the inner function is needed because a Drawing is called with the
 * pen alone.
 */
const present = (silk: Tone) => sized(0.8, (pen) => drawPresent(pen, silk));
const gold: Drawing = (pen) => drawHoard(pen, 3, 48);
const chest = sized(0.55, drawTreasure);
const anvil = sized(0.75, drawAnvil);
/**
 * The horse's origin is carried up and to the left, to -170, -284, where figures and props have
 * theirs near 0, 0. The offset is not scaled, so changing 0.82 alone would also move the horse off
 * its place.
 */
const horse =
  (name: string): Drawing =>
  (pen) =>
    pen.put(-170, -284, 0.82, () => drawHorse(pen, horseOf(name)));
/**
 * The flame comes first, so the cauldron hides whatever part of it reaches down behind the body.
 */
const cauldron: Drawing = (pen) => {
  pen.put(0, -200, 1.2, drawFlame);
  pen.put(0, 0, 1.7, drawCauldron);
};

const beforeMoon: Drawing = (pen) => {
  // The moon spans y -332 to -68 about x 10, and a person without a prop stands at x 20, so she is
  // framed almost in its middle. It must be painted before her.
  pen.path(disc(10, -200, 132), down("#FFFBEA", "#F0D9A8"));
  person("diaochan")(pen);
  // The puffs come last and at y 16, lower than her 4, so they drift across the foot of the scene.
  for (const x of [-90, 110]) pen.put(x, 16, 0.8, drawPuff);
};

/**
 * Shared by the two cards and the img_xslb gifts; rows without a height leave it to the code that
 * reads the Offer.
 */
const TALL = 480;
/**
 * Every grove in the table is given these two colours.
 */
const PEACH = ["#FFC8D8", "#D8608A"];
/**
 * Scenery handed to land, not a hero: its x is counted across the ground from the left, as the
 * pines' 40 to 724 show, and the negative y lifts it above the ground's origin.
 */
const pass = (pen: Pen) => pen.put(420, -24, 1.1, () => drawGateTower(pen, "tile"));
const pines = (pen: Pen) => {
  for (const x of [40, 400, 724]) pen.put(x, -20, 1.3, () => drawPine(pen));
};
const granaries = (pen: Pen) => {
  for (const x of [70, 400]) pen.put(x, -22, 1.1, drawGranary);
};

// biome-ignore format: a table
export const offers: Record<string, Offer> = {
  // The hub
  img_activities_03: { name: "首充双倍", line: "每档首充加赠等量元宝", height: 360, ground: hall(skies.cinnabar), hero: (pen) => drawBowl(pen) },
  img_activities_04: { name: "点券钱庄", height: 360, ground: hall(skies.azure), hero: (pen) => drawBowl(pen, drawVouchers) },
  img_activities_05: { name: "好礼盈门", line: "特权、基金与每日好礼", height: 360, ground: street(skies.dusk), hero: person("xiaoqiao", present("red")) },
  // Cards and funds
  bg_activities_03: { name: "尊享月卡", height: TALL, ground: land(skies.night, pines), hero: beforeMoon },
  bg_activities_04: { name: "终身特权", height: TALL, ground: hall(skies.gold), hero: person("caocao", chest) },
  img_gift_01: { ground: grove(skies.peach, PEACH), hero: person("liubei", gold) },
  img_gift_03: { ground: land(skies.azure, pass), hero: person("jiangwei") },
  img_gift_04: { ground: hall(skies.fire), hero: person("huangyueying", anvil) },
  img_gift_05: { ground: land(skies.dawn, pines), hero: horse("horse_3") },
  img_feedback: { name: "日进斗金", ground: hall(skies.jade), hero: sized(2.1, (pen) => drawCrock(pen)) },
  // Gifts
  img_xslb01: { name: "初入乱世", height: TALL, ground: camp(skies.dawn, "jade"), hero: person("zhaoyun", present("red")) },
  img_xslb02: { name: "招贤纳士", height: TALL, ground: land(skies.jade, pines), hero: person("zhugeliang", present("blue")) },
  img_xslb03: { name: "厉兵秣马", height: TALL, ground: camp(skies.dusk, "red"), hero: person("machao", chest) },
  img_xslb04: { name: "巾帼相助", height: TALL, ground: grove(skies.peach, PEACH), hero: person("sunshangxiang", present("jade")) },
  img_xslb05: { name: "义薄云天", height: TALL, ground: hall(skies.jade), hero: person("guanyu", gold) },
  img_xslb06: { name: "天下无双", height: TALL, ground: camp(skies.fire, "purple"), hero: person("lvbu", chest) },
  img_value_01: { name: "每日超值", ground: street(skies.cinnabar), hero: presents },
  img_value_02: { name: "每周超值", ground: street(skies.night), hero: sized(1.35, drawTreasure) },
  img_daily: { name: "粮草先行", ground: land(skies.gold, granaries), hero: person("lusu", sized(0.9, (pen) => drawPurse(pen))) },
  img_discount: { name: "桃园厚礼", ground: grove(skies.dawn, PEACH), hero: person("zhangfei", present("red")) },
  img_startup: { name: "群雄并起", ground: camp(skies.cinnabar, "gold"), hero: person("yuanshao") },
  // Awards for topping up
  img_recharge_01: { name: "新人累充", ground: grove(skies.jade, PEACH), hero: person("daqiao", chest) },
  img_recharge_02: { name: "天天有礼", ground: street(skies.azure), hero: person("zhenji", present("purple")) },
  img_recharge_03: { name: "金玉满堂", ground: hall(skies.dusk), hero: person("sunquan", chest) },
  // The themes of the compliance activity
  img_compliance_top_1: { name: "武将达标", height: 360, ground: camp(skies.dusk, "blue"), hero: person("zhangliao") },
  img_compliance_top_2: { name: "坐骑达标", height: 360, ground: land(skies.jade, pines), hero: horse("horse_8") },
  img_compliance_top_3: { name: "战法达标", height: 360, ground: camp(skies.night, "red"), hero: person("zhouyu") },
  img_compliance_top_4: { name: "宝物达标", height: 360, ground: hall(skies.night), hero: cauldron },
  img_compliance_top_5: { name: "元宝达标", height: 360, ground: street(skies.gold), hero: (pen) => drawHoard(pen, 4, 96) },
  // The timed offers, by their occasions
  img_rcmd_mbox_open: { name: "炉火正旺", ground: street(skies.fire), hero: person("dianwei", anvil) },
  img_rcmd_mbox_accelerate: { name: "兵贵神速", ground: camp(skies.azure, "blue"), hero: person("xiahouyuan") },
  img_rcmd_treasure_up: { name: "奇珍现世", ground: land(skies.night, pines), hero: cauldron },
  img_rcmd_jiangyin_up: { name: "拜将授印", ground: hall(skies.azure), hero: person("simayi", sized(0.55, (pen) => drawChest(pen))) },
  img_rcmd_horse_up: { name: "宝马良驹", ground: land(skies.gold, pines), hero: horse("horse_12") },
  img_rcmd_battle_failed: { name: "卷土重来", ground: camp(skies.fire, "red"), hero: person("xiahoudun") },
  img_rcmd_talent_awake: { name: "潜龙出渊", ground: land(skies.dusk), hero: sized(3, (pen) => drawCrystals(pen)) },
  img_rcmd_talent_study: { name: "仙人指路", ground: land(skies.night), hero: person("zuoci", (pen) => drawCrystals(pen)) },
  img_rcmd_general_recruit: { name: "求贤若渴", ground: grove(skies.dusk, PEACH), hero: person("guojia", present("blue")) },
  img_rcmd_lv_up: { name: "步步高升", ground: land(skies.dawn, pass), hero: presents },
};

/** The doors of the hub: painting, name and motto. */
export const doors: Record<string, [Offer, string, string]> = {
  czlb: [offers.img_value_01, "超值礼包", "每日免费领取"],
  yk: [offers.bg_activities_03, "月卡", "三十天特权"],
  zsk: [offers.bg_activities_04, "终身卡", "永久特权"],
  cz: [offers.img_gift_01, "角色成长", "升级领元宝"],
  djt: [offers.img_gift_04, "锻造成长", "炉火越旺礼越厚"],
  swjg: [offers.img_gift_03, "守卫剑阁", "层层有赏"],
  zx: [offers.img_gift_05, "冒险礼包", "过关领元宝"],
  fl: [offers.img_feedback, "福利基金", "连领二十一天"],
};
