import type { Component } from "@/engine/Component";
import { showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { DefenseEntry } from "../protocol";
import type { DefenceLayout } from "./DefenceLayout";
import { DefensePto } from "./DefensePto";

/** A layout on its way to the server. */
interface Save {
  revision: number;
  entries: DefenseEntry[];
  /** What the player does next, once the layout is kept. */
  afterwards?: () => void;
}

/** Saves a layout, and calls it saved only when the server has said so. */
export class LayoutSaver {
  private savedRevision = 0;
  /** The save that the player waits for. */
  private awaited: Save | undefined;

  /** `onAnswer` hears that `hasChanges` may be another, unless the owner is gone by then. */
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
    return this.awaited !== undefined && this.layout.matches(this.awaited.entries);
  }

  /** Sends the layout, unless it is on its way as it is; `afterwards` runs once it is kept. */
  save(afterwards?: () => void) {
    if (this.awaited && this.isSaving) {
      this.awaited.afterwards = afterwards ?? this.awaited.afterwards;
      showTips("请稍候");
      return;
    }
    const { revision, entries } = this.layout;
    const save = { revision, entries, afterwards };
    this.awaited = save;
    DefensePto.sendDefenseSave(entries, (isKept) => this.onResult(save, isKept), this.owner);
  }

  /** The server has answered, perhaps after the player has sent another layout. */
  private onResult(save: Save, isKept: boolean) {
    // What has been moved there and back meanwhile is as it was sent.
    if (isKept) this.savedRevision = this.layout.matches(save.entries) ? this.layout.revision : save.revision;
    if (!this.awaited || this.awaited === save) {
      showTips(isKept ? "保存成功" : "保存失败，请调整布局后重试");
      this.awaited = undefined;
      if (isKept && !this.hasChanges) save.afterwards?.();
    }
    this.onAnswer();
  }

  /** The server has the layout as it is: there is nothing to save. */
  settle() {
    this.savedRevision = this.layout.revision;
  }

  /** The connection is back, and with it the saved layout: it tells how the save went whose answer was lost. */
  readonly onReconnect = () => {
    if (this.awaited && !this.hasChanges) this.onResult(this.awaited, true);
    else this.giveUp();
  };

  /** The server has passed something over: the save, if it waits for an answer no more. */
  readonly onPassedOver = () => {
    if (!PendingCall.awaits(DefensePto.rpc_server_defense_save)) this.giveUp();
  };

  /** Tells the player that the save on its way has no answer, and lets the next one leave. */
  private giveUp() {
    if (!this.awaited) return;
    this.awaited = undefined;
    showTips("保存失败，请检查网络后重试");
  }
}
