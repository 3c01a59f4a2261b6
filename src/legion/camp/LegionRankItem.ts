/*
 * Draws one row of a legion board and remembers which legion it shows, so that a touch can open
 * that legion's page. Each call of updateData replaces both the picture and the remembered id.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RankBadge } from "@/foundation/widget/RankBadge";
import type { RankRow } from "@/pvp/cells/rankValue";
import { LegionPto } from "../LegionPto";
import { dressCard, showBanner } from "../parts/habits";

/** A legion on a board; a touch anywhere shows who it is. */
export class LegionRankItem extends ListItem {
  @BindView(Button) protected btnRow!: Button;
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(SpriteExtends) private imgBanner!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) protected lblTitle!: Label;
  @BindView(Label) protected lblProgress!: Label;

  /**
   * Kept because the click handler is not given the row; it always opens the legion that was drawn
   * last.
   */
  private legionId = "";

  /** Shows a legion with its level and force. */
  updateData({ rankOrder, name, legionId = "", icon = "", grade = 0, force }: RankRow & { grade?: number }) {
    this.legionId = legionId;
    // Marks the player's own legion. While myInfo is missing the comparison is with undefined,
    // which matches no id, not even the "" that stands for an absent one.
    dressCard(this.bgSp, legionId === LegionPto.myInfo?.legionId);
    showBanner(this.imgBanner, String(icon));
    this.place.show(rankOrder);
    this.lblName.text = name;
    this.lblTitle.text = `Lv.${grade}`;
    // A row without a force shows as 0.
    this.lblProgress.text = getNumberSimplify(force ?? 0);
  }

  override onClickHandler() {
    playClick();
    openView(ViewConfig.LEGION_OTHER, { legionId: this.legionId });
  }
}
