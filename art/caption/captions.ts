/** Words that the game shows as pictures, by frame name. */

/**
 * How a caption is lettered: gold title, white tab that code tints, button letters, dark words on the paper of a
 * list's row, small label over a picture.
 */
export type Lettering = "title" | "tab" | "button" | "onGold" | "onPaper" | "label" | "badge";

export const captions: Record<Lettering, Record<string, string>> = {
  title: {
    font_talent_01: "天 赋",
    font_zhanfa_01: "战 法",
    font_zhanfa_02: "研 究",
    img_js_win01: "胜 利",
    img_js_lose01: "失 败",
    img_js_txt01: "恭喜获得",
    img_js_txt06: "合成成功",
    img_js_txt08: "升星成功",
    img_js_txt11: "激活成功",
    img_signin01_title01: "新手签到",
    img_signin01_title02: "每日签到",
    text_legion_title01: "军团",
    text_legion_title06: "挑战",
    txt_brawling_fight: "军团乱斗",
  },
  tab: {
    img_crusade_paging01: "军团排行",
    img_crusade_paging02: "个人排行",
    img_crusade_paging03: "军团奖励",
    img_crusade_paging04: "个人奖励",
    txt_chat_tab01: "世界",
    txt_chat_tab02: "军团",
    txt_chat_tab03: "私聊",
    txt_fuben_txt06: "进攻",
    txt_fuben_txt07: "防守",
    txt_fuben_txt08: "每日奖励",
    txt_fuben_txt09: "赛季奖励",
  },
  button: { btn_ck_text06: "前往" },
  onGold: {
    btn_unbox_plate02: "替 换",
    btn_unbox_plate06: "装 备",
    btn_ck_text07: "领取",
    btn_treasure_compose: "合成",
    btn_treasure_upgrade: "升星",
  },
  onPaper: {
    img_jtz_font03: "挑战中",
    img_jtz_font04: "已挑战",
    img_jtz_font05: "已击破",
    text_legion_01: "副团长",
    text_legion_02: "军团长",
    text_legion_03: "团员",
    text_legion_06: "离线",
    text_legion_07: "在线",
  },
  label: { img_hero_skilltype01: "主动", img_hero_skilltype02: "被动" },
  badge: { img_horse_mark01: "上阵", img_horse_mark02: "当前" },
};

const NUMBERS = "一二三四五六七八九十";

/** Names that end in a number: the words before and after it. */
const numbered: [beginning: RegExp, lettering: Lettering, write: (number: number) => string][] = [
  [/^text_date0*([1-9]\d*)$/, "onPaper", (day) => `第${NUMBERS[day - 1]}天`],
  // The frame of round 1 ends in 02.
  [/^text_visit_title0*([1-9]\d*)$/, "title", (number) => `第${NUMBERS[number - 2] ?? number - 1}轮`],
  [/^txt_shop_0*([1-9]\d*)$/, "badge", (tenths) => `${tenths}折`],
  [/^text_quality_0*([1-9]\d*)$/, "label", (quality) => `${"白绿蓝紫橙粉金红钻彩"[quality - 1]}色`],
  [/^text_jade_title0*([1-9]\d*)$/, "title", (kind) => `${"盾剑弓扇"[kind - 1] ?? "将"}印`],
];

/** The caption that a frame name stands for. Players name heads and banners, too: no other word is written for them. */
export function captionOf(name: string): [text: string, lettering: Lettering] | undefined {
  for (const [lettering, texts] of Object.entries(captions))
    if (Object.hasOwn(texts, name)) return [texts[name], lettering as Lettering];
  for (const [beginning, lettering, write] of numbered) {
    const number = beginning.exec(name)?.[1];
    if (number) return [write(Number(number)), lettering];
  }
  return undefined;
}
