/*
 * Builds small node trees in a running scene and checks what `BaseComponent` does for its
 * subclasses: it fills the decorated members by name before `onLoad`, passes clicks of bound
 * buttons to `onClickHandler`, and ties red dot callbacks to the component's life. `show` builds
 * the same tree for whichever class it is given.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { build, node, use } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { BaseComponent } from "./BaseComponent";
import { BindIfThere, BindView } from "./ViewDecorator";

class Panel extends BaseComponent {
  @BindView() bg!: Node;
  @BindView(Label) lblName!: Label;
  @BindView(Button) btnGo!: Button;
  /**
   * The tree has no node of this name, and unlike `lost` below, that is not logged as an error.
   */
  @BindIfThere(Button) spare?: Button;
  bound = "";
  clicked: Button[] = [];

  /**
   * Keeps what the members held at this moment; if they were filled later, reading `path` would
   * throw here.
   */
  override onLoad() {
    this.bound = `${this.bg.path} ${this.lblName.text}`;
  }
  override onClickHandler(button: Button) {
    this.clicked.push(button);
  }
}

class Larger extends Panel {
  @BindView(Node) more!: Node;
  @BindView(Button) lost!: Button;
}

/**
 * There are two nodes named bg, and the deeper one comes first, so a plain depth-first search
 * would find the wrong one. The label exists only in the deeper branch.
 */
const show = (type: new () => Panel) =>
  engine.scene
    .addChild(
      build(
        node(
          "panel",
          {},
          use(type),
          node("deep", {}, node("bg", {}), node("lblName", {}, use(Label, { text: "赵云" }))),
          node("bg", {}),
          node("btnGo", {}, use(Button)),
          node("more", {}),
        ),
      ),
    )
    .getComponent(type)!;

beforeEach(() => {
  engine.run(new Node("scene"));
  vi.restoreAllMocks();
});

test("members hold the nearest nodes of their names before the first hook, and bound buttons are heard", () => {
  const log = vi.spyOn(console, "error").mockReturnValue();
  const panel = show(Larger) as Larger;
  expect(log.mock.calls).toEqual([["Larger.lost: there is no such node below scene/panel"]]);
  expect(panel.bound).toBe("scene/panel/bg 赵云");
  expect({ lost: panel.lost, more: panel.more.name }).toEqual({ lost: undefined, more: "more" });
  panel.btnGo.click();
  expect(panel.clicked).toEqual([panel.btnGo]);
});

test("a class that is missing because two files import each other is named", () => {
  const List = undefined as unknown as typeof Label;
  class Torn extends Panel {
    @BindView(List) itemList!: Label;
  }
  expect(() => show(Torn)).toThrow("Torn.itemList has no class");
});

test("red dots are painted at once and end with their component, not with that of another one", () => {
  const path = RedDotConfig.MAIL_TAG_0;
  const painted: string[] = [];
  const follow = (name: string) => {
    const panel = show(Panel);
    panel.setRedCb(path, "tab", () => painted.push(name));
    return panel;
  };
  // Both panels use the same path and the same key, so an end that removed by these alone would
  // silence the new one too.
  const old = follow("old");
  old.node.destroy();
  follow("new");
  engine.step(1 / 60);
  RedDotManager.Instance.setRedPointCnt(path, 1);
  expect(painted).toEqual(["old", "new", "new"]);
  // The counts are shared by all tests, so the dot is put out again.
  RedDotManager.Instance.setRedPointCnt(path, 0);
});
