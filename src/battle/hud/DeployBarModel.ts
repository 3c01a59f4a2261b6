import { FightType } from "../map/GameObjConst";
import type { TilePos, WireTile } from "../map/MapConst";
import { characterRow, generalRow } from "../map/rows";
import type { FightGeneralRecord, FightSoldierRecord } from "../protocol";
import { type Formation, formationFor, SOLDIERS, soldierTile } from "./formations";

/** One general, or the soldiers of one kind. */
export interface DropRow {
  record: FightGeneralRecord | FightSoldierRecord;
  /** A general's fight type, or `SOLDIERS`. */
  key: number;
  /** How many have not been deployed. */
  left: number;
}

/** A unit to deploy, with its place in the formation. */
type DropItem = DropRow["record"] & { dropPos: WireTile };

/** Who is left to deploy, who comes next, and where each one stands when all go at once. */
export class DeployBarModel {
  /** The generals, then the soldiers. */
  readonly rows: DropRow[];
  curSelectIndex = 0;

  private readonly formation: Formation;
  /** Soldiers who have been given a place. */
  private soldierDropCount = 0;

  constructor(generalData: FightGeneralRecord[], soldierDatas: FightSoldierRecord[]) {
    this.rows = [
      ...generalData
        .filter(({ gid }) => gid)
        .map((record) => ({ record, key: generalRow(record.gid)?.fightType ?? 1, left: 1 })),
      ...soldierDatas.map((record) => ({ record, key: SOLDIERS, left: record.cnt })),
    ];
    this.formation = formationFor(
      soldierDatas.length ? characterRow(soldierDatas[0].sid)?.atkType : undefined,
    );
  }

  /** How many have not been deployed, in all rows. */
  get totalDropLeftCount(): number {
    return this.rows.reduce((sum, { left }) => sum + left, 0);
  }

  private get curSelectItem(): DropRow | undefined {
    return this.rows[this.curSelectIndex];
  }

  /** The row of a general; −1 for one who is not here. */
  gid2Index(gid: number): number {
    return this.rows.findIndex(({ record }) => "gid" in record && record.gid === gid);
  }

  /** The kind of the chosen row. */
  getCurDropType(): FightType {
    return this.curSelectItem?.key === SOLDIERS ? FightType.Solder : FightType.General;
  }

  /** The unit to deploy next; from a row that is used up it goes on to the next one only with `moveOn`. */
  getCurDropItem(moveOn: boolean): DropItem | undefined {
    if (moveOn && !this.curSelectItem?.left) this.gotoCanDropPosition(false);
    return this.curSelectItem?.left ? this.setDropItemPos(this.curSelectItem) : undefined;
  }

  /** The soldiers of the chosen row but the first, each with his place. */
  getSoldiers(): { centerTile: TilePos; soldier: DropItem }[] {
    return Array.from({ length: (this.curSelectItem?.left ?? 0) - 1 }, () =>
      this.getCurDropItem(true),
    ).flatMap((soldier) =>
      soldier ? [{ centerTile: { col: soldier.dropPos[0], row: soldier.dropPos[1] }, soldier }] : [],
    );
  }

  /** One of the chosen row has been deployed; `byOrder` while all are. */
  onDropItemFinish(byOrder: boolean): void {
    const row = this.curSelectItem;
    if (!row?.left) return;
    if (--row.left === 0 && this.totalDropLeftCount > 0) this.gotoCanDropPosition(byOrder);
  }

  /** Chooses a row in which somebody is left: the first in the formation's order, or the next in turn. */
  gotoCanDropPosition(byOrder: boolean): void {
    const { rows, curSelectIndex } = this;
    const candidates = byOrder
      ? this.formation.order.flatMap((key) => rows.filter((row) => row.key === key).reverse())
      : [...rows.slice(curSelectIndex + 1), ...rows];
    const next = candidates.find(({ left }) => left > 0);
    if (next) this.curSelectIndex = rows.indexOf(next);
  }

  private setDropItemPos({ record, key }: DropRow): DropItem {
    const { formation } = this;
    const dropPos =
      key === SOLDIERS ? soldierTile(formation, this.soldierDropCount++) : formation.generals[key - 1];
    return { ...record, dropPos };
  }
}
