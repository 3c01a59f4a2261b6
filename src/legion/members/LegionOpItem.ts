/*
 * Turns one OperationEntry into a row of the member menu, taking caption, picture and button
 * colour from the table row of the operation's id. A tap reports only the row's list index, as an
 * event. LegionOpView hears it and looks the index up in the entries with which it last filled the
 * list, so rows and entries must keep the same order.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { StringUtils } from "@/foundation/text/StringUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { dressButton } from "@/foundation/widget/buttonLook";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { operationRow, positionRow } from "../rows";
import type { OperationEntry } from "./memberRules";

/** The `btnStyle` of what cannot be undone. */
const FINAL = 2;

/** A line of the member menu. */
export class LegionOpItem extends ListItem {
  @BindView(Button) private btnOp!: Button;
  @BindView(Label) private lblOp!: Label;
  @BindView(SpriteExtends) private imgOp!: SpriteExtends;

  /** Shows an operation; its caption names the position that it gives or takes. */
  updateData({ id, pos, originPos = pos }: OperationEntry) {
    const { desc = "", descIcon = "", btnStyle } = operationRow(id) ?? {};
    // The position taken away wins over the one given: a demotion has pos Member and originPos
    // Deputy, so its caption names Deputy's row, while a promotion has only pos.
    this.lblOp.text = StringUtils.format(desc, originPos && positionRow(originPos)?.name);
    this.imgOp.loadSpriteFrame(descIcon, UrlConfig.LEGION_ATLAS);
    dressButton(this.btnOp, this.lblOp, btnStyle === FINAL ? "red" : "jade");
  }

  override onClickHandler() {
    EventManager.Instance.emit(EventConfig.LEGION_OPERATE_SELECT, this.listId);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_OPERATE_SELECT]: [index: number];
  }
}
