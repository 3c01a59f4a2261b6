/*
 * Opens each campaign view that the guide visits and checks that every guide step for it leads to
 * a button that can be pressed. The steps come from the guide's table and are matched by the
 * view's name, so a renamed node or view in a layout shows up here. Server answers are fed in
 * before the view opens, since several views draw from them.
 */
import { expect, test } from "vitest";
import { Button } from "@/engine/components/Button";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewEntry } from "@/foundation/config/ViewConfig";
import { TableManager } from "@/foundation/service/TableManager";
import { hear, open } from "@/foundation/view/testing";
import type { GuideRow } from "@/home/guide/rows";
import { findButton, findHolder } from "@/home/guide/steps/findTarget";
import { ManeuverPto } from "@/pve/maneuver/ManeuverPto";
import { area, point } from "@/pve/mine/testing";
import { PvePto } from "@/pve/road/PvePto";
import { TrialMingjiangPto } from "@/pve/trial/TrialMingjiangPto";
import { MinePto } from "../mine/MinePto";
import { openCampaign } from "./testing";

const VIEWS: ViewEntry[] = [
  ViewConfig.PASS,
  ViewConfig.PASS_CHALLENGE,
  ViewConfig.PASS_ONHOOK,
  ViewConfig.COPY,
  ViewConfig.MINE_VIEW,
  ViewConfig.MINE_COLLECT,
  ViewConfig.MANEUVER_VIEW,
  ViewConfig.MANEUVER_CHALLENGE,
  ViewConfig.TRIAL_MINGJIANG,
  ViewConfig.ALIEN_INVADE,
];

test.each(VIEWS)("the guide finds a button for each of its steps in $tsScript", async (entry) => {
  await openCampaign();
  const info = point();
  PvePto.rpc_client_pve_info({ curId: 0, curStar: 0, takenLevelExtra: [], isHook: 0, trigger: 0 });
  MinePto.rpc_client_mine_info(area(1, point({ isEnd: 1 })));
  ManeuverPto.rpc_client_maneuver_fight_list([{ uid: 2, name: "", avatar: "", force: [0, 1], score: 0 }]);
  TrialMingjiangPto.rpc_client_trial_mingjiang_info(1, 0);
  // Listening has to start before the view opens, or a list filled during the opening would go
  // unheard and its steps would count as missed.
  const filled = hear(EventConfig.LIST_CHILDREN_CREATE_COMPLETE);
  const view = await open(
    entry,
    entry === ViewConfig.MINE_COLLECT ? { type: 1, category: 1, ownId: "1_1", idx: 1, info } : undefined,
  );

  const steps = Object.values(TableManager.Instance.getWholeTable<GuideRow>(TableConfig.INFO_GUIDE)!).filter(
    ({ actionView }) => actionView === view.name,
  );
  // Keeps the steps that fail. One with a `focusNode` fails at once when no list has reported
  // itself filled, even if its button could be found.
  const missed = steps.filter((step) => {
    // A step begins before its view has filled the list, and waits to be told.
    if (step.focusNode && !filled.mock.calls.length) return true;
    // Neither search is sure to yield a node, hence the two `instanceof` checks. A button found
    // must also be visible through all its parents and carry a Button component.
    const holder = findHolder(step, view);
    const button = holder instanceof Node && findButton(step, holder);
    return !(button instanceof Node && button.activeInHierarchy && button.getComponent(Button));
  });
  // `hasSteps` guards against an empty success: if no step matched the view's name, `missed` would
  // be empty too.
  expect({ hasSteps: steps.length > 0, missed }).toEqual({ hasSteps: true, missed: [] });
});
