import { ZhanfaPto } from "@/equipment/tactics/ZhanfaPto";
import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { HorsePto } from "@/horses/HorsePto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GeneralPto } from "../GeneralPto";
import { type BondRow, canRise, type LevelOf, readyMembers } from "./bondRules";
import { CollectType } from "./CollectType";
import { type BondInfo, calls } from "./protocol";

export { CollectType } from "./CollectType";

interface Kind {
  unlockId: string;
  dot: string;
  /** What tells that a member has come or risen. */
  events: EventName[];
  levelOf: LevelOf;
}

const KINDS: Record<CollectType, Kind> = {
  [CollectType.General]: {
    unlockId: UnLockConfig.WJ,
    dot: RedDotConfig.GENERAL_COLLECT,
    events: [EventConfig.GENERAL_STAR_END, EventConfig.GENERAL_ADD_ALL],
    levelOf: (id) => GeneralPto.getGeneralInfoByTmpId(id)?.star,
  },
  [CollectType.Horse]: {
    unlockId: UnLockConfig.HORSE,
    dot: RedDotConfig.HORSE_COLLECT,
    events: [EventConfig.HORSE_HISTORY_UPTATE],
    levelOf: (id) => HorsePto.getHistoryHorse(id)?.maxStar,
  },
  [CollectType.Treasure]: {
    unlockId: UnLockConfig.BW,
    dot: RedDotConfig.TREASURE_COLLECT,
    events: [EventConfig.TREASURE_LIST, EventConfig.TREASURE_UP_BACK],
    levelOf: (id) => TreasureMainPto.getTreasure(id)?.star || undefined,
  },
  [CollectType.War]: {
    unlockId: UnLockConfig.ZF,
    dot: RedDotConfig.TALENT_ZAHNFA_COLLECT,
    events: [EventConfig.ZHANFA_LIST, EventConfig.ZHANFA_UPDATE],
    levelOf: (id) => ZhanfaPto.getZhanfaInfo(id)?.lv || undefined,
  },
};

/** Bonds: groups of generals, horses, treasures or tactics that give an attribute once they are complete. */
export class BondPto {
  /** What tells that a member of any bond has come or risen. */
  static readonly memberNews: readonly EventName[] = Object.values(KINDS).flatMap(({ events }) => events);

  private static readonly bonds = new Map<CollectType, BondInfo[]>();

  static {
    for (const [type, { unlockId, events }] of Object.entries(KINDS)) {
      const update = () => BondPto.updateRed(Number(type));
      keepDots(unlockId, update);
      for (const event of events) EventManager.Instance.on(event, update, BondPto);
    }
  }

  /** The bonds of one kind; nothing before the server has told. */
  static getBondInfos(type: CollectType): BondInfo[] | undefined {
    return BondPto.bonds.get(type);
  }

  /** A bond with its level, or nothing. */
  static getBondInfo(bondId: number): BondInfo | undefined {
    return [...BondPto.bonds.values()].flat().find((bond) => bond.bondId === bondId);
  }

  /** A bond's row of the design table. */
  static getBondTable(bondId: number): BondRow | undefined {
    return tableRow(TableConfig.INFO_COLLECT, bondId);
  }

  /** The level of a bond's lowest member. */
  static getLv(bondId: number): number | undefined {
    const row = BondPto.getBondTable(bondId);
    return row?.members.length
      ? Math.min(...row.members.map((id) => BondPto.getItemLv(row.sys, id)))
      : undefined;
  }

  /** A member's star, stage or level; 0 for one that is not collected. */
  static getItemLv(type: CollectType, memberId: number): number {
    return KINDS[type].levelOf(memberId) ?? 0;
  }

  /** Whether a member is collected. */
  static getItemLock(type: CollectType, memberId: number): boolean {
    return KINDS[type].levelOf(memberId) !== undefined;
  }

  /** How many members are ready for the bond's next level. */
  static getReadyCount({ bondId, lv }: BondInfo): number {
    const row = BondPto.getBondTable(bondId);
    return row ? readyMembers(row, lv, KINDS[row.sys].levelOf) : 0;
  }

  /** Whether a bond can be activated or raised now. */
  static isUp({ bondId, lv }: BondInfo): boolean {
    const row = BondPto.getBondTable(bondId);
    return !!row && canRise(row, lv, KINDS[row.sys].levelOf);
  }

  /** The bonds of a kind as they are listed: those that can rise first, then the higher ones. */
  static getSorted(type: CollectType): BondInfo[] {
    const rises = (bond: BondInfo) => Number(BondPto.isUp(bond));
    return (
      BondPto.bonds.get(type)?.sort((a, b) => rises(b) - rises(a) || b.lv - a.lv || a.bondId - b.bondId) ?? []
    );
  }

  /** Lights the kind's dot while one of its bonds can rise. */
  static updateRed(type: CollectType): void {
    const bonds = BondPto.bonds.get(type);
    if (bonds) lightIfOpen(KINDS[type].unlockId, KINDS[type].dot, bonds.some(BondPto.isUp));
  }

  @c2s(calls) static rpc_server_bond_upgrade: Send<typeof calls.rpc_server_bond_upgrade>;

  @s2c(calls) static rpc_client_bond_list(type: number, bonds: BondInfo[]): void {
    if (!(type in KINDS)) return;
    BondPto.bonds.set(type, bonds);
    BondPto.updateRed(type);
  }

  @s2c(calls) static rpc_client_bond_upgrade(bond: BondInfo): void {
    const type = BondPto.getBondTable(bond.bondId)?.sys;
    const bonds = type && BondPto.bonds.get(type);
    if (!type || !bonds) return;
    BondPto.rpc_client_bond_list(
      type,
      bonds.map((one) => (one.bondId === bond.bondId ? bond : one)),
    );
    EventManager.Instance.emit(EventConfig.COLLECT_UPDATE, bond);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.COLLECT_UPDATE]: [bond: BondInfo];
  }
}
