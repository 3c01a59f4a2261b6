/*
 * Plays the duels in a campaign opened before each test, with the clock set by hand and the
 * server's messages given by calling the rpc_client methods directly.
 */
import { beforeEach, expect, test } from "vitest";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { open, pass, press } from "@/foundation/view/testing";
import { ItemPto } from "@/home/items/ItemPto";
import { openCampaign, time } from "@/pve/common/testing";
import { hearRequests } from "@/startup/rpc/testing";
import { ManeuverPto } from "./ManeuverPto";
import { ManeuverReportItem } from "./ManeuverReportItem";
import { DuelEnd } from "./protocol";

beforeEach(async () => {
  await openCampaign();
  // The ticket count stays at one, so in the first test only the clock changes between readings.
  ItemPto.rpc_client_item_list([{ id: ManeuverPto.misc.itemId, amount: 1 }]);
});

test("the dot of the tickets is out while the week is settled", () => {
  ManeuverPto.init();
  // 11 and 18 January 2026 are Sundays: the dot goes out at 23:55:00, is back one second into
  // Monday and goes out again a week later, so one week's deadline is not enough.
  const dots = [
    [11, 23, 54, 59],
    [11, 23, 55, 0],
    [12, 0, 0, 1],
    [18, 23, 55, 0],
  ].map(([day, ...clock]) => {
    time.now = new Date(2026, 0, day, ...clock).getTime() / 1000;
    pass(0.1);
    return isRedDot(RedDotConfig.MANEUVER_FIGHT);
  });
  expect(dots).toEqual([true, false, true, false]);
});

test("only a defeat that is not avenged offers a revenge, and two taps ask once", async () => {
  const sent = hearRequests();
  const view = await open(ViewConfig.MANEUVER_REPORT);
  const report = { uid: 7, name: "", avatar: "", force: [0, 1], createTs: time.now, scoreDelta: 0 };
  ManeuverPto.rpc_client_maneuver_report_info([
    { ...report, repId: 3, winFlag: DuelEnd.LOST, isRevenge: 0 },
    { ...report, repId: 2, winFlag: DuelEnd.LOST, isRevenge: 1 },
    { ...report, repId: 1, winFlag: DuelEnd.WON, isRevenge: 0 },
  ]);
  expect(
    view.getComponentsInChildren(ManeuverReportItem).map(({ node }) => node.seek("btnRevenge")?.active),
  ).toEqual([true, false, false]);
  // Drops whatever was sent before the taps, so that the list holds their requests alone.
  sent.length = 0;
  press("btnRevenge");
  press("btnRevenge");
  // 7 is the rival's uid, 1 marks a revenge and 3 is the repId of the one report that offers it.
  expect(sent).toEqual([["maneuver_start_fight", 7, 1, 3]]);
});
