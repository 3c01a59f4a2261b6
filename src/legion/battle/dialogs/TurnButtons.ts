import { Button } from "@/engine/components/Button";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { markTab } from "@/foundation/widget/tabs/markTab";
import { LegionBattlePto } from "../LegionBattlePto";

/** The choice between the two turns of a season. */
export class TurnButtons extends BaseComponent {
  @BindView(Button) private btnTurn1!: Button;
  @BindView(Button) private btnTurn2!: Button;

  /** The chosen turn. */
  turn = 1;
  private onChoose = () => {};

  /** Offers the turns that the legion has reached, and answers them; `onChoose` hears of the player's choice. */
  offer(onChoose: () => void, turn = 1): number[] {
    const hasBoth = LegionBattlePto.getTurn() === 2;
    this.onChoose = onChoose;
    this.btnTurn2.node.active = hasBoth;
    this.mark(turn);
    return hasBoth ? [1, 2] : [1];
  }

  override onClickHandler(button: Button) {
    playClick();
    this.mark(button === this.btnTurn1 ? 1 : 2);
    this.onChoose();
  }

  private mark(turn: number) {
    this.turn = turn;
    markTab(this.btnTurn1, turn === 1);
    markTab(this.btnTurn2, turn === 2);
  }
}
