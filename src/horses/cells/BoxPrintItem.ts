import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/ListItem";
import { HorsePto } from "@/horses/HorsePto";
import type { Horse } from "@/horses/protocol";

/** The cell of a general's horse. */
export class BoxPrintItem extends ListItem {
  @BindView(SpriteExtends) private bgImg!: SpriteExtends;
  @BindView(SpriteExtends) private img!: SpriteExtends;

  /** Shows the horse, or that there is none. */
  updateData(horse: Horse | undefined) {
    const row = horse && HorsePto.getHorseTmp(horse.tmpId);
    this.bgImg.picture = `${KIT}/cell_${row?.quality ?? "empty_ink"}`;
    this.img.loadSpriteFrame(row && UrlConfig.getHorseIcon(row.icon));
  }
}
