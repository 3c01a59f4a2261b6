import { MillionForgePto } from "@/activities/MillionForgePto";
import { WeeklyActPto } from "@/activities/WeeklyActPto";
import { BattleManager } from "@/battle/BattleManager";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { MagicBoxPto } from "@/forge/MagicBoxPto";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/List";
import { GeneralPto } from "@/generals/GeneralPto";
import type { GeneralRecord } from "@/generals/protocol";
import { GuideSysOpenManager } from "@/home/guide/GuideSysOpenManager";
import { LordPto } from "@/home/lord/LordPto";
import { rankLine } from "@/home/lord/lordRank";
import { BasicPto } from "@/home/player/BasicPto";
import { ManeuverPto } from "@/pve/ManeuverPto";
import { MarketPto } from "@/shop/MarketPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { GameConst } from "@/startup/config/GameConst";
import { hasViewsToOpen, openViews, viewShowFinish } from "./afterFight";
import { ChatLine } from "./ChatLine";
import { HomeActivityMenu } from "./HomeActivityMenu";
import { HomeDoors } from "./HomeDoors";
import { HomeForgePanel } from "./HomeForgePanel";
import { IdleGuide } from "./IdleGuide";
import { LegionCalls } from "./LegionCalls";
import { MainForce } from "./MainForce";
import { MainHorse } from "./MainHorse";
import { MainMagical } from "./MainMagical";
import { MissionPanel } from "./MissionPanel";
import { NoticeLine } from "./NoticeLine";
import { paint } from "./paint";

/** The home screen. It stays for the whole run; a fight only hides it. */
export class MainView extends BaseView {
  @BindView(List) private generalList!: List;
  @BindView() private nameList!: Node;
  /** Light behind the generals of the highest quality. */
  @BindView() private actList!: Node;
  @BindView(MainHorse) private horseNode!: MainHorse;
  @BindView(MainMagical) private magicalNode!: MainMagical;
  @BindView(MainForce) private forceNode!: MainForce;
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

  private _generalInfos: GeneralRecord[] = [];
  private _isStart = false;
  private _loadViewNum = 0;

  private get doors() {
    return this.getComponent(HomeDoors)!;
  }

  // ---- coming and going --------------------------------------------------------------------------------------------

  override onLoad() {
    super.onLoad();
    this.forge.idleGuide = this.getComponent(IdleGuide)!;
    this.generalList.setRenderHandler(this, this.fillGeneral);
    const loaded = () => {
      this._loadViewNum++;
      this.showFirst();
    };
    // Without the forge's compare view there is still a home.
    ViewManager.Instance.createBoxVs(ViewConfig.BOX_VS).then(loaded, loaded);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.GONGGAO_TIP_UPDATE, this.runNotices, this);
    events.on(EventConfig.GENERAL_UPDATE, this.showRare, this);
    events.on(EventConfig.PLAYER_EXP_UP, this.showRank, this);
    events.on(EventConfig.PLAYER_UP_UPDATE, this.showRank, this);
    AudioManager.ins.playMusic(AudioConfig.MAIN_BGM, true);
  }

  override start() {
    this._isStart = true;
    this.showFirst();
    MarketPto.init();
    MarketPto.checkAdRed();
    WeeklyActPto.initEvents();
    MillionForgePto.initEvents();
    RewardAdHandler.init();
    ManeuverPto.init();
    GuideSysOpenManager.ins.init();
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.initRedInfo(entry?.redDot);
    this.missionPanel.updateData();
  }

  /** The first picture waits for the start hook and the compare view, whichever comes last. */
  private showFirst() {
    if (!this._isStart || !this._loadViewNum || !this.isValid) return;
    if (BattleManager.exitFightOpenViews.length) openViews();
    else viewShowFinish();
    EventManager.Instance.emit(EventConfig.UPDATE_GUIDE_MISSION);
    this.redraw();
    this.forge._openVs();
  }

  override onExitBattle() {
    this.redraw();
    const opensMore = hasViewsToOpen();
    const isSearching = MagicBoxPto.isRepeat && !MagicBoxPto.isItemTure();
    if (!opensMore && !isSearching) this.forge._openVs();
    if (opensMore && !GameConst.IS_HOT_UPATE) openViews();
    else viewShowFinish();
    EventManager.Instance.emit(EventConfig.UPDATE_GUIDE_MISSION);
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
    this.rightList.updateRed(path);
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private redraw() {
    this.doors.redraw();
    this.showLineUp();
    this.rightList._updateRight();
    this.showRank();
    this.forge.redraw();
    this.leftMenu.redraw();
    this.btnChat.redraw();
  }

  private showLineUp() {
    this._generalInfos = GeneralPto.teamGenerals;
    this.generalList.numItems = this._generalInfos.length;
    for (const [i, plate] of this.nameList.children.entries()) paint(plate, this._generalInfos[i], i + 1);
    this.magicalNode.init();
    this.forceNode.init();
    this.horseNode.init();
    this.showRare();
  }

  /** Each general stands at the height of the name plate. */
  private fillGeneral(row: Node, index: number) {
    row.children[0].y = this.nameList.children[index].y - this.generalList.node.y;
    paint(row, this._generalInfos[index], index + 1);
  }

  private showRare() {
    for (const [i, light] of this.actList.children.entries()) {
      const { gid, gTmpId = 0 } = GeneralPto.teamGenerals[i] ?? {};
      light.active = !!gid && GeneralPto.getGenTable(gTmpId)?.quality === GeneralQuality.RED;
    }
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
