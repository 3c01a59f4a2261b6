import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getHorseQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { HorsePto } from "../HorsePto";
import type { HorseRecord } from "../protocol";

/** The cell of a general's horse on the home screen. */
export class BoxPrintItem extends ListItem {
  @BindView(SpriteExtends) private bgImg!: SpriteExtends;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView() private red!: Node;

  /** Shows the horse, given by its record or its hid, or that there is none. */
  updateData(horse: HorseRecord | string | undefined) {
    const record = typeof horse === "string" ? HorsePto.getHorseItem(horse) : horse;
    const row = record && HorsePto.getHorseTmp(record.tmpId);
    this.bgImg.loadSpriteFrame(row ? getHorseQuaBg(row.quality) : "frame_array_05", UrlConfig.ARRAY_ATLAS);
    this.img.loadSpriteFrame(row && UrlConfig.getItemIconById(row.itemId));
  }

  /** Shows a red dot while one of these paths is lit. */
  setRed(...paths: string[]) {
    showDot(this.red, ...paths);
  }
}
