import { type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { POPUP_HEADER, withEdges } from "@/foundation/kit/frames";
import { card, inkPanel } from "@/foundation/kit/panels";
import { ProfileCard } from "@/home/lord/ProfileCard";
import { portrait } from "./portrait";

const SCENE = { width: 678, height: 356 };
const LEGION = { width: 642, height: 96 };
const PANEL = { x: 152, y: 178, width: 344, height: 300 };
/** Where the words begin on the panel. */
const LEFT = -148;
/** The line of the panel that is left for what a view adds. */
export const FREE_LINE = { x: LEFT, y: -102 };

const line = (name: string, y: number) =>
  text(name, "", { x: LEFT, y, anchorX: 0, color: onInk.minor, fit: -2 * LEFT });

const legionFact = (name: string, x: number, fit: number) =>
  text(name, "", { x, anchorX: 0, color: onPaper.body, fit });

const legion = () =>
  card(
    "legion",
    { ...LEGION, y: -66 },
    image("legionIcon", "", { x: -266, width: 72, height: 72 }),
    text("lblLegion", "", { x: -218, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 210 }),
    legionFact("lblLegionLv", 10, 116),
    legionFact("lblMembers", 142, 160),
    text("noLegion", "尚未加入军团", { size: 26, color: onPaper.minor, active: false }),
  );

/**
 * A player on the rampart, right below a popup's header, and the legion under that; 470 high: bind it as `ProfileCard`.
 * Its children lie on the panel with the player's name.
 */
export const profileCard = (name: string, ...children: NodeSpec[]): NodeSpec =>
  withEdges(
    node(
      name,
      { ...SCENE, anchorY: 0 },
      use(ProfileCard),
      image("scene", "res/ui/head/profile", { ...SCENE, anchorY: 0 }),
      image("edge", "head_edge", { width: SCENE.width, height: 24, y: -9 }),
      portrait("portrait", { x: -184, y: 56, scale: 0.62 }),
      inkPanel(
        "player",
        PANEL,
        image("frame", "cell_5", { x: LEFT + 38, y: 92, width: 80, height: 80 }),
        image("head", "", { x: LEFT + 38, y: 92, width: 58, height: 58 }),
        text("lblName", "", {
          x: LEFT + 88,
          y: 92,
          anchorX: 0,
          size: 32,
          bold: true,
          color: onInk.title,
          fit: 214,
        }),
        text("lblRank", "", { x: LEFT, y: 28, anchorX: 0, size: 26, bold: true, fit: -2 * LEFT }),
        line("lblServer", -8),
        line("lblId", -40),
        ...children,
      ),
      legion(),
    ),
    { top: POPUP_HEADER + 1 },
  );
