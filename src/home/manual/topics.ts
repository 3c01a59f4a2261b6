/*
 * Holds the contents of the manual as fixed data, grouped into pages. `GameDescView` makes its
 * tabs from `TOPIC_PAGES` and finds the chosen page and topic by index, so the order here is the
 * order on screen. A new topic needs only a line in its page, with a picture from the main atlas
 * and a key from `TextConfig`.
 */
import { TextConfig } from "@/foundation/config/TextConfig";

/** Something that the game explains. */
export interface Topic {
  name: string;
  /** Name of its picture. */
  icon: string;
  /** Key of its rules in the table of texts. */
  textId: number;
}

/**
 * Keeps each topic to one line below. The `textId` both finds the rules and tells the topics of a
 * page apart in the list, so each names a different key.
 */
const topic = (name: string, icon: string, textId: number): Topic => ({ name, icon, textId });

/** All topics, page by page. */
export const TOPIC_PAGES: { name: string; topics: Topic[] }[] = [
  {
    name: "养成",
    topics: [
      topic("锻造", "icon_forge", TextConfig.BOX_LV),
      topic("点将", "icon_recruit", TextConfig.RECRUIT),
      topic("图鉴", "icon_book", TextConfig.ATLAS),
      topic("天赋", "icon_talent", TextConfig.TALENT),
      topic("战法", "icon_scroll", TextConfig.ZHANFA),
      topic("将印", "icon_seal", TextConfig.PRINT),
      topic("坐骑", "icon_horse", TextConfig.HORSE),
      topic("宝物", "icon_treasure", TextConfig.TREASURE),
    ],
  },
  {
    name: "征战",
    topics: [
      topic("一统天下", "icon_pass", TextConfig.PASS),
      topic("攻城掠地", "icon_siege", TextConfig.PVP),
      topic("群雄争霸", "icon_match", TextConfig.MATCH),
      topic("演武", "icon_maneuver", TextConfig.MANEUVER),
      topic("兵法试炼", "icon_trial", TextConfig.TRIAL),
      topic("名将试炼", "icon_famous", TextConfig.TRIAL_MJ),
      topic("守卫剑阁", "icon_wall", TextConfig.DEFENSE_PAVILION),
      topic("蛮族入侵", "icon_alien", TextConfig.ALIEN_INVADE),
      topic("矿区争夺", "icon_mine", TextConfig.MINE),
      topic("游历九州", "icon_map", TextConfig.ADVENTURE),
    ],
  },
  {
    name: "军团",
    topics: [
      topic("军团挑战", "icon_boss", TextConfig.LEGION_BOSS),
      topic("军团竞赛", "icon_legion", TextConfig.LEGION_BATTLE),
      topic("军团乱斗", "icon_brawl", TextConfig.LEGION_BRAWL),
      topic("军团红包", "icon_packet", TextConfig.LEGION_RED_PACKET),
    ],
  },
];
