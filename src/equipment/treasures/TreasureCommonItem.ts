/*
 * Fills a treasure's cell from its table row and the player's own copy, and opens its details on a
 * click. Drawing stores the treasure's and the fragment's ids, which the click and later item
 * changes rely on. Item changes refresh just the fragment count, and only while the treasure is
 * not owned.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { followDot, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import { qualityRowOf } from "./catalogue";
import { TreasureMainPto } from "./TreasureMainPto";

/** Quality → number of its niche. */
const NICHES: Record<number, number> = { 2: 10, 3: 11, 4: 12, 5: 13, 8: 14 };

/** A treasure in its niche: lit with its stage when it is owned, else dark above the fragments gathered. */
export class TreasureCommonItem extends BaseComponent {
  @BindView(SpriteExtends) private frame!: SpriteExtends;
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView() private stagePlate!: Node;
  @BindView(Label) private lblStage!: Label;
  @BindView(ProgressBar) private fraNode!: ProgressBar;
  @BindView(Label) private lblFra!: Label;
  @BindView() private red!: Node;

  /** The treasure shown. */
  _tid = 0;
  private _fraId = 0;

  override onLoad() {
    // Set once for the cell's life; it reads `_tid` at the click, so it follows the treasure last
    // given to `updateData`.
    this.getComponent(Button)?.onClick(() => {
      playClick();
      openView(ViewConfig.TREASURE_INFO_VIEW, this._tid);
    });
  }

  updateData(tid: number) {
    this._tid = tid;
    const row = TreasureMainPto.getTable(tid);
    if (!ItemPto.getTable(tid)) console.error(`---宝物没有配物品表--id-${tid}`);
    // Both an item row and a treasure row are needed; without either, nothing below is drawn.
    if (!ItemPto.getTable(tid) || !row) return;
    followDot(this, TreasureMainPto.getTreasureKey(tid), this.red);
    const treasure = TreasureMainPto.getTreasure(tid);
    const niche = NICHES[row.quality];
    // Must be set before `updateFra`, which counts the held fragments by this id.
    this._fraId = row.fragmentId;
    this.frame.loadSpriteFrame(niche ? `img_treasure_bg${niche}` : "", UrlConfig.TREASURE_ATLAS);
    this.icon.src = UrlConfig.getTreasureIcon(row.icon);
    this.icon.node.tint = treasure ? 0xffffff : 0x666666;
    this.lblName.text = row.name;
    // An owned treasure at star 0 hides the plate just like one that is not owned.
    this.stagePlate.active = Boolean(treasure?.star);
    this.lblStage.text = `${treasure?.star ?? 0}阶`;
    this.fraNode.node.active = !treasure;
    this.updateFra();
  }

  /** Hears which items have changed. */
  itemCountsChange(itemIds: number[]) {
    // The bar is active only for a treasure that is not owned, so its state serves as that test
    // here.
    if (this.fraNode.node.active && itemIds.includes(this._fraId)) this.updateFra();
  }

  private updateFra() {
    // Without a quality row the cost counts as 1, which keeps the division below defined.
    const [held, needed] = [ItemPto.getItemCounts(this._fraId), qualityRowOf(this._tid)?.composeCost ?? 1];
    this.lblFra.text = `${held}/${needed}`;
    this.lblFra.color = held < needed ? "#ff503a" : "#ffffff";
    // Capped at a full bar: 30 held of 20 needed gives 1, while the label still reads 30/20.
    this.fraNode.progress = Math.min(1, held / needed);
  }
}
