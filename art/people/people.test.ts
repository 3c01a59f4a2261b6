/*
 * Puts paths through the picture rules and records what they draw, then checks how names resolve
 * to people. The first two cases hold no expectations and fail only when something throws. The
 * last two compare the results of personOf with the general tables and the hero entries.
 */
import { describe, expect, it } from "vitest";
import generalLooks from "../../assets/data/info_general_res.json";
import generals from "../../assets/data/info_generals.json";
import { pictures as battle } from "../features/battle";
import { pictures as horses } from "../horse";
import { makeSkeleton } from "../motion";
import type { Picture } from "../Picture";
import { record } from "../pen/record";
import { fightTypeOf } from "./figure/Pose";
import { heroes } from "./heroes";
import { pictures as people } from "./index";
import { personOf } from "./personOf";

function draw(path: string): Picture {
  for (const { match, draw } of [...people, ...horses, ...battle]) {
    const found = match.exec(path);
    const picture = found && draw(path, found);
    // A rule that matches but returns no picture passes the path on to the next rule, so the order
    // of the three lists decides who draws it.
    if (!picture) continue;
    record(picture);
    return picture;
  }
  throw new Error(`nobody draws ${path}`);
}

describe("figures", () => {
  it("draws everybody, as a head, a whole figure and a skeleton", () => {
    for (const name of [...Object.keys(heroes), ...Array.from({ length: 40 }, (_, id) => `${id}`)]) {
      draw(`common/atlas/generalHead/head_${name}`);
      draw(`res/char/general/body_${name}`);
      for (const part of Object.values(makeSkeleton(`res/char/generalSpine/${name}/${name}`).parts))
        record(part);
    }
  });

  it("draws every kind of soldier, horse and building", () => {
    // 103 has no entry among the troopers and so takes the elephant branch in both views.
    for (let kind = 101; kind <= 107; kind++) {
      draw(`res/char/soldier/img_soldier_${kind}_1`);
      draw(`res/char/soldier/body_soldier_${kind}`);
    }
    for (const name of ["horse_01", "horse_26", "horse_99", "chitu"]) draw(`res/ui/horse/body/${name}`);
    for (const name of [
      "img_city_1",
      "wall/img_wall10_0",
      "img_turret4_up3",
      "img_turret9_base10",
      "destroy/img_hulk_5",
    ])
      draw(`building/${name}`);
  });

  it("lets every general stand as his fight type does", () => {
    // The position is the table's number, so 1 expects shield and 4 expects fan; reordering the
    // list breaks the check.
    const types = ["", "shield", "blade", "bow", "fan"];
    const looks: Record<string, { anima: string }> = generalLooks;
    for (const [id, { name, fightType }] of Object.entries(generals))
      expect(fightTypeOf(personOf(looks[id]!.anima)), name).toBe(types[fightType]);
  });

  it("knows one person under all names", () => {
    // Identity, not likeness: a known person is the shared hero entry itself, so callers must copy
    // it before changing anything.
    expect(personOf("head_guanyu")).toBe(heroes.guanyu);
    expect(personOf("body_guanyu_2")).toBe(heroes.guanyu);
    // An unknown person is built anew on each call, so only the contents can be equal.
    expect(personOf("head_nobody")).toEqual(personOf("body_nobody"));
  });
});
