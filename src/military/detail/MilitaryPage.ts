import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { Growth } from "@/foundation/widget/Growth";
import { bonusAt } from "../bonuses";
import type { Bonuses, ByLevel } from "../rows";

/** Base of the pager's two pages: values that grow, plain facts, and a condition while the thing is locked. */
export abstract class MilitaryPage extends BaseComponent {
  @BindView(Label) protected lblLv!: Label;
  @BindView(Label) protected lblDesc!: Label;
  @BindView(Growth) protected hp!: Growth;
  @BindView(Growth) protected attack!: Growth;
  @BindView(Growth) private bonus!: Growth;
  @BindView() private facts!: Node;
  @BindView() private nodeUnlocked!: Node;
  @BindView() private nodeLocked!: Node;
  @BindView(Label) private lblCond!: Label;
  @BindView(Label) private lblProgress!: Label;

  /** The template or the kind that shows. */
  protected id = 0;

  /** Turns to another building or kind. */
  show(id: number) {
    this.id = id;
    this.draw();
  }

  /** Draws the page from the record as it is now. */
  protected abstract draw(): void;

  /** Shows a value, and the next one if that is another. */
  protected showValue(line: Growth, now: number, next = now) {
    line.show(getNumberSimplify(now), next === now ? undefined : getNumberSimplify(next));
  }

  /** Shows the team's bonus at a grade, and at the next one if that is another. */
  protected showBonus(bonuses: ByLevel<Bonuses> | undefined, grade: number, nextGrade = grade) {
    const [now, next] = [bonusAt(grade, bonuses), bonusAt(nextGrade, bonuses)];
    this.bonus.node.active = now !== undefined;
    if (now) this.bonus.show(now.value, next?.value === now.value ? undefined : next?.value, now.name);
  }

  /** Fills the lines of facts, in their order. */
  protected showFacts(...facts: [name: string, value: string | number][]) {
    const lines = this.facts.getComponentsInChildren(AttItem);
    for (const [index, [name, num]] of facts.entries()) lines[index].updateData({ name, num });
  }

  /** Shows the controls, or in their place what unlocks them. */
  protected showLock(lock?: { caption: string; progress: string; isMet?: boolean }) {
    this.nodeUnlocked.active = !lock;
    this.nodeLocked.active = lock !== undefined;
    if (!lock) return;
    this.lblCond.text = lock.caption;
    this.lblProgress.text = lock.progress;
    this.lblProgress.color = lock.isMet ? "#5A4C31" : "#BD4727";
  }
}
