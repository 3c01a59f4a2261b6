import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { getTapFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { Stage } from "@/foundation/unlock/Stage";
import { whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { TypeTapItem } from "@/foundation/widget/tabs/TypeTapItem";
import { CollectType } from "@/generals/bonds/CollectType";
import { GeneralPto } from "@/generals/GeneralPto";
import { FIGHT_TYPES } from "../HorseConst";
import { slotPath } from "../horseDots";
import { HorseSlotView } from "./HorseSlotView";

const TAB_WIDTH = 80;

/** The horses' page of the generals' screen: the horse of one slot, and the doors to all else about horses. */
export class HorseView extends HorseSlotView {
  @BindView(List) private itemTap!: List;
  @BindView(Button) private btnChange!: Button;
  /** The same as `btnChange`, in an empty slot. */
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
    this.itemTap.repeatEventSingle = true;
    this.itemTap.setRenderHandler(this, this.onTapRender);
    whenChosen(this.itemTap, (index) => this.onClickTap(index));
    this.watch(this.onhookRed, RedDotConfig.HORSE_ONHOOK);
    this.watch(this.catchRed, RedDotConfig.HORSE_CATCH);
    this.watch(this.collectRed, RedDotConfig.HORSE_COLLECT);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.chooseTab(this.itemTap, GeneralPto.tapFightType);
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    const { views } = Stage;
    const { fightType } = this;
    if (button === this.btnStrength) this.doUpgrade();
    else if (button === this.btnChange || button === this.btnMount)
      views.showView(ViewConfig.HORSE_APPLY, { fightType, horseItem: this.horse });
    else if (button === this.btnHorse) views.showView(ViewConfig.HORSE_BAG);
    else if (button === this.btnOnhook) views.showView(ViewConfig.HORSE_ONHOOK);
    else if (button === this.btnCatch) views.showView(ViewConfig.HORSE_CATCH);
    else if (button === this.btnCollect) views.showView(ViewConfig.COLLECT, CollectType.Horse);
    else if (button === this.btnMenu) views.showView(ViewConfig.HORSE_MENU, { fightType });
    else if (button === this.btnTips) views.showView(ViewConfig.TIPS_TEXT_VIEW, TextConfig.HORSE);
  }

  private onTapRender(row: Node, index: number) {
    const tab = row.getComponent(TypeTapItem);
    tab?.updateDate(getTapFightByType(FIGHT_TYPES[index]), UrlConfig.GENERAL_ATLAS, TAB_WIDTH);
    tab?.bindRed(slotPath(FIGHT_TYPES[index]));
  }

  private onClickTap(index: number) {
    this.showSlot(FIGHT_TYPES[index]);
    GeneralPto.tapFightType = this.fightType;
    this.watch(this.changeRed, slotPath(this.fightType, "apply"));
  }
}
