/*
 * Checks the deployment order and tiles of DeployBarModel, using generals and soldiers built by
 * sideOf. One path empties the whole bar by formation; the other picks rows by hand.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { FightType } from "../map/GameObjConst";
import { sideOf } from "../testing";
import { DeployBarModel } from "./DeployBarModel";

beforeAll(() => TableManager.Instance.init());

/** A shield, a free place, a bow, and so many soldiers. */
function barWith(sid: number, cnt: number) {
  const { generals, soldiers } = sideOf([201001, 0, 203001], [{ sid, cnt, grade: 1 }]);
  return new DeployBarModel(generals, soldiers);
}

/** Deploys all as the map does, and answers the tiles. */
function deployAll(bar: DeployBarModel): string {
  const tiles = [];
  bar.gotoCanDropPosition(true);
  for (let first = bar.getCurDropItem(true); first; first = bar.getCurDropItem(true)) {
    // Has to run before the first finish call: getSoldiers takes its length from left minus one,
    // so 12 soldiers give 11 others here.
    const others = bar.getCurDropType() === FightType.Solder ? bar.getSoldiers() : [];
    for (const { dropPos } of [first, ...others.map(({ soldier }) => soldier)]) {
      tiles.push(dropPos.join());
      bar.onDropItemFinish(true);
    }
  }
  return tiles.join(" ");
}

test.each([
  ["who strike lead", 101, 12, "15,8 14,8 13,8 12,8 11,8 10,8 9,8 8,8 7,8 6,8 6,8 6,8 8,5 8,1"],
  ["who shoot follow", 102, 2, "8,8 8,4 15,1 14,1"],
])("soldiers %s", (_, sid, cnt, tiles) => {
  const bar = barWith(sid, cnt);
  expect({ deployed: deployAll(bar), left: bar.totalDropLeftCount }).toEqual({ deployed: tiles, left: 0 });
});

test("by hand the choice moves on in turn, and only a held finger leaves an empty row", () => {
  const bar = barWith(101, 1);
  bar.curSelectIndex = 2;
  // Row 2 is the last, so the search wraps round to row 0.
  bar.onDropItemFinish(false);
  expect(bar.curSelectIndex).toBe(0);
  bar.curSelectIndex = 2;
  expect(bar.getCurDropItem(false)).toBeUndefined();
  expect(bar.getCurDropItem(true)).toMatchObject({ gid: 201001 });
});
