/*
 * Runs the screens of generals with real layouts in an empty scene and checks the words, colours
 * and choices that the player would see. Server messages are imitated by calling the client's rpc
 * methods directly, which lets a test decide when an answer arrives. Several tests depend on that
 * order, such as an answer for a general who has already been replaced. The last ones check
 * sorting and the placing of tips without opening a view.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ResLoader } from "@/foundation/service/ResLoader";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openView } from "@/foundation/view/habits";
import { allWordsOf, openEmptyScene, pass, wait } from "@/foundation/view/testing";
import { List } from "@/foundation/widget/list/List";
import { hearRequests } from "@/startup/rpc/testing";
import attLayout from "../../../assets/res/prefab/general/general_all_att.prefab";
import changeLayout from "../../../assets/res/prefab/general/general_change_view.prefab";
import layout from "../../../assets/res/prefab/general/general_view.prefab";
import buffLayout from "../../../assets/res/prefab/general/team_buff_view.prefab";
import { GeneralItem } from "../cells/GeneralItem";
import { generalTablet } from "../cells/tablets";
import { tipPlace } from "../details/tipPlace";
import { GameForcePto } from "../GameForcePto";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { GeneralPto } from "../GeneralPto";
import { rosterOf, substitutesFor } from "../orders";
import { generalOf, own } from "../testing";

const { GENERAL, GENERAL_CHANGE, ALL_ATT, TEAM_BUFF } = ViewConfig;

const labels = (name: string) => engine.scene.seek(name)!.getComponentsInChildren(Label);
/**
 * Imitates the server's answer about one general. The gid is "g" plus the table id, and the values
 * travel as a JSON string.
 */
const answer = (gTmpId: number, force: number, values: object) =>
  GeneralLookupPto.rpc_client_general_property(`g${gTmpId}`, [0, force], { extra: JSON.stringify(values) });

/**
 * The array is filled while tips appear, so a test can read it after its steps; each test gets a
 * new one.
 */
let tips: string[];
beforeEach(async () => {
  tips = await openEmptyScene({
    [GENERAL.path]: layout,
    [GENERAL_CHANGE.path]: changeLayout,
    [ALL_ATT.path]: attLayout,
    [TEAM_BUFF.path]: buffLayout,
  });
  hearRequests();
  // Progress of 1 keeps the horses locked; a test that needs them raises it.
  PlayerProgress.grade = PlayerProgress.mainMission = () => 1;
});

test("a free place refuses to be shown, and takes the general who comes to the team later", async () => {
  const failed = vi.spyOn(console, "error");
  own([]);
  await openView(GENERAL, { selectType: 0, fightType: 3 });
  // Both events reach the team's page while it has no general and must pass without an error in
  // the console.
  EventManager.Instance.emit(EventConfig.PLAYER_GRADE_UP);
  EventManager.Instance.emit(EventConfig.GENERAL_STAR_UP, generalOf(201001));
  expect({ tips, hero: engine.scene.seek("hero")?.active }).toEqual({ tips: ["请先获得武将"], hero: false });
  // The refusal left the tab index at −1, so the change of the team selects index 0, although
  // place 3 had been asked for.
  own([generalOf(201001)]);
  expect(allWordsOf("lblGeneral")).toEqual(["许褚"]);
  expect(failed).not.toHaveBeenCalled();
});

test("a general who is replaced leaves the pedestal, and his late attributes are not shown", async () => {
  own([generalOf(202001)], [generalOf(202012)]);
  await openView(GENERAL, { selectType: 0, fightType: 2 });
  GeneralPto.rpc_client_general_single_formation_info(2, generalOf(202012));
  // The request for 202001 was made when the view opened, but he has been replaced by now. His
  // attack of 1 must not appear, so the field still holds "--".
  answer(202001, 1, { attack: 1 });
  expect({ name: allWordsOf("lblGeneral"), attack: allWordsOf("att1") }).toEqual({
    name: ["关羽"],
    attack: ["攻击", "--"],
  });
  answer(202012, 2, { attack: 2 });
  expect(allWordsOf("att1")).toEqual(["攻击", "2"]);
});

test("the choice of a substitute stays while the team changes under it", async () => {
  own([generalOf(202001)], [generalOf(202008), generalOf(202005)]);
  await openView(GENERAL_CHANGE, 2);
  // Index 1 is 202005. When 202008, who stood before him, joins the team, the same general moves
  // to index 0, and the choice must move with him.
  engine.scene.seek("list")!.getComponent(List)!.selectedId = 1;
  GeneralPto.rpc_client_general_single_formation_info(2, generalOf(202008));
  pass(0.1);
  expect(allWordsOf("list")).toEqual(["凌统", "徐晃"]);
  expect(engine.scene.seek("list")!.getComponent(List)!.selectedId).toBe(0);
});

test("locked horses leave the player with the generals", async () => {
  own([generalOf(201001)]);
  await openView(GENERAL, { selectType: 1 });
  // One tip, not two: falling back to the team shows its page and raises no further refusal.
  expect({ tips: tips.length, name: allWordsOf("lblGeneral") }).toEqual({ tips: 1, name: ["许褚"] });
});

test("the player is told when the horses' page does not come", async () => {
  // High progress gets past the lock, so the test reaches the loading of the page.
  PlayerProgress.grade = PlayerProgress.mainMission = () => 1000;
  vi.spyOn(console, "error").mockReturnValue();
  own([generalOf(201001)]);
  await openView(GENERAL, { selectType: 0 });
  // Rejects just the next fetch, and is set after the view has opened so that the opening does not
  // use it up.
  vi.mocked(ResLoader.fetch).mockRejectedValueOnce(new Error("no network"));
  engine.scene.seek("tapList")!.getComponent(List)!.selectedId = 1;
  // The load is not awaited by the tab's handler, so the rejection needs time to reach the tip.
  await wait(0.1);
  expect(tips).toEqual(["页面加载失败，请重试"]);
});

test("a general outside the team shows its own force and all 26 attributes", async () => {
  own([generalOf(202001)], [generalOf(202012)]);
  // The place in the team has a force of its own here, so 77 below can only come from the answer
  // about this general.
  GameForcePto.rpc_client_game_force([0, 400], [100, 100, 100, 100]);
  await openView(ALL_ATT, "g202012");
  // An outage loses the first answer.
  for (const event of [EventConfig.GAME_NETWORK_DISCONN, EventConfig.GAME_RECONNECT])
    EventManager.Instance.emit(event);
  answer(202012, 77, { hp: 123_456, atkSpeed: 115, zjRate: 1250 });
  pass(0.2);
  // Names and values alternate, so the odd positions are the values.
  const values = allWordsOf("groups").filter((_, i) => i % 2);
  expect(allWordsOf("lblForce")).toEqual(["77"]);
  // 123456 is cut, not rounded, to 12.34 ten-thousands; 115 becomes 1.15 and 1250 becomes 12.5%.
  // Attributes that the answer leaves out are shown as 0 or 0%.
  expect(values.slice(0, 9)).toEqual(["0", "12.34万", "1.15", "0", "0", "0", "12.5%", "0%", "0%"]);
  expect(values.filter(Boolean)).toHaveLength(26);
});

test("four of a camp light its bonus for four alone", async () => {
  own([201003, 202005, 203001, 204003].map((id) => generalOf(id)));
  await openView(TEAM_BUFF);
  // White is the colour of a met line, so this collects the condition together with its buff. The
  // same camp's line for three must be missing from the result.
  const lit = labels("list").filter(({ color }) => color === "#ffffff");
  expect(lit.map(({ text }) => text)).toEqual(["上阵4名吴国武将", "回怒:+15%"]);
});

test("a card at home shows what its place has gained, for a moment", () => {
  own([generalOf(201001)]);
  const card = engine.scene.addChild(generalTablet.create());
  card.getComponent(GeneralItem)!.updateData(GeneralPto.teamGenerals[0], 1);
  // The gains are listed by place and the card stands in place 1, so it reads the first number. A
  // gain of 50 in place 2 leaves it dark, while 1200 in place 1 shows "+1200".
  const gain = (...deltas: number[]) => {
    EventManager.Instance.emit(
      EventConfig.GEN_FORCE_UP,
      deltas.map((deltaForce) => ({ deltaForce })),
    );
    return card.seek("levelUp")!.active && allWordsOf("lblGain")[0];
  };
  expect([gain(0, 50), gain(1200, 0)]).toEqual([false, "+1200"]);
  // After a second and a half the sign has gone out, and a gain of 0 does not light it again.
  pass(1.5);
  expect(gain(0)).toBe(false);
});

test("roster and substitutes are in their order", () => {
  own([generalOf(202002)], [generalOf(202005, 7), generalOf(202006, 12), generalOf(202008, 3)]);
  expect(substitutesFor(2).map(({ gTmpId }) => gTmpId)).toEqual([202008, 202006, 202005]);
  // 201008 and 201012 are not handed to own, so the roster also lists generals whom the player
  // lacks, behind the two checked before them.
  expect(rosterOf(2).slice(0, 4)).toEqual([202002, 202006, 201008, 201012]);
});

test.each([
  [
    { x: 360, y: 660 },
    { x: 130, y: 560 },
  ],
  [
    { x: -10, y: 0 },
    { x: 125, y: -100 },
  ],
  [
    { x: 0, y: 600 },
    { x: -125, y: 550 },
  ],
])("a skill's tip for a touch at %j stays inside the view", (touch, place) => {
  // The centre is the origin. Half the view less half the tip leaves 375 − 230 = 145 to each side
  // and 670 − 100 = 570 up and down, and the expected places lie within that.
  expect(tipPlace(touch, { width: 460, height: 200 }, { width: 750, height: 1340 })).toEqual(place);
});
