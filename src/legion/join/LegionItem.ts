/*
 * Draws one legion as a list row and answers its buttons. updateData keeps the entry and derives
 * every text from it; a click then acts on the kept entry, opening the legion's view or passing it
 * to applyTo, which checks the obstacles once more.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getInt64, getNumberSimplify } from "@/foundation/text/NumberText";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { showBanner } from "../parts/habits";
import type { LegionEntry } from "../protocol";
import { memberLimit } from "../rows";
import { applyTo, isFull, isTooStrong } from "./applying";

/** A legion that the player may apply to; its banner shows who is in it. */
export class LegionItem extends ListItem {
  @BindView(Button) private btnBanner!: Button;
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblMembers!: Label;
  @BindView(Label) private lblForce!: Label;
  @BindView(Label) private lblNeed!: Label;
  @BindView(Button) private btnJoin!: Button;
  @BindView(Label) private lblState!: Label;

  /**
   * Replaced at every updateData, so a click concerns the legion last drawn in this row. It is
   * unset before the first one.
   */
  private entry!: LegionEntry;

  /** Shows a legion, and why the player cannot apply to it. */
  updateData(entry: LegionEntry) {
    const { name, icon, lv, totalMember, totalForce, joinForce } = entry.lsi;
    // Being full is tested first: a full legion that also asks for too much force shows 已满员.
    const obstacle = isFull(entry) ? "已满员" : isTooStrong(entry) ? "战力不足" : "";
    this.entry = entry;
    showBanner(this.imgBanner, icon);
    this.lblName.text = name;
    this.lblMembers.text = `Lv.${lv}  成员 ${totalMember}/${memberLimit(lv)}`;
    this.lblForce.text = getNumberSimplify(totalForce);
    // joinForce is a pair, and an array is truthy even as [0, 0], so it becomes a number before
    // the test. [0, 1001] shows a demand, [0, 0] shows 不限战力.
    this.lblNeed.text = getInt64(joinForce) ? `需${getNumberSimplify(joinForce)}` : "不限战力";
    // An application already made outranks an obstacle. The button below goes by this text: empty
    // means that the player may apply, so any wording added here also hides btnJoin.
    this.lblState.text = entry.applied ? "已申请" : obstacle;
    this.btnJoin.node.active = !this.lblState.text;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnBanner) openView(ViewConfig.LEGION_OTHER, { legionId: this.entry.lsi.legionId });
    else applyTo([this.entry]);
  }
}
