/*
 * Draws one bond as a row: texts, gain, button and member cells, all derived from the bond's level
 * and the table row. The bond is kept only for the clicks, which either ask the server for the
 * next level or open the list of levels. The row's height follows the number of members.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { fillChildren, openView, playClick, setUsable } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BondPto } from "./BondPto";
import type { BondRow } from "./bondRules";
import { bondGain, bondTexts } from "./bondTexts";
import { CollectItem } from "./CollectItem";
import { CollectType } from "./CollectType";
import type { BondInfo } from "./protocol";

/** Members side by side, the height of such a line, and that of the row without any. */
export const BOND_ROW = { columns: 6, line: 128, around: 164 };

/** A bond: its members, what it gives, and the button that activates or raises it. */
export class GeneralCollectItem extends ListItem {
  @BindView(RichText) private lblTitle!: RichText;
  @BindView(Button) private btnInfo!: Button;
  @BindView() private members!: Node;
  @BindView(Label) private lblAttr!: Label;
  @BindView(RichText) private lblLock!: RichText;
  @BindView(Button) private btnUp!: Button;
  @BindView(Label) private lblUp!: Label;
  @BindView() private upRed!: Node;

  private bond: BondInfo | undefined;

  /** Fills the row. */
  updateData(bond: BondInfo) {
    this.bond = bond;
    const row = BondPto.getBondTable(bond.bondId);
    if (!row) return;
    const { title, lock } = bondTexts(row, bond.lv, BondPto.getReadyCount(bond));
    this.lblTitle.text = title;
    this.lblLock.text = lock;
    // Level 0 gives nothing yet, so the gain of level 1 is shown as a preview, in the other
    // colour.
    this.lblAttr.text = bondGain(row, bond.lv || 1);
    this.lblAttr.color = bond.lv ? "#3e8a64" : "#bd4727";
    this.btnInfo.node.active = row.sys !== CollectType.Horse;
    this.lblUp.text = bond.lv ? "升 级" : "激 活";
    this.btnUp.node.active = bond.lv < row.maxLv;
    setUsable(this.btnUp, BondPto.isUp(bond));
    // Reads what `setUsable` has just set, so it has to come after that call.
    this.upRed.active = this.btnUp.interactable;
    this.showMembers(row);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (!this.bond) return;
    if (button === this.btnUp) BondPto.rpc_server_bond_upgrade(this.bond.bondId);
    else openView(ViewConfig.COLLECT_ATTR, this.bond);
  }

  private showMembers({ sys, members }: BondRow) {
    // The added 1 separates a collected member at level 0 (height 1) from a missing one (height
    // 0); at level 3 the height is 4.
    const height = (id: number) => BondPto.getItemLv(sys, id) + Number(BondPto.getItemLock(sys, id));
    // Sorts a copy, since `sort` works in place and the array belongs to the table row.
    const sorted = [...members].sort((a, b) => height(b) - height(a));
    fillChildren(this.members, CollectItem, sorted, (cell, id) => cell.updateData(sys, id));
    // Eight members need two lines of six columns: 164 + 128 × 2 = 420.
    this.node.height = BOND_ROW.around + BOND_ROW.line * Math.ceil(members.length / BOND_ROW.columns);
  }
}
