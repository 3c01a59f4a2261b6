import { PictureTab } from "../common/PictureTab";

/** The tab of an award for topping up. */
export class ChargeTapItem extends PictureTab {
  /** Shows a caption, which is a frame of an atlas. */
  updateDate(caption: string, atlas: string, isRed: boolean) {
    this.imgCaption.loadSpriteFrame(caption, atlas);
    this.red.active = isRed;
  }
}
