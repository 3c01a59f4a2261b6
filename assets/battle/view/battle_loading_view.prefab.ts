/*
 * Lays out the screen shown while a battle loads, in its starting state. Three banners are parked
 * 1850 off the middle: wei and wu above, at 250 to the left and right, and shu below in the
 * centre. The band with the loading title and the line of advice start inactive, and nothing in
 * this layout moves or shows them.
 */
import { BattleLoadingView } from "@/battle/view/BattleLoadingView";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { image, text, title } from "@/foundation/kit/basics";
import { everywhere } from "@/foundation/kit/frames";

/** A banner waits above (1) or below (−1) the screen, and covers a third of it. */
const banner = (name: string, kingdom: string, x: number, from: number) =>
  node(name, { y: from * 1850 }, image("cloth", `battle/hud/banner_${kingdom}`, { x }));

export default prefab(() =>
  node(
    "battle_loading_view",
    { width: DESIGN_WIDTH, height: DESIGN_HEIGHT },
    use(BattleLoadingView),
    use(InputBlocker),
    everywhere(),
    banner("imgWei", "wei", -250, 1),
    banner("imgWu", "wu", 250, 1),
    banner("imgShu", "shu", 0, -1),
    image(
      "nodeLoading",
      "tip_band",
      { y: -450, width: DESIGN_WIDTH, height: 96, active: false },
      title("lblLoading", "行军中", { x: -72, anchorX: 0, size: 46 }),
    ),
    text("lblTips", "路途遥远，请检查网络后耐心等待", { y: -530, size: 26, outline: 5, active: false }),
  ),
);
