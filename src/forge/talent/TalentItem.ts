import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { tintOf } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getMainFightByType, getQualityColor, getTalentQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { TalentPto } from "./TalentPto";

/** The frame of a slot without a talent. */
export const EMPTY_FRAME = "btn_talent_point01";

/** The star of a talent: its sign in the frame of its quality, its level below. */
export class TalentItem extends ListItem {
  @BindView() private quaImg!: Node;
  @BindView() private bg!: Node;
  @BindView(SpriteExtends) private frame!: SpriteExtends;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(SpriteExtends) private typeFight!: SpriteExtends;
  @BindView(Label) private lv!: Label;
  @BindView(Button) private btnClick!: Button;

  private tid = "";

  /** Shows a talent, or an empty slot. As a `card` it lies on a plate that says whose it is. */
  updateData(tid = "", clickable = false, card = false) {
    const [talent, row] = [TalentPto.getTalentInfo(tid), TalentPto.getTableOf(tid)];
    this.tid = talent ? tid : "";
    this.frame.loadSpriteFrame(talent ? getTalentQuaBg(talent.qua) : EMPTY_FRAME, UrlConfig.TALENT_ATLAS);
    this.icon.loadSpriteFrame(row?.icon, UrlConfig.TALENT_ATLAS);
    this.lv.text = talent ? `#${talent.lv}` : "";
    this.quaImg.active = talent !== undefined && !card;
    this.quaImg.tint = tintOf(getQualityColor(talent?.qua ?? 0));
    this.bg.active = card;
    this.typeFight.node.active = card;
    this.typeFight.loadSpriteFrame(row && getMainFightByType(row.fightType), UrlConfig.ARRAY_ATLAS);
    this.btnClick.node.active = clickable;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnClick || !this.tid) return;
    playClick();
    openView(ViewConfig.TALENT_DESC, this.tid);
  }
}
