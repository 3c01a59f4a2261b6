/*
 * Fills one cell of the rack from a seal's row and from the player's state in `JiangyinPto`.
 * `updateData` sets picture, name and marks, while the highlight is left to `itemChoose`.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { JiangyinPto } from "./JiangyinPto";

/** A seal on the rack. */
export class SealItem extends ListItem {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView() private chosen!: Node;
  @BindView() private lock!: Node;
  @BindView() private used!: Node;

  updateData(sealId: string) {
    const row = JiangyinPto.getPrintTabel(sealId);
    if (!row) return;
    this.icon.src = UrlConfig.getItemIcon(row.icon);
    this.lblName.text = row.name;
    // A seal that the server has not named counts as locked, just like one whose `isUnlock` is not
    // 1.
    this.icon.grey = this.lock.active = JiangyinPto.getJiangyinInfo(Number(sealId))?.isUnlock !== 1;
    this.used.active = JiangyinPto.useJiangyin === Number(sealId);
  }

  override itemChoose(chosen: boolean) {
    this.chosen.active = chosen;
  }
}
