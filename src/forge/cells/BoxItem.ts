/*
 * Draws a general or a magical into one kind of cell, at one of several widths. `updateData` has
 * `lookOf` turn an object or an id into a common `Look`, and then fills each picture from it.
 * Where no `Look` results, the cell falls back to the empty frame of the kind.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { CELL } from "@/foundation/kit/items";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import {
  getMainFightByType,
  getQualityBg,
  getQualityBigBg,
  getQualityFrame,
} from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { GeneralPto } from "@/generals/GeneralPto";
import { GeneralTables } from "@/generals/GeneralTables";
import { BoxItemType } from "../BoxItemType";
import { MagicalPto } from "../magicals/MagicalPto";
import type { MagicalInfo } from "../protocol";
import { emptyFrames } from "./emptyFrames";
import { showGlow } from "./showGlow";

export { BoxItemType } from "../BoxItemType";

/** The widths of a cell. */
export enum BoxScale {
  S = 100,
  SM = 124,
  M = 136,
  L = 208,
}

/** A general or a magical, or the id of one of the player's. */
type Thing = string | MagicalInfo | { gTmpId: number; grade: number };

/** What a cell shows of a thing. */
interface Look {
  /**
   * Set for generals only, as `icon` is for magicals; the two are loaded from different atlases
   * into `img` and `maImg`.
   */
  head?: string;
  icon?: string;
  quality: number;
  fightType: number;
  level: number;
}

/** The cell of a magical or a general: picture, quality, level, and fight type. */
export class BoxItem extends ListItem {
  @BindView(SpriteExtends) private bgImg!: SpriteExtends;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(SpriteExtends) private maImg!: SpriteExtends;
  @BindView(SpriteExtends) private frameImg!: SpriteExtends;
  @BindView(SpriteExtends) private typeFight!: SpriteExtends;
  @BindView(Label) private lv!: Label;
  @BindView() private actNode!: Node;

  /** Shows a thing of this kind; without one the empty place of the kind. */
  updateData(
    item: Thing | undefined,
    kind = BoxItemType.ACK,
    gray = false,
    scale = BoxScale.S,
    hideType = false,
  ) {
    // Undefined also for an id that is not found or a thing without a table row, so these show as
    // an empty place.
    const look = item ? lookOf(item, kind) : undefined;
    const frameOf = scale === BoxScale.L ? getQualityFrame : getQualityBigBg;
    // The parts are laid out for a width of `CELL`, so the wanted width becomes a factor:
    // `BoxScale.M` gives 136 / `CELL`.
    this.node.scale = scale / CELL;
    this.lv.text = look ? `#${look.level}` : "";
    this.img.loadSpriteFrame(look?.head, UrlConfig.GENERAL_HEAD_ATLAS);
    this.maImg.loadSpriteFrame(look?.icon, UrlConfig.MAGICAL_HEAD_ATLAS);
    this.bgImg.loadSpriteFrame(look && getQualityBg(look.quality), UrlConfig.ARRAY_ATLAS);
    this.frameImg.loadSpriteFrame(look ? frameOf(look.quality) : emptyFrames[kind], UrlConfig.ARRAY_ATLAS);
    // Hidden for an empty place, which is why the next line may leave the former picture loaded.
    this.typeFight.node.active = look !== undefined && !hideType;
    if (look) this.typeFight.loadSpriteFrame(getMainFightByType(look.fightType), UrlConfig.ARRAY_ATLAS);
    for (const picture of [this.img, this.bgImg, this.frameImg]) picture.grayscale = gray;
    showGlow(this.actNode, "tx_ui_kuang_0", look?.quality ?? 0);
  }
}

function lookOf(item: Thing, kind: BoxItemType): Look | undefined {
  const thing = typeof item === "string" ? owned(item, kind) : item;
  if (!thing) return undefined;
  // The field tells a magical from a general; for an object `kind` plays no part here and matters
  // only for the empty frame.
  if ("sbTmpId" in thing) {
    const row = MagicalPto.getMagicalTabel(thing.sbTmpId);
    return row && { icon: row.icon, quality: thing.qua, fightType: row.fightType, level: thing.grade };
  }
  // A general's quality comes from the table, while a magical carries its own in `qua`.
  const row = GeneralTables.getGenTable(thing.gTmpId);
  const head = GeneralTables.getGenResTable(thing.gTmpId)?.head;
  return row && { head, quality: row.quality, fightType: row.fightType, level: thing.grade };
}

/** A general who is named by his id shows as of the first level. */
function owned(id: string, kind: BoxItemType) {
  // The id alone does not tell what it names, so a general's id needs `GEN`; with the default
  // `ACK` of `updateData` it is looked up among the magicals.
  if (kind !== BoxItemType.GEN) return MagicalPto.getMagicalById(id);
  const general = GeneralPto.getGeneralInfoById(id);
  return general && { gTmpId: general.gTmpId, grade: 1 };
}
