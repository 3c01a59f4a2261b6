/*
 * Builds the journey screen: a map with thirteen places, a traveller, and a desk at the foot with
 * the journey button and the stamina line. PLACES feeds the buttons on the map, and a place's
 * index decides its name, node and picture together. The traveller is a sibling of the map, not
 * its child, so the two don't share an origin.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, rulesButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar, tickBox } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { ownPlate } from "@/foundation/kit/marks";
import { moving, turning } from "@/foundation/kit/motion";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { AdventureView } from "@/pve/adventure/AdventureView";
import { placePicture } from "@/pve/adventure/placePicture";
import { Traveller } from "@/pve/adventure/Traveller";

/** Name and place on the map, by id from 1. */
const PLACES: [name: string, x: number, y: number][] = [
  ["凉州", -259, 301],
  ["并州", -65, 293],
  ["幽州", 191, 355],
  ["冀州", 87, 231],
  ["青州", 237, 137],
  ["兖州", 91, 67],
  ["司隸", -91, 67],
  ["徐州", 241, -23],
  ["豫州", 29, -79],
  ["益州", -247, -125],
  ["荆州", -63, -245],
  ["楊州", 185, -235],
  ["交州", -129, -403],
];

/**
 * Ids count from 1, so the first entry becomes btnPlace1; inserting or reordering entries shifts
 * the ids. With anchorY 0.32 the button reaches 41.6 below its point, just about to the end of the
 * plate at -42.
 */
const place = ([name, x, y]: (typeof PLACES)[number], i: number) =>
  node(
    `btnPlace${i + 1}`,
    { x, y, width: 120, height: 130, anchorY: 0.32 },
    use(Button),
    image("landmark", placePicture(i + 1), { anchorY: 0 }),
    image(
      "plate",
      `res/${UrlConfig.PASS_ATLAS}/plate`,
      { y: -22, width: 88, height: 40 },
      text("lblName", name, { bold: true, color: "#FFF3D2" }),
    ),
  );

/**
 * The map sits 49 above its parent's middle: place 1 at y 301 is at 350 for the map's siblings.
 */
const map = () =>
  image(
    "map",
    "res/ui/adventure/map",
    { y: 49, width: 678, height: 938 },
    node("placePos", {}, ...PLACES.map(place)),
  );

/**
 * Rays and figure both start hidden. The turning rays have a parent of their own, so the light can
 * be switched as a whole.
 */
const traveller = () =>
  node(
    "imgChar",
    {},
    use(Traveller),
    node(
      "light",
      { active: false },
      moving(
        image("rays", `res/${UrlConfig.PASS_ATLAS}/rays`, { y: 36, scale: 0.6, opacity: 200 }),
        turning(8),
      ),
    ),
    image("figure", "", { anchorY: 0, width: 480, height: 440, scale: 0.36, active: false }),
  );

/**
 * Lies on the same line as the desk's nodeEmpty, since -511 + 52 = -459. It starts inactive so
 * that the two don't overlap.
 */
const stamina = () =>
  node(
    "nodeContent",
    { y: -459, active: false },
    image("icon", "common/atlas/item/item_energy", { x: -296, width: 44, height: 44 }),
    progressBar("barStrength", { x: -160, width: 220, kind: "jade" }),
    text("lblStrength", "", { x: -160, size: 22, bold: true, outline: 5 }),
    pictureButton("btnAddStrength", "plus", { x: -20 }),
    text("lblLeftTime", "", { x: 316, anchorX: 1, color: onInk.gain }),
  );

/**
 * The words are added to the finished box as a child, which allows them their own size and weight.
 */
const tenFold = () => {
  const made = tickBox("tgBatch", "", { x: 176, y: -32, width: 172 });
  made.children.push(text("words", "十连游历", { x: 28, anchorX: 0, size: 26, bold: true }));
  return made;
};

export default prefab(() =>
  popupView(
    AdventureView,
    "adventure_view",
    "游历",
    { height: 1230, frame: "bgCommon" },
    map(),
    ownPlate(
      "desk",
      { y: -511, height: 184 },
      text("nodeEmpty", "整装待发…", { y: 52, color: onInk.minor }),
      rulesButton({ x: -270, y: -32 }),
      button("btnAdventure", "游历", { y: -32, width: 260, red: "red0" }),
      tenFold(),
    ),
    stamina(),
    traveller(),
  ),
);
