/*
 * Lays out the atlas popup: a painted study with the book and its attributes, a desk with level,
 * progress and the activating button, and a list of generals below. Study and desk are built once
 * when the module loads, while the general's cell is a function handed to the list. A further node
 * for the honour rise starts inactive and shows the same book picture as the study.
 */
import { column } from "@/engine/arrange";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, rulesButton, text, title } from "@/foundation/kit/basics";
import { menuButton, progressBar } from "@/foundation/kit/controls";
import { POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { attribute } from "@/foundation/kit/items";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { AtlasItem } from "@/generals/atlas/AtlasItem";
import { GameAtlasView } from "@/generals/atlas/GameAtlasView";
import { GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";

/**
 * The common parts of a general's cell come first and the record button after them, so the button
 * lies on top. The red dot at (58, 26) sits just inside the button's upper right corner at (66,
 * 32).
 */
const cell = () =>
  node(
    "atlas_item",
    GENERAL_CELL,
    use(AtlasItem),
    ...generalCellParts(),
    button(
      "btnRecord",
      "",
      { y: -54, width: 132, height: 64, label: "lblRecord" },
      redDot("red", { x: 58, y: 26, active: true }),
    ),
  );

/** Heights of the painted study and of the desk below it. */
const STUDY = 250;
/**
 * The list's y and height are plain numbers, not derived from this or from STUDY, so a change here
 * means moving the list by hand.
 */
const DESK = 88;

const BOOK = `${UrlConfig.GENERAL_ATLAS}/img_handbook_hero`;

/**
 * The first number given to `bobbing` repeats the book's y of 128, and "eftNode" stands at the
 * same point, so all of these must move together. "eftNode" comes last to lie over the book, and
 * its 200 reach 32 beyond the book on each side.
 */
const study = paintedHead(
  { picture: `${GENERAL_ART}/library`, height: STUDY },
  moving(image("posNode", BOOK, { x: -236, y: 128, width: 136, height: 136 }), bobbing(128, 6)),
  title("lblCaption", "【武将】图鉴进度加成", { x: -112, y: 212, anchorX: 0, size: 28 }),
  rulesButton({ x: 296, y: 212, width: 44, height: 44 }),
  inkPanel("panel", { x: 32, y: 106, width: 300, height: 128 }),
  column(
    { name: "attributes", x: 32, y: 106, gap: 8 },
    attribute("att1", { width: 266 }),
    attribute("att2", { width: 266 }),
  ),
  menuButton("btnAward", `${GENERAL_ART}/sign_look`, "加成一览", { x: 262, y: 116 }),
  node("eftNode", { x: -236, y: 128, width: 200, height: 200 }),
);

/** How far the atlas has come, and the button for the next stage. */
const progress = withEdges(
  image(
    "desk",
    "desk",
    { width: 678, height: DESK },
    image(
      "levelPlate",
      "name_plate",
      { x: -250, width: 136, height: 60 },
      title("lblLevel", "", { size: 32, fit: 112 }),
    ),
    moving(image("topAct", "glow", { x: -22, width: 400, height: 90 }), breathing),
    progressBar("bar", { x: -22, width: 280 }),
    text("lblProgress", "", { x: -22, size: 22, bold: true, outline: 5 }),
    moving(image("upAct", "glow", { x: 228, width: 300, height: 140 }), breathing),
    button("btnUp", "激活", { x: 228, width: 180, height: 72, red: "upRed" }),
  ),
  { top: POPUP_HEADER + STUDY },
);

/**
 * The list covers 189 down to -597, which leaves 28 above the popup's lower edge at -625.
 */
export default prefab(() =>
  popupView(
    GameAtlasView,
    "game_atlas_view",
    "图 鉴",
    { height: 1250 },
    study,
    progress,
    generalList("list", { y: -204, height: 786 }, cell),
    node(
      "getNode",
      { active: false },
      image("rays", "rays", { width: 420, height: 420 }),
      image("book", BOOK, { width: 140, height: 140 }),
      title("label", "荣誉提升", { y: -96, size: 36 }),
    ),
  ),
);
