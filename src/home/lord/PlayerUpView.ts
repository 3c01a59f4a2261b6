/*
 * Shows how far the player is from the next rank as a lord and asks the server for the promotion.
 * The view keeps no state of its own: it draws from LordPto and BasicPto, and events redraw the
 * part they concern. Experience and missions both decide about the button, so their redraws end in
 * showButton. The server's answer comes back as an event and redraws the whole view.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { fillList, hear, playClick, setUsable } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GuideManager } from "@/home/guide/GuideManager";
import { BasicPto } from "@/home/player/BasicPto";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { LordPto } from "./LordPto";
import { lordRow } from "./lordRank";
import { PlayerTaskItem } from "./PlayerTaskItem";
import { PromotionShow } from "./PromotionShow";
import { canPromote, missingForPromotion } from "./promotion";
import { RankPanel } from "./RankPanel";

/** Leads the player to the next rank as a lord. */
export class PlayerUpView extends Popup {
  @BindView(RankPanel) private ranks!: RankPanel;
  @BindView(ProgressBar) private expBar!: ProgressBar;
  @BindView(Label) private lblExp!: Label;
  @BindView(Label) private lblMissing!: Label;
  @BindView(List) private missionList!: List;
  @BindView(Button) private btnUp!: Button;
  @BindView() private upRed!: Node;
  @BindView(PromotionShow) private show!: PromotionShow;

  override onEnable() {
    hear(this, this.onAnswer, EventConfig.PLAYER_UP_UPDATE);
    hear(this, this.showExp, EventConfig.PLAYER_EXP_UP);
    // The button also depends on the pending request, so it is judged again here although no data
    // of the player has changed.
    hear(this, this.showButton, EventConfig.CALL_PASSED_OVER);
    hear(
      this,
      this.showMissions,
      EventConfig.MISSION_UPDATE,
      EventConfig.MISSION_COMPLETE,
      EventConfig.MISSION_UPDATE_PROGRESS,
    );
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.showAll();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnUp) return;
    playClick();
    LordPto.rpc_server_lord_upgrade();
    // Has to follow the request: showButton asks PendingCall about it, and so turns the button off
    // against a second tap.
    this.showButton();
  }

  override onDestroy() {
    super.onDestroy();
    const { guideIds } = LordPto;
    if (!guideIds.length) return;
    // Replaced before the guide starts, so that closing the view again does not start the same
    // steps twice. The scheduled callback still holds the old array.
    LordPto.guideIds = [];
    GlobalSchedule.Instance.scheduleOnce(() => GuideManager.ins.startTaskGuide(guideIds));
  }

  private get missions() {
    return lordRow(LordPto.info.lv)?.missions ?? [];
  }

  private onAnswer(isPromoted: boolean) {
    this.showAll();
    if (isPromoted) this.show.play();
  }

  private showAll() {
    this.ranks.show(LordPto.info.lv);
    // The highest rank has no row above it, so there the button goes away.
    this.btnUp.node.active = lordRow(LordPto.info.lv + 1) !== undefined;
    this.showExp();
    this.showMissions();
  }

  private showExp() {
    const { exp = 0, grade = 0 } = BasicPto.playerInfo ?? {};
    const need = BasicPto.getPlayerLvTabel(grade)?.exp ?? 0;
    this.expBar.progress = exp / need;
    // With 150 of 600 the bar stands at 0.25 and the text reads 150/600.
    this.lblExp.text = `${exp}/${need}`;
    this.showButton();
  }

  private showMissions() {
    fillList(this.missionList, PlayerTaskItem, this.missions, (row, missionId) => row.updateData(missionId));
    // A guide may wait for the rows.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.missionList.node);
    this.showButton();
  }

  private showButton() {
    setUsable(this.btnUp, canPromote() && !PendingCall.awaits(LordPto.rpc_server_lord_upgrade));
    // Read back after setUsable, so that the dot and the button agree.
    this.upRed.active = this.btnUp.interactable;
    const missing = missingForPromotion();
    // At level 8 of 10 with two missions unfinished: 还需达到10级，完成2项考验. It is empty when nothing is
    // lacking, even while the button is off because of a pending request.
    this.lblMissing.text = missing.length ? `还需${missing.join("，")}` : "";
  }
}
