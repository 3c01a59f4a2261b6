/*
 * Draws what one fight type wears: its stands, a detail card for one of them, its step of refining
 * and the refined attributes. Two fields, the fight type and the chosen stand, decide what is
 * shown. Taps on the tabs and stands both go through one method that stores the pair and redraws,
 * while opening the view sets them from the given place. Equipment and refining are read from
 * `MagicalPto` at each redraw, so no copy is held here that could go stale.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { FIGHT_TYPES, GeneralFightType } from "@/foundation/config/ToolConst";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getTreasureName } from "@/foundation/text/QualityArt";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { type BoxItemType, MAGICAL_KINDS } from "../BoxItemType";
import { BoxItem, BoxScale } from "../cells/BoxItem";
import { MagicAttrItem } from "./MagicAttrItem";
import { MagicalCard } from "./MagicalCard";
import { MagicalPto } from "./MagicalPto";

const TAB_WIDTH = 150;

/** The stand at which the armoury opens. */
export interface MagicalPlace {
  fightType: number;
  /** Weapon, armour or rune. */
  kind: BoxItemType;
}

/** The armoury: what the generals of each fight type wear, and what refining has added. */
export class MagicView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(Button) private btnForge!: Button;
  @BindView(List) private tapList!: List;
  @BindView() private stands!: Node;
  @BindView(MagicalCard) private card!: MagicalCard;
  @BindView(Label) private lblStep!: Label;
  @BindView() private attrs!: Node;

  private fightType: number = GeneralFightType.SHIELD;
  /** The stand whose magical is explained. */
  private chosen = 0;

  override onLoad() {
    super.onLoad();
    // List positions count from 0 and fight types from 1. The chosen stand is passed on unchanged,
    // so a player who looks at armour still sees armour after changing the tab.
    whenChosen(this.tapList, (i) => this.choose(i + 1, this.chosen));
    for (const [i, stand] of this.stands.children.entries())
      stand.getComponent(Button)?.onClick(() => {
        playClick();
        this.choose(this.fightType, i);
      });
  }

  override onEnable() {
    // `MagicalPto` emits this after it has replaced the three id lists together, so the redraw
    // does not meet a mix of old and new equipment.
    hear(this, this.redraw, EventConfig.MAGICAL_GENERAL_UPDATE);
  }

  override initView(entry?: ViewInfo, place?: MagicalPlace) {
    super.initView(entry, place);
    if (place) {
      this.fightType = place.fightType;
      // This position also indexes the children of `stands` and the array from `getWorn`, so the
      // three must keep the same order.
      this.chosen = MAGICAL_KINDS.indexOf(place.kind);
    }
    fillTabs(
      this.tapList,
      FIGHT_TYPES.map((fightType) => ({ name: getTreasureName(fightType) })),
      TAB_WIDTH,
    );
    // Fight type 1 is tab 0. The tab is moved without its callback because the redraw follows
    // directly.
    this.tapList.selectedIdNoCallBack = this.fightType - 1;
    this.redraw();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    if (button === this.btnForge) JumpViewUtils.gotoForge();
  }

  private choose(fightType: number, stand: number) {
    this.fightType = fightType;
    this.chosen = stand;
    this.redraw();
  }

  private redraw() {
    const { fightType, chosen } = this;
    const worn = MagicalPto.getWorn(fightType);
    for (const [i, stand] of this.stands.children.entries()) {
      // An empty stand gets `undefined` for its magical, so the kind is passed beside it.
      stand.getComponentInChildren(BoxItem)?.updateData(worn[i], MAGICAL_KINDS[i], false, BoxScale.M, true);
      stand.find("chosen")!.active = i === chosen;
    }
    this.card.show(worn[chosen], MAGICAL_KINDS[chosen]);
    // The steps are found by position: fight type 2 reads entry 1. Until the server has sent them
    // the list is empty, and 0 is shown.
    this.lblStep.text = `精炼${MagicalPto.rfSteps[fightType - 1] ?? 0}阶`;
    for (const [i, line] of this.attrs.children.entries())
      line.getComponent(MagicAttrItem)?.updateData(i + 1, fightType);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    MAGIC: MagicView;
  }
}
