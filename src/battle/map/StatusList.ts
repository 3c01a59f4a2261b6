/** A buff or debuff on a fighter of the kind `F`, as its holder knows it. */
export interface Status<F> {
  readonly id: number;
  readonly type: string;
  /** What equal statuses have in common. */
  readonly uniqueId: string;
  /** Whether it shows an icon over the head. */
  readonly isTopHeadBuff: boolean;
  /** Its numbers. */
  readonly buffArgs: number[];
  /** The first of its group has come, or the last has gone. */
  onAdd(): void;
  onRemove(): void;
  /** After `onRemove`: the holder looks as before. */
  reset(): void;
  /** Its icon takes this place, counted from 1, in the row over the head. */
  updateTopHeadBuffIndex(index: number): void;
  /** It has hurt this fighter. */
  performHurt(target: F): void;
}

/** The statuses of one fighter. Equal ones form a group, which is shown once. */
export class StatusList<F> {
  private readonly buffRef = new Map<number, Status<F>>();
  private readonly uniqueBuffCount = new Map<string, number>();
  private uniqueTopHeadBuffs: Status<F>[] = [];

  /** The number of icons over the head. */
  get topHeadCount() {
    return this.uniqueTopHeadBuffs.length;
  }

  /** Adds a status, in place of one with the same id. */
  add(status: Status<F>) {
    const { id, uniqueId } = status;
    const renews = this.buffRef.get(id)?.uniqueId === uniqueId;
    if (!renews) this.remove(id);
    this.buffRef.set(id, status);
    if (renews) return;
    const count = this.uniqueBuffCount.get(uniqueId) ?? 0;
    this.uniqueBuffCount.set(uniqueId, count + 1);
    if (count) return;
    if (status.isTopHeadBuff) this.uniqueTopHeadBuffs.push(status);
    status.onAdd();
    this.arrangeIcons();
  }

  /** Takes a status away, if it is here. */
  remove(id: number) {
    const status = this.buffRef.get(id);
    if (!status) return;
    this.buffRef.delete(id);
    const { uniqueId } = status;
    const left = (this.uniqueBuffCount.get(uniqueId) ?? 1) - 1;
    this.uniqueBuffCount.set(uniqueId, left);
    if (left) return;
    status.onRemove();
    status.reset();
    this.uniqueTopHeadBuffs = this.uniqueTopHeadBuffs.filter((one) => one.uniqueId !== uniqueId);
    this.arrangeIcons();
  }

  /** The status with this id. */
  byId(id: number) {
    return this.buffRef.get(id);
  }

  /** The statuses of one type, the oldest first. */
  byType(type: string) {
    return [...this.buffRef.values()].filter((status) => status.type === type);
  }

  /** Ends them all. */
  clear() {
    for (const status of this.buffRef.values()) {
      status.onRemove();
      status.reset();
    }
    this.buffRef.clear();
    this.uniqueBuffCount.clear();
    this.uniqueTopHeadBuffs = [];
  }

  private arrangeIcons() {
    for (const [index, status] of this.uniqueTopHeadBuffs.entries()) status.updateTopHeadBuffIndex(index + 1);
  }
}
