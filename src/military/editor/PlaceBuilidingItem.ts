import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getMilitaryQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BuildingPto } from "../BuildingPto";
import { buildingResRow, MilitaryPicture } from "../cells/MilitaryPicture";
import { WALL_ID } from "../MilitaryConst";
import type { BuildingRecord } from "../protocol";

/** A building that the player may place, and how many of it stand. */
export class PlaceBuilidingItem extends ListItem {
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(MilitaryPicture) private picture!: MilitaryPicture;
  @BindView(SpriteExtends) private imgName!: SpriteExtends;
  @BindView(Label) private lblLv!: Label;
  @BindView(Label) private lblCounts!: Label;
  @BindView() private imgSelect!: Node;

  /** Shows a building of which so many are `placed`; the wall reads the two other numbers instead. */
  onItemRender(
    { tmpId, grade }: BuildingRecord,
    placed: number | undefined,
    wallsPlaced: number,
    wallsMax: number,
  ) {
    const row = BuildingPto.getTable(tmpId);
    const name = buildingResRow(tmpId)?.nameImg;
    this.imgQuality.loadSpriteFrame(getMilitaryQuaBg(row?.quality ?? 0), UrlConfig.MILITARY);
    this.picture.showBuilding(tmpId, grade);
    this.imgName.loadSpriteFrame(name && UrlConfig.getBuildingName(name));
    this.lblLv.text = `Lv.${grade}`;
    this.lblCounts.text =
      tmpId === WALL_ID ? `已设置${wallsPlaced}/${wallsMax}` : `已设置${placed ?? 0}/${row?.maxAmount ?? 0}`;
  }

  /** Frames the row, or takes the frame away. */
  setSelect(on: boolean) {
    this.imgSelect.active = on;
  }
}
