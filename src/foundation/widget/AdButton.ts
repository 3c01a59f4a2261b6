import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { NodeUtils } from "@/foundation/picture/NodeUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";

/** How an advertisement stands now. */
export interface AdState {
  /** Plays left today, of so many a day; a negative `count` has no limit. */
  left: number;
  count: number;
  /** Seconds until the next play. */
  wait: number;
}

/** The button of a bonus for watching an advertisement: plays left, the wait for the next one, grey while none is due. */
export class AdButton extends BaseComponent {
  @BindView(Label) private adLabel!: Label;
  @BindView() private adRed!: Node;

  private read: (() => AdState) | undefined;
  private play: (() => void) | undefined;

  /** Shows what `read` answers, again every second and whenever the counters change; a press calls `play` when due. */
  follow(read: () => AdState, play: () => void) {
    this.read = read;
    this.play = play;
    this.refresh();
  }

  override onLoad() {
    this.getComponent(Button)!.onClick(this.press, this);
    this.schedule(() => this.refresh(), 1);
  }

  override onEnable() {
    hear(this, this.refresh, EventConfig.RPC_CLIENT_ADS_INFO);
    this.refresh();
  }

  private press() {
    playClick();
    if (this.read && isDue(this.read())) this.play?.();
  }

  private refresh() {
    if (!this.read || !this.adLabel) return;
    const state = this.read();
    const { left, count, wait } = state;
    const plays = count < 0 ? "" : `${Math.max(0, left)}/${count}`;
    this.adLabel.text = left > 0 && wait > 0 ? clock(wait) : plays;
    this.adLabel.node.parent!.active = this.adLabel.text !== "";
    this.adRed.active = isDue(state);
    NodeUtils.setGray(this.node, !isDue(state));
  }
}

const isDue = ({ left, wait }: AdState) => left > 0 && wait <= 0;

/** 01:59:07, and 59:07 within the last hour. */
const clock = (seconds: number) => new Date(seconds * 1000).toISOString().slice(seconds < 3600 ? 14 : 11, 19);
