/*
 * Draws the cell of a tactic from its table row and its level, and marks it as worn or with a red
 * dot. `updateData` does all of it, and `WarEquipItem` calls it with `isInSlot` set, which leaves
 * both marks out.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { getZhanfaQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { followDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ZhanfaPto } from "./ZhanfaPto";

/** The cell of a tactic: its picture, level and name; grey while it is not active. */
export class WarItem extends ListItem {
  @BindView(SpriteExtends) private frame!: SpriteExtends;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblName!: Label;
  @BindView() private worn!: Node;
  @BindView() private red!: Node;

  /** Shows a tactic; one that stands in its slot has neither badge nor red dot. */
  updateData(zfid: number, isInSlot = false) {
    const row = ZhanfaPto.getZhanfaTable(zfid);
    if (!row) return;
    const lv = ZhanfaPto.getLv(zfid);
    this.frame.loadSpriteFrame(getZhanfaQuaBg(row.quality), UrlConfig.ZHANFA_ATLAS);
    this.icon.loadSpriteFrame(row.icon, UrlConfig.ZHANFA_ATLAS);
    // Level 0 means not active: the icon turns grey, the frame is dimmed by its tint and the level
    // text stays empty.
    this.icon.grey = !lv;
    this.frame.node.tint = lv ? 0xffffff : 0x999999;
    this.lblLv.text = lv ? `#${lv}` : "";
    this.lblName.text = row.name;
    this.worn.active = !isInSlot && ZhanfaPto.equipIds.includes(zfid);
    // A cell in a slot stops here, so this call follows no red dot.
    if (isInSlot) return;
    const path = ZhanfaPto.getZhanfaKey(zfid);
    // The path is entered with the manager before `followDot` begins to follow it.
    RedDotManager.Instance.insertNode(path);
    followDot(this, path, this.red);
  }
}
