/*
 * Shows what an activation in the generals' atlas has brought, as the level and every attribute
 * before and after. The caller passes only the old stage; the new level is read from `CardPto`,
 * which must already hold it when the window opens.
 */
import type { Node } from "@/engine/Node";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { fillChildren } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { Growth } from "@/foundation/widget/Growth";
import { AtlasType } from "./AtlasType";
import { CardPto } from "./CardPto";
import { totalsOf } from "./stages";

/** The attributes of the atlas before and after an activation. */
export class AtlasArrtUpView extends ResultWindow {
  @BindView(Growth) private level!: Growth;
  @BindView() private attributes!: Node;

  /** Takes the index of the last stage that was active before; −1 for none. */
  override initView(entry: ViewInfo, stageBefore: number) {
    super.initView(entry, stageBefore);
    const stages = CardPto.getStages(AtlasType.GENERAL);
    const level = CardPto.getLevel(AtlasType.GENERAL);
    // `totalsOf` takes a number of stages, not an index: −1 sums none and shows level 0, while 2
    // sums the first three.
    const before = totalsOf(stages, stageBefore + 1);
    const after = [...totalsOf(stages, level)];
    this.level.show(`${stageBefore + 1}级`, `${level}级`);
    // Lines follow the attributes after the activation, so one that has just appeared still gets a
    // line, starting from 0.
    fillChildren(
      this.attributes,
      Growth,
      known(after, ([id]) => id),
      (line, [id, value]) =>
        line.show(attrValueText(id, before.get(id) ?? 0, ""), attrValueText(id, value, ""), attrName(id)),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ATLAS_UP: AtlasArrtUpView;
  }
}
