import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getQualityBg, getQualityFrame } from "@/foundation/text/QualityArt";
import { StringUtils } from "@/foundation/text/StringUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { characterRow, generalResRow } from "../map/rows";

/** The head of a general or a soldier in the frame of its quality. */
export class FighterFace extends BaseComponent {
  @BindView(SpriteExtends) private imgHeadBg!: SpriteExtends;
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(SpriteExtends) private quaFrame!: SpriteExtends;

  /** Whether it stands for somebody who has fallen, or is used up. */
  set isGone(isGone: boolean) {
    this.imgHead.gray = isGone;
  }

  /** Shows a general. */
  showGeneral(gid: number, quality: number): void {
    this.imgHead.loadSpriteFrame(generalResRow(gid)?.head, UrlConfig.GENERAL_HEAD_ATLAS);
    this.frame(quality);
  }

  /** Shows a kind of soldiers. */
  showSoldier(sid: number): void {
    const head = StringUtils.format(characterRow(sid)?.head ?? "", 1);
    this.imgHead.loadSpriteFrame(head, UrlConfig.SOLDIER_HEAD_PATH_PREFIX);
    this.frame(1);
  }

  private frame(quality: number) {
    this.imgHeadBg.loadSpriteFrame(getQualityBg(quality), UrlConfig.ARRAY_ATLAS);
    this.quaFrame.loadSpriteFrame(getQualityFrame(quality), UrlConfig.ARRAY_ATLAS);
  }
}
