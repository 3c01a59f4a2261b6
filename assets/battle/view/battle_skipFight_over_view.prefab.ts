/*
 * Lays out the result screen of a skipped fight over the full design size. A scroll takes two
 * groups of content: a title line, empty until it is given text, and below it advice on growing
 * stronger with a rack of shortcut cells. The buttons follow the scroll, so they are not part of
 * it.
 */
import { BattleSkipFightOverView } from "@/battle/result/BattleSkipFightOverView";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { everywhere } from "@/foundation/kit/frames";
import { cellRack } from "@/foundation/kit/rows";
import { LINE, resultButtons, resultScroll, shortcutCell } from "./resultParts";

export default prefab(() =>
  node(
    "battle_skipFight_over_view",
    { width: DESIGN_WIDTH, height: DESIGN_HEIGHT },
    use(BattleSkipFightOverView),
    use(InputBlocker),
    everywhere(),
    resultScroll(
      [text("lblMineTips", "", { width: LINE, height: 90, size: 36, bold: true, color: onInk.title })],
      [
        text("lblLose", "可通过以下途径提升战力", { width: LINE, height: 70, size: 28, color: onInk.minor }),
        cellRack("listFunc", { cell: shortcutCell, width: 510, height: 296 }),
      ],
    ),
    resultButtons(),
  ),
);
