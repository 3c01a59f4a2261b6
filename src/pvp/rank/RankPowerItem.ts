/*
 * Adds the force to the common row, and a button that leads to the friends.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { rankValue } from "../cells/rankValue";
import { Rank_Type } from "../Rank_Type";
import { type GradedRow, RankKindItem } from "./RankKindItem";

/** A row of the board of force. */
export class RankPowerItem extends RankKindItem {
  @BindView(Label) private lblPower!: Label;
  @BindView(Button) private btnWechat!: Button;

  protected showValue(row: GradedRow) {
    this.lblPower.text = rankValue(row, Rank_Type.FORCE);
  }

  /**
   * Reacts to its own button alone; a click on any other ends here without a sound or a view.
   * Despite its name, the button opens the view of friends.
   */
  override onClickHandler(button: Button) {
    if (button !== this.btnWechat) return;
    playClick();
    openView(ViewConfig.FRIEND);
  }
}
