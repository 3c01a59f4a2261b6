/** The picture of every treasure, by its id; none is struck from the colour of its own plate. */
import abacus from "virtual:icon/abacus";
import arrowhead from "virtual:icon/arrowhead";
import barbedArrow from "virtual:icon/barbed-arrow";
import barbedSpear from "virtual:icon/barbed-spear";
import beltArmor from "virtual:icon/belt-armor";
import bracers from "virtual:icon/bracers";
import broadDagger from "virtual:icon/broad-dagger";
import caltrops from "virtual:icon/caltrops";
import candleHolder from "virtual:icon/candle-holder";
import cape from "virtual:icon/cape";
import pot from "virtual:icon/cauldron";
import chainMail from "virtual:icon/chain-mail";
import crescentBlade from "virtual:icon/crescent-blade";
import crossbow from "virtual:icon/crossbow";
import crossedAxes from "virtual:icon/crossed-axes";
import crystalBall from "virtual:icon/crystal-ball";
import flail from "virtual:icon/flail";
import gong from "virtual:icon/gong";
import hookSwords from "virtual:icon/hook-swords";
import huntingHorn from "virtual:icon/hunting-horn";
import incense from "virtual:icon/incense";
import ivoryTusks from "virtual:icon/ivory-tusks";
import lightningBow from "virtual:icon/lightning-bow";
import mightyHorn from "virtual:icon/mighty-horn";
import ocarina from "virtual:icon/ocarina";
import paintBrush from "virtual:icon/paint-brush";
import panFlute from "virtual:icon/pan-flute";
import porcelainVase from "virtual:icon/porcelain-vase";
import ring from "virtual:icon/ring";
import ringingBell from "virtual:icon/ringing-bell";
import shintoShrineMirror from "virtual:icon/shinto-shrine-mirror";
import spellBook from "virtual:icon/spell-book";
import spikedShoulderArmor from "virtual:icon/spiked-shoulder-armor";
import swordClash from "virtual:icon/sword-clash";
import turtle from "virtual:icon/turtle";
import twoFeathers from "virtual:icon/two-feathers";
import whip from "virtual:icon/whip";
import { type Look, struck } from "../../thing/Look";
import { drawn } from "./drawn";

export const treasures: Record<string, Look> = {
  220101: struck("wood", "round-shield"), // 青铜盾牌
  220102: struck("wood", "kite"), // 木鸢
  220103: drawn.slips, // 竹简
  220104: struck("wood", ocarina), // 陶埙
  220105: struck("wood", "pocket-bow"), // 牛角弓
  220106: struck("paper", "robe"), // 麻布战袍
  220107: struck("gold", shintoShrineMirror), // 铜镜
  220108: drawn.inkstone, // 石砚
  220109: struck("wood", bracers), // 牛皮护腕
  220110: struck("iron", caltrops), // 铁蒺藜
  220111: struck("iron", pot), // 行军釜
  220112: struck("gold", gong), // 铜锣
  220113: struck("iron", broadDagger), // 环首刀
  220114: struck("iron", "stone-block"), // 砺剑石
  220115: struck("iron", "battle-axe"), // 开山斧
  220116: struck("wood", "boots"), // 鹿皮靴
  220117: struck("paper", huntingHorn), // 牛角号
  220118: struck("paper", "archery-target"), // 草靶
  220119: struck("iron", arrowhead), // 三棱箭镞
  220120: struck("paper", twoFeathers), // 雁翎
  220121: struck("wood", paintBrush), // 狼毫笔
  220122: struck("wood", abacus), // 算盘
  220123: struck("red", "teapot"), // 朱泥壶
  220124: drawn.lantern, // 纸灯笼
  220201: struck("iron", "token"), // 玄铁令
  220202: struck("iron", "lamellar"), // 银甲
  220203: struck("jade", "plain-dagger"), // 青釭短匕
  220204: struck("wood", "quiver"), // 雕翎箭囊
  220205: struck("jade", "flute"), // 七孔玉笛
  220206: drawn.wineCup, // 錾金酒樽
  220207: drawn.ironBow, // 铁胎弓
  220208: struck("jade", "turtle-shell"), // 龟甲
  220209: struck("gold", spikedShoulderArmor), // 兽面吞肩
  220210: struck("gold", beltArmor), // 狮蛮带
  220211: drawn.hammer, // 八棱铜锤
  220212: struck("red", "drum"), // 牛皮战鼓
  220213: struck("iron", hookSwords), // 吴钩
  220214: drawn.spear, // 红缨枪
  220215: struck("wood", whip), // 九节鞭
  220216: struck("red", cape), // 蜀锦披风
  220217: struck("wood", crossbow), // 元戎弩
  220218: struck("jade", ring), // 玉扳指
  220219: struck("wood", "saddle"), // 雕花马鞍
  220220: struck("gold", ringingBell), // 锦帆铃
  220221: struck("gold", incense), // 博山炉
  220222: struck("jade", porcelainVase), // 青瓷瓶
  220223: struck("wood", panFlute), // 凤首排箫
  220224: drawn.gourd, // 药葫芦
  220301: struck("gold", "tiger-head"), // 虎头兽面盔
  220302: struck("jade", "pendant"), // 龙纹佩
  220303: struck("iron", "bow-arrow"), // 落月弓
  220304: struck("paper", "book-cover"), // 孟德新书
  220305: struck("iron", crossedAxes), // 双铁戟
  220306: struck("gold", "tally"), // 错金虎符
  220307: struck("gold", "winged-arrow"), // 穿云令箭
  220308: drawn.zither, // 焦尾琴
  220309: drawn.shield, // 虎贲重盾
  220310: struck("iron", chainMail), // 连环锁子甲
  220311: struck("paper", mightyHorn), // 犀角杯
  220312: struck("iron", crescentBlade), // 古锭刀
  220313: struck("iron", flail), // 流星锤
  220314: struck("gold", "horseshoe"), // 麟趾金
  220315: struck("iron", barbedArrow), // 鸣镝
  220316: struck("gold", "feather"), // 金雕翎
  220317: struck("paper", ivoryTusks), // 南中象牙
  220318: struck("gold", "compass"), // 司南
  220319: drawn.palaceLamp, // 长信宫灯
  220320: drawn.silkFan, // 合欢团扇
  220401: struck("jade", "scale-mail"), // 玉龙甲
  220402: struck("blue", "sword-array"), // 倚天剑匣
  220403: drawn.carvedBow, // 宝雕弓
  220404: struck("paper", spellBook), // 太平清领书
  220405: struck("jade", "eagle-emblem"), // 铜雀瓦砚
  220406: struck("iron", "broadsword"), // 七星宝刀
  220407: struck("red", "high-shot"), // 射日神弓
  220408: struck("purple", "scroll-unfurled"), // 遁甲天书
  220409: struck("iron", barbedSpear), // 丈八蛇矛
  220410: struck("jade", turtle), // 玄武镇石
  220411: drawn.cauldron, // 龙纹大鼎
  220412: drawn.glaive, // 青龙偃月刀
  220413: drawn.halberd, // 方天画戟
  220414: struck("iron", swordClash), // 雌雄双股剑
  220415: struck("red", "flaming-arrow"), // 火凤箭
  220416: struck("iron", "wolf-head"), // 苍狼图腾
  220417: struck("blue", crystalBall), // 夜明珠
  220418: struck("blue", candleHolder), // 七星灯
  220419: drawn.staff, // 九节杖
  220420: struck("paper", "treasure-map"), // 西蜀地形图
  220501: struck("jade", "seal"), // 传国玉玺
  220502: struck("gold", "helmet"), // 九锡金冠
  220503: struck("gold", "relic-blade"), // 轩辕剑
  220504: struck("jade", "crossed-swords"), // 干将莫邪
  220505: struck("gold", lightningBow), // 后羿弓
  220506: struck("iron", "pocket-bow"), // 万石弓
  220507: drawn.featherFan, // 白羽扇
  220508: struck("jade", "yin-yang"), // 河图洛书
};
