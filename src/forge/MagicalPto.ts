import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { BoxItemType } from "./BoxItemType";
import { calls, type MagicalInfo } from "./protocol";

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

/** The player's magicals, and which of them the generals carry. */
export class MagicalPto {
  private static readonly _magicals = new Map<string, MagicalInfo>();

  /** Ids of the equipped weapons, one for each fight type; "" for none. */
  static atkSbs: string[] = [];
  /** Ids of the equipped armours. */
  static defSbs: string[] = [];
  /** Ids of the equipped runes. */
  static decSbs: string[] = [];

  /** A magical of the player, or nothing. */
  static getMagicalById(sbid: string): MagicalInfo | undefined {
    return MagicalPto._magicals.get(sbid);
  }

  /** A magical's row of the design table. */
  static getMagicalTabel(sbTmpId: number): MagicalRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_MAGICALS, sbTmpId);
  }

  /** The magical that is worn in place of this one, or nothing. */
  static getEquipped({ sbTmpId }: MagicalInfo): MagicalInfo | undefined {
    const row = MagicalPto.getMagicalTabel(sbTmpId);
    if (!row) return undefined;
    const worn = {
      [BoxItemType.ACK]: MagicalPto.atkSbs,
      [BoxItemType.DEF]: MagicalPto.defSbs,
      [BoxItemType.DEC]: MagicalPto.decSbs,
    } as Partial<Record<BoxItemType, string[]>>;
    return MagicalPto.getMagicalById(worn[row.kind]?.[row.fightType - 1] ?? "");
  }

  @s2c(calls) static rpc_client_magical_list(magicals: MagicalInfo[]): void {
    for (const magical of magicals) MagicalPto._magicals.set(magical.sbid, magical);
    EventManager.Instance.emit(EventConfig.MAGICAL_UPDATE);
  }

  @s2c(calls) static rpc_client_magical_delete(sbids: string[]): void {
    for (const sbid of sbids) MagicalPto._magicals.delete(sbid);
  }

  @s2c(calls) static rpc_client_magical_formation(atk: string[], def: string[], dec: string[]): void {
    MagicalPto.atkSbs = atk;
    MagicalPto.defSbs = def;
    MagicalPto.decSbs = dec;
    EventManager.Instance.emit(EventConfig.MAGICAL_GENERAL_UPDATE);
  }
}
