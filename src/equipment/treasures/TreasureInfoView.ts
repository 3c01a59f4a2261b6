/*
 * Shows a single treasure with its attributes and fragments, and sends the request that composes
 * it or raises its star. Opening it looks up the row and draws what stays the same; showState then
 * draws what depends on ownership and star, and sets the action and price that a later click
 * relies on. Treasure events run showState again, while item events rewrite only the held count.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getTreasureName } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { followDot, hear, openView, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ItemPto } from "@/home/items/ItemPto";
import { qualityRowOf } from "./catalogue";
import { setMaterial } from "./glow";
import type { TreasureRow } from "./rows";
import { entriesAt } from "./rules";
import { TreasureInfoSpAttr } from "./TreasureInfoSpAttr";
import { TreasureMainPto } from "./TreasureMainPto";
import { TreasureUp } from "./TreasureUp";

const { TREASURE_ATLAS } = UrlConfig;

/** One treasure, owned or not, with the button that composes it or gives it a star. */
export class TreasureInfoView extends Popup {
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView(SpriteExtends) private imgTreasure!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Button) private btnType!: Button;
  @BindView(SpriteExtends) private imgType!: SpriteExtends;
  @BindView() private stagePlate!: Node;
  @BindView(Label) private lblStage!: Label;
  @BindView(Button) private btnIconRes!: Button;
  @BindView(SpriteExtends) private imgFragment!: SpriteExtends;
  @BindView(Label) private lblHeld!: Label;
  @BindView(Button) private btnAdd!: Button;
  @BindView(CellRack) private spList!: CellRack;
  @BindView(Button) private btnUp!: Button;
  @BindView(SpriteExtends) private imgAction!: SpriteExtends;
  @BindView(PriceLabel) private cost!: PriceLabel;
  @BindView() private max!: Node;
  @BindView() private red!: Node;

  private _tid = 0;
  /**
   * Stays undefined until the window is opened, and for an id that either table lacks; the click
   * handler and showState then do nothing.
   */
  private row: TreasureRow | undefined;
  /** What the button does, and the fragments that it takes. */
  private _type = TreasureUp.COMPOSE;
  private _coinVal = 0;

  override onEnable() {
    hear(this, this.showState, EventConfig.TREASURE_UP_BACK, EventConfig.TREASURE_LIST);
    hear(this, this.showHeld, EventConfig.ITEM_UPDATE);
  }

  override initView(entry: ViewInfo, tid: number) {
    super.initView(entry, tid);
    this._tid = tid;
    // The id must be known to the item table as well as to the treasure table, or the window is
    // left undrawn.
    this.row = ItemPto.getTable(tid) && TreasureMainPto.getTable(tid);
    if (!this.row) return;
    const { name, icon, quality, type, fragmentId } = this.row;
    this.imgScene.loadSpriteFrame(...UrlConfig.getTreasureInner(quality));
    this.imgTreasure.src = UrlConfig.getTreasureIcon(icon);
    setMaterial(this.imgTreasure, quality);
    this.lblName.text = name;
    this.imgType.loadSpriteFrame(UrlConfig.getTresureType(type), TREASURE_ATLAS);
    this.imgFragment.loadSpriteFrame(...UrlConfig.getItemSmallIconById(fragmentId));
    // Must follow the assignments of the id and the row, since showState reads both.
    this.showState();
    followDot(this, TreasureMainPto.getTreasureKey(tid), this.red);
  }

  override onClickHandler(button: Button) {
    if (!this.row) return;
    const { type, fragmentId } = this.row;
    // The type button only explains which fight type the attributes serve, and returns before the
    // click sound and the other branches.
    if (button === this.btnType) {
      const desc = `属性对${getTreasureName(type)}生效`;
      openView(ViewConfig.BUFF_TIP, { desc, clickNode: button.node, x: -30, y: 20 });
      return;
    }
    playClick();
    if (button === this.btnAdd) openView(ViewConfig.TREASURE_EXCHANGE, this._tid);
    if (button === this.btnIconRes)
      JumpViewUtils.clickItemShowView(fragmentId, ItemPto.getItemCounts(fragmentId), button.node);
    // Every button but btnUp ends here at the latest. For btnUp the price is checked against the
    // held fragments before anything is sent, and at the highest star neither request below
    // matches.
    if (button !== this.btnUp || !ItemPto.checkItemEnough(fragmentId, this._coinVal)) return;
    if (this._type === TreasureUp.COMPOSE) TreasureMainPto.rpc_server_treasure_compose(this._tid);
    if (this._type === TreasureUp.STAR) TreasureMainPto.rpc_server_treasure_up_star(this._tid);
  }

  private showState() {
    const tid = this._tid;
    const [treasure, quality] = [TreasureMainPto.getTreasure(tid), qualityRowOf(tid)];
    if (!this.row || !quality) return;
    // With a highest star of 5, a treasure at star 4 can still rise and one at 5 is finished. The
    // entries, the button and the mark for the highest star below all depend on this choice, so it
    // comes first.
    if (!treasure) this._type = TreasureUp.COMPOSE;
    else this._type = treasure.star < quality.maxStar ? TreasureUp.STAR : TreasureUp.MAX;
    // A treasure not owned has no star cost, so the compose cost steps in. A star cost of 0 is
    // kept, because ?? replaces only null and undefined.
    this._coinVal = TreasureMainPto.getStarCost(tid) ?? quality.composeCost;
    // A treasure that is not owned yet is drawn under a grey tint.
    this.imgTreasure.node.tint = treasure ? 0xffffff : 0x666666;
    this.stagePlate.active = Boolean(treasure?.star);
    this.lblStage.text = `${treasure?.star ?? 0}阶`;
    // One not owned is previewed as at star 1. Values for the next star are asked for only while a
    // star can be gained, so the lines otherwise show a single value.
    const entries = entriesAt(tid, treasure?.star ?? 1, this._type === TreasureUp.STAR);
    this.spList.show(knownBy(entries, "key"), (line, entry) =>
      line.getComponent(TreasureInfoSpAttr)?.updateData(entry),
    );
    // The mark for the highest star and the button exclude each other.
    this.max.active = this._type === TreasureUp.MAX;
    this.btnUp.node.active = !this.max.active;
    this.imgAction.loadSpriteFrame(
      treasure ? "btn_treasure_upgrade" : "btn_treasure_compose",
      TREASURE_ATLAS,
    );
    this.cost.show(this.row.fragmentId, this._coinVal);
    // Set after the price is shown, so that this picture is the one that stays even if show loads
    // one of its own.
    this.cost.node
      .getComponentInChildren(SpriteExtends)
      ?.loadSpriteFrame(...UrlConfig.getItemSmallIcon("icon_money03"));
    this.showHeld();
  }

  private showHeld() {
    // An item event may arrive while there is no row; the count of item 0 is then read instead of
    // failing.
    this.lblHeld.text = String(ItemPto.getItemCounts(this.row?.fragmentId ?? 0));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREASURE_INFO_VIEW: TreasureInfoView;
  }
}
