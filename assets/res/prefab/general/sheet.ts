/*
 * Builds the general dialogs that show one figure over its facts and star cost. The painted head
 * is driven by `GeneralFigure`, while the panel below has `GeneralStarUpView`.
 */
import type { ComponentClass } from "@/engine/Component";
import { type NodeSpec, node, use } from "@/engine/layout";
import { driven, image } from "@/foundation/kit/basics";
import { POPUP_HEADER, popupView } from "@/foundation/kit/frames";
import { paintedHead } from "@/foundation/kit/stages";
import { GeneralFigure } from "@/generals/details/GeneralFigure";
import { GeneralStarUpView } from "@/generals/details/GeneralStarUpView";
import type { GeneralSheet } from "@/generals/roster/GeneralSheet";
import { FIRST_LAND, hero } from "./figure";
import { facts, starCostRow } from "./starPanel";

const HEAD = 560;

/** A dialog that shows one general, with room for its next star if it `rises`; `onStage` lies beside the figure. */
export function sheet(
  view: ComponentClass<GeneralSheet>,
  name: string,
  rises: boolean,
  ...onStage: NodeSpec[]
): NodeSpec {
  // `rises` changes only this height; the cost row is built either way.
  const height = POPUP_HEADER + HEAD + (rises ? 400 : 244);
  // Measured from the dialog's centre: up to the top edge, down past header and head, then 132
  // more. The stars reach 131 above the middle of the facts, so they just clear the head.
  const factsAt = height / 2 - POPUP_HEADER - HEAD - 132;
  return popupView(
    view,
    name,
    "武将详情",
    { height },
    image("desk", "desk", { y: factsAt + 14, width: 678, height: 226 }),
    driven(
      paintedHead({ picture: FIRST_LAND, height: HEAD }, hero(678, 0.82, HEAD - 36), ...onStage),
      GeneralFigure,
    ),
    node(
      "starPanel",
      {},
      use(GeneralStarUpView),
      facts(654, { y: factsAt }),
      starCostRow(642, { y: factsAt - 168 }),
    ),
  );
}
