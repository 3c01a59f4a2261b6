/*
 * Shows one kind of soldiers with its picture, texts and four values, or an empty state in their
 * place. The caller passes the `sid`; the panel does not read the current choice itself. Name,
 * description, range and speed come from the table row, while level, health and attack come from
 * the player's record.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { soldierBody } from "../cells/MilitaryPicture";
import { SoldierPto } from "../SoldierPto";

/** The upper part of the soldiers' tab: the kind that fights, drawn up as a squad. */
export class ChosenSoldierPanel extends BaseComponent {
  @BindView() private nodeEmpty!: Node;
  @BindView() private nodeKind!: Node;
  @BindView() private squad!: Node;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView(AttItem) private hp!: AttItem;
  @BindView(AttItem) private attack!: AttItem;
  @BindView(AttItem) private range!: AttItem;
  @BindView(AttItem) private speed!: AttItem;

  /** Shows this kind, or that none is selected. */
  show(sid: number | undefined) {
    // No `sid` and a `sid` without a row end alike: the empty node is shown and the rest is left
    // untouched.
    const row = sid === undefined ? undefined : SoldierPto.getSoldierTable(sid);
    this.nodeKind.active = row !== undefined;
    this.nodeEmpty.active = !row;
    if (!row || sid === undefined) return;
    // While no record has come, this gives level 1 with 0 health and attack.
    const { grade, hp, attack } = SoldierPto.recordOrLocked(sid);
    // Every sprite under `squad` gets the same picture, so the size of the squad is set by the
    // node tree and not here.
    for (const soldier of this.squad.getComponentsInChildren(SpriteExtends))
      soldier.loadSpriteFrame(soldierBody(row));
    this.lblName.text = row.name;
    this.lblLv.text = `#${grade}`;
    this.lblDesc.text = row.desc;
    this.hp.updateData({ name: "血量", num: getNumberSimplify(hp) });
    this.attack.updateData({ name: "攻击", num: getNumberSimplify(attack) });
    this.range.updateData({ name: "攻击范围", num: row.attackRange });
    this.speed.updateData({ name: "移动速度", num: row.speed });
  }
}
