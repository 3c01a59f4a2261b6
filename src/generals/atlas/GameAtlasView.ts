/*
 * Shows the generals' atlas in two halves fed by CardPto: a list with one cell per general, and a
 * panel with the active level, the attribute totals and the bar towards the next stage. Server
 * answers arrive as events, and the handlers read CardPto again instead of keeping copies.
 * Activation runs through `onClickHandler`, which sends the request and keeps the stage index from
 * before it; `onActivated` needs that index to open the result window. A recorded card is answered
 * separately, by the flight in `flyHonor`.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import {
  fillList,
  follow,
  hear,
  openView,
  playClick,
  playEffect,
  showRules,
  showTips,
  whenChosen,
} from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AttItem } from "@/foundation/widget/AttItem";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { BasicPto } from "@/home/player/BasicPto";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { byQuality } from "../orders";
import { AtlasItem } from "./AtlasItem";
import { AtlasType } from "./AtlasType";
import { CardPto } from "./CardPto";
import { progressOf, totalsOf } from "./stages";

/** The star at which the atlas shows its generals. */
const SHOWN_STAR = 10;
const EMPTY_SLOT = { name: "----", num: "----" };

/** The atlas of generals: their cards, the honour that they bring, and the attributes that it unlocks. */
export class GameAtlasView extends Popup {
  @BindView(List) private list!: List;
  @BindView(Label) private lblLevel!: Label;
  @BindView() private attributes!: Node;
  @BindView(ProgressBar) private bar!: ProgressBar;
  @BindView(Label) private lblProgress!: Label;
  /** Light on the bar while honour gathers, and behind the button while it can be pressed. */
  @BindView() private topAct!: Node;
  @BindView() private upAct!: Node;
  @BindView(Button) private btnUp!: Button;
  @BindView() private upRed!: Node;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnAward!: Button;
  @BindView() private eftNode!: Node;
  /** The honour of a card, and where it flies to. */
  @BindView() private getNode!: Node;
  @BindView() private posNode!: Node;

  private generals: number[] = [];
  /** Index of the last active stage when an activation was sent; nothing before. */
  private stageBefore: number | undefined;

  override onLoad() {
    super.onLoad();
    // The order is fixed here, so later events only repaint the cells; index i in the list must
    // keep matching index i in this array.
    this.generals = byQuality();
    this.list.repeatEventSingle = true;
    whenChosen(this.list, (i) => this.preview(this.generals[i]));
  }

  override onEnable() {
    hear(this, this.showHonor, EventConfig.CARD_UPDATE, EventConfig.GAME_RECONNECT);
    const { ATLAS_NUM_UPDATE, GENERAL_STAR_UP, GENERAL_ADD_ALL, GAME_RECONNECT } = EventConfig;
    follow(
      this,
      () => this.list.updateAll(),
      ATLAS_NUM_UPDATE,
      GENERAL_STAR_UP,
      GENERAL_ADD_ALL,
      GAME_RECONNECT,
    );
    // Emitted only when the server's result is 1. The handler leaves level and bar alone, because
    // those are redrawn through CARD_UPDATE.
    hear(this, this.onActivated, EventConfig.ATLAS_UP_UPDATE);
    hear(this, this.flyHonor, EventConfig.CARD_ACT);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    // Forgets a request from an earlier opening, so that `onActivated` stays silent until this
    // opening sends its own.
    this.stageBefore = undefined;
    fillList(this.list, AtlasItem, this.generals, (cell, gTmpId) => cell.updateData(gTmpId));
    // Jumps to the first general whose star is above its card's. `findIndex` gives -1 when there
    // is none, which becomes the top of the list.
    this.list.scrollTo(Math.max(0, this.generals.findIndex(CardPto.canRecord)));
    this.showHonor();
  }

  override onClickHandler(button: Button) {
    playClick();
    // The two side buttons are ruled out first; any other button counts as the activation button.
    if (button === this.btnTips) showRules(TextConfig.ATLAS);
    else if (button === this.btnAward) openView(ViewConfig.ATLAS_AWARD, AtlasType.GENERAL);
    else if (!CardPto.canActivate(AtlasType.GENERAL)) showTips("未达到激活条件");
    else if (CardPto.rpc_server_card_active_attr(AtlasType.GENERAL))
      this.stageBefore = CardPto.getLevel(AtlasType.GENERAL) - 1;
  }

  private showHonor() {
    const stages = CardPto.getStages(AtlasType.GENERAL);
    const { curHonor = 0, lastAttrHonor = 0 } = CardPto.getCardInfo(AtlasType.GENERAL) ?? {};
    const level = CardPto.getLevel(AtlasType.GENERAL);
    // Totals follow the activated level, not the honour reached: with three stages reached and two
    // active, only the first two rows are added up.
    const totals = [...totalsOf(stages, level)].map(([id, value]) => ({
      name: attrName(id),
      num: attrValueText(id, value, ""),
    }));
    // Slots beyond the number of attributes get dashes, which also clears what an earlier draw
    // left in them.
    for (const [i, slot] of this.attributes.getComponentsInChildren(AttItem).entries())
      slot.updateData(totals[i] ?? EMPTY_SLOT);
    this.lblLevel.text = `${level}级`;
    // With stages at 100 and 300, 150 honour and 100 already activated, this gives 50 of 200 and a
    // bar at 0.25. At 350 honour it gives 250 of 200, since honour may run past a stage that is
    // not yet activated.
    const [has, needs] = progressOf(stages, curHonor, lastAttrHonor);
    this.bar.progress = has / needs;
    this.lblProgress.text = `${has}/${needs}`;
    const canActivate = CardPto.canActivate(AtlasType.GENERAL);
    this.upRed.active = this.upAct.active = canActivate;
    // The two lights exclude each other: the bar glows only while honour is still short of a stage
    // and some has been gathered.
    this.topAct.active = !canActivate && has > 0;
    NodeUtils.setGray(this.btnUp.node, !canActivate);
  }

  private preview(gTmpId: number) {
    GeneralLookupPto.showPreview(gTmpId, SHOWN_STAR, BasicPto.playerInfo?.grade ?? 1, this);
  }

  private onActivated() {
    // An answer without a request from this view shows nothing. The test is against undefined
    // because -1 is a valid value here: it stands for no active stage.
    if (this.stageBefore === undefined) return;
    playEffect("tx_ui_tujian_03", this.eftNode);
    openView(ViewConfig.ATLAS_UP, this.stageBefore);
  }

  private flyHonor() {
    const { getNode, posNode } = this;
    // A second card may be recorded during a flight; the old tween must end first, or both would
    // move the node and the older one would hide it early.
    stopTweens(getNode);
    // The last flight left the node at the target with scale 0.4, so each one starts again from
    // the origin.
    Object.assign(getNode, { active: true, x: 0, y: 0, scale: 0.3 });
    tween(getNode)
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(0.25)
      .to(0.3, { ...posNode.toNode(this.node), scale: 0.4 }, ease.quadIn)
      .call(() => {
        getNode.active = false;
      })
      .start();
  }
}
