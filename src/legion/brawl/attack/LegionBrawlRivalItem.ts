/*
 * Draws one rival and turns clicks on it into actions. `updateData` fills the picture and labels
 * and keeps the rival's id; `onClickHandler` then uses that id either to ask for a fight or to
 * show the player's details.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { showPlayer } from "@/foundation/widget/showPlayer";
import { BasicPto } from "@/home/player/BasicPto";
import { LegionBrawlPto } from "../LegionBrawlPto";
import type { BrawlRival } from "../protocol";

/** A member of the attacked legion, standing ready. */
export class LegionBrawlRivalItem extends BaseComponent {
  @BindView(SpriteExtends) private imgBody!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblForce!: Label;
  @BindView(Label) private lblWorth!: Label;
  @BindView(Button) private btnFight!: Button;
  @BindView(Button) protected btnFigure!: Button;

  /**
   * Id of the rival now shown, 0 until the first `updateData`. A cell filled again with another
   * rival must replace it, or a click would reach the former one.
   */
  private uid = 0;

  /** Shows a rival. */
  updateData({ uid, name, avatar, force, score }: BrawlRival) {
    this.uid = uid;
    this.imgBody.loadSpriteFrame(`${UrlConfig.GENERAL_BIG_IMG}/${BasicPto.getPlayerBody(avatar)}`);
    this.lblName.text = name;
    this.lblForce.text = `战力 ${getNumberSimplify(force)}`;
    this.lblWorth.text = `积分+${score}`;
  }

  override onClickHandler(button: Button) {
    playClick();
    // The fight request carries the current `skipFight` choice, read at the click and not when the
    // row was drawn.
    if (button === this.btnFight)
      LegionBrawlPto.rpc_server_legion_brawl_fight(this.uid, LegionBrawlPto.skipFight);
    else showPlayer(this.uid);
  }
}
