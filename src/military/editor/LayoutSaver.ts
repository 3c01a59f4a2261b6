import type { Component } from "@/engine/Component";
import { Stage } from "@/foundation/unlock/Stage";
import { DefensePto } from "../DefensePto";
import type { DefenceLayout } from "./DefenceLayout";

/** Seconds after which a save without an answer counts as lost. */
const PATIENCE = 5;

/** Saves a layout, and calls it saved only when the server has said so. */
export class LayoutSaver {
  private savedRevision = 0;
  /** The revision that was sent last, until it is answered. */
  private sentRevision: number | undefined;
  /** What follows the save that the player is waiting for. */
  private afterwards: (() => void) | undefined;

  /** `owner` lends its timers. */
  constructor(
    private readonly layout: DefenceLayout,
    private readonly owner: Component,
  ) {}

  /** Whether the layout has changes that the server does not have. */
  get hasChanges(): boolean {
    return this.layout.revision !== this.savedRevision;
  }

  /** Sends the layout, unless it is on its way already; `afterwards` runs once it is kept. */
  save(afterwards = () => {}) {
    if (this.afterwards) return;
    this.afterwards = afterwards;
    this.sentRevision = this.layout.revision;
    this.owner.scheduleOnce(this.giveUp, PATIENCE);
    DefensePto.sendDefenseSave(this.layout.entries);
  }

  /** The server has answered, perhaps after the player was told that it would not. */
  onResult(isKept: boolean) {
    const { sentRevision, afterwards } = this;
    if (sentRevision === undefined) return;
    this.owner.unschedule(this.giveUp);
    this.sentRevision = undefined;
    this.afterwards = undefined;
    Stage.tips.showTips(isKept ? "保存成功" : "保存失败，请调整布局后重试");
    if (!isKept) return;
    this.savedRevision = sentRevision;
    if (!this.hasChanges) afterwards?.();
  }

  /** Tells the player that the save on its way has no answer, and lets the next one leave. */
  readonly giveUp = () => {
    if (!this.afterwards) return;
    this.afterwards = undefined;
    Stage.tips.showTips("保存失败，请检查网络后重试");
  };
}
