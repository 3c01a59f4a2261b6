import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Slider } from "@/engine/components/Slider";
import { Signal } from "@/engine/Signal";
import { EventConfig } from "@/foundation/config/EventConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { follow, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Lets the player choose how many: minus and plus by one, a slider for the rest. */
export class AmountPicker extends BaseComponent {
  @BindView(Button) private btnReduce!: Button;
  @BindView(Button) private btnAdd!: Button;
  @BindView(Slider) private slider!: Slider;
  @BindView(Label) private lblAmount!: Label;

  /** After the player chose another amount, or the chosen one is no longer to be had. */
  readonly picked = new Signal<[amount: number]>(this, "amount picked");

  /** Writes the greatest amount behind the chosen one: 2/5. */
  showMost = false;

  private least = 1;
  private most = 1;
  private getMost = () => 1;
  private chosen = 1;

  /** How many are chosen. Setting it keeps to the limits and tells nobody. */
  get amount() {
    return this.chosen;
  }
  set amount(value: number) {
    this.chosen = Math.max(this.least, Math.min(this.most, Math.round(value)));
    this.lblAmount.text = this.showMost ? `${this.chosen}/${this.most}` : String(this.chosen);
    // With nothing to choose from it stays at its start.
    this.slider.value = this.chosen > this.most ? 0 : this.chosen / this.most;
    this.allow(this.btnReduce, this.chosen > this.least);
    this.allow(this.btnAdd, this.chosen < this.most);
  }

  /**
   * Sets the smallest and the greatest amount, and the one to begin with. `most` is asked again whenever the player
   * holds more or less of anything.
   */
  setLimits(least: number, most: () => number, amount = least) {
    this.least = least;
    this.getMost = most;
    this.most = most();
    this.amount = amount;
  }

  /** Asks for the greatest amount anew; the chosen one stays if it is still to be had. */
  refresh() {
    this.most = this.getMost();
    this.pick(this.chosen);
  }

  override onLoad() {
    this.slider.slide.on(({ value }) => this.pick(value * this.most));
  }

  override onEnable() {
    follow(this, this.refresh, EventConfig.ITEM_COUNTS_UPDATE);
  }

  override onClickHandler(button: Button) {
    playClick();
    this.pick(this.chosen + (button === this.btnAdd ? 1 : -1));
  }

  private allow(button: Button, possible: boolean) {
    button.interactable = possible;
    NodeUtils.setGray(button.node, !possible);
  }

  private pick(value: number) {
    const before = this.chosen;
    this.amount = value;
    if (this.chosen !== before) this.picked.tell(this.chosen);
  }
}
