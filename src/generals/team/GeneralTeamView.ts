/*
 * Shows the general in the chosen place of the team, with his force, camp, attributes and star
 * page, and opens the related screens. A tab's index plus one is the number of the place; choosing
 * a tab stores the general, and the other parts are drawn from that stored record. Events about
 * the team, force, stars or unlocked functions renew just the parts concerned. Attributes arrive
 * later through a callback, so they are checked against the general shown by then. A free place is
 * refused and the former tab comes back.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseView } from "@/foundation/view/BaseView";
import {
  follow,
  followDot,
  hear,
  openView,
  playClick,
  showDot,
  showTips,
  whenChosen,
} from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { fillTypeTabs } from "@/foundation/widget/tabs/fillTabs";
import { CollectType } from "../bonds/CollectType";
import { EffectPlace } from "../cells/EffectPlace";
import { GENERAL_ART } from "../cells/GeneralCard";
import { GeneralFigure } from "../details/GeneralFigure";
import { GeneralStarUpView } from "../details/GeneralStarUpView";
import { GameForcePto } from "../GameForcePto";
import { GeneralDots } from "../GeneralDots";
import { GeneralInfoType } from "../GeneralInfoType";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralRecord } from "../protocol";
import { CAMP_BONUS_FROM } from "../rows";
import { CampMarks, campEffect } from "./CampMarks";

const TAB_WIDTH = 80;

/**
 * A place's dot is the parent path of its star dot: place 2 ends in "|2", and its star dot in
 * "|2|star".
 */
const dotOf = (fightType: number) => `${RedDotConfig.GENERAL_TEAM}|${fightType}`;

/** The team: one general at a time on the pedestal, and the ways to all else that concerns generals. */
export class GeneralTeamView extends BaseView {
  @BindView(GeneralFigure) private figure!: GeneralFigure;
  @BindView(GeneralStarUpView) private page!: GeneralStarUpView;
  @BindView(List) private typeList!: List;
  @BindView(Button) private btnBuff!: Button;
  @BindView(SpriteExtends) private imgCamp!: SpriteExtends;
  @BindView(CampMarks) private campMarks!: CampMarks;
  @BindView(EffectPlace) private fullCamp!: EffectPlace;
  @BindView(Button) private btnBag!: Button;
  @BindView(Button) private btnCollect!: Button;
  @BindView(Button) private btnAtlas!: Button;
  @BindView(Button) private btnStyle!: Button;
  @BindView(Button) private btnChange!: Button;
  @BindView() private bagRed!: Node;
  @BindView() private collectRed!: Node;
  @BindView() private atlasRed!: Node;
  @BindView() private styleRed!: Node;
  @BindView() private changeRed!: Node;
  @BindView() private facts!: Node;
  @BindView() private starCost!: Node;

  /** Nothing while only free places have been chosen. */
  private general: GeneralRecord | null = null;

  /** Index of the chosen tab; −1 for none. */
  get tapIdx() {
    return this.typeList.selectedId;
  }

  override onLoad() {
    super.onLoad();
    // onTeamChange assigns the index that is already chosen and relies on chooseTab running again
    // for it.
    this.typeList.repeatEventSingle = true;
    whenChosen(this.typeList, (index, previous) => this.chooseTab(index, previous));
    followDot(this, RedDotConfig.GENERAL_BAG, this.bagRed);
    followDot(this, RedDotConfig.GENERAL_COLLECT, this.collectRed);
    followDot(this, RedDotConfig.ATLAS, this.atlasRed);
    // Each place gets the same callback, since the dots shown depend on whichever general is on
    // the pedestal.
    for (const path of FIGHT_TYPES.map(dotOf)) this.setRedCb(path, "page", this.showDots);
  }

  override onEnable() {
    hear(this, this.onTeamChange, EventConfig.GENERAL_UPDATE);
    hear(this, this.showForce, EventConfig.FORCE_UPDATE);
    hear(this, this.showButtons, EventConfig.FUNC_OPEN);
    hear(this, this.onGeneralChange, EventConfig.GENERAL_STAR_UP);
    const { PLAYER_GRADE_UP, FORCE_UPDATE, GAME_RECONNECT } = EventConfig;
    follow(this, this.refreshPanel, PLAYER_GRADE_UP, FORCE_UPDATE, GAME_RECONNECT);
    // It may have changed while another screen covered this one.
    this.showForce();
  }

  override initView(entry?: ViewInfo, params?: { fightType?: number }) {
    super.initView(entry, params);
    // The tabs must exist before one is selected, and that selection is what runs chooseTab and
    // fills the screen. Place 3 becomes index 2; without a place it is index 0.
    fillTypeTabs(this.typeList, TAB_WIDTH, dotOf);
    this.typeList.selectedId = (params?.fightType ?? 1) - 1;
    // A refused tab leaves chooseTab before it reaches the buttons, so they are set here for that
    // case too.
    this.showButtons();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnBuff) openView(ViewConfig.TEAM_BUFF);
    else if (button === this.btnBag) openView(ViewConfig.GENERAL_BAG);
    else if (button === this.btnCollect) openView(ViewConfig.COLLECT, CollectType.General);
    else if (button === this.btnAtlas) openView(ViewConfig.GAME_ATLAS);
    else if (button === this.btnStyle && this.general) openView(ViewConfig.STYLE, this.general.gid);
    else if (button === this.btnChange) openView(ViewConfig.GENERAL_CHANGE, this.fightType);
  }

  private get row() {
    return GeneralTables.getGenTable(this.general?.gTmpId ?? 0);
  }

  /**
   * Taken from the table row of the general shown, not from the tab. It is 0 while there is no
   * row, and index −1 then finds no slot in onTeamChange.
   */
  private get fightType() {
    return this.row?.fightType ?? 0;
  }

  private chooseTab(index: number, previous: number | null) {
    // The place is noted before the check for a general; GeneralView hands this value to the page
    // when it is shown again.
    GeneralPto.tapFightType = index + 1;
    const general = GeneralPto.getGeneralInfoById(GeneralPto.teamGenerals[index]?.gid ?? "");
    if (!general) {
      // Returns to the former tab without the callback, which would otherwise run this method
      // again. With no former tab the index becomes −1.
      this.typeList.selectedIdNoCallBack = previous ?? -1;
      showTips("请先获得武将");
      return;
    }
    // The record must be stored first: force, camp, dots and panel below read their place, camp or
    // id from it.
    this.general = general;
    this.showButtons();
    this.figure.show(general.gTmpId);
    this.showForce();
    this.showCamp();
    this.showDots();
    this.refreshPanel();
  }

  /**
   * If the general shown no longer holds his place, the tab is chosen anew and chooseTab fetches
   * his successor. An index of −1 becomes 0, so a screen that had refused a free place turns to
   * the first one. The camp is drawn in either case, because a change in another place also alters
   * the count.
   */
  private onTeamChange() {
    const slot = GeneralPto.teamGenerals[this.fightType - 1];
    if (!this.general || slot?.gid !== this.general.gid) this.typeList.selectedId = Math.max(0, this.tapIdx);
    this.showCamp();
  }

  private onGeneralChange({ gid }: GeneralRecord) {
    if (gid === this.general?.gid) this.refreshPanel();
  }

  /**
   * Looks the record up again by its gid, so that a new star is shown even if the stored object is
   * an older one. If the lookup finds nobody, the panel stays as it is.
   */
  private refreshPanel() {
    const general = GeneralPto.getGeneralInfoById(this.general?.gid ?? "");
    if (!general) return;
    this.general = general;
    this.page.setInfo(general, GeneralInfoType.ZR);
    GeneralLookupPto.getGenAttInfo(
      general.gid,
      (answer) => general.gid === this.general?.gid && this.page.setAttr(answer),
      this,
    );
  }

  private showForce() {
    this.figure.showForce(GameForcePto.getGenForceByFight(this.fightType));
  }

  /**
   * The counts are held by camp from index 0, so camp 2 reads index 1. The gems glow from
   * CAMP_BONUS_FROM upwards, while the large effect needs the count to equal the number of places.
   * For camp 2 that effect is "tx_ui_zr_duiwu_tips_shu_2"; below the full number false is passed
   * instead of a name.
   */
  private showCamp() {
    const home = this.row?.home;
    if (!home) return;
    const count = GeneralPto.getBuffInfo()[home - 1];
    this.imgCamp.picture = `${GENERAL_ART}/banner_${home}`;
    this.campMarks.show(home, count, count >= CAMP_BONUS_FROM);
    this.fullCamp.show(count === FIGHT_TYPES.length && `${campEffect(home)}_2`);
  }

  /** What is about one general waits until there is one. */
  private showButtons() {
    const hasGeneral = this.general !== null;
    for (const node of [this.btnBuff.node, this.btnChange.node, this.facts, this.starCost])
      node.active = hasGeneral;
    // This button depends on a lock as well as on a general, which is why the event for opened
    // functions also leads here.
    this.btnStyle.node.active = hasGeneral && !openLock(UnLockConfig.ZS);
  }

  private showDots() {
    showDot(this.styleRed, GeneralDots.getGeneralStyleKey(this.fightType));
    showDot(this.changeRed, GeneralDots.getGeneralChangeKey(this.fightType));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GENERAL_TEAM: GeneralTeamView;
  }
}
