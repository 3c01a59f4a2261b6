/*
 * Draws the growth that the seals share from one `JiangyinDevInfo` and sends the requests that
 * raise it. `show` keeps that record, then fills in the gains and the next action; the toggle
 * refills only the latter. A tap changes no value here by itself: it asks the server, and new
 * values arrive with the next `show`. So `show` has to run before the first tap or toggle, as both
 * read the kept record.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { fillChildren, playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Growth } from "@/foundation/widget/Growth";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { JiangyinPto } from "./JiangyinPto";
import type { JiangyinDevInfo } from "./protocol";
import { baseAttrsAt, expNeeded, levelsLeft, nextCost, nextStage, stageText, stepProps } from "./track";

/** The paper of the seal screen: the stage that all seals share, what it gives, and the way to the next one. */
export class SealGrowth extends BaseComponent {
  @BindView(Growth) private stages!: Growth;
  @BindView() private baseAttr!: Node;
  @BindView() private props!: Node;
  @BindView(ProgressBar) private pbUpgrade!: ProgressBar;
  @BindView(Label) private lblExp!: Label;
  @BindView(Label) private lblTips!: Label;
  @BindView() private nodeUpgrade!: Node;
  @BindView() private nodeFull!: Node;
  @BindView(PriceLabel) private lvUpCost!: PriceLabel;
  @BindView(Button) private btnResIcon!: Button;
  @BindView(Button) private btnLevelUp!: Button;
  @BindView(Button) private btnStageUp!: Button;
  @BindView(Toggle) private tgQuick!: Toggle;

  private dev!: JiangyinDevInfo;

  override onLoad() {
    // The toggle changes the price, not the stage, so the gains can stay as they are.
    this.tgQuick.change.on(() => this.showNextAction());
  }

  show(dev: JiangyinDevInfo) {
    this.dev = dev;
    this.showGains();
    this.showNextAction();
  }

  override onClickHandler(button: Button) {
    playClick();
    // The price is worked out anew on each tap, so it matches the toggle as it stands. The icon
    // opens the item without a check of the price; for the other buttons a lack of the item ends
    // the tap before a request goes out.
    const { id: upgradeKey, amount: upgradeNeed } = nextCost(this.dev, this.tgQuick.checked);
    if (button === this.btnResIcon)
      JumpViewUtils.clickItemShowView(upgradeKey, ItemPto.getItemCounts(upgradeKey), button.node);
    else if (!ItemPto.checkItemEnough(upgradeKey, upgradeNeed)) return;
    if (button === this.btnLevelUp) JiangyinPto.rpc_server_jiangyin_upgrade(Number(this.tgQuick.checked));
    if (button === this.btnStageUp) JiangyinPto.rpc_server_jiangyin_upstep();
  }

  private showGains() {
    const { dev } = this;
    const next = nextStage(dev);
    this.stages.show(stageText(dev), next ? stageText(next) : "-");
    // `baseAttrName`, the values of `baseAttrsAt` and the children of `baseAttr` are joined by
    // index, so their orders must agree; a name without a child is skipped.
    JiangyinPto.printMiscTabel.baseAttrName.forEach((key, i) => {
      const [now, then] = [dev, next].map((stage) =>
        stage ? JiangyinPto.getSpAttrDesc(key, baseAttrsAt(stage)[i], false) : "-",
      );
      this.baseAttr.children[i]?.getComponent(Growth)?.show(now, then, JiangyinPto.getSpAttrName(key));
    });
    // Flattens the step's list of objects into pairs: [{a: 5}, {b: 3}] becomes [["a", 5], ["b",
    // 3]], later spread as key and value. A step without a row gives an empty list.
    const bonuses = stepProps(dev.step)?.specialAttr.flatMap((bonus) => Object.entries(bonus)) ?? [];
    fillChildren(
      this.props,
      Label,
      known(bonuses, ([key]) => key),
      (label, bonus) => {
        label.text = JiangyinPto.getSpAttrDesc(...bonus);
      },
    );
  }

  private showNextAction() {
    const { dev } = this;
    const left = levelsLeft(dev);
    const { id: upgradeKey, amount: upgradeNeed } = nextCost(dev, this.tgQuick.checked);
    this.nodeFull.active = !nextStage(dev);
    this.nodeUpgrade.active = !this.nodeFull.active;
    for (const { node } of [this.lblExp, this.lblTips, this.tgQuick, this.btnLevelUp]) node.active = left > 0;
    this.btnStageUp.node.active = left <= 0;
    // With no level left the bar is simply full; otherwise 30 of 120 experience gives 0.25.
    this.pbUpgrade.progress = left > 0 ? dev.exp / expNeeded(dev) : 1;
    this.lblExp.text = `${dev.exp}/${expNeeded(dev)}`;
    const goal = dev.step < JiangyinPto.printMiscTabel.maxStep ? "将进阶" : "满级";
    this.lblTips.text = `所有将印等级共享，再提升${left}级后${goal}`;
    this.lvUpCost.show(upgradeKey, upgradeNeed);
  }
}
