/*
 * Paints one rung of a growth gift and claims its rewards through a single button. `updateData`
 * combines the rung's server state with its table row and the gift's level and purchase, and keeps
 * the rung for the click that follows. A click sends a request and changes nothing here; the row
 * looks different once it is given a newer rung.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GiftGrowPto } from "./GiftGrowPto";
import { GROWTH_KINDS } from "./growthKinds";
import type { Rung } from "./protocol";
import { isEmptied, isReady, RungState } from "./rungs";

/** A rung of a growth gift; its button takes the free reward, and then the paid one. */
export class DevelopmentItem extends ListItem {
  @BindView(SpriteExtends) private card!: SpriteExtends;
  @BindView(SpriteExtends) private medal!: SpriteExtends;
  @BindView(Label) private lblRung!: Label;
  @BindView(RewardStrip) private freeList!: RewardStrip;
  @BindView(RewardStrip) private paidList!: RewardStrip;
  @BindView() private imgLock!: Node;
  @BindView(Button) private btnGet!: Button;
  @BindView(Label) private lblState!: Label;
  @BindView() private imgGot!: Node;

  private rung!: Rung;

  /** Shows a rung of the gift of this type. */
  updateData(rung: Rung, type: number) {
    // Without a table row the level falls to 0 and both strips stay empty, so the rung counts as
    // reached.
    const { level = 0, reward = {}, paied_reward = {} } = GiftGrowPto.getGiftTabel(rung.id) ?? {};
    const isReached = GiftGrowPto.curLevel(type) >= level;
    const isBought = GiftGrowPto.isBuy(type);
    this.rung = rung;
    this.card.loadSpriteFrame(isEmptied(rung) ? "card_dull" : "card", KIT);
    this.medal.gray = !isReached;
    this.lblRung.text = level + GROWTH_KINDS[type].unit;
    this.freeList.show(reward, rung.freeDrawed === RungState.TAKEN);
    this.paidList.show(paied_reward, rung.payDrawed === RungState.TAKEN);
    this.imgLock.active = !isBought;
    this.btnGet.node.active = isReady(rung);
    this.imgGot.active = isEmptied(rung);
    // Ready needs a reward in state 1 and emptied needs both in state 2, so they exclude each
    // other, and exactly one of button, got mark and this label is visible.
    this.lblState.node.active = !isReady(rung) && !isEmptied(rung);
    // A reached rung whose free reward is taken but whose paid one is closed asks for the
    // purchase; otherwise the text says the goal is not met.
    this.lblState.text = isReached && !isBought ? "购买后领取" : "未达成";
  }

  override onClickHandler() {
    playClick();
    const { id, freeDrawed } = this.rung;
    // The second argument is 0 for the free reward and 1 for the paid one. With both ready the
    // free state is 1, so 0 is sent; once it is 2, the next click sends 1. The button shows only
    // on a ready rung, so if the free reward is not ready the paid one is.
    GiftGrowPto.rpc_server_gift_grow_draw(id, Number(freeDrawed !== RungState.READY));
  }
}
