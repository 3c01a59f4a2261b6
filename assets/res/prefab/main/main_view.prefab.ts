/*
 * Puts the home screen together from the pieces in main_view. The outer node carries the
 * components that work on the whole screen, and viewNode below it holds the pictures and controls.
 * DESK_HEIGHT goes to the pieces that end or stand at the desk's upper edge, so that a change of
 * the desk moves them along. Pieces that return several nodes are spread into the list of
 * children.
 */
import { Edges } from "@/engine/components/Edges";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { Arrival } from "@/home/main/Arrival";
import { HomeDoors } from "@/home/main/HomeDoors";
import { IdleGuide } from "@/home/main/IdleGuide";
import { LineUp } from "@/home/main/LineUp";
import { MainView } from "@/home/main/MainView";
import { DESK_HEIGHT, desk } from "./main_view/desk";
import { forge } from "./main_view/forge";
import { lineUp } from "./main_view/lineUp";
import { scenery, sideShades } from "./main_view/scenery";
import { activityMenu, leftMenu, magicals } from "./main_view/sides";
import { noticeLine, topBar } from "./main_view/topBar";

const whole = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
/**
 * Both nodes need it: viewNode is held to the edges of main_view, so it can only grow with the
 * screen if main_view does too.
 */
const everywhere = () => use(Edges, { left: 0, right: 0, top: 0, bottom: 0 });

/** The home screen. On taller phones the stage between top bar and desk stretches. */
export default prefab(() =>
  node(
    "main_view",
    whole,
    use(MainView),
    use(HomeDoors),
    use(LineUp),
    use(Arrival),
    use(IdleGuide),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      whole,
      everywhere(),
      scenery(),
      ...sideShades(DESK_HEIGHT),
      ...lineUp(),
      forge(DESK_HEIGHT),
      leftMenu(),
      magicals(DESK_HEIGHT),
      activityMenu(DESK_HEIGHT),
      topBar(),
      noticeLine(),
      desk(),
    ),
  ),
);
