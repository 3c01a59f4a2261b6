/*
 * Lays out the siege page: a stage with fires and soldiers, a desk with the player's score and
 * today's wins, a button with a cost in the footer and menu buttons at the sides. The small
 * helpers above the export only build node descriptions, and `pageView` and `stagedPage` put them
 * in their places.
 */
import { prefab } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { costButton, progressBar, sideMenu } from "@/foundation/kit/controls";
import { pageView } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { CaptureView } from "@/pvp/capture/CaptureView";

/**
 * Both fires share height, size and tint, so only x tells them apart.
 */
const fire = (x: number) =>
  moving(image("fire", "glow", { x, y: 450, scale: 1.4, tint: 0xffa050 }), breathing);

/**
 * Anchored at its lower edge, so y is the ground it stands on. `bobbing` needs the same y as the
 * picture, and its last number grows with the scale: 1.62 for the two at the back, 1.82 for the
 * one in front.
 */
const soldier = (sid: number, x: number, y: number, scale: number) =>
  moving(
    image("soldier", `res/char/soldier/body_soldier_${sid}`, { x, y, anchorY: 0, scale }),
    bobbing(y, 5, 1.2 + scale),
  );

/**
 * The words are the node's name too, so two captions with the same words in one parent would share
 * a name.
 */
const caption = (words: string, y: number) =>
  text(words, words, { x: -324, y, anchorX: 0, size: 26, color: onInk.minor });

/**
 * The soldiers go from back to front: the large one at y 16 comes last and is drawn over the two
 * at 130. In the panel the bar reaches from -192 to 324, as far to the right as the captions begin
 * to the left.
 */
export default prefab(() =>
  pageView(
    CaptureView,
    "capture_view",
    "攻城掠地",
    {
      header: [counter("res", { x: 288, width: 156 })],
      footer: [costButton("btnSearch", "搜索对手", { width: 360 })],
    },
    stagedPage({
      stage: {
        picture: "res/ui/capture/siege",
        children: [
          fire(-270),
          fire(292),
          soldier(102, -90, 130, 0.42),
          soldier(107, 90, 130, 0.42),
          soldier(101, 0, 16, 0.62),
        ],
      },
      desk: {
        height: 190,
        children: [
          inkPanel(
            "facts",
            { width: 718, height: 156 },
            caption("我的积分", 34),
            image("iconScore", "common/atlas/item/item_108002", { x: -172, y: 34, width: 40, height: 40 }),
            text("lblScore", "", { x: -144, y: 34, anchorX: 0, size: 36, bold: true, color: onInk.title }),
            caption("今日胜场", -34),
            progressBar("barWins", { x: 66, y: -34, width: 516 }),
          ),
        ],
      },
    }),
    sideMenu("btnTips", "book", "规则", "left", 0),
    sideMenu("btnRank", "rank", "排行", "right", 0),
    sideMenu("btnRecord", "scroll", "记录", "right", 1, "redRecord"),
  ),
);
