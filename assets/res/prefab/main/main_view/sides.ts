import { Button } from "@/engine/components/Button";
import { Column } from "@/engine/components/Column";
import { Edges } from "@/engine/components/Edges";
import { Mask } from "@/engine/components/Mask";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSpec, node, use } from "@/engine/layout";
import { boxEquipItem } from "@/forge/cells/layouts";
import { image, redDot } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { bobbing, moving } from "@/foundation/kit/motion";
import { List } from "@/foundation/widget/list/List";
import { ListFade } from "@/foundation/widget/list/ListFade";
import { RowsFade } from "@/foundation/widget/list/RowsFade";
import { LegionCalls } from "@/home/main/LegionCalls";
import { MainMagical } from "@/home/main/MainMagical";
import { HomeActivityMenu } from "@/home/main/menu/HomeActivityMenu";
import activityEntry from "../button_item.prefab";

/** Distance of the round buttons' middle from the screen's. */
const SIDE = 317;
/** From the upper edge to the first round button. */
const TOP = 156;

const ICONS = "ui/main/atlas/main";

/** Round buttons at the left; those below a hidden one move up. */
export const leftMenu = (): NodeSpec =>
  node(
    "leftMenu",
    { x: -SIDE, anchorY: 1, width: 104 },
    use(LegionCalls),
    use(Edges, { top: TOP }),
    use(Column, { hug: true }),
    menuButton("btnMail", `${ICONS}/icon_mail`, "邮件", { red: "mailRed" }),
    menuButton("btnGameDesc", `${ICONS}/icon_guide`, "攻略", { red: "gameDescRed" }),
    menuButton("btnLegionRedPacket", `${ICONS}/icon_letter`, "军团红包", { active: false }),
    menuButton("btnLegionHelp", `${ICONS}/icon_help`, "协助", { active: false, red: "helpRed" }),
  );

/** The best weapon, armour and rune in use. */
export const magicals = (deskHeight: number): NodeSpec =>
  node(
    "magicalNode",
    { x: -SIDE, width: 84, height: 276 },
    use(MainMagical),
    use(Edges, { bottom: deskHeight + 92 }),
    ...[96, 0, -96].map((y) =>
      boxEquipItem(
        "box_equip_item",
        { y, size: 84 },
        use(Button),
        redDot("red", { x: 52, y: 50, scale: 1.3 }),
      ),
    ),
  );

/** All that is on offer now, at the right. */
export const activityMenu = (deskHeight: number): NodeSpec =>
  node(
    "rightList",
    { x: SIDE, width: 112, height: 824 },
    use(HomeActivityMenu),
    use(Edges, { top: TOP - 8, bottom: deskHeight }),
    use(Mask),
    use(ScrollView, { contentPath: "cNode" }),
    use(List, { tmpPrefab: activityEntry, topGap: 8, leftGap: 4 }),
    use(RowsFade, { gone: 0.25, clearBelow: 56 }),
    node("cNode", {}),
    // Says that there is more below, and leads there. It covers what has faded.
    node(
      "more",
      { width: 112, height: 56 },
      use(Button),
      use(Edges, { bottom: 0 }),
      use(ListFade),
      moving(image("sign", "next", { angle: -90, scale: 0.55 }), bobbing(-8, 6, 1.4)),
      redDot("moreRed", { x: 22, y: 16 }),
    ),
  );
