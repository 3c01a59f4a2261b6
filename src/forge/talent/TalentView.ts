/*
 * Shows the worn talents, the layer, the stones and the sphere, and turns taps into draws,
 * comparisons or automatic drawing. It holds no state of its own about a draw: TalentDrawsPto,
 * TalentCycle and TalentSettingPto do, and the view reads them again whenever one of their events
 * arrives. Opening fills every part once, and from then on each event refreshes only the part that
 * it concerns. A draw runs from the button through the question about the potential to the draw
 * request; the spin effect then starts the rings, and the comparison opens when there is something
 * to decide.
 */
import { Button } from "@/engine/components/Button";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { EffectManager, type EffectType } from "@/foundation/picture/EffectManager";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { isRedDot } from "@/foundation/service/light";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, hear, openView, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ItemPto } from "@/home/items/ItemPto";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { GameConst } from "@/startup/config/GameConst";
import { Constellation } from "./Constellation";
import { OpenTalentState } from "./OpenTalentState";
import { SPIN_EFFECT, TalentCycle } from "./TalentCycle";
import { TalentDrawsPto } from "./TalentDrawsPto";
import { TalentItem } from "./TalentItem";
import { TalentPotentialPto } from "./TalentPotentialPto";
import { TalentPto } from "./TalentPto";
import { TalentSettingPto } from "./TalentSettingPto";

/** The lifetime card's page among the cards. */
const LIFETIME = 2;

/** The page of the talents: four constellations over the sphere that draws new ones. */
export class TalentView extends BaseView {
  @BindView() private talentNode!: Node;
  @BindView(ResItem) private res!: ResItem;
  @BindView(ClipAnimation) private rings!: ClipAnimation;
  @BindView() private actNode!: Node;
  @BindView(Button) private btnItem!: Button;
  @BindView(TalentItem) private drawItem!: TalentItem;
  /** Shines while the sphere is ready for a draw. */
  @BindView() private clickAct!: Node;
  @BindView(Label) private lvLabel!: Label;
  @BindView(ProgressBar) private pro!: ProgressBar;
  @BindView(Label) private proNum!: Label;
  @BindView(Button) private btnDraw!: Button;
  @BindView(SpriteExtends) private resIcon!: SpriteExtends;
  @BindView(Label) private resNum!: Label;
  @BindView(Button) private btnLevel!: Button;
  @BindView(Button) private btnAuto!: Button;
  /** Shown while talents are drawn automatically. */
  @BindView() private setAction!: Node;
  @BindView(Label) private lblAutomatic!: Label;
  @BindView(Button) private btnCloseSeting!: Button;
  @BindView() private red!: Node;
  @BindView() private red1!: Node;

  /**
   * Children without the component are left out. The order of the rest matters, since showTotals
   * and flash find a constellation by its fight type less one.
   */
  private get constellations() {
    return this.talentNode.children.flatMap((row) => row.getComponent(Constellation) ?? []);
  }

  /** Whether the player has something to decide on; no talent is drawn meanwhile. */
  private get isAsking() {
    const { isBusy, choices } = TalentCycle.ins;
    return !isBusy && choices.length > 0;
  }

  override onLoad() {
    super.onLoad();
    // The first mark tells of stones for the potential, the second of stones for a draw.
    const marks = { [RedDotConfig.TALENT_LEVEL]: this.red, [RedDotConfig.TALENT_GET]: this.red1 };
    for (const [path, mark] of Object.entries(marks)) followDot(this, path, mark);
  }

  override onEnable() {
    hear(this, this.showSlots, EventConfig.TALENT_UPDATE);
    hear(this, this.showTotals, EventConfig.TALENT_PROP_UPDATE);
    hear(this, this.showLayer, EventConfig.TALENT_LEVEL_UPDATE);
    hear(this, this.showStones, EventConfig.ITEM_COUNTS_UPDATE);
    // Four events lead to the same method, because the sphere is worked out whole from the present
    // state and not from what an event carries.
    hear(this, this.showSphere, EventConfig.TALENT_ITEM_SHOW, EventConfig.TALENT_CHANGE);
    hear(this, this.showSphere, EventConfig.TALENT_SETTING_UPDATE, EventConfig.TALENT_CLICK);
    hear(this, this.compare, EventConfig.TALENT_VS_UPDATE);
    hear(this, this.play, EventConfig.TALENT_ACT_UPDATE);
    hear(this, this.flash, EventConfig.TALENT_EQUIP_CHANGE);
    hear(this, this.playSale, EventConfig.TALENT_SELL_ACT);
  }

  /**
   * Events that came while the view was closed were not heard, so everything is read afresh here.
   * The comparison comes last and opens at once if a drawn talent still waits for a decision.
   */
  override initView() {
    super.initView();
    const stone = TalentPto.talentMisc.actTalentCost;
    this.res.setResType(stone);
    this.res.hidePlusBtn();
    this.resIcon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(stone));
    for (const constellation of this.constellations) constellation.showTotals();
    this.showSlots();
    this.showLayer();
    this.showStones();
    this.showSphere();
    this.compare();
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private showSlots() {
    for (const constellation of this.constellations) constellation.showSlots();
  }

  /**
   * Fight types count from 1, so type 1 is the first constellation. A type without a constellation
   * is passed over.
   */
  private showTotals(fightType: number) {
    this.constellations[fightType - 1]?.showTotals();
  }

  private showLayer() {
    // Until the server has told, the page shows layer 1 with no experience.
    const { grade = 1, exp = 0 } = TalentPotentialPto.warTalentInfo ?? {};
    // The last layer needs nothing more, which leaves the text empty and the bar at 0. Below it,
    // 30 of 120 gives "30/120" and a quarter of the bar. The checks on `needed` also keep a cost
    // of 0 from being divided by.
    const needed = grade < TalentPto.talentMisc.maxLv ? TalentPto.getTalentLevel(grade)?.costExp : undefined;
    this.lvLabel.text = `第${grade}层`;
    this.proNum.text = needed ? `${exp}/${needed}` : "";
    this.pro.progress = needed ? exp / needed : 0;
  }

  private showStones() {
    this.resNum.text = getNumberSimplify(ItemPto.getItemCounts(TalentPto.talentMisc.actTalentCost));
  }

  /** What has been drawn shows only when the rings have come to rest. */
  private showSphere() {
    const isSpinning = TalentDrawsPto.state === OpenTalentState.CLICK;
    // The answer may arrive while the rings still turn, so a drawn talent counts as absent until
    // the spin is over.
    const drawn = isSpinning ? undefined : TalentDrawsPto.getDrawTalentId();
    this.btnItem.node.active = drawn !== undefined;
    // The item is not made clickable itself. A tap on it belongs to btnItem, which opens the
    // comparison and not the description.
    if (drawn) this.drawItem.updateData(drawn.openId);
    this.clickAct.active = !isSpinning && !drawn && !TalentSettingPto.isRepeat;
    this.setAction.active = TalentSettingPto.isRepeat;
    // Automatic drawing stays switched on while it waits for a decision, so the text has to tell a
    // pause from a run.
    this.lblAutomatic.text = this.isAsking ? "领悟已暂停" : "自动领悟中";
  }

  private play(effect: string, count: number, type: EffectType) {
    EffectManager.Instance.showEft(effect, count, null, type, this.actNode);
    sound(effect === SPIN_EFFECT ? AudioConfig.TALENT_ACT : AudioConfig.BTN_EQUIP);
    // Other effects, such as those of a new layer, leave the rings and the sphere alone. For a
    // spin the sphere is drawn again, so that it stops shining and hides what was there.
    if (effect !== SPIN_EFFECT) return;
    this.rings.play();
    this.showSphere();
  }

  private flash(fightType: number, slot: number) {
    this.constellations[fightType - 1]?.flash(slot);
  }

  private playSale() {
    sound(AudioConfig.TALENT_SELL);
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    // While the drawn talent is being sold there is nothing left to compare, so the tap passes
    // without even a click sound.
    if (button === this.btnItem && TalentDrawsPto.state === OpenTalentState.SELL) return;
    playClick();
    if (button === this.btnDraw) this.draw();
    if (button === this.btnItem) this.compare();
    if (button === this.btnLevel) openView(ViewConfig.TALENT_LEVEL);
    if (button === this.btnAuto) this.setUp();
    if (button === this.btnCloseSeting) this.stopAutomatic();
  }

  /**
   * A talent that waits comes before a new draw: the button then leads back to the comparison.
   * Otherwise a draw by hand needs the cycle to be free and automatic drawing to be off.
   */
  private draw() {
    if (TalentDrawsPto.getDrawTalentId()) this.compare();
    else if (!TalentCycle.ins.holdsUp() && !TalentSettingPto.isRepeat)
      remindOfPotential("领悟", () => TalentDrawsPto.talentClick());
  }

  /** Opens the comparison, if there is something to decide and no guide forbids it. */
  private compare() {
    // Called from a tap, from an event and on opening, so the conditions are checked here and not
    // by the callers.
    if (this.isAsking && !GameConst.SYS_GUIDE_BAN_OPEN_TALENT_VS) openView(ViewConfig.TALENT_VS);
  }

  /**
   * The order of the cases matters. Stopping comes before the check for a waiting talent, so that
   * automatic drawing can also be ended while it is paused at one. Without the lifetime card the
   * button only leads to its page.
   */
  private setUp() {
    if (!YuekaPto.isOpenForever) {
      openView(ViewConfig.MONTH_CARD, LIFETIME);
      showTips("购买终身卡开启");
    } else if (TalentSettingPto.isRepeat) this.stopAutomatic();
    else if (TalentDrawsPto.getDrawTalentId()) showTips("请先处理当前天赋");
    else remindOfPotential("前往自动领悟", () => openView(ViewConfig.TALENT_AUTO));
  }

  private stopAutomatic() {
    // The setter announces the change with TALENT_AUTO_UPDATE, which this view does not hear, so
    // the sphere is refreshed by hand below.
    TalentSettingPto.isRepeat = false;
    showTips("自动结束了");
    this.showSphere();
  }
}

/** Plays a sound of the talents unless something lies over them. */
function sound(name: string) {
  if (ViewManager.Instance.checkIsInTalent()) AudioManager.ins.playSound(name);
}

/** Goes on; while the player could raise the potential first, only after a question, which would end a guide. */
function remindOfPotential(what: string, goOn: () => void) {
  // The dot is lit from a single stone on, as long as the potential is below its highest. It is
  // read at the moment of the tap, so raising the potential in between can make the question
  // unnecessary.
  if (GameConst.IS_SYS_GUIDING || !isRedDot(RedDotConfig.TALENT_LEVEL)) {
    goOn();
    return;
  }
  // Both callers share one tick key, for a draw by hand and for the way to the automatic one. Only
  // the confirming button is given something to do; cancelling leaves all as it was.
  SureTipView.openSureTip({
    title: "提示",
    text: `当前潜能玉石数量充足，可先提升潜能提高领悟高品质天赋的概率，是否继续${what}?`,
    sureStr: "确定",
    cancelStr: "取消",
    btnCount: 2,
    hideCloseBtn: true,
    showTickKey: "talent_click",
    sureFun: () => void goOn(),
  });
}
