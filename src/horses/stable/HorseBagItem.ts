/*
 * Draws one cell of the bag, which holds either a horse or a vacancy. The inherited showVacancy
 * gets the whole cell first; the horse's own parts are then filled from its record, the horse
 * tables and the formation map.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getAtlasGenBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { StarRow } from "@/foundation/widget/StarRow";
import { showName } from "../cells/showName";
import { HorseFormationPto } from "../HorseFormationPto";
import { horseRow, qualityOf } from "../tables";
import type { HorseBagCell } from "./bagRules";
import { HorseSlotItem } from "./HorseSlotItem";

/** A slot of the bag screen. */
export class HorseBagItem extends HorseSlotItem {
  @BindView() private horseItem!: Node;
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(SpriteExtends) private iconHorse!: SpriteExtends;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblName!: Label;
  @BindView(StarRow) private starNode!: StarRow;
  @BindView() private imgTag!: Node;

  updateData(cell: HorseBagCell) {
    const { horse } = cell;
    this.showVacancy(cell);
    this.horseItem.active = horse !== undefined;
    // The steps below read the record, so a vacancy must end here.
    if (!horse) return;
    this.imgQuality.loadSpriteFrame(getAtlasGenBg(qualityOf(horse)), UrlConfig.QUALITY_ATLAS);
    // Without a table row the icon is looked up for item 0.
    this.iconHorse.loadSpriteFrame(UrlConfig.getItemIconById(horseRow(horse.tmpId)?.itemId ?? 0));
    showName(this.lblName, horse.tmpId);
    this.lblLv.text = `${horse.lv}级`;
    this.starNode.show(horse.stars);
    // Set either way, so that a cell which gets another horse also loses the tag.
    this.imgTag.active = HorseFormationPto.formationMap.has(horse.hid);
  }
}
