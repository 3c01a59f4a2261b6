/*
 * Builds the arena page for PvpMatchView: a painted scene with six challengers, a second panel
 * with the top three, a clock, side menus, header and footer. Challengers and champions are the
 * same hanging standard with different components and extra parts. MatchPanels drives the scene
 * that holds both panels, while MatchClock drives the time label. The standards and the top panel
 * start inactive, so nothing of them shows until code turns them on.
 */
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, driven, image, levelLabel, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { price, sideMenu } from "@/foundation/kit/controls";
import {
  everywhere,
  PAGE_FOOTER,
  PAGE_HEADER,
  pageFooter,
  pageHeader,
  WHOLE,
  withEdges,
} from "@/foundation/kit/frames";
import { counter, playerHead } from "@/foundation/kit/items";
import { rankBadge } from "@/foundation/kit/marks";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { paintedScene } from "@/foundation/kit/stages";
import { Opaque } from "@/foundation/view/Opaque";
import { MatchClock } from "@/pvp/match/MatchClock";
import { MatchPanels, TOP_PANEL } from "@/pvp/match/MatchPanels";
import { PvpMatchChallenger } from "@/pvp/match/PvpMatchChallenger";
import { PvpMatchTopPlayer } from "@/pvp/match/PvpMatchTopPlayer";
import { PvpMatchView } from "@/pvp/match/PvpMatchView";

/**
 * Folder of the arena's own pictures; the scene and the level tag take their paths from it.
 */
const ART = "res/ui/match";
/**
 * Lettering for names and power, which lie straight on the cloth.
 */
const overCloth = { bold: true, outline: 4 };

/** A standard that hangs from its rod at the node's place; `cloth` names its picture's node. */
const standard = (name: string, cloth: string, place: NodeSettings, ...parts: Parameters<typeof node>[2][]) =>
  node(
    name,
    { ...place, active: false },
    image(cloth, "", { y: 12, anchorY: 1, width: 244, height: 356 }),
    playerHead("headImg", { y: -92, size: 104 }),
    image("levelTag", `${ART}/level_tag`, { y: -146 }, levelLabel("lblLv", { size: 22 })),
    rankBadge("place", {}),
    text("lblName", "", { y: -183, size: 26, color: "#FFF7E4", fit: 180, ...overCloth }),
    image("iconPower", "common/atlas/item/icon_attack", { x: -56, y: -214, width: 28, height: 28 }),
    text("lblPower", "", { x: -36, y: -214, anchorX: 0, color: onInk.title, fit: 124, ...overCloth }),
    ...parts,
  );

/**
 * A pair of wings set 46 to either side of the middle, at the height of the challenge button. The
 * wrapping node lets code show or hide both at once under the given name.
 */
const wings = (name: string) =>
  node(name, { y: -266 }, image("left", "wing_left", { x: -46 }), image("right", "wing", { x: 46 }));

/**
 * Places six standards in two rows of three. Index 4 becomes item5 with x = 244 * (1 - 1) = 0 and
 * y = 396. The column step equals the cloth's width of 244, so neighbours meet edge to edge, and
 * the row step of 366 leaves 10 below a cloth of 356. Button, fighting strip and wings share
 * nearly one spot at the foot, so they are meant to be shown in turn.
 */
const challenger = (index: number) =>
  standard(
    `item${index + 1}`,
    "bgSp",
    { x: 244 * ((index % 3) - 1), y: index < 3 ? 762 : 396 },
    use(PvpMatchChallenger),
    button("btnChallenge", "挑战", { y: -266, width: 152, height: 64 }),
    image(
      "tipsAttack",
      "strip_ink",
      { y: -264, width: 188, height: 46 },
      text("label", "战斗中...", { size: 28, bold: true, color: "#FFB199" }),
    ),
    wings("tipsOwn"),
  );

/**
 * Names repeat item1 to item3 of the challengers, which works because the two sets have different
 * parents; a search by name must start from the right panel. `place` can set position and scale
 * but not visibility, since the standard writes active: false after spreading it.
 */
const champion = (rank: number, place: NodeSettings) =>
  standard(`item${rank}`, "bgFrame", place, use(PvpMatchTopPlayer), wings("wings"));

/** Says what a drag brings into sight. */
const hint = (words: string, y: number) =>
  moving(
    image(
      "hint",
      "price_tag",
      { y, width: 250, height: 34 },
      text("label", words, { size: 22, color: onInk.title }),
    ),
    bobbing(y, 4),
  );

/**
 * Builds the scene between header and footer. Both panels hang in nodeScroller, so moving that one
 * node carries them together.
 */
function arena(): NodeSpec {
  // The room left on a page of WHOLE's height; it uses the same two constants as the margins at
  // the end, and they have to stay in step.
  const height = WHOLE.height - PAGE_HEADER - PAGE_FOOTER;
  // The two fires differ in x alone, at -228 and 228, so they stay level with each other.
  const fire = (x: number) => moving(image("fire", "glow", { x, y: 880 }), breathing);
  // The top panel sits TOP_PANEL away from the challengers, and its places count from there: the
  // first champion stands at TOP_PANEL + 742 within the scroller. The settlement text lies beside
  // nodeScroller, not in it, so it stays put while the panels move.
  const made = paintedScene(
    "nodeView",
    { picture: `${ART}/arena`, width: WHOLE.width, height },
    fire(-228),
    fire(228),
    node(
      "nodeScroller",
      {},
      node("nodePlayer", {}, hint("下拉查看群雄三甲", 807), ...[0, 1, 2, 3, 4, 5].map(challenger)),
      node(
        "nodeTopPlayer",
        { y: TOP_PANEL, active: false },
        champion(1, { y: 742, scale: 1.2 }),
        champion(2, { x: -252, y: 600 }),
        champion(3, { x: 252, y: 600 }),
        title("lblTop", "群雄三甲", { y: 200, size: 56 }),
        hint("上滑返回挑战", 110),
      ),
    ),
    text("lblDesc", "每日23点后发放结算日排名，周日23点后结算赛季排名", {
      y: 27,
      size: 23,
      color: onInk.minor,
    }),
  );
  // MatchPanels is attached to the scene itself, above nodeScroller and both panels, and the
  // result is then pinned between header and footer.
  return withEdges(driven(made, MatchPanels), { top: PAGE_HEADER, bottom: PAGE_FOOTER });
}

function clock(): NodeSpec {
  // The component goes on the label and not on the strip, so the strip stays plain background
  // while the time changes.
  const time = text("lblTime", "", { size: 26, bold: true, color: onInk.gain });
  return withEdges(image("clock", "strip_ink", { width: 440, height: 46 }, driven(time, MatchClock)), {
    top: PAGE_HEADER + 8,
  });
}

/**
 * The last number of a side menu counts its place on that side, so left and right each start at 0.
 * In the footer lblFree and nodeCost overlap to the left of the refresh button and both start
 * inactive, to be shown one at a time. The tick lies exactly on its box at -70, so switching it on
 * fills the box without moving anything.
 */
export default prefab(() =>
  node(
    "pvp_match_view",
    WHOLE,
    use(PvpMatchView),
    use(Opaque),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      arena(),
      clock(),
      sideMenu("btnTips", "book", "规则", "left", 0),
      sideMenu("btnRank", "rank", "排行", "left", 1),
      sideMenu("btnReward", "chest", "奖励", "right", 0),
      sideMenu("btnReport", "scroll", "战报", "right", 1, "red"),
      pageHeader("群雄争霸", counter("res", { x: 285, width: 160 })),
      pageFooter(
        "btnBack",
        node(
          "btnTick",
          { x: -150, width: 190, height: 72 },
          use(Button),
          image("box", "tick_box", { x: -70 }),
          image("tick", "tick", { x: -70, active: false }),
          text("lblTick", "跳过战斗", { x: -42, anchorX: 0, size: 28, bold: true }),
        ),
        text("lblFree", "", { x: 132, anchorX: 1, bold: true, active: false }),
        price("nodeCost", { x: 68, active: false }),
        button("btnRefresh", "刷新", { x: 254, width: 210, kind: "jade" }),
      ),
    ),
  ),
);
