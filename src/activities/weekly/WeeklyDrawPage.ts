import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { onInk } from "@/foundation/kit/colors";
import { EventManager } from "@/foundation/service/EventManager";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { getQualityName } from "@/foundation/text/QualityArt";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import { showGain } from "@/home/items/rewardPopup";
import type { ACT_Id } from "../ACT_Id";
import { DrawPage } from "../common/DrawPage";
import { multiCaption, refuseIfStopped } from "../common/screens";
import { RankDoors } from "./RankDoors";
import { type DrawMiscRow, weeklyMisc } from "./rows";
import { weeklyActs } from "./weeklyActs";

/** The page of a weekly activity whose picks are drawn by weight. */
export abstract class WeeklyDrawPage extends DrawPage {
  @BindView(RankDoors) protected doors!: RankDoors;
  @BindView() private guarantee!: Node;
  @BindView(RichText) private lblCounts!: RichText;
  @BindView(Label) private lblMulti!: Label;

  protected abstract readonly actId: ACT_Id;
  /** The effect that plays before the items are shown. */
  protected abstract readonly eftUrl: string;

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.lblMulti.text = multiCaption(this.actId);
  }

  protected override canDraw() {
    return !refuseIfStopped(this.actId);
  }

  /** The next items are this page's: both activities bring theirs by one event, and both pages may be open. */
  protected awaitResult() {
    hear(this, this.showResult, EventConfig.TREA_HUNT_RESULT_UPDATE);
  }

  /** Says how many picks are left until the certain reward, whose quality `words` follow. */
  protected showGuarantee(picked: number, words: string) {
    const { pickSafe, pickSafeReward = {} } = weeklyMisc<DrawMiscRow>(this.actId);
    this.guarantee.active = Boolean(pickSafe);
    if (!pickSafe) return;
    const qualities = rewardsToArray(pickSafeReward).map(({ id }) => ItemPto.getTable(id)?.quality ?? 100);
    const grade = getQualityName(Math.min(100, ...qualities));
    const left = `<color=${onInk.gain}>${pickSafe - picked}</color>`;
    this.lblCounts.text = `<color=#ffffff>再${weeklyActs[this.actId].verb}${left}次，必定出现${grade}${words}</color>`;
  }

  private showResult(items: ItemAmount[]) {
    EventManager.Instance.off(EventConfig.TREA_HUNT_RESULT_UPDATE, this.showResult, this);
    if (this.isSkipping) showGain(items);
    else openView(ViewConfig.WEEKLY_RESULT, { items, eftUrl: this.eftUrl });
  }
}
