/*
 * Makes a Chinese caption for a view out of the English words in its registry key. The table is
 * parsed once, when the module loads; `titleOf` then finds the entry's key, translates it word by
 * word and joins the names.
 */
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";

/** What the words in the registry's keys are called on the screen. Words without a name here are left out. */
const WORDS = new Map(
  `
  ACHIEVE:成就 ACT:活动 ACTIVITY:活动 ADDITION:加成 ADVENTURE:奇遇 AFFAIRS:政务 ALIEN:异族 APPLY:申请
  ARCHIVE:档案 ATLAS:图鉴 ATT:属性 ATTR:属性 AUTO:自动 AVTAR:旗号 AWARD:奖励 BAG:背包 BATTLE:战斗
  BOSS:首领 BOX:锻造 BRAWL:乱战 BREAK:突破 BUFF:增益 BUY:购买 CAPTURE:攻城 CATCH:捕捉 CHALLENGE:挑战
  CHANGE:更换 CHAPTER:章节 CHARGE:充值 CHAT:聊天 COLLECT:收藏 COMPLIANCE:达标 COMPOSE:合成 COPY:征战
  CREATE:创建 CZ:超值礼包 DAILY:每日 DATAIL:详情 DEBUG:控制台 DEFENCE:布防 DEFENSE:守卫 DESC:说明
  DETAIL:详情 DETAILS:详情 DEVELOP:养成 DISCOUNT:特惠 DISPATCH:派遣 DRAW:抽取 EQUIP:装备 EXCHANGE:兑换
  EXCUTE:指令 FAST:快速 FEEDBACK:回馈 FENGJIN:封禁 FIGHT:战斗 FL:福利 FORGE:锻造 FORMAT:阵型 FOUND:发现
  FRIEND:好友 FUSION:融合 GAIN:获取途径 GENERAL:武将 GET:获得 GIFT:礼包 GUY:寻访 HEAD:头像 HORSE:坐骑
  HUNT:寻宝 INFO:信息 INVADE:入侵 INVITE:邀请 ITEM:物品 LEGION:军团 LEVEL:等级 LILIAN:历练 LINGDI:领地
  LIST:列表 LOADING:载入 LOGIN:登录 LV:等级 MAGIC:神兵 MAIL:邮件 MAIN:主城 MANAGER:管理 MANEUVER:演武
  MATCH:匹配 MEMBER:成员 MILITARY:军备 MILLION:百万 MINE:矿洞 MINGJIANG:名将 MISSION:任务 MONTH:月卡
  NAME:名号 NOTICE:公告 OFFICIAL:官职 ONHOOK:挂机 OPEN:开启 PACKET:红包 PASS:关卡 PAVILION:守卫阁
  PAY:支付 PEOPLE:新人 PLAYER:主公 PRE:预览 PREVIEW:预览 PRIVATE:隐私 PVP:对战 QRCODE:扫码 RANK:排行
  RATE:概率 RCMD:推荐 REC:推荐 RECHARGE:充值 RECONNECT:重连 RECORD:记录 RECRUIT:招募 RECUIIT:招募
  REPORT:战报 RESOURCE:资源 RESULT:结果 RESUILT:结果 REVISE:修改 REWARD:奖励 ROB:掠夺 RUNE:符文
  SCORE:积分 SEAL:玉玺 SELECT:选择 SET:设置 SETTING:设置 SHOP:商店 SIGN:签到 SIMULATE:推演 SKILL:技能
  SOCIALZE:社交 STAR:升星 START:启程 STRENGTH:强化 STYLE:风格 SURE:确认 SWAP:替换 TALENT:天赋 TASK:任务
  TEAM:队伍 TEXT:文书 TIME:时间 TIP:提示 TIPS:提示 TKT:三国 TREA:寻宝 TREASURE:宝物 TREWA:寻宝 TRIAL:试炼
  TROOPS:部队 UP:提升 UPGRADE:升级 USE:使用 VISIT:拜访 VOUCHER:代金券 VS:对比 WAITING:请稍候 WAR:战法
  WEAPON:神兵 WEB:网页 WEEKLY:每周 WISH:心愿 YIZHU:远征 YZ:远征
  `
    .trim()
    .split(/\s+/)
    .map((pair): [string, string] => {
      // White space parts the pairs and a colon parts word from name, so neither may occur inside
      // a name. The word must match the key's spelling and capitals exactly.
      const [word, name] = pair.split(":");
      return [word, name];
    }),
);

/** A readable name of a view, from its key in the registry. */
export function titleOf(entry: ViewInfo): string {
  // The entry is found by identity, so an equal copy is not recognised and its `viewName` is split
  // instead.
  const key = Object.entries(ViewConfig).find(([, one]) => one === entry)?.[0] ?? entry.viewName;
  // TREASURE_DETAIL_VIEW gives 宝物, 详情 and an empty string, joined to 宝物详情. Only direct neighbours
  // are compared below, so an unknown word between two equal names keeps both. If no word is known
  // the join is empty, and the key itself is shown with spaces for underscores.
  const words = key.split("_").map((word) => WORDS.get(word) ?? "");
  // "TREASURE_DETAIL" and "TREASURE_DETAILS" say nothing twice, nor should "寻宝寻宝".
  return words.filter((word, i) => word !== words[i - 1]).join("") || key.replaceAll("_", " ");
}
