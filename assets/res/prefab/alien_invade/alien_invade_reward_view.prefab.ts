/*
 * Lays out the popup of ranking rewards: a painted stage with the boss, the list of brackets, and
 * below it a single row named "mine". That row carries `RankAlienInvadeItem` itself and starts
 * inactive, so it takes no part until something turns it on.
 */
import { node, prefab, use } from "@/engine/layout";
import { image, levelLabel, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { bobbing, moving } from "@/foundation/kit/motion";
import { paintedHead } from "@/foundation/kit/stages";
import { AlienInvadeRewardView } from "@/pve/invasion/AlienInvadeRewardView";
import { RankAlienInvadeItem } from "@/pve/invasion/RankAlienInvadeItem";
import { bracketList } from "@/pvp/cells/bracketLayouts";
import { rankRowStart } from "@/pvp/cells/layouts";

/**
 * Given to the row and to `rankRowStart` alike, so both are laid out for the same width.
 */
const WIDTH = 646;

/**
 * Measured from their middles, the list ends at -72 - 368 = -440 and the "mine" row begins at -506
 * + 48 = -458. Only 18 lie between them, so a taller list needs the row moved too.
 */
export default prefab(() =>
  popupView(
    AlienInvadeRewardView,
    "alien_invade_reward_view",
    "排行奖励",
    { height: 1180 },
    paintedHead({
      picture: "res/ui/alien_invade/sky",
      foot: 400,
      height: 180,
      inside: [
        // He looks over his palisade.
        moving(image("imgBoss", "", { width: 680, height: 780, scale: 0.5 }), bobbing(-99, 6, 3.2)),
        image("fires", "res/ui/alien_invade/fires", { y: 10 }),
      ],
    }),
    bracketList("list", { y: -72, height: 736 }),
    node(
      "mine",
      { y: -506, width: WIDTH, height: 96, active: false },
      use(RankAlienInvadeItem),
      ...rankRowStart(WIDTH),
      levelLabel("lblLevel", { x: -105, y: -17, anchorX: 0, color: onPaper.minor }),
      text("word", "今日伤害", { x: 223, y: 20, size: 22, color: onPaper.minor }),
      text("lblDamage", "", { x: 223, y: -14, size: 28, bold: true, color: onPaper.title }),
    ),
  ),
);
