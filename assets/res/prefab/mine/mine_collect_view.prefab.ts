/*
 * Builds a popup about one mining point, bound to MineCollectView. The painted head sets the owner
 * on the left against the robber on the right, with the reward between them; below follow the
 * time, a stepper for the number of miners to send and a row of actions. Both sides come from the
 * shared side helper and carry a MineCollectItem.
 */
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemCell } from "@/foundation/kit/items";
import { fittedPopup } from "@/foundation/kit/stages";
import { MineCollectItem } from "@/pve/mine/point/MineCollectItem";
import { MineCollectView } from "@/pve/mine/point/MineCollectView";
import { hillHead, mine, side } from "./pieces";

/**
 * Three buttons of this width and two gaps of 20 make 610, which still fits the 620 of the amount
 * line.
 */
const ACTION = { width: 190, height: 76 } as const;

/**
 * foot comes after the spread, so 930 replaces the 610 from hillHead; in the other order it would
 * be lost. itemReward and way share the spot (0, 166), so they cover each other when both are
 * shown.
 */
export default prefab(() =>
  fittedPopup(
    MineCollectView,
    "mine_collect_view",
    "资源详情",
    {
      head: {
        ...hillHead(300),
        foot: 930,
        children: [
          side("ownerItem", MineCollectItem, "miner", "无人采集", { x: -224, y: 150 }),
          side("robberItem", MineCollectItem, "robber", "无抢夺者", { x: 224, y: 150 }),
          itemCell("itemReward", { y: 166 }),
          node("way", { y: 166 }, image("arrow", mine("arrow"), { tint: 0xffe39a })),
          image(
            "plate",
            mine("plate"),
            { y: 62, width: 220, height: 48 },
            text("lblPoint", "", { size: 28, bold: true, fit: 200 }),
          ),
        ],
      },
    },
    text("lblTime", "", { size: 28, bold: true, color: onPaper.title }),
    node(
      "amount",
      { width: 620, height: 72 },
      text("word", "派遣矿工", { x: -170, anchorX: 1, size: 26, color: onPaper.body }),
      pictureButton("btnReduce", "minus", { x: -110 }),
      image(
        "ground",
        "input_box",
        { width: 130, height: 56 },
        text("lblCount", "", { size: 28, bold: true, color: onPaper.title }),
      ),
      pictureButton("btnAdd", "plus", { x: 110 }),
    ),
    node(
      "actions",
      { height: 76 },
      use(Row, { gap: 20, hug: true }),
      button("btnExpel", "驱逐", { ...ACTION, kind: "red" }),
      button("btnRecall", "召回", { ...ACTION, kind: "jade" }),
      button("btnDispatch", "派 遣", ACTION),
    ),
  ),
);
