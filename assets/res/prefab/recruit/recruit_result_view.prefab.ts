/*
 * Builds the full-screen result of a draw for RecruitResultView. A dark mask and an inactive
 * terrace scene form the backdrop, with a halo, glints and a ribbon before it. Two tables of
 * cards, one with a single place and one with ten, both start inactive, so code picks the one that
 * suits the draw. A button for a further draw and the hint for leaving are pinned to the bottom.
 */
import { Particles } from "@/engine/components/Particles";
import { type NodeSettings, node, prefab, use } from "@/engine/layout";
import { image, KIT, text } from "@/foundation/kit/basics";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { entering, glide } from "@/foundation/kit/motion";
import { leaveHint } from "@/foundation/kit/results";
import { paintedScene } from "@/foundation/kit/stages";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { CARD, generalCard } from "@/generals/cells/cards";
import { EffectPlace } from "@/generals/cells/EffectPlace";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { RecruitResultView } from "@/generals/recruit/RecruitResultView";
import { RecuritGeneralItem } from "@/generals/recruit/RecuritGeneralItem";
import { recruitButton } from "./recruitButton";

/** Middles of ten cards in rows of three, four and three. */
const TEN = [3, 4, 3].flatMap((count, line) =>
  Array.from({ length: count }, (_, i) => ({
    x: (i - (count - 1) / 2) * (count > 3 ? 181 : 200),
    y: 320 - line * 292,
  })),
);

/**
 * One card with its smoke, back, face and name plate. CARD is spread after `place` and wins where
 * both set the same key. The back starts inactive. The smoke does not start by itself; at a rate
 * of 90 for 0.1 seconds a burst gives about 9 puffs.
 */
const drawnCard = (name: string, place: NodeSettings) =>
  node(
    name,
    { ...place, ...CARD },
    use(RecuritGeneralItem),
    node(
      "smoke",
      { y: -90 },
      use(Particles, {
        picture: `${GENERAL_ART}/light`,
        auto: false,
        rate: 90,
        seconds: 0.1,
        life: [0.35, 0.55],
        area: [150, 10],
        speed: [40, 150],
        scale: [0.4, 0.8],
        opacity: [170, 0],
        colors: ["#E9E2CC", "#8A7A74"],
      }),
    ),
    image("back", `${GENERAL_ART}/card_back`, { active: false }),
    generalCard("card", {}, image("imgFragment", `${GENERAL_ART}/card_fragment`, { x: -51, y: 84 })),
    node("eftNode", {}),
    image(
      "namePlate",
      "tip_band",
      { y: -139, width: 176, height: 36 },
      text("lblName", "", { bold: true, fit: 172 }),
    ),
  );

/**
 * Makes a light and a card for every place, in two groups, so that no light is mixed in between
 * cards. Cards are numbered from item1, while the lights all share one name and match their card
 * by order alone. For ten cards the first row stands at x -200, 0 and 200 with y 320, and the
 * second at x -271.5, -90.5, 90.5 and 271.5 with y 28.
 */
const table = (name: string, places: NodeSettings[]) =>
  node(
    name,
    { active: false },
    node("lights", {}, ...places.map((place) => node("light", place, use(EffectPlace)))),
    node("cards", {}, ...places.map((place, i) => drawnCard(`item${i + 1}`, place))),
  );

/**
 * Mask and dusk share a tint, but the mask's opacity of 250 hides nearly everything, whereas the
 * dusk at 110 lets the terrace show through. Both are pinned to all four sides so that they cover
 * screens larger than WHOLE. The single place is scaled by 2.4, and as the light gets the same
 * place it grows with its card.
 */
export default prefab(() =>
  node(
    "recruit_result_view",
    WHOLE,
    use(RecruitResultView),
    use(Triumph),
    everywhere(),
    withEdges(image("mask", "white", { ...WHOLE, tint: 0x0c0e22, opacity: 250 }), {
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    }),
    withEdges(
      paintedScene(
        "terrace",
        { ...WHOLE, picture: "res/ui/recruit/terrace", active: false },
        withEdges(image("dusk", "white", { ...WHOLE, tint: 0x0c0e22, opacity: 110 }), {
          left: 0,
          right: 0,
          top: 0,
          bottom: 0,
        }),
      ),
      { left: 0, right: 0, top: 0, bottom: 0 },
    ),
    image("halo", `${GENERAL_ART}/light`, { y: 540, width: 700, height: 500, tint: 0xff9a3c, opacity: 130 }),
    node(
      "glints",
      {},
      use(Particles, {
        picture: `${KIT}/glint`,
        count: 16,
        rate: 8,
        life: [1, 2],
        area: [720, 1100],
        speed: [4, 16],
        scale: [1, 0.2],
      }),
    ),
    table("nodeOne", [{ y: 70, scale: 2.4 }]),
    table("nodeTen", TEN),
    entering(image("ribbon", "ribbon", { y: 546 }, image("imgTitle", "res/ui/ribbon/img_js_txt01")), {
      scale: glide(0, 0.3, 0.6, 1, "backOut"),
    }),
    // On every phone below the terrace's own buttons: whoever taps on where he has drawn pays for no other draw.
    withEdges(recruitButton("btnRecruit1", "gold", {}), { bottom: 100 }),
    withEdges(leaveHint(), { bottom: 16 }),
  ),
);
