/*
 * Runs the form for founding a legion, either inside the menu or as a screen of its own; isPage
 * tells which, and decides on layout and resizing. Pressing btnSure leads to found, which checks
 * the input here before it sends the creation call. The view does not close on sending: it waits
 * for the status event and closes once LegionPto says that the player is in a legion.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { EditBox } from "@/engine/components/EditBox";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { withoutUnseen } from "@/foundation/text/unseen";
import { closeViews } from "@/foundation/unlock/closeViews";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { LegionPto } from "../LegionPto";
import { BannerPicker } from "../parts/BannerPicker";
import { priceOf } from "../parts/habits";
import { legionMisc } from "../rows";
import { LegionJoiningPto } from "./LegionJoiningPto";

/** Where a player founds a legion: a page of the menu, and also a screen of its own. */
export class LegionCreateView extends BaseView {
  @BindView(Edges) private viewNode!: Edges;
  @BindView(SpriteExtends) private imgChosen!: SpriteExtends;
  @BindView(BannerPicker) private banners!: BannerPicker;
  @BindView(EditBox) private editName!: EditBox;
  @BindView(EditBox) private editNotice!: EditBox;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView(Button) private btnSure!: Button;
  @BindView(Button) protected btnClose!: Button;

  /**
   * True when ViewManager holds another view, or none, for LEGION_CREATE. It is worked out at each
   * use, so no flag has to be kept in step.
   */
  private get isPage() {
    return ViewManager.Instance.getView(ViewConfig.LEGION_CREATE) !== this;
  }

  override onEnable() {
    hear(this, this.closeIfJoined, EventConfig.LEGION_STATUS_UPDATE);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    const { maxNameLen, maxIntroLen, createCost } = legionMisc();
    if (this.isPage) this.becomePage();
    this.editName.limit = maxNameLen;
    this.editNotice.limit = maxIntroLen;
    // priceOf turns createCost into the arguments that PriceLabel takes. The check in found
    // spreads the same value, so the price shown and the price checked agree.
    this.cost.show(...priceOf(createCost));
    this.banners.offer(this.banners.icon, this.imgChosen);
  }

  /**
   * A page skips the inherited resizing, so the zero margins from becomePage survive a change of
   * height.
   */
  override onResize() {
    if (!this.isPage) super.onResize();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSure) this.found();
    else this.closeView();
  }

  private found() {
    // The name is cleaned before it is tested, so one made of spaces alone becomes empty and is
    // refused. The checks stop at the first that fails, and the call is sent after the price check
    // has passed.
    const name = withoutUnseen(this.editName.text).trim();
    // The comparison covers the cached general list. While that list is undefined the optional
    // call yields undefined, and the name goes on to the price check.
    if (!name) showTips("请输入军团名称");
    else if (LegionJoiningPto.legionList?.some(({ lsi }) => lsi.name === name))
      showTips("该军团名称已被使用");
    else if (ItemPto.checkItemEnough(...priceOf(legionMisc().createCost)))
      LegionJoiningPto.rpc_server_legion_create(name, this.banners.icon, this.editNotice.text);
  }

  /** The menu has bars and margins of its own. */
  private becomePage() {
    // These paths must match nodes of the prefab: renaming one there makes find come back without
    // a node, and the assignment fails.
    for (const part of ["landscape", "viewNode/header", "viewNode/footer"])
      this.node.find(part)!.active = false;
    Object.assign(this.viewNode, { top: 0, bottom: 0 });
  }

  private closeIfJoined() {
    if (LegionPto.inLegion()) closeViews(ViewConfig.LEGION_CREATE);
  }
}
