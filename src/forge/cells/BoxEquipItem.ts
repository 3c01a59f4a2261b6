/*
 * Draws one equipped magical into a list cell: icon, grade, quality background and glow. The
 * magical comes as an object or as an id that is looked up among the player's magicals, and its
 * design row gives only the icon. Without a magical the same calls show the empty frame of the
 * kind.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { BoxItemType } from "@/forge/BoxItemType";
import type { MagicalInfo } from "@/forge/protocol";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getQualityMainEquipBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { MagicalPto } from "../magicals/MagicalPto";
import { emptyFrames } from "./emptyFrames";
import { showGlow } from "./showGlow";

/** The cell of a magical that a general carries. */
export class BoxEquipItem extends ListItem {
  @BindView(SpriteExtends) private bgImg!: SpriteExtends;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(Label) private lv!: Label;
  @BindView() private actNode!: Node;

  /** Shows a magical, the player's own by its id; without one the empty place of its kind. */
  updateData(magical: MagicalInfo | string | undefined, kind: BoxItemType) {
    // An id that the player does not own gives undefined here, so the cell shows the empty place
    // just as if nothing had been passed.
    const info = typeof magical === "string" ? MagicalPto.getMagicalById(magical) : magical;
    const row = info && MagicalPto.getMagicalTabel(info.sbTmpId);
    this.img.loadSpriteFrame(row?.icon, UrlConfig.MAGICAL_HEAD_ATLAS);
    this.lv.text = info ? String(info.grade) : "";
    this.bgImg.loadSpriteFrame(
      info ? getQualityMainEquipBg(info.qua) : emptyFrames[kind],
      UrlConfig.ARRAY_ATLAS,
    );
    // Called with 0 for an empty place too, since `showGlow` first destroys the old effect below
    // `actNode`.
    showGlow(this.actNode, "tx_ui_kuang_wj_0", info?.qua ?? 0);
  }
}
