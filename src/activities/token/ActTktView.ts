/*
 * Draws the token's track and sells its pass. Opening works out the state of every known step,
 * fills the list and scrolls to where the player has something to do; after that, events for the
 * window, the score and the rewards redraw it. The server's steps and the table rows are joined in
 * one helper, which both the filling and the scrolling use, so an index means the same step in
 * both.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, playClick } from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { priceOf } from "@/shop/common/rows";
import { PayPto } from "@/startup/pay/PayPto";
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
    const { ACT_TKT_UPDATE, ACT_TKT_SCORE_UPDATE, ACT_TKT_REWARDS_UPDATE } = EventConfig;
    hear(this, this.updateInfo, ACT_TKT_UPDATE, ACT_TKT_SCORE_UPDATE, ACT_TKT_REWARDS_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const { scoreItemId, tokenProductId } = ThreeKingdomsTokenPto.misc;
    // Icon and price come from constants, so they are set once and left out of updateInfo.
    this.iconScore.loadSpriteFrame(...UrlConfig.getItemSmallIconById(scoreItemId));
    this.lblPrice.text = `${priceOf(tokenProductId)} 激活`;
    // A list from the server is worked out only up to its first step that is due.
    ThreeKingdomsTokenPto.updateRewardInfo();
    // updateRewardInfo fires its event only while the activity is open and a list has arrived, so
    // the page is filled here in any case, and before the scrolling that needs its rows.
    this.updateInfo();
    // Steps whose free reward is claimed and whose paid one is still ahead are passed over, so a
    // player without the pass lands on the first unclaimed free reward.
    this.list.scrollTo(
      stepsInOrder().findIndex(
        ({ step }) => step.freeDrawed !== TrackState.CLAIMED || step.payDrawed === TrackState.DUE,
      ),
    );
  }

  override onClickHandler() {
    playClick();
    // Nothing changes on the page yet: isBuyed turns true only with the server's next
    // rpc_client_activity_tkt_info.
    PayPto.createOrder(ThreeKingdomsTokenPto.misc.tokenProductId);
  }

  private updateInfo() {
    const { socre, isBuyed } = ThreeKingdomsTokenPto;
    this.lblScore.text = String(socre);
    this.btnBuy.node.active = !isBuyed;
    this.bought.active = isBuyed;
    fillList(
      this.list,
      ActTktItem,
      known(stepsInOrder(), ({ step }) => step.rewardId),
      (node, { step, row }) => node.updateData(step, row),
    );
  }
}

function stepsInOrder() {
  // A step without a table row has neither cost nor rewards to show and is dropped. flatMap builds
  // a new array, so the sort leaves the order in the shared state alone, while the step objects in
  // it remain the same ones.
  const steps = ThreeKingdomsTokenPto.rewards.flatMap((step) => {
    const row = ThreeKingdomsTokenPto.getRewardTable(step.rewardId);
    return row ? [{ step, row }] : [];
  });
  return steps.sort((a, b) => a.row.sort - b.row.sort);
}
