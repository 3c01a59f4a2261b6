/*
 * Draws one podium step from a `RankRow` and opens a profile when its figure is tapped.
 * `RankPodium` hands each step its row or undefined; the board's kind then decides between a
 * legion's emblem and a player's figure, which is a spine animation if there is one and a still
 * picture otherwise. The row and the visibility of `nodeLegion` are what a later tap goes by.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { showPlayer } from "@/foundation/widget/showPlayer";
import { BasicPto } from "@/home/player/BasicPto";
import { Rank_Type } from "../Rank_Type";
import { lordTitle, profileOf, type RankRow, rankValue } from "./rankValue";

/** One of the three best of a board on a step of the podium: a player's figure or a legion's emblem. */
export class RankPlayerActor extends BaseComponent {
  @BindView() private nodeGeneral!: Node;
  @BindView() private imgNo!: Node;
  @BindView(SpriteExtends) private imgRank!: SpriteExtends;
  @BindView(SpriteExtends) private imgGeneral!: SpriteExtends;
  @BindView(SpineExtends) private spineGen!: SpineExtends;
  @BindView() private nodeLegion!: Node;
  @BindView(SpriteExtends) private legionHead!: SpriteExtends;
  @BindView(Label) private lblTitle!: Label;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblProgress!: Label;
  @BindView(Label) private lblProgress1!: Label;
  @BindView(Button) private btnFigure!: Button;

  /**
   * Kept for the tap. An empty place leaves the old row here, but hides `nodeGeneral`, in which
   * `rankActor` puts the button.
   */
  private row: RankRow | undefined;

  /** Shows a row of a board of this kind, or without one an empty place. */
  updateData(row: RankRow | undefined, type: Rank_Type) {
    this.nodeGeneral.active = row !== undefined;
    this.imgNo.active = !row;
    if (!row) return;
    this.row = row;
    const isLegion = type === Rank_Type.LEGION_BRAWL_LEGION || type === Rank_Type.LEGION;
    this.imgRank.loadSpriteFrame(`bg_fuben_NO0${row.rankOrder}`, UrlConfig.ADVENTURE_RANK);
    this.nodeLegion.active = isLegion;
    if (isLegion) this.showLegion(row);
    else this.showFigure(row);
    this.lblTitle.text = isLegion ? row.name : lordTitle(row);
    this.lblName.text = isLegion ? "" : row.name;
    this.lblProgress.text = `${row.host ? "积分：" : ""}${rankValue(row, type)}`;
    this.lblProgress1.text = row.host ? `【${row.host.name}】` : "";
    // A legion's name stands in the title's line and leaves the name's line at −180 empty, so
    // value and host each move up: −210 to −180, −235 to −210.
    this.lblProgress.node.y = isLegion ? -180 : -210;
    this.lblProgress1.node.y = isLegion ? -210 : -235;
  }

  /** Shows neither a figure nor that the place is free. */
  clear() {
    // Unlike `updateData` without a row, which turns `imgNo` on.
    this.nodeGeneral.active = this.imgNo.active = false;
  }

  /**
   * Hides both kinds of figure, since the step may have shown a player before; the emblem's own
   * node is switched by `updateData`.
   */
  private showLegion({ icon = "" }: RankRow) {
    this.imgGeneral.node.active = false;
    this.spineGen.node.active = false;
    this.legionHead.loadSpriteFrame(UrlConfig.getLegionIcon(String(icon)));
  }

  private showFigure({ avatar = "", rankOrder }: RankRow) {
    const isFirst = rankOrder === 1;
    const skeleton = BasicPto.getPlayerSpine(avatar);
    // Exactly one of the two is visible, whichever the step showed last.
    this.spineGen.node.active = Boolean(skeleton);
    this.imgGeneral.node.active = !skeleton;
    if (skeleton) {
      this.spineGen.node.scale = isFirst ? 0.8 : 0.7;
      this.spineGen.loadSpine(`${UrlConfig.GENERAL_SPINE}/${skeleton}/${skeleton}`);
    } else {
      const body = BasicPto.getPlayerBody(avatar);
      this.imgGeneral.node.scale = isFirst ? 0.68 : 0.55;
      this.imgGeneral.loadSpriteFrame(body && `${UrlConfig.GENERAL_BIG_IMG}/${body}`);
    }
  }

  override onClickHandler(button: Button) {
    const { row } = this;
    if (button !== this.btnFigure || !row) return;
    playClick();
    const uid = profileOf(row);
    // `updateData` set this node by the board's kind, so it tells a legion from a player without
    // keeping the type.
    if (this.nodeLegion.active) openView(ViewConfig.LEGION_OTHER, { legionId: row.legionId ?? "" });
    else if (uid) showPlayer(uid);
  }
}
