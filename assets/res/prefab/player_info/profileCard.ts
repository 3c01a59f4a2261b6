import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { CELL } from "@/foundation/kit/items";
import { card } from "@/foundation/kit/panels";
import { ProfileCard } from "@/home/lord/ProfileCard";

const WIDTH = 642;
/** Where the words begin, right of the pictures. */
const LEFT = -150;

const line = (name: string, y: number, settings = {}) =>
  text(name, "", { x: LEFT, y, anchorX: 0, color: onPaper.body, fit: 440, ...settings });

/** A player's card, 642 × 322: bind it as `ProfileCard`. Its first half is the player's, its second the legion's. */
export const profileCard = (name: string, place: NodeSettings, ...children: NodeSpec[]): NodeSpec =>
  node(
    name,
    { ...place, width: WIDTH, height: 322 },
    use(ProfileCard),
    card("player", { y: 62, width: WIDTH, height: 198 }),
    image("frame", "cell_5", { x: -236, y: 62, width: CELL, height: CELL }),
    image("head", "", { x: -236, y: 62, width: 80, height: 80 }),
    line("lblName", 126, { size: 30, bold: true, color: onPaper.title, fit: 280 }),
    line("lblRank", 84),
    line("lblServer", 46),
    line("lblId", 10),
    card("legion", { y: -104, width: WIDTH, height: 114 }),
    image("legionIcon", "", { x: -236, y: -104, width: 84, height: 84 }),
    line("lblLegion", -84, { size: 28, bold: true, color: onPaper.title }),
    line("lblLegionLv", -122),
    line("lblMembers", -122, { x: 30, fit: 260 }),
    text("noLegion", "尚未加入军团", { y: -104, size: 26, color: onPaper.minor }),
    ...children,
  );
