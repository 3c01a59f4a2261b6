/*
 * Drives a `List` in a running scene by counts, ids, scrolling, taps and passing time, and looks
 * at the rows that result. `show` builds the list under test and gives it a handler that writes
 * each row's index as its text; a test that fills rows otherwise replaces that handler before it
 * sets the count, because setting the count already fills a list that is showing. `Item` records
 * what the list tells a row, and `made` counts loaded rows, which tells whether nodes are used
 * again.
 */
import { beforeEach, expect, test } from "vitest";
import { Component } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import { build, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { pass } from "@/engine/testing";
import { scrollList } from "@/foundation/kit/lists";
import { List } from "./List";
import { ListItem } from "./ListItem";
import { RowsFade } from "./RowsFade";

let made = 0;

class Item extends ListItem {
  chosen = false;
  text = "";
  override onLoad() {
    made++;
  }
  override itemChoose(chosen: boolean) {
    this.chosen = chosen;
  }
}

const row = (name: string, width: number, height: number) =>
  prefab(() => node(name, { width, height }, use(Item)));

let list: List;
const shownIds = () => list.content.children.map((one) => one.getComponent(Item)!.listId);

function show(spec: NodeSpec) {
  list = engine.scene.addChild(build(spec)).getComponent(List)!;
  list.setRenderHandler(Item, (one, index) => {
    one.getComponent(Item)!.text = `row ${index}`;
  });
}

/**
 * Taps at a height counted from the middle of the list: with three rows of 100 in view, 100 hits
 * the first and -100 the third.
 */
function tap(y: number) {
  engine.touches.ground.settle();
  engine.touches.begin(1, { x: 0, y });
  engine.touches.end(1, { x: 0, y });
}

beforeEach(() => {
  engine.run(new Node("scene"));
  made = 0;
});

test("a thousand rows: those in view are filled at once, and only they exist", () => {
  show(scrollList("list", { width: 600, height: 500, lineGap: 10, tmpPrefab: row("row", 600, 90) }));
  list.numItems = 1000;
  // A row and its gap take 100, so five rows end at 490 and a sixth would begin right at the
  // view's edge of 500.
  expect(shownIds()).toEqual([0, 1, 2, 3, 4]);
  expect(list.getItemByListId(4)!.getComponent(Item)!.text).toBe("row 4");
  // Positions are the middles of rows: four steps of 100 and half a row of 90 make 445 downwards.
  expect(list.getItemByListId(4)!.position).toEqual({ x: 300, y: -445 });
  // 1000 rows of 90 and the 999 gaps of 10 between them; no gap follows the last row.
  expect(list.content.height).toBe(99_990);
});

test("ten thousand rows scrolled to the end need one row more than fit into the view", () => {
  show(scrollList("list", { width: 600, height: 500, lineGap: 10, tmpPrefab: row("row", 600, 90) }));
  list.numItems = 10_000;
  const { scrollView } = list;
  // Each step is longer than the view, so no row stays in view from one stop to the next and all
  // nodes must change their row.
  for (let way = 0; way <= scrollView.range; way += 730) scrollView.offset = way;
  scrollView.scrollTo(Number.POSITIVE_INFINITY);
  expect(shownIds()).toEqual([9995, 9996, 9997, 9998, 9999]);
  // At offset 730 the view ends at 1230 and touches rows 7 to 12, which are six; at the end five
  // are enough.
  expect(made).toBe(6);
});

test("small cells become a grid, of a strip a line, and too few of them lie in the middle", () => {
  const places = () => list.content.children.map(({ x, y }) => [x, y]);
  const cell = row("cell", 100, 100);
  show(scrollList("grid", { width: 320, height: 300, columnGap: 10, lineGap: 20, tmpPrefab: cell }));
  list.numItems = 4;
  // Three cells and two gaps fill the width of 320 exactly, so the fourth begins a new line, 100
  // and a gap of 20 further down.
  expect(places()).toEqual([
    [50, -50],
    [160, -50],
    [270, -50],
    [50, -170],
  ]);
  show(scrollList("strip", { width: 400, height: 100, horizontal: true, lackCenter: true, tmpPrefab: cell }));
  list.numItems = 2;
  // Two cells leave 200 of the 400 free, half of it on either side.
  expect(places()).toEqual([
    [150, -50],
    [250, -50],
  ]);
  list.numItems = 50;
  expect(shownIds()).toEqual([0, 1, 2, 3]);
});

test("two kinds of rows in one list, some of which grow with their text: the last one can be reached", () => {
  const [notice, message] = [row("notice", 600, 50), row("message", 600, 100)];
  show(scrollList("chat", { width: 600, height: 400, tmpPrefab: message }));
  list.setProviderHandler(list, (index) => (index % 2 ? notice : message));
  // Messages get their real height only when they are filled, so the list has to place rows whose
  // heights it does not know yet.
  list.setRenderHandler(list, (one, index) => {
    if (one.name === "message") one.height = 100 + index;
  });
  list.numItems = 200;
  list.scrollTo(199);
  expect(shownIds().at(-1)).toBe(199);
  const last = list.getItemByListId(199)!;
  expect(last.name).toBe("notice");
  // A notice is 50 high, so 25 below its middle is its lower edge, which must meet the lower edge
  // of the view.
  expect(last.y - 25 + list.scrollView.offset).toBe(-400);

  // Pulled down, rows above turn out larger than they were taken for: nothing jumps.
  const place = () => last.y + list.scrollView.offset;
  const before = place();
  list.scrollView.offset -= 100;
  expect(place()).toBe(before - 100);

  // The way back to the end is a glide.
  list.scrollView.offset -= 300;
  list.scrollTo(199, 0.2);
  // The list now lies 400 above its end, a whole view, so the last row is gone until the glide
  // brings it back.
  expect(list.getItemByListId(199)).toBeUndefined();
  pass(0.25);
  expect(list.getItemByListId(199)!.y - 25 + list.scrollView.offset).toBe(-400);
});

test("selections tell the row before, who made them, and mark the rows", () => {
  show(scrollList("list", { width: 600, height: 300, tmpPrefab: row("row", 600, 100) }));
  const heard: unknown[] = [];
  list.numItems = 20;
  tap(100);
  // As long as nobody has set a select handler, a tap chooses nothing.
  expect(list.selectedId).toBe(-1);
  list.setSelectHandler(heard, (one, index, previous, byTouch) => {
    heard.push([one.getComponent(Item)!.chosen, index, previous, byTouch]);
  });
  list.selectedId = 1;
  tap(-100);
  // A second tap on the chosen row is not told, unless `repeatEventSingle` is set as below.
  tap(-100);
  list.repeatEventSingle = true;
  tap(-100);
  list.selectedIdNoCallBack = 1;
  // Of five selections three are told. The first has `null` as its previous row, not -1, and the
  // row is already marked when the handler runs.
  expect(heard).toEqual([
    [true, 1, null, false],
    [true, 2, 1, true],
    [true, 2, 2, true],
  ]);
  const marked = () => list.content.children.filter((one) => one.getComponent(Item)!.chosen);
  expect(marked()).toEqual([list.getItemByListId(1)]);

  // The node of a chosen row serves another one further down.
  list.scrollTo(10);
  expect(marked()).toEqual([]);
  list.selectedId = 15;
  expect(marked()).toEqual([list.getItemByListId(15)]);
  // Row 15 no longer exists, so the choice is dropped, and the view moves back to the last three
  // rows.
  list.numItems = 5;
  expect({ selected: list.selectedId, marked: marked(), shown: shownIds() }).toEqual({
    selected: -1,
    marked: [],
    shown: [2, 3, 4],
  });
});

test("where no row can be chosen, a touch is the row's own", () => {
  const button = prefab(() => node("row", { width: 600, height: 100 }, use(Item), use(Button)));
  show(scrollList("list", { width: 600, height: 300, tmpPrefab: button }));
  list.numItems = 3;
  let presses = 0;
  list
    .getItemByListId(1)!
    .getComponent(Button)!
    .onClick(() => presses++);
  tap(0);
  expect({ presses, selected: list.selectedId }).toEqual({ presses: 1, selected: -1 });
});

test("a row that gives way under the finger is chosen up to its edge", () => {
  const door = prefab(() => node("row", { width: 600, height: 100 }, use(Item), use(Button)));
  show(scrollList("list", { width: 600, height: 300, tmpPrefab: door }));
  list.setSelectHandler(list, () => {});
  list.numItems = 3;
  engine.touches.ground.settle();
  // The row begins at -300, so the finger is only 5 inside its edge, and the pause gives the
  // pressed button time to give way.
  engine.touches.begin(1, { x: -295, y: 0 });
  pass(0.1);
  engine.touches.end(1, { x: -295, y: 0 });
  expect(list.selectedId).toBe(1);
});

test("a row that has faded as it leaves the list takes no tap, mirrored or not", () => {
  show(scrollList("list", { width: 600, height: 300, fade: "rows", tmpPrefab: row("row", 600, 100) }));
  list.getComponent(RowsFade)!.gone = 0.25;
  list.numItems = 6;
  // Cuts rows 0 and 3 in half at the two ends, while 1 and 2 stay whole in view.
  list.scrollView.offset = 50;
  list.getItemByListId(3)!.scaleX = -1;
  engine.step(1 / 60);
  expect(list.content.children.map(({ renderable }) => renderable)).toEqual([false, true, true, false]);
});

test("an owner fills its list in its load hook; a hidden list is filled when it shows", () => {
  class Owner extends Component {
    rows = 0;
    override onLoad() {
      list = this.node.getComponentInChildren(List)!;
      list.numItems = 3;
      // Read inside the hook, so rows that came only a frame later would be missing from the
      // count.
      this.rows = list.content.children.length;
    }
  }
  const tmpPrefab = row("row", 600, 100);
  const panel = (active: boolean) =>
    engine.scene.addChild(
      build(
        node("panel", { active }, use(Owner), scrollList("list", { width: 600, height: 400, tmpPrefab })),
      ),
    );
  expect(panel(true).getComponent(Owner)!.rows).toBe(3);

  const hidden = panel(false);
  list = hidden.getComponentInChildren(List)!;
  list.numItems = 2;
  expect(list.content.children.length).toBe(0);
  hidden.active = true;
  // The owner's load hook runs only now and sets 3, which replaces the 2 given while the panel was
  // hidden.
  expect(list.content.children.length).toBe(3);
});

test("a hidden list takes a selection at once, with a row that is loaded and filled, and keeps the latest", () => {
  show(scrollList("list", { width: 600, height: 300, active: false, tmpPrefab: row("row", 600, 100) }));
  const heard: string[] = [];
  // Reads the row's text, so the row must have been filled before the handler is called.
  list.setSelectHandler(list, (one) => heard.push(one.getComponent(Item)!.text));
  list.numItems = 20;
  list.selectedId = 12;
  expect({ selected: list.selectedId, heard, hasMade: made > 0 }).toEqual({
    selected: 12,
    heard: ["row 12"],
    hasMade: true,
  });
  // The later choice replaces 12 without a call, so `heard` stays as it is and row 2 is the one
  // marked on showing.
  list.selectedIdNoCallBack = 2;
  list.node.active = true;
  expect({ selected: list.selectedId, heard }).toEqual({ selected: 2, heard: ["row 12"] });
  expect(list.getItemByListId(2)!.getComponent(Item)!.chosen).toBe(true);
});

test("a hidden list that was chosen from leaves no row behind when it goes before it was shown", () => {
  // Counted before the list is built, so that a row made for a hidden choice and never given back
  // would show as a surplus.
  const before = Node.count;
  show(scrollList("list", { width: 600, height: 300, active: false, tmpPrefab: row("row", 600, 100) }));
  list.numItems = 20;
  for (const chosen of [12, 2]) list.selectedId = chosen;
  list.numItems = 1;
  list.selectedId = 0;
  list.node.destroy();
  expect(Node.count).toBe(before);
});

test("rows that grow at their first filling leave the list at its beginning", () => {
  show(scrollList("list", { width: 600, height: 500, tmpPrefab: row("row", 600, 100) }));
  list.setRenderHandler(Item, (one) => {
    // Rows grow from 100 to 130 while the list first fills; making up for that growth must not
    // move the offset from 0.
    one.height = 130;
  });
  list.numItems = 20;
  expect(list.scrollView.offset).toBe(0);
});

test("a sideways list fades at the end beyond which there is more", () => {
  show(scrollList("strip", { width: 400, height: 100, horizontal: true, tmpPrefab: row("cell", 100, 100) }));
  const fades = () => {
    // The fades are read after a frame has run.
    engine.step(1 / 60);
    return ["fade_left", "fade_right"].map((name) => list.node.find(name)!.opacity);
  };
  list.numItems = 3;
  // Three cells take 300 of 400, so there is nothing to scroll to; nine take 900.
  expect(fades()).toEqual([0, 0]);
  list.numItems = 9;
  expect(fades()).toEqual([0, 255]);
  list.scrollTo(8);
  expect(fades()).toEqual([255, 0]);
});

const WHOLE = ["a", "b", "c", "d", "e", "f", "g", "h"];
const GONE_D = WHOLE.filter((id) => id !== "d");

// Each case gives the new ids, the chosen one if it survives, the neighbour that `alwaysChosen`
// takes instead, and the rows that must be in view side by side. With d gone, e moves into its
// place and is taken; with only a and b left, it is the last one, b.
test.each<[string, now: string[], chosen: string | undefined, neighbour: string, inView: string]>([
  ["sorted anew", ["x", ...WHOLE.toReversed()], "d", "d", "edc"],
  ["news above", ["x", "y", ...WHOLE], "d", "d", "cde"],
  ["the chosen one gone", GONE_D, undefined, "e", "cef"],
  ["the last ones gone", ["a", "b"], undefined, "b", "ab"],
  ["nothing left", [], undefined, "", ""],
])("what is chosen, pressed and in view are things, not places: %s", (_, now, chosen, neighbour, inView) => {
  const fill = (ids: string[]) => {
    list.setRenderHandler(list, (one, i) => {
      one.getComponent(Item)!.text = ids[i];
    });
    // Set after the handler, because setting the ids fills the rows and must already find the new
    // texts.
    list.ids = ids;
  };
  for (const alwaysChosen of [false, true]) {
    show(scrollList("list", { width: 600, height: 300, tmpPrefab: row("row", 600, 100) }));
    list.alwaysChosen = alwaysChosen;
    fill(WHOLE);
    list.selectedId = 3;
    // Brings c, d and e into view, which reach from 200 to 500.
    list.scrollView.offset = 200;
    const pressed = list.getItemByListId(3)!;
    fill(now);
    // With nothing chosen the index is -1, which finds no id and so counts as an empty text.
    expect(now[list.selectedId] ?? "").toBe(chosen ?? (alwaysChosen ? neighbour : ""));
    const rows = list.content.children.map((one) => one.getComponent(Item)!);
    expect(rows.map(({ text }) => text).join("")).toContain(inView);
    // The chosen row may lie out of view; then both sides are empty.
    expect(rows.filter((one) => one.chosen).map(({ listId }) => listId)).toEqual(
      rows.map(({ listId }) => listId).filter((id) => id === list.selectedId),
    );
    // A node still in the list must go on showing the thing it showed before, or a press begun on
    // it would end on another.
    if (chosen && pressed.parent) expect(pressed.getComponent(Item)!.text).toBe(chosen);
  }
});
