import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { BaseView } from "@/foundation/view/BaseView";
import { follow, openView, playClick, writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { placeBeside } from "./placeBeside";

/** The item to explain, and the icon that was touched for it. */
export interface ItemTipsParams {
  id: number;
  /** How many the icon stood for. */
  counts: number;
  /** The icon's place on the screen, and its height. */
  pos?: Point;
  itemH?: number;
}

/** Height of the panel without the description and without its buttons. */
const HEAD = 190;
const BUTTONS = 96;

/** Explains an item beside the icon that was touched: what it is, how many there are, how to get and use it. */
export class ItemCommonTips extends BaseView {
  @BindView() private panel!: Node;
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblHeld!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView() private buttons!: Node;
  @BindView(Button) private btnGain!: Button;
  @BindView(Button) private btnUse!: Button;

  private itemId = 0;

  override onEnable() {
    follow(this, this.showHeld, EventConfig.ITEM_COUNTS_UPDATE);
  }

  override initView(entry: ViewInfo, params: ItemTipsParams) {
    super.initView(entry, params);
    const { id, pos = { x: 0, y: 0 }, itemH = 0 } = params;
    this.itemId = id;
    const row = tableRow<ItemRow>(TableConfig.INFO_ITEMS, id);
    this.item.updateData(id, 0, false);
    writeName(this.lblName, row?.name ?? "", row?.quality ?? 1);
    this.lblDesc.text = row?.desc ?? "";
    this.btnGain.node.active = (row?.source?.length ?? 0) > 0;
    this.showHeld();
    placeBeside(this.panel, pos, itemH);
  }

  /** What the player holds can be used, for which the panel has to have room. */
  private showHeld() {
    const { btnGain, btnUse, buttons, itemId } = this;
    const held = PlayerBag.count(itemId);
    this.lblHeld.text = `拥有：${getNumberSimplify(held)}`;
    btnUse.node.active = held > 0 && PlayerBag.useView(itemId) !== undefined;
    buttons.active = btnGain.node.active || btnUse.node.active;
    this.panel.height = HEAD + this.lblDesc.textHeight + (buttons.active ? BUTTONS : 0);
  }

  override onClickHandler(button: Button) {
    playClick();
    const next = button === this.btnGain ? ViewConfig.GAIN_VIEW : PlayerBag.useView(this.itemId);
    this.closeView();
    if (next) openView(next, this.itemId);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_COMMON_TIPS: ItemCommonTips;
  }
}
