/*
 * Builds the popup that presents a matched opponent before the attack. Its head sets the two
 * banners against each other, 200 to either side of the swords and at half the head's height of
 * 320. The halo precedes the swords so that its glow stays behind them.
 */
import { prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionBrawlMatchView } from "@/legion/brawl/attack/LegionBrawlMatchView";
import { ART, banner } from "../legion/pieces";
import { halo } from "../legion/scenes";
import { gateScene } from "./brawlPieces";

export default prefab(() =>
  fittedPopup(
    LegionBrawlMatchView,
    "legion_brawl_match_view",
    "匹配对手",
    {
      head: gateScene(
        320,
        banner("imgOwn", 190, { x: -200, y: 160 }),
        banner("imgEnemy", 190, { x: 200, y: 160 }),
        halo(0, 160, 240),
        image("swords", `${ART}/swords`, { y: 160 }),
      ),
    },
    text("lblName", "", { width: 600, height: 52, size: 38, serif: true, color: onPaper.title }),
    text("lblFacts", "", { width: 600, height: 36, size: 26, color: onPaper.body }),
    button("btnGo", "进攻"),
  ),
);
