import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image } from "@/foundation/kit/basics";
import { itemCell } from "@/foundation/kit/items";
import { stamp } from "@/foundation/kit/panels";
import { headedPopup } from "@/foundation/kit/stages";
import { SignInItem } from "@/home/checkin/SignInItem";
import { SignInView } from "@/home/checkin/SignInView";

const DAYS = 7;
const WIDTH = 642;
const HEIGHT = 128;
const GAP = 6;

/** The cells of the days, from the last day up to the first. */
const days = Array.from({ length: DAYS }, (_, below) =>
  day(`day${DAYS - below}`, (below - (DAYS - 1) / 2) * (HEIGHT + GAP)),
);

function day(name: string, y: number): NodeSpec {
  return node(
    name,
    { y, width: WIDTH, height: HEIGHT },
    use(SignInItem),
    image("card", "card", { width: WIDTH, height: HEIGHT }),
    image("canGet", "card_chosen", { width: WIDTH, height: HEIGHT, active: false }),
    image("dayImg", "", { x: -250 }),
    node("itemList", { x: -134 }, ...[0, 1, 2].map((i) => itemCell(`item${i}`, { x: i * 98, size: 88 }))),
    button("btnSign", "签到", { x: 224, width: 144, height: 72, red: "red" }),
    stamp("getNode", "taken", { x: 224, active: false }),
  );
}

export default prefab(() =>
  headedPopup(
    SignInView,
    "sign_in_view",
    "",
    { height: 1070, head: { picture: "res/ui/head/feast", height: 170 } },
    image("topImg", "", { y: 651 }),
    node("signIn", { y: -34, width: WIDTH, height: DAYS * (HEIGHT + GAP) }, ...days),
  ),
);
