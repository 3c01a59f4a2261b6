/*
 * Builds the generals' team page, with the figure and menu buttons on a stage, the facts on a desk
 * and the star cost on paper. `page` assembles these and attaches the two driving components, and
 * `teamPage` wraps the result as a menu page.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { node, use } from "@/engine/layout";
import { driven, image, text } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { tabStrip, typeTab } from "@/foundation/kit/lists";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { EffectPlace } from "@/generals/cells/EffectPlace";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { GeneralFigure } from "@/generals/details/GeneralFigure";
import { GeneralStarUpView } from "@/generals/details/GeneralStarUpView";
import { GeneralTeamView } from "@/generals/team/GeneralTeamView";
import { campMarks, FIRST_LAND, hero } from "./figure";
import { facts, starCostRow } from "./starPanel";

/**
 * `sign("roster")` gives the path that ends in `/sign_roster`.
 */
const sign = (name: string) => `${GENERAL_ART}/sign_${name}`;

/** The camp's banner, which opens its bonus. */
const campBanner = node(
  "btnBuff",
  { x: -309, width: 112, height: 208 },
  use(Button),
  use(Edges, { top: 10 }),
  node("fullCamp", { y: 48 }, use(EffectPlace)),
  image("imgCamp", ""),
  campMarks({ y: -8 }, 21),
  text("label", "阵营", { y: -48, size: 24, bold: true, outline: 5 }),
);

function page() {
  // The menu buttons stand 114 apart, and the two at the right are level with the lower two at the
  // left.
  const made = stagedPage({
    stage: {
      picture: FIRST_LAND,
      children: [
        hero(750, 1, 612),
        campBanner,
        withEdges(tabStrip("typeList", { width: 328, tab: typeTab, tabWidth: 80 }), { top: 12 }),
        menuButton("btnBag", sign("roster"), "名册", { x: -317, y: 296, red: "bagRed" }),
        menuButton("btnCollect", sign("bonds"), "羁绊", { x: -317, y: 182, red: "collectRed" }),
        menuButton("btnAtlas", sign("atlas"), "图鉴", { x: -317, y: 68, red: "atlasRed" }),
        menuButton("btnStyle", sign("frame"), "头像框", { x: 317, y: 182, red: "styleRed" }),
        menuButton("btnChange", sign("change"), "切换", { x: 317, y: 68, red: "changeRed" }),
      ],
    },
    desk: { height: 224, children: [facts(718, { y: -12 })] },
    paper: { height: 158, children: [starCostRow(702)] },
  });
  // Relies on the stage being the first child; desk and paper follow in `below`.
  const [stage, ...below] = made.children;
  // `GeneralFigure` sits on the stage alone, but `GeneralStarUpView` sits on the root, because the
  // facts and the cost row lie in separate branches. The spreads make new objects, so `made`
  // itself stays unchanged.
  return driven(
    { ...made, children: [driven({ ...stage, name: "figure" }, GeneralFigure), ...below] },
    GeneralStarUpView,
  );
}

/** The first page of the generals' screen. */
export const teamPage = () => menuPage(GeneralTeamView, "general_team_view", page());
