/*
 * Builds the window shown after a star has been gained: the general's card at the left, the stars
 * before and after at the right, and the list of gains below.
 */
import { Edges } from "@/engine/components/Edges";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { growth, starRow } from "@/foundation/kit/marks";
import { entering, glide } from "@/foundation/kit/motion";
import { windowView } from "@/foundation/kit/windows";
import { generalCard } from "@/generals/cells/cards";
import { StarUpEndView } from "@/generals/details/StarUpEndView";

/**
 * The name goes to the inner star row, while the ground around it gets the suffix `Ground`.
 */
const stars = (name: string, y: number) =>
  image(
    `${name}Ground`,
    "counter_strong",
    { x: 130, y, width: 244, height: 52 },
    starRow(name, { size: 38 }),
  );

/** The force, the skill and the three buffs. */
const MOST_GAINS = 5;

/**
 * The card grows in from 0.2 to 0.5, and the new stars drop from 1.8 to full size from 0.45 on,
 * just before the card has settled. Gains share one name and stand 48 apart, so they are told
 * apart by order.
 */
export default prefab(() =>
  windowView(
    StarUpEndView,
    "star_up_end_view",
    { height: 440, crest: "levelUp", title: "升星成功" },
    node(
      "content",
      {},
      use(Edges, { top: 194 }),
      entering(generalCard("card", { x: -170 }), { scale: glide(0.2, 0.5, 0, 1, "backOut") }),
      text("lblName", "", { x: 130, y: 86, size: 38, serif: true, color: onInk.title }),
      stars("starsBefore", 24),
      image("arrow", "arrow_gain", { x: 130, y: -26, angle: -90, scale: 0.8 }),
      entering(stars("starsAfter", -78), {
        scale: glide(0.45, 0.75, 1.8, 1, "backOut"),
        opacity: glide(0.45, 0.55, 0, 255),
      }),
      node(
        "gains",
        { y: -152 },
        ...Array.from({ length: MOST_GAINS }, (_, i) =>
          growth("gain", "", { y: -48 * i, width: 540, ground: "ink" }),
        ),
      ),
    ),
  ),
);
