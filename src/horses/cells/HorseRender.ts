import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getHorseQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { StarRow } from "@/foundation/widget/StarRow";
import type { HorseRecord } from "../protocol";
import { horseRow } from "../tables";

/** A horse in a list: its head on the plate of its quality, with level and stars. */
export class HorseRender extends ListItem {
  @BindView(SpriteExtends) private imgPlate!: SpriteExtends;
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(StarRow) private stars!: StarRow;
  @BindView() private imgChoose!: Node;
  @BindView() private imgSel!: Node;
  @BindView() private red!: Node;

  /** Shows a horse, ticked if it is among the chosen ones. */
  updateData(horse: HorseRecord, chosen = false) {
    this.updateByConfig(horse.tmpId);
    this.lblLevel.node.active = true;
    this.lblLevel.text = `Lv.${horse.lv}`;
    this.stars.show(horse.stars);
    this.setChoose(chosen);
  }

  /** Shows a kind of horse. */
  updateByConfig(tmpId: number) {
    const row = horseRow(tmpId);
    this.imgPlate.loadSpriteFrame(row && getHorseQuaBg(row.quality), UrlConfig.ARRAY_ATLAS);
    this.imgHead.loadSpriteFrame(row && UrlConfig.getHorseIcon(row.icon));
    this.lblLevel.node.active = false;
    this.stars.show(0);
  }

  /** The tick of one among several chosen horses. */
  setChoose(on: boolean) {
    this.imgChoose.active = on;
  }

  /** The ring of the one selected horse. */
  updateSel(on: boolean) {
    this.imgSel.active = on;
  }

  /** The red mark. */
  updateRed(on: boolean) {
    this.red.active = on;
  }
}
