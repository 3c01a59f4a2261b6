/*
 * Lays out the popup of the members who take part in a legion battle. LegionBattleInfoView holds
 * the popup, and each row carries a LegionBattleInfoItem with one person and five captioned
 * numbers.
 */
import { prefab } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { paintedHead } from "@/foundation/kit/stages";
import { LegionBattleInfoItem } from "@/legion/battle/dialogs/LegionBattleInfoItem";
import { LegionBattleInfoView } from "@/legion/battle/dialogs/LegionBattleInfoView";
import { ART, cardRow, fact, person, ROW, rows } from "../legion/pieces";
import { halo } from "../legion/scenes";
import { FIELD } from "./contest";

/**
 * Narrows fact to paper colours and size 22. The value's place follows from the caption's length:
 * five signs ending in a full-width colon at x 110 put it at 110 + 5 * 22 = 220.
 */
const number = (name: string, caption: string, x: number, y: number) =>
  fact(name, caption, x, y, onPaper, 22);

/**
 * The person is raised to y 24 to leave room for the line of three numbers at -48.
 */
const memberRow = cardRow(
  LegionBattleInfoItem,
  "legion_battle_info_item",
  { width: ROW, height: 160 },
  person("person", { x: -303, y: 24 }),
  number("lblScore", "摧毁度：", 110, 44),
  number("lblLeft", "挑战次数：", 110, 4),
  number("lblAtkWin", "挑战胜场：", -300, -48),
  number("lblDefWin", "防守胜场：", -95, -48),
  number("lblDefFail", "防守败场：", 110, -48),
);

export default prefab(() =>
  popupView(
    LegionBattleInfoView,
    "legion_battle_Info_view",
    "参战成员",
    { height: 1160 },
    paintedHead(
      { picture: FIELD, height: 170 },
      halo(0, 86, 220),
      image("swords", `${ART}/swords`, { y: 86 }),
    ),
    rows(memberRow, "本轮暂无参战成员", { top: 282 }),
  ),
);
