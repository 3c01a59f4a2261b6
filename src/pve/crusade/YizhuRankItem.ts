import { Label } from "@/engine/components/Label";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BoardRow } from "@/pvp/cells/BoardRow";
import type { YzRankRow } from "./protocol";

/** A player or a legion on a board of the crusade. */
export class YizhuRankItem extends BoardRow {
  @BindView(SpriteExtends) private imgEmblem!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblScore!: Label;

  /** Shows a row; the player's own, or that of the player's legion, stands out. */
  updateData(row: YzRankRow, isOwn = false) {
    const isPlayer = "grade" in row;
    this.bgSp.loadSpriteFrame(isOwn ? "card_own" : "card", KIT);
    this.showHolder(row);
    this.imgEmblem.node.active = !isPlayer;
    if (!isPlayer) this.imgEmblem.loadSpriteFrame(UrlConfig.getLegionIcon(row.icon));
    this.lblLevel.text = isPlayer ? `#${row.grade}` : "";
    this.lblName.node.y = isPlayer ? -this.lblLevel.node.y : 0;
    this.lblScore.text = `积分：${getNumberSimplify(row.totalScore)}`;
  }
}
