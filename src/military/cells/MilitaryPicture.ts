import { WallType } from "@/battle/map/GameObjConst";
import { artTier } from "@/battle/map/pictures";
import { TableConfig } from "@/foundation/config/TableConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { tableRow } from "@/foundation/service/tables";
import { StringUtils } from "@/foundation/text/StringUtils";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WALL_ID } from "../MilitaryConst";
import type { BuildingResRow, SoldierRow } from "../rows";

/** Template → units by which what floats or turns lies above its base. */
const LIFT: Record<number, number> = { 1007: 35, 1003: 23 };

/** The looks of a template. */
export const buildingResRow = (tmpId: number) =>
  tableRow<BuildingResRow>(TableConfig.INFO_BUILDING_RES, tmpId);

/** A building as it looks at a level, or the head of a kind of soldiers, outside a fight. */
export class MilitaryPicture extends BaseComponent {
  @BindView(SpriteExtends) private spBasic!: SpriteExtends;
  @BindView(SpriteExtends) private spBuilding!: SpriteExtends;

  /** Shows a building. */
  showBuilding(tmpId: number, grade: number) {
    const row = buildingResRow(tmpId);
    const folder = UrlConfig.BUILDING_RES_PATH_PREFIX + (tmpId === WALL_ID ? "/wall" : "");
    const path = (name?: string) =>
      name &&
      `${folder}/${StringUtils.format(name, artTier(grade), ...(tmpId === WALL_ID ? [WallType.Single] : []))}`;
    this.show(path(row?.res), row?.isShowBase ? path(row.basic) : "", LIFT[tmpId]);
  }

  /** Shows a soldier's head. */
  showSoldier({ head }: SoldierRow) {
    this.show(`${UrlConfig.SOLDIER_HEAD_PATH_PREFIX}/${StringUtils.format(head, 1)}`);
  }

  private show(picture?: string, base?: string, lift = 0) {
    this.spBasic.loadSpriteFrame(base);
    this.spBuilding.loadSpriteFrame(picture);
    this.spBuilding.node.y = lift;
  }
}

/** The path of a soldier's whole figure. */
export const soldierBody = ({ body }: SoldierRow) => `${UrlConfig.SOLDIER_HEAD_PATH_PREFIX}/${body}`;
