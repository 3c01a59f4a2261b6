import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { StatusType } from "../../BattleConst";
import type { AddStatusRecord } from "../../map/commands";
import type { FightObject } from "../../map/FightObject";
import { BattleEffectManager } from "../effects/BattleEffectManager";

/** Row of `info_buffs`, as far as it is seen. */
interface BuffRow {
  effect?: string;
  /** Shown instead when the status is a loss. */
  effect_negative?: string;
  /** 1 when the effect is an icon over the head. */
  topHead?: number;
}

/** Icons over a general's head: how high, and how far apart. */
const ICONS = { y: 74, apart: 30 };

/**
 * A buff or debuff on a fighter, shown by the effect of its row. Of equal statuses the first begins the show and the
 * last ends it, so whatever it shows is known by owner and group, never kept here.
 */
export class BaseStatus {
  protected readonly row: BuffRow;

  constructor(
    readonly id: number,
    readonly type: string,
    protected readonly suffix: StatusType,
    protected readonly record: AddStatusRecord,
    protected readonly owner: FightObject,
  ) {
    const row = tableRow<BuffRow>(TableConfig.INFO_BUFFS, type);
    if (!row) console.warn(`[battle] no table knows the status ${type}`);
    this.row = row ?? {};
  }

  /** What equal statuses have in common. */
  get uniqueId() {
    return `${this.type}_${this.suffix}`;
  }

  /** Whether it shows an icon over the head. */
  get isTopHeadBuff() {
    return !!this.row.topHead;
  }

  /** Its numbers. */
  get buffArgs() {
    return this.record.args;
  }

  /** The first of its group has come. */
  onAdd() {
    const { owner, effect } = this;
    if (effect) BattleEffectManager.ins.onObjAddLoopEff(owner, effect, this.uniqueId, owner.getActionNode());
    owner.onStatusAdd(this, this.buffArgs);
  }

  /** The last of its group has gone. */
  onRemove() {
    if (this.effect) BattleEffectManager.ins.onObjRemoveLoopEff(this.owner.fid, this.effect, this.uniqueId);
    this.owner.onStatusRemove(this);
  }

  /** After `onRemove`: the owner looks as before. */
  reset() {}

  /** Its icon takes this place, counted from 1, in the row over the head. */
  updateTopHeadBuffIndex(index: number) {
    const { owner, effect } = this;
    const x = (index - (owner.topHeadBuffCont + 1) / 2) * ICONS.apart;
    const place = { x: x * owner.effectScale, y: ICONS.y * owner.effectScale };
    if (effect) BattleEffectManager.ins.updateTopHeadBuffPos(owner, effect, this.uniqueId, place);
  }

  /** It has hurt this fighter. */
  performHurt(_target: FightObject) {}

  /** The effect that runs while it lasts. */
  protected get effect(): string | undefined {
    return (this.suffix === StatusType.Negative && this.row.effect_negative) || this.row.effect;
  }
}
