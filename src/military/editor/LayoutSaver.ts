import type { Component } from "@/engine/Component";
import { showTips } from "@/foundation/view/habits";
import type { DefenceLayout } from "./DefenceLayout";
import { DefensePto } from "./DefensePto";

/** Seconds after which a save without an answer counts as lost. */
const PATIENCE = 5;

/** A layout on its way to the server. */
interface Save {
  revision: number;
  /** What the player does next, once the layout is kept. */
  afterwards?: () => void;
}

/** Saves a layout, and calls it saved only when the server has said so. */
export class LayoutSaver {
  private savedRevision = 0;
  /** The save that the player waits for. */
  private awaited: Save | undefined;

  /** `owner` lends its timers; `onAnswer` hears that `hasChanges` may be another. */
  constructor(
    private readonly layout: DefenceLayout,
    private readonly owner: Component,
    private readonly onAnswer: () => void,
  ) {}

  /** Whether the layout has changes that the server does not have. */
  get hasChanges(): boolean {
    return this.layout.revision !== this.savedRevision;
  }

  /** Whether the layout is on its way to the server as it is. */
  get isSaving(): boolean {
    return this.awaited?.revision === this.layout.revision;
  }

  /** Sends the layout, unless it is on its way as it is; `afterwards` runs once it is kept. */
  save(afterwards?: () => void) {
    const { revision, entries } = this.layout;
    if (this.awaited?.revision === revision) {
      this.awaited.afterwards = afterwards ?? this.awaited.afterwards;
      return;
    }
    const save = { revision, afterwards };
    this.awaited = save;
    this.owner.unschedule(this.giveUp);
    this.owner.scheduleOnce(this.giveUp, PATIENCE);
    DefensePto.sendDefenseSave(entries, (isKept) => this.onResult(save, isKept), this.owner);
  }

  /** The server has answered, perhaps after the player was told that it would not, or has sent another layout. */
  private onResult(save: Save, isKept: boolean) {
    if (isKept) this.savedRevision = save.revision;
    if (!this.awaited || this.awaited === save) {
      showTips(isKept ? "保存成功" : "保存失败，请调整布局后重试");
      this.forget();
      if (isKept && !this.hasChanges) save.afterwards?.();
    }
    this.onAnswer();
  }

  /** Tells the player that the save on its way has no answer, and lets the next one leave. */
  readonly giveUp = () => {
    if (!this.awaited) return;
    this.awaited.afterwards = undefined;
    this.forget();
    showTips("保存失败，请检查网络后重试");
  };

  private forget() {
    this.awaited = undefined;
    this.owner.unschedule(this.giveUp);
  }
}
