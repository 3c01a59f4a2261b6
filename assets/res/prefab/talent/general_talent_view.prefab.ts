/*
 * Assembles the hub that holds the pages for talents, tactics and research between one header and
 * one footer with tabs. Each page is built by its own module, then switched off, so the hub starts
 * with none of them showing. Small functions rework finished specs by copying them, which leaves
 * the header and page builders untouched.
 */
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { GeneralTalentView } from "@/equipment/hub/GeneralTalentView";
import { image, rulesButton } from "@/foundation/kit/basics";
import { everywhere, PAGE_FOOTER, pageFooter, pageHeader, WHOLE, withEdges } from "@/foundation/kit/frames";
import { risingGains } from "@/foundation/kit/items";
import { tabStrip } from "@/foundation/kit/lists";
import { Opaque } from "@/foundation/view/Opaque";
import { researchPage } from "./researchPage";
import { tacticsPage } from "./tacticsPage";
import { talentPage } from "./talentPage";

/** The pages in the order of their tabs. They keep between the bars, but for a counter in the title bar's left end. */
const pages = (): NodeSpec[] => [talentPage(), tacticsPage(), researchPage()];

/**
 * Copies the settings as well as the spec, so `active: false` overrides whatever the page had set
 * and the original stays as it was.
 */
const hidden = (spec: NodeSpec): NodeSpec => ({ ...spec, settings: { ...spec.settings, active: false } });

/** A page whose title is a picture instead of letters. */
const withTitlePicture = (spec: NodeSpec): NodeSpec =>
  spec.name === "title"
    ? image("imgTitle", "", { width: 118, height: 55 })
    : { ...spec, children: spec.children.map(withTitlePicture) };

/**
 * A coin starts hidden; its slanted glow comes first and so trails behind the picture.
 */
const coin = () =>
  node(
    "coin",
    { active: false },
    image("tuowei", "glow", { x: -14, y: 26, width: 56, height: 130, angle: 28 }),
    image("picture", "common/atlas/item/item_scroll_torn", { width: 52, height: 52 }),
  );

/**
 * Three tabs of 198 take 594 of the strip's 602, so a fourth page would need narrower tabs. The
 * six coins hang 390 above the footer, whatever the screen's height. `LabelNode` comes after
 * `viewNode`, so its rising gains pass over the pages and bars.
 */
export default prefab(() =>
  node(
    "general_talent_view",
    WHOLE,
    use(GeneralTalentView),
    use(Opaque),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      withTitlePicture(pageHeader("", rulesButton({ x: 329 }))),
      node("cView", WHOLE, everywhere(), ...pages().map(hidden)),
      pageFooter("btnClose", tabStrip("tapList", { x: 56, width: 602, height: 88, tabWidth: 198 })),
      withEdges(node("sellNode", {}, ...Array.from({ length: 6 }, coin)), { bottom: PAGE_FOOTER + 390 }),
    ),
    risingGains("LabelNode"),
  ),
);
