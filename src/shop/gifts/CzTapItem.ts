import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PictureTab } from "../common/PictureTab";

/** The tab of the day's value gifts, or the week's. */
export class CzTapItem extends PictureTab {
  @BindView(SpriteExtends) private imgIcon!: SpriteExtends;

  /** Shows the tab of a gift type. */
  updateDate(isRed: boolean, giftType: number) {
    this.red.active = isRed;
    this.imgCaption.loadSpriteFrame(`text_value_0${giftType + 2}`, UrlConfig.ACTIVITY_ATLAS);
    this.imgIcon.loadSpriteFrame(`icon_value_0${giftType}`, UrlConfig.ACTIVITY_ATLAS);
  }
}
