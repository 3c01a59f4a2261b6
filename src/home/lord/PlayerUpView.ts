import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { GuideManager } from "@/home/guide/GuideManager";
import { BasicPto } from "@/home/player/BasicPto";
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
  @BindView(PromotionShow) private show!: PromotionShow;

  /** Whether the server has still to answer. */
  private isAsking = false;

  override onLoad() {
    super.onLoad();
    this.missionList.setRenderHandler(this, (row, index) =>
      row.getComponent(PlayerTaskItem)?.updateData(this.missions[index]),
    );
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.PLAYER_UP_UPDATE, this.onAnswer, this);
    events.on(EventConfig.PLAYER_EXP_UP, this.showExp, this);
    events.on(EventConfig.MISSION_UPDATE, this.showMissions, this);
    events.on(EventConfig.MISSION_COMPLETE, this.showMissions, this);
    events.on(EventConfig.MISSION_UPDATE_PROGRESS, this.showMissions, this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.showAll();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnUp) return;
    playClick();
    this.isAsking = true;
    this.showButton();
    LordPto.rpc_server_lord_upgrade();
  }

  override onDestroy() {
    super.onDestroy();
    const { guideIds } = LordPto;
    if (!guideIds.length) return;
    LordPto.guideIds = [];
    GlobalSchedule.Instance.scheduleOnce(() => GuideManager.ins.startTaskGuide(guideIds));
  }

  private get missions() {
    return lordRow(LordPto.info.lv)?.missions ?? [];
  }

  private onAnswer(isPromoted: boolean) {
    this.isAsking = false;
    this.showAll();
    if (isPromoted) this.show.play();
  }

  private showAll() {
    this.ranks.show(LordPto.info.lv);
    this.btnUp.node.active = lordRow(LordPto.info.lv + 1) !== undefined;
    this.showExp();
    this.showMissions();
  }

  private showExp() {
    const { exp = 0, grade = 0 } = BasicPto.playerInfo ?? {};
    const need = BasicPto.getPlayerLvTabel(grade)?.exp ?? 0;
    this.expBar.progress = exp / need;
    this.lblExp.text = `${exp}/${need}`;
    this.showButton();
  }

  private showMissions() {
    this.missionList.numItems = this.missions.length;
    // A guide may wait for the rows.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.missionList.node);
    this.showButton();
  }

  private showButton() {
    const isOpen = canPromote() && !this.isAsking;
    this.btnUp.interactable = isOpen;
    NodeUtils.setGray(this.btnUp.node, !isOpen);
    const missing = missingForPromotion();
    this.lblMissing.text = missing.length ? `还需${missing.join("，")}` : "";
  }
}
