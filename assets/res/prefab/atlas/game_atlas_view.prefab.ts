import { column } from "@/engine/arrange";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, rulesButton, text, title } from "@/foundation/kit/basics";
import { menuButton, progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { attribute } from "@/foundation/kit/items";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { AtlasItem } from "@/generals/atlas/AtlasItem";
import { GameAtlasView } from "@/generals/atlas/GameAtlasView";
import { GENERAL_CELL, generalCellParts, generalList } from "@/generals/cells/cards";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";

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

const BOOK = `${UrlConfig.GENERAL_ATLAS}/img_handbook_hero`;

const honor = paintedHead(
  { picture: `${GENERAL_ART}/library`, height: 260 },
  moving(image("posNode", BOOK, { x: -236, y: 160, width: 124, height: 124 }), bobbing(160, 6)),
  image(
    "levelPlate",
    "name_plate",
    { x: -236, y: 58, width: 150, height: 60 },
    title("lblLevel", "", { size: 32, fit: 124 }),
  ),
  inkPanel("panel", { x: -4, y: 116, width: 282, height: 176 }),
  title("lblCaption", "【武将】图鉴进度加成", { x: -142, y: 224, anchorX: 0, size: 28 }),
  column(
    { name: "attributes", x: -6, y: 148, gap: 6 },
    attribute("att1", { width: 250 }),
    attribute("att2", { width: 250 }),
  ),
  rulesButton({ x: 232, y: 224, width: 40, height: 40 }),
  menuButton("btnAward", `${GENERAL_ART}/sign_look`, "加成一览", { x: 232, y: 138, scale: 0.96 }),
  moving(image("topAct", "glow", { x: -6, y: 56, width: 380, height: 90 }), breathing),
  progressBar("bar", { x: -6, y: 56, width: 250 }),
  text("lblProgress", "", { x: -6, y: 56, size: 22, bold: true, outline: 5 }),
  moving(image("upAct", "glow", { x: 232, y: 48, width: 280, height: 130 }), breathing),
  button("btnUp", "激活", { x: 232, y: 48, width: 160, height: 64, red: "upRed" }),
  node("eftNode", { x: -236, y: 150, width: 200, height: 200 }),
);

export default prefab(() =>
  popupView(
    GameAtlasView,
    "game_atlas_view",
    "图 鉴",
    { height: 1200 },
    honor,
    generalList("list", { y: -172, height: 800 }, cell),
    node(
      "getNode",
      { active: false },
      image("rays", "rays", { width: 420, height: 420 }),
      image("book", BOOK, { width: 140, height: 140 }),
      title("label", "荣誉提升", { y: -96, size: 36 }),
    ),
  ),
);
