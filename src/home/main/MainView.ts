import { BattleManager } from "@/battle/BattleManager";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { guarded } from "@/engine/guarded";
import type { Node } from "@/engine/Node";
import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, openView } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GuideSysOpenManager } from "@/home/guide/GuideSysOpenManager";
import { LordPto } from "@/home/lord/LordPto";
import { rankLine } from "@/home/lord/lordRank";
import { BasicPto } from "@/home/player/BasicPto";
import { GameConst } from "@/startup/config/GameConst";
import { Arrival } from "./Arrival";
import { ChatLine } from "./ChatLine";
import { HomeDoors } from "./HomeDoors";
import { HomeForgePanel } from "./HomeForgePanel";
import { IdleGuide } from "./IdleGuide";
import { LegionCalls } from "./LegionCalls";
import { LineUp } from "./LineUp";
import { MissionPanel } from "./MissionPanel";
import { HomeActivityMenu } from "./menu/HomeActivityMenu";
import { NoticeLine } from "./NoticeLine";

/** The home screen. It stays for the whole run; a fight only hides it. */
export class MainView extends BaseView {
  @BindView(HomeForgePanel) private forge!: HomeForgePanel;
  @BindView(HomeActivityMenu) private rightList!: HomeActivityMenu;
  @BindView(LegionCalls) private leftMenu!: LegionCalls;
  @BindView(NoticeLine) private noticeNode!: NoticeLine;
  @BindView(MissionPanel) private missionPanel!: MissionPanel;
  @BindView(ChatLine) private btnChat!: ChatLine;
  /** Level and title, and the merit on the way to the next level. */
  @BindView(Label) private proNum!: Label;
  @BindView(ProgressBar) private proLv!: ProgressBar;
  @BindView(Label) private proLabel!: Label;
  /** Labels that repeat the player's level. */
  @BindView() private genLvNode!: Node;

  private _isStart = false;
  private _loadViewNum = 0;

  private get doors() {
    return this.getComponent(HomeDoors)!;
  }

  // ---- coming and going --------------------------------------------------------------------------------------------

  override onLoad() {
    super.onLoad();
    this.forge.idleGuide = this.getComponent(IdleGuide)!;
    const loaded = () => {
      this._loadViewNum++;
      this.showFirst();
    };
    // Without the forge's compare view there is still a home.
    ViewManager.Instance.createBoxVs(ViewConfig.BOX_VS).then(loaded, loaded);
  }

  override onEnable() {
    hear(this, this.runNotices, EventConfig.GONGGAO_TIP_UPDATE);
    hear(this, this.showRank, EventConfig.PLAYER_EXP_UP, EventConfig.PLAYER_UP_UPDATE);
    AudioManager.ins.playMusic(AudioConfig.MAIN_BGM, true);
  }

  override start() {
    this._isStart = true;
    this.showFirst();
    // A guide goes on where the last visit ended: on this screen.
    GuideSysOpenManager.ins.init();
  }

  /** The page on which it is to open is a thing of the past: it has only one. */
  override initView(entry?: ViewInfo, _page?: number) {
    super.initView(entry);
    this.initRedInfo(entry?.redDot);
    this.missionPanel.updateData();
  }

  /** The first picture waits for the start hook and the compare view, whichever comes last. */
  private showFirst() {
    if (!this._isStart || !this._loadViewNum || !this.isValid) return;
    if (BattleManager.Instance.exitFightOpenViews.length) this.openViews();
    else this.viewShowFinish();
    EventManager.Instance.emit(EventConfig.UPDATE_GUIDE_MISSION);
    this.redraw();
    this.getComponent(Arrival)!.play();
    this.forge._openVs();
  }

  override onExitBattle() {
    this.redraw();
    const opensMore =
      BattleManager.Instance.goId !== undefined || BattleManager.Instance.exitFightOpenViews.length > 0;
    const isSearching = ForgeSettingPto.isRepeat && !ForgeSettingPto.isItemTure();
    if (!opensMore && !isSearching) this.forge._openVs();
    if (opensMore && !GameConst.IS_HOT_UPATE) this.openViews();
    else this.viewShowFinish();
    EventManager.Instance.emit(EventConfig.UPDATE_GUIDE_MISSION);
  }

  /** Opens the views that the last fight leaves, one after the other. A jump takes the place of all this. */
  async openViews() {
    const { goId, exitFightOpenViews } = BattleManager.Instance;
    if (goId !== undefined) {
      if (typeof goId === "number") JumpViewUtils.gotoView(goId);
      else goId();
      return;
    }
    for (let next = exitFightOpenViews.shift(); next; next = exitFightOpenViews.shift())
      // One that cannot be shown keeps nobody from home.
      await openView(next.view, next.param).catch(() => {});
    this.viewShowFinish();
  }

  /** The home screen stands. What has waited for it comes by itself. */
  private viewShowFinish() {
    EventManager.Instance.emit(EventConfig.MAIN_VEIW_SHOW_FINISH);
    this.noticeNode.run();
  }

  override onDisable() {
    super.onDisable();
    AudioManager.ins.pauseMusic(AudioConfig.MAIN_BGM);
  }

  override onDestroy() {
    super.onDestroy();
    AudioManager.ins.stopMusic(AudioConfig.MAIN_BGM);
  }

  override updateARedPointNum(path: string) {
    this.doors.updateRed(path);
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  /** A part that fails costs the player nothing of the others: from here lead all ways. */
  private redraw() {
    const parts = [
      () => this.doors.redraw(),
      () => this.getComponent(LineUp)!.redraw(),
      () => this.rightList._updateRight(),
      () => this.showRank(),
      () => this.forge.redraw(),
      () => this.leftMenu.redraw(),
      () => this.btnChat.redraw(),
    ];
    for (const part of parts) guarded("a part of the home screen", part);
  }

  private showRank() {
    const { grade = 1, exp = 0 } = BasicPto.playerInfo ?? {};
    const goal = BasicPto.getPlayerLvTabel(grade)?.exp ?? 0;
    this.proLv.progress = exp / goal;
    this.proLabel.text = `战功：${exp}/${goal}`;
    this.proNum.text = rankLine(grade, LordPto.info.lv, "·");
    for (const node of this.genLvNode.children) node.getComponent(Label)!.text = `${grade}级`;
  }

  private runNotices() {
    this.noticeNode.run();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MAIN: MainView;
  }
}
