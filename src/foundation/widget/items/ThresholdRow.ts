import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Sprite } from "@/engine/components/Sprite";
import type { Node } from "@/engine/Node";
import type { ItemAmount, Rewards } from "@/foundation/text/MapTools";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RewardStrip } from "./RewardStrip";

/** A reward for coming so far, as its row shows it. */
export interface Threshold {
  title: string;
  rewards: Rewards | ItemAmount[];
  /** Written as it is given, also beyond the goal. */
  progress: number;
  goal: number;
  isClaimed: boolean;
  /** Asks for the reward, once the goal is reached. */
  claim(): void;
  /** Leads to where progress is made; without it the row says 未达成. */
  go?(): void;
}

/** The row of a goal: on the way, to be claimed, or claimed. Each kind of goal turns its record into a `Threshold`. */
export class ThresholdRow extends ListItem {
  @BindView(Sprite) private card!: Sprite;
  @BindView(Label) private desc!: Label;
  @BindView(RewardStrip) private itemList!: RewardStrip;
  @BindView(ProgressBar) private bar!: ProgressBar;
  @BindView(Button) private btnGet!: Button;
  @BindView(Button) private btnGo!: Button;
  @BindView() private unreached!: Node;
  @BindView() private getImg!: Node;

  private threshold: Threshold | undefined;

  /** Shows a goal. */
  show(threshold: Threshold) {
    const { progress, goal, isClaimed } = threshold;
    const isOnTheWay = !isClaimed && progress < goal;
    this.threshold = threshold;
    this.card.picture = `common/atlas/kit/${isClaimed ? "card_dull" : "card"}`;
    this.desc.text = threshold.title;
    this.itemList.show(threshold.rewards, isClaimed);
    this.bar.node.active = !isClaimed;
    this.bar.progress = goal ? progress / goal : 1;
    this.bar.node.getComponentInChildren(Label)!.text = `${progress}/${goal}`;
    this.btnGet.node.active = !isClaimed && !isOnTheWay;
    this.btnGo.node.active = isOnTheWay && threshold.go !== undefined;
    this.unreached.active = isOnTheWay && !threshold.go;
    this.getImg.active = isClaimed;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnGet) this.threshold?.claim();
    else if (button === this.btnGo) this.threshold?.go?.();
  }
}
