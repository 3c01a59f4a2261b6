/*
 * Draws one bond member of whichever kind. LOOKS supplies what differs between the kinds: the
 * design table, the picture's path and the unit behind the level. BondPto supplies whether the
 * member is collected and how high it is, so the cell itself holds no state.
 */
import { Label } from "@/engine/components/Label";
import { TableConfig } from "@/foundation/config/TableConfig";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralTables } from "../GeneralTables";
import { BondPto } from "./BondPto";
import { CollectType } from "./CollectType";

/**
 * The columns that `updateData` reads from all four member tables.
 */
interface MemberRow {
  name: string;
  quality: number;
  icon: string;
}

interface Look {
  table: string;
  /** Path of a member's picture. */
  picture(id: number, icon: string): string;
  /** What stands behind its level. */
  unit: string;
}

const LOOKS: Record<CollectType, Look> = {
  [CollectType.General]: {
    table: TableConfig.INFO_GENERALS,
    // Generals ignore the icon column: their head comes from the resource table, found by the
    // template id.
    picture: (id) => `${UrlConfig.GENERAL_HEAD_ATLAS}/${GeneralTables.getGenResTable(id)?.head}`,
    unit: "星",
  },
  [CollectType.Horse]: {
    table: TableConfig.INFO_HORSE,
    picture: (_, icon) => UrlConfig.getHorseIcon(icon),
    unit: "星",
  },
  [CollectType.Treasure]: {
    table: TableConfig.INFO_TREASURE,
    picture: (_, icon) => UrlConfig.getTreasureIcon(icon),
    unit: "阶",
  },
  [CollectType.War]: {
    table: TableConfig.INFO_ZHANFA_ZHANFA,
    picture: (_, icon) => `${UrlConfig.ZHANFA_ATLAS}/${icon}`,
    unit: "级",
  },
};

/** A member of a bond: a general, a horse, a treasure or a tactic, grey until it is collected. */
export class CollectItem extends BaseComponent {
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView(SpriteExtends) private imgMember!: SpriteExtends;
  @BindView(Label) private lblLevel!: Label;
  @BindView(Label) private lblName!: Label;

  /** Fills the cell. */
  updateData(type: CollectType, memberId: number) {
    const { table, picture, unit } = LOOKS[type];
    const row = tableRow<MemberRow>(table, memberId);
    // True means collected, despite the method's name.
    const isCollected = BondPto.getItemLock(type, memberId);
    this.imgQuality.picture = `${KIT}/cell_${row?.quality ?? 1}`;
    // Without a table row there is no path to build, and undefined is passed on.
    this.imgMember.loadSpriteFrame(row && picture(memberId, row.icon));
    this.imgQuality.grey = this.imgMember.grey = !isCollected;
    // A collected general with star 3 reads "3星"; a missing member gets an empty text instead of a
    // zero.
    this.lblLevel.text = isCollected ? BondPto.getItemLv(type, memberId) + unit : "";
    this.lblName.text = row?.name ?? "";
  }
}
