import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { getFloorValue } from "@/foundation/text/MapTools";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { BoxItemType } from "../BoxItemType";
import { calls, type MagicalInfo, type RefineAttr, type RefineInfo } from "../protocol";

/** Row of `info_magicals`. */
export interface MagicalRow {
  name: string;
  desc: string;
  /** Frame of the magicals' atlas. */
  icon: string;
  /** Whose generals carry it, one of `GeneralFightType`. */
  fightType: number;
  /** Weapon, armour or rune. */
  kind: BoxItemType;
}

/** Row of `info_magical_xilian_prop_pool`. */
export interface RefineAttrRow {
  /** Key of `info_buff_desc`. */
  buffId: string;
  /** Key of `info_magical_xilian_prefix`. */
  propPrefixId: number;
  /** Value → the quality of an attribute that reaches it. */
  quality: Record<string, number>;
}

/** The player's magicals, and which of them the generals carry. */
export class MagicalPto {
  private static readonly magicals = new Map<string, MagicalInfo>();
  private static refines: RefineInfo[] = [];

  /** Ids of the equipped weapons, one for each fight type; "" for none. */
  static atkSbs: string[] = [];
  /** Ids of the equipped armours. */
  static defSbs: string[] = [];
  /** Ids of the equipped runes. */
  static decSbs: string[] = [];

  /** A magical of the player, or nothing. */
  static getMagicalById(sbid: string): MagicalInfo | undefined {
    return MagicalPto.magicals.get(sbid);
  }

  /** A magical's row of the design table. */
  static getMagicalTabel(sbTmpId: number): MagicalRow | undefined {
    return tableRow(TableConfig.INFO_MAGICALS, sbTmpId);
  }

  /** The magical that is worn in place of this one, or nothing. */
  static getEquipped({ sbTmpId }: MagicalInfo): MagicalInfo | undefined {
    const row = MagicalPto.getMagicalTabel(sbTmpId);
    return row && MagicalPto.getWorn(row.fightType)[row.kind - BoxItemType.ACK];
  }

  /** Weapon, armour and rune of a fight type. */
  static getWorn(fightType: number): (MagicalInfo | undefined)[] {
    const { atkSbs, defSbs, decSbs } = MagicalPto;
    return [atkSbs, defSbs, decSbs].map((ids) => MagicalPto.getMagicalById(ids[fightType - 1]));
  }

  /** The step of refining that each fight type has reached. */
  static get rfSteps(): number[] {
    return MagicalPto.refines.map(({ step }) => step);
  }

  /** The attributes that refining has brought to a fight type. */
  static getXl(group: number): RefineAttr[] {
    return MagicalPto.refines[group - 1]?.attrs ?? [];
  }

  /** What is added to each of its attributes with this prefix. */
  static getBuffNum(group: number, prefixId: number): number {
    return MagicalPto.refines[group - 1]?.bonuses.find(({ id }) => Number(id) === prefixId)?.val ?? 0;
  }

  /** The row of such an attribute. */
  static getAttrTabel(id: string): RefineAttrRow | undefined {
    return tableRow(TableConfig.INFO_SB_XL_ATTR, id);
  }

  /** The quality whose colour it has with this value. */
  static getAttrColor(id: string, value: number): number {
    return getFloorValue(value, MagicalPto.getAttrTabel(id)?.quality ?? {}) ?? 1;
  }

  @s2c(calls) static rpc_client_magical_refine(refines: RefineInfo[]): void {
    MagicalPto.refines = refines;
    EventManager.Instance.emit(EventConfig.MAGICAL_UPDATE);
  }

  @s2c(calls) static rpc_client_magical_list(magicals: MagicalInfo[]): void {
    for (const magical of magicals) MagicalPto.magicals.set(magical.sbid, magical);
    EventManager.Instance.emit(EventConfig.MAGICAL_UPDATE);
  }

  @s2c(calls) static rpc_client_magical_delete(sbids: string[]): void {
    for (const sbid of sbids) MagicalPto.magicals.delete(sbid);
  }

  @s2c(calls) static rpc_client_magical_formation(atk: string[], def: string[], dec: string[]): void {
    MagicalPto.atkSbs = atk;
    MagicalPto.defSbs = def;
    MagicalPto.decSbs = dec;
    EventManager.Instance.emit(EventConfig.MAGICAL_GENERAL_UPDATE);
  }
}
