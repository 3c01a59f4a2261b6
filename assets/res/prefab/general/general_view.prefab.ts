/*
 * Builds the generals' screen, with a tab strip in the footer and the team page nested in `pages`,
 * which covers the whole area.
 */
import { node, prefab } from "@/engine/layout";
import { everywhere, pageView, WHOLE } from "@/foundation/kit/frames";
import { tabStrip } from "@/foundation/kit/lists";
import { GeneralView } from "@/generals/team/GeneralView";
import { teamPage } from "./teamPage";

export default prefab(() =>
  pageView(
    GeneralView,
    "general_view",
    "武将",
    { footer: [tabStrip("tapList", { x: 52, width: 448, height: 88 })] },
    node("pages", WHOLE, everywhere(), teamPage()),
  ),
);
