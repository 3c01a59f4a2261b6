import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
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

  /** The turns that the legion has reached. */
  get reached(): number[] {
    return LegionBattlePto.getTurn() === 2 ? [1, 2] : [1];
  }

  override onEnable() {
    hear(this, this.showReached, EventConfig.LEGION_BATTLE_LEGION_STATUS);
  }

  /** Offers the turns that the legion has reached; `onChoose` hears of this one, and of each that is chosen later. */
  offer(onChoose: () => void, turn = 1) {
    this.onChoose = onChoose;
    this.choose(turn);
    this.showReached();
  }

  override onClickHandler(button: Button) {
    playClick();
    this.choose(button === this.btnTurn1 ? 1 : 2);
  }

  /** With a new season the second turn goes again. */
  private showReached() {
    this.btnTurn2.node.active = this.reached.includes(2);
    if (!this.reached.includes(this.turn)) this.choose(1);
  }

  private choose(turn: number) {
    this.turn = turn;
    markTab(this.btnTurn1, turn === 1);
    markTab(this.btnTurn2, turn === 2);
    this.onChoose();
  }
}
