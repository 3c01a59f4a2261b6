import { Button } from "@/engine/components/Button";
import { type NodeSettings, node, use } from "@/engine/layout";
import { TalentItem } from "@/forge/talent/TalentItem";
import { TalentLabalItem } from "@/forge/talent/TalentLabalItem";
import { image, levelLabel, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { SECOND_COLUMN, valueLine } from "../box/lines";

/** The star of a talent, 92 wide: bind it as `TalentItem`. */
export const talentItem = (name: string, place: NodeSettings = {}) =>
  node(
    name,
    { width: 92, height: 92, ...place },
    use(TalentItem),
    image("quaImg", "res/ui/forge/light", { width: 150, height: 150, opacity: 150 }),
    image("bg", "res/ui/forge/card", { width: 104, height: 104, active: false }),
    image("frame", "", { width: 92, height: 92 }),
    image("icon", "", { y: 2, width: 54, height: 54 }),
    image("typeFight", "", { x: -42, y: 42, width: 30, height: 30, active: false }),
    levelLabel("lv", { y: -41, size: 22, outline: 6 }),
    node("btnClick", { width: 92, height: 92, active: false }, use(Button)),
  );

/** The four places for a talent's attributes, in two lines. */
export const talentProps = (name: string, place: NodeSettings) =>
  node(
    name,
    place,
    ...[0, 1, 2, 3].map((i) =>
      valueLine(
        { x: (i % 2) * SECOND_COLUMN, y: i < 2 ? 0 : -52 },
        TalentLabalItem,
        text("lock", "", { color: onInk.minor }),
      ),
    ),
  );
