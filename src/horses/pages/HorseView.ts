/*
 * Shows the horse of one slot and opens the other horse screens from its buttons. The slot is
 * remembered in GeneralPto.tapFightType: initView chooses the tab from it, and each choice of a
 * tab writes it back, so the page reopens where the player left it. Red dots that belong to no
 * slot are followed once on loading, while the dot for changing the horse is followed anew with
 * each tab.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { followDot, openView, showRules, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { CollectType } from "@/generals/bonds/CollectType";
import { GeneralPto } from "@/generals/GeneralPto";
import { slotPath } from "../horseDots";
import { HorseSlotView } from "./HorseSlotView";

const TAB_WIDTH = 80;

/** The horses' page of the generals' screen: the horse of one slot, and the doors to all else about horses. */
export class HorseView extends HorseSlotView {
  @BindView(List) private itemTap!: List;
  @BindView(Button) private btnChange!: Button;
  /** Chooses a horse as `btnChange` does, in an empty slot. */
  @BindView(Button) private btnMount!: Button;
  @BindView(Button) private btnHorse!: Button;
  @BindView(Button) private btnOnhook!: Button;
  @BindView(Button) private btnCatch!: Button;
  @BindView(Button) private btnCollect!: Button;
  @BindView(Button) private btnMenu!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView() private changeRed!: Node;
  @BindView() private onhookRed!: Node;
  @BindView() private catchRed!: Node;
  @BindView() private collectRed!: Node;

  override onLoad() {
    super.onLoad();
    // Lets the tab already chosen report again, so that reopening the page on the same slot still
    // runs onClickTap and draws it.
    this.itemTap.repeatEventSingle = true;
    whenChosen(this.itemTap, (index) => this.onClickTap(index));
    followDot(this, RedDotConfig.HORSE_ONHOOK, this.onhookRed);
    followDot(this, RedDotConfig.HORSE_CATCH, this.catchRed);
    followDot(this, RedDotConfig.HORSE_COLLECT, this.collectRed);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    // A remembered fight type without a tab of its own falls back to the first one in chooseTab.
    this.chooseTab(this.itemTap, TAB_WIDTH, GeneralPto.tapFightType);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    const { fightType } = this;
    // One click asks for one level. The result is not needed, since there is no repetition to stop
    // here.
    if (button === this.btnStrength) this.doUpgrade();
    else if (button === this.btnChange || button === this.btnMount)
      openView(ViewConfig.HORSE_APPLY, { fightType, horseItem: this.horse });
    else if (button === this.btnHorse) openView(ViewConfig.HORSE_BAG);
    else if (button === this.btnOnhook) openView(ViewConfig.HORSE_ONHOOK);
    else if (button === this.btnCatch) openView(ViewConfig.HORSE_CATCH);
    else if (button === this.btnCollect) openView(ViewConfig.COLLECT, CollectType.Horse);
    else if (button === this.btnMenu) openView(ViewConfig.HORSE_MENU, { fightType });
    else if (button === this.btnTips) showRules(TextConfig.HORSE);
  }

  private onClickTap(index: number) {
    this.showSlot(FIGHT_TYPES[index]);
    // Stored after showSlot, which is what sets `fightType` to the new slot.
    GeneralPto.tapFightType = this.fightType;
    // Mounting has a dot of its own per slot; the base class follows just those for level and
    // fusion.
    followDot(this, slotPath(this.fightType, "apply"), this.changeRed);
  }
}
