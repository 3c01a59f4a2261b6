/*
 * Lays out the popup for collecting taxes quickly: the items lie in the head over turning rays,
 * and a line of rich text and the offers follow below.
 */
import { node, prefab } from "@/engine/layout";
import { button, image, richText, text } from "@/foundation/kit/basics";
import { itemRack } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { fittedPopup } from "@/foundation/kit/stages";
import { PassOnhookGetView } from "@/pve/road/PassOnhookGetView";
import { landHead, road } from "./pieces";

/** Height of the two buttons, below the middle of their node. */
const BUTTONS = -111;

/**
 * The head takes all that landHead gives and adds "inside" for the rays. In "offers" the buttons'
 * node sits at 85, so a button at -111 ends up at 85 - 111 = -26 and the label 70 above it at 44,
 * both within the node's height of 140.
 */
export default prefab(() =>
  fittedPopup(
    PassOnhookGetView,
    "pass_onhook_get_view",
    "快速征收",
    {
      head: {
        ...landHead(230, itemRack("list", { y: 112, size: 116 })),
        inside: [moving(image("light", road("rays")), turning(40))],
      },
    },
    richText("desc", "", { size: 26, height: 44 }),
    node(
      "offers",
      { width: 620, height: 140 },
      node(
        "buttons",
        { y: 85 },
        richText("numLabel", "", { x: 152, y: BUTTONS + 70, size: 24 }),
        button("btnSure", "征收", { y: BUTTONS }),
        text("adLabel", "", { x: -152, y: BUTTONS + 70, color: "#5E5550" }),
        button(
          "btnAd",
          "免费",
          { x: -152, y: BUTTONS, kind: "jade", inset: 44, red: "adRed" },
          image("video", "video", { x: -70 }),
        ),
      ),
    ),
  ),
);
