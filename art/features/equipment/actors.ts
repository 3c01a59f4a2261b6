/** Who researches and who appraises. */
import { makePortrait } from "../../motion/portrait";
import { disc, glow } from "../../pen";
import { tone } from "../../scene/shapes";
import type { FeatureArt } from "..";

const strategist = (name: string) =>
  makePortrait(name, { camp: "shu", hat: "scholar", beard: "thin", calm: true, arms: "fan" });

/** An old collector with his lens. */
const appraiser = (name: string) =>
  makePortrait(
    name,
    { camp: "wei", hat: "official", beard: "long", hair: "grey", calm: true, arms: "fan" },
    {
      mood: "smile",
      cloak: false,
      // Everything is drawn around the hand as 0, 0 and leant by 18, so handle and lens move as
      // one when the pose changes.
      hold: (pen, [x, y]) =>
        pen.put(
          x,
          y,
          1,
          () => {
            // The handle ends at -50, just where the lens of radius 38 around -88 has its lowest
            // point. Change one and the other must follow.
            pen.cord("M0,20 V-50", "#8A5A28", 10);
            pen.path(disc(0, -88, 38), glow(["#FFFFFF", 0, 0.3], ["#9FE8FF", 1, 0.7]));
            pen.cord(disc(0, -88, 38), tone("gold"), 8);
            pen.stroke("M-22,-94 Q-18,-110 -2,-112", "#FFFFFF", 5, 0.9);
          },
          18,
        ),
    },
  );

/**
 * Both patterns are tied to the end of the path, so a longer name that merely contains
 * `strategist` or `appraiser` gets no portrait from here.
 */
export const actors: FeatureArt["skeletons"] = [
  [/equipment\/strategist$/, strategist],
  [/equipment\/appraiser$/, appraiser],
];
