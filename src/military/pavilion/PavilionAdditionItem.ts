import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { AdditionTypeName, DefenceWarPto } from "./DefenceWarPto";

/** What a slot for an addition holds. */
export enum AdditionStatus {
  LOCK,
  FILL,
  EMPTY,
}

/** An addition in a slot or on offer: its name, whom it serves and what it adds. */
export class PavilionAdditionItem extends ListItem {
  @BindView() private nodeFill!: Node;
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(SpriteExtends) private imgIcon!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblType!: Label;
  @BindView(Label) private lblEffect!: Label;
  @BindView(Label) private lblFree!: Label;
  @BindView() private imgSelect!: Node;

  /** Shows a slot, from 1; a filled one with its addition. */
  setAddition(slot: number, status: AdditionStatus, addition = 0) {
    const row = status === AdditionStatus.FILL ? DefenceWarPto.InfoAddition(addition) : undefined;
    this.nodeFill.active = row !== undefined;
    this.lblFree.node.active = !row;
    this.lblFree.text = status === AdditionStatus.LOCK ? lockText(slot) : "暂无加成";
    if (!row) return;
    this.imgQuality.loadSpriteFrame(`plate_${row.quality}`, KIT);
    this.imgIcon.loadSpriteFrame(`${UrlConfig.UI}/buff/${row.icon}`);
    this.lblName.text = row.name;
    this.lblType.text = AdditionTypeName[row.type];
    this.lblEffect.text = attrName(row.attr) + attrValueText(row.attr, row.value);
  }

  override itemChoose(isChosen: boolean) {
    this.imgSelect.active = isChosen;
  }
}

/** When a slot opens; one that no chapter opens is still to be built. */
function lockText(slot: number): string {
  const chapter = DefenceWarPto.InfoPropUnlock(slot);
  return Number.isFinite(chapter) ? `第${chapter}章解锁` : "暂未开放";
}
