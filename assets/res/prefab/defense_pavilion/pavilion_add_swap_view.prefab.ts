/*
 * Lays out the popup for swapping an addition: the new one as a card on the painted pass, the held
 * ones as slots below, and buttons to give up or swap.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { popupView } from "@/foundation/kit/frames";
import { section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { PavilionAddSwapView } from "@/military/pavilion/PavilionAddSwapView";
import { additionCard, additionSlots, passHead } from "./additions";

/**
 * `foot` has to follow the spread of `passHead`, whose 622 it replaces by 342.
 */
export default prefab(() =>
  popupView(
    PavilionAddSwapView,
    "pavilion_add_swap_view",
    "替换加成",
    { height: 898 },
    paintedHead({ ...passHead, foot: 342, height: 308 }, additionCard("newAddition", { y: 154 })),
    section("held", "加成已满，请选择要替换的一项", { y: 5 }),
    additionSlots("listAddition", 658, { y: -155 }),
    button("btnGiveUp", "放 弃", { x: -132, y: -355, kind: "jade" }),
    button("btnSwap", "替 换", { x: 132, y: -355 }),
  ),
);
