/*
 * Builds the popup of challenge achievements, with a war drum in its head and a scrolling list of
 * rows below. A row pairs the damage progress with its rewards and a claim button.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { inkPanel, stamp } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { LegionBossAchieveItem } from "@/legion/boss/LegionBossAchieveItem";
import { LegionBossAchieveView } from "@/legion/boss/LegionBossAchieveView";
import { ART, ROW, rows, words } from "./pieces";
import { landmark } from "./scenes";

const SIZE = { width: ROW, height: 164 };

/**
 * The two stars share one spot, and so do the claim button and the stamp, so LegionBossAchieveItem
 * has to show one of each pair. The rewards end at -300 + 440 = 140, and the button begins at 222
 * - 72 = 150.
 */
const achievementRow = prefab(() =>
  node(
    "legion_boss_achieve_item",
    SIZE,
    use(LegionBossAchieveItem),
    inkPanel("ground", SIZE),
    image("canImg", "star", { x: -284, y: 48 }),
    image("noImg", "star_empty", { x: -284, y: 48 }),
    words("caption", "累计造成伤害", -260, 48, { size: 28, bold: true, color: onInk.title }),
    words("lblProgress", "", -80, 48, { size: 26, bold: true }),
    rewardStrip("rewards", { x: -300, y: -22, width: 440 }),
    button("btnGet", "领取", { x: 222, y: -20, width: 144, height: 72, red: "getRed" }),
    stamp("taken", "taken", { x: 222, y: -14 }),
  ),
);

/**
 * The list's top of 322 has to clear the popup's header as well as the painted head of 210, so
 * raise it with the head.
 */
export default prefab(() =>
  popupView(
    LegionBossAchieveView,
    "legion_boss_achieve_view",
    "挑战成就",
    { height: 1140 },
    paintedHead({ picture: `${ART}/bg_legion_01`, height: 210 }, landmark("war_drum", 0, 16, 0.86)),
    rows(achievementRow, "暂无成就", { top: 322 }),
  ),
);
