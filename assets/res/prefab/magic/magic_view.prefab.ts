/*
 * Builds the page of magicals, with three stands on the stage, the facts of one magical on the
 * desk and its attributes on the paper. `map` passes the word and index to `stand`, which gives x
 * -230, 0 and 230. `MagicView` is bound to the page as a whole, the smaller classes to their own
 * nodes.
 */
import { grid } from "@/engine/arrange";
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { boxItem } from "@/forge/cells/layouts";
import { MagicAttrItem } from "@/forge/magicals/MagicAttrItem";
import { MagicView } from "@/forge/magicals/MagicView";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { pageView } from "@/foundation/kit/frames";
import { tabStrip } from "@/foundation/kit/lists";
import { moving, turning } from "@/foundation/kit/motion";
import { messagePanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { magicalCard } from "./magicalCard";

/** A magical on its cradle; the middle one stands higher. */
const stand = (word: string, i: number) =>
  node(
    "stand",
    { x: (i - 1) * 230, y: i === 1 ? 290 : 250, width: 200, height: 280 },
    use(Button),
    moving(image("chosen", "rays", { width: 340, height: 340 }), turning(20)),
    boxItem("boxItem"),
    text("kind", word, { y: -168, size: 28, serif: true, color: onInk.title, outline: 5 }),
  );

/**
 * The name starts 13 inside the left edge, at -152 against -165, and may grow to 310 before it is
 * fitted.
 */
const attribute = () =>
  node(
    "attribute",
    { width: 330, height: 56 },
    use(MagicAttrItem),
    text("attName", "", { x: -152, anchorX: 0, fit: 310 }),
  );

/**
 * Six slots in two columns take 2 * 330 + 16 = 676 across and 3 * 56 + 2 * 4 = 176 down, inside a
 * panel of 718 by 216. More slots would need a higher panel.
 */
export default prefab(() =>
  pageView(
    MagicView,
    "magic_view",
    "神兵",
    { footer: [tabStrip("tapList", { x: 56, width: 608, height: 88, tabWidth: 150 })] },
    stagedPage({
      stage: {
        picture: "res/ui/forge/armoury",
        children: [node("stands", {}, ...["兵刃", "铠甲", "饰物"].map(stand))],
      },
      desk: { height: 236, children: [magicalCard("card", { width: 718 })] },
      paper: {
        height: 350,
        children: [
          image("diamond", "diamond", { x: -340, y: 116 }),
          text("lblStep", "", { x: -320, y: 116, anchorX: 0, size: 30, bold: true, color: onPaper.title }),
          button("btnForge", "去锻造", { x: 268, y: 116, width: 180, height: 72 }),
          messagePanel(
            "panel",
            { y: -44, width: 718, height: 216 },
            grid({ name: "attrs", columns: 2, gap: [16, 4] }, ...Array.from({ length: 6 }, attribute)),
          ),
        ],
      },
    }),
  ),
);
