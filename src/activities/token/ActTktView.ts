import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/List";
import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import { fillList } from "../common/screens";
import { ActTktItem } from "./ActTktItem";
import { TrackState } from "./rows";
import { ThreeKingdomsTokenPto } from "./ThreeKingdomsTokenPto";

/** The token's track: the score, the pass, and the free and paid rewards of each step. */
export class ActTktView extends BaseView {
  @BindView(SpriteExtends) private iconScore!: SpriteExtends;
  @BindView(Label) private lblScore!: Label;
  @BindView(Button) private btnBuy!: Button;
  @BindView(Label) private lblPrice!: Label;
  @BindView() private bought!: Node;
  @BindView(List) private list!: List;

  override onEnable() {
    // The track is worked out anew whenever the score or the pass changes.
    EventManager.Instance.on(EventConfig.ACT_TKT_REWARDS_UPDATE, this.updateInfo, this);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const { scoreItemId, tokenProductId } = ThreeKingdomsTokenPto.misc;
    this.iconScore.loadSpriteFrame(...UrlConfig.getItemSmallIconById(scoreItemId));
    this.lblPrice.text = `￥${productOf(tokenProductId)?.CNY} 激活`;
    ThreeKingdomsTokenPto.updateRewardInfo();
    this.list.scrollTo(
      stepsInOrder().findIndex(
        ({ step }) => step.freeDrawed !== TrackState.CLAIMED || step.payDrawed === TrackState.DUE,
      ),
    );
  }

  override onClickHandler() {
    playClick();
    PayPto.createOrder(ThreeKingdomsTokenPto.misc.tokenProductId);
  }

  private updateInfo() {
    const { socre, isBuyed } = ThreeKingdomsTokenPto;
    this.lblScore.text = String(socre);
    this.btnBuy.node.active = !isBuyed;
    this.bought.active = isBuyed;
    fillList(this.list, stepsInOrder(), (node, { step, row }) =>
      node.getComponent(ActTktItem)?.updateData(step, row),
    );
  }
}

function stepsInOrder() {
  const steps = ThreeKingdomsTokenPto.rewards.flatMap((step) => {
    const row = ThreeKingdomsTokenPto.getRewardTable(step.rewardId);
    return row ? [{ step, row }] : [];
  });
  return steps.sort((a, b) => a.row.sort - b.row.sort);
}
