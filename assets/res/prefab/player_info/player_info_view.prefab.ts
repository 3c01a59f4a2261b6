/*
 * Lays out the popup about a player: the profile card on top, then four generals in columns, each
 * with a force and three magicals below. The tablets of the generals are taken from the home
 * screen's line-up, so a change there shows here too. Columns are told apart by their order, since
 * their names repeat.
 */
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { boxEquipItem } from "@/forge/cells/layouts";
import { button, image, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { inkPanel } from "@/foundation/kit/panels";
import { GeneralMagicals } from "@/home/lord/GeneralMagicals";
import { PlayerInfoView } from "@/home/lord/PlayerInfoView";
import { addFriendButton } from "../friend/addFriendButton";
import { lineUp } from "../main/main_view/lineUp";
import { FREE_LINE, profileCard } from "./profileCard";

/** Middles of the four generals. */
const PLACES = [-201, -67, 67, 201];
const SIZE = 80;
const GAP = 6;

/** The tablets that also stand on the home screen. */
const generals = lineUp().find(({ name }) => name === "generalList")!;

/**
 * Counts places from the top: with 80 + 6 = 86 from one to the next, places 0, 1 and 2 lie at 86,
 * 0 and -86.
 */
const magical = (place: number): NodeSpec =>
  boxEquipItem(`magical${place}`, { y: (1 - place) * (SIZE + GAP), size: SIZE });

/**
 * The column carries one Button for all three boxes.
 */
const magicals = (x: number): NodeSpec =>
  node(
    "magicals",
    { x, width: 120, height: 3 * (SIZE + GAP) },
    use(GeneralMagicals),
    use(Button),
    ...[0, 1, 2].map(magical),
  );

/**
 * A width of 124 stays below the 134 between two generals, so neighbouring numbers can't touch.
 */
const force = (x: number): NodeSpec =>
  text("force", "", { x, size: 24, bold: true, color: onInk.title, fit: 124 });

/**
 * The generals are copied with a new x and y, which leaves the line-up's own spec as it was.
 */
export default prefab(() =>
  popupView(
    PlayerInfoView,
    "player_info_view",
    "玩家信息",
    { height: 1240 },
    profileCard(
      "card",
      image("iconForce", "common/atlas/item/icon_force", { x: FREE_LINE.x + 18, y: FREE_LINE.y }),
      title("lblForce", "", { x: FREE_LINE.x + 46, y: FREE_LINE.y, anchorX: 0, size: 38, fit: 250 }),
    ),
    inkPanel("team", { y: -226, width: 642, height: 536 }),
    { ...generals, settings: { ...generals.settings, x: 0, y: -80 } },
    node("forceList", { y: -198 }, ...PLACES.map(force)),
    node("magicalList", { y: -344 }, ...PLACES.map(magicals)),
    node(
      "actions",
      { y: -548 },
      button("btnChat", "私 聊", { x: -132, height: 76, kind: "jade" }),
      addFriendButton("btnAdd", { x: 132, height: 76 }),
    ),
  ),
);
