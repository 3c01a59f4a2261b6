import type { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { ease, stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { BindView } from "@/foundation/view/ViewDecorator";
import { MatchPto } from "./MatchPto";
import { PvpMatchChallenger } from "./PvpMatchChallenger";
import { PvpMatchTopPlayer } from "./PvpMatchTopPlayer";

/** Units from the challengers' panel up to that of the three best. */
export const TOP_PANEL = 850;
/** A drag has to be longer than this to change the panel. */
const PULL = 50;
const SLIDE_SECONDS = 0.2;
const SECONDS_APART = 0.05;

/** The arena's two panels: the challengers, and above them the three best, whom a drag pulls into sight. */
export class MatchPanels extends BaseComponent {
  @BindView() private nodeScroller!: Node;
  @BindView() private nodePlayer!: Node;
  @BindView() private nodeTopPlayer!: Node;

  /** Whether the three best have been asked for in this showing. */
  initTop = false;

  override onLoad() {
    // Before the buttons, so that a drag may begin on one.
    this.node.touch.on("move", this.onMove, this, true);
  }

  override onEnable() {
    hear(this, this.askAgain, EventConfig.GAME_RECONNECT);
  }

  /** Fills the six slots, at once or one after another; those without a row are hidden. */
  showChallengers(oneByOne = false) {
    if (!this.nodePlayer.active) return;
    noticeOthers(
      this.nodePlayer,
      MatchPto.fighterList.map(({ uid }) => uid),
    );
    for (const [index, slot] of this.nodePlayer.getComponentsInChildren(PvpMatchChallenger).entries()) {
      const row = MatchPto.fighterList[index];
      const { node } = slot;
      stopTweens(node);
      node.active = row !== undefined;
      if (!row) continue;
      slot.updateData(row);
      node.scaleY = oneByOne ? 0 : 1;
      if (oneByOne)
        tween(node)
          .delay(SECONDS_APART * index)
          .to(0.25, { scaleY: 1 }, ease.backOut)
          .start();
    }
  }

  /** Fills the slots of the three best. */
  showTop() {
    if (!this.nodeTopPlayer.active) return;
    const rows = MatchPto.topList;
    for (const [index, slot] of this.nodeTopPlayer.getComponentsInChildren(PvpMatchTopPlayer).entries()) {
      slot.node.active = index < rows.length;
      if (slot.node.active) slot.updateData(rows[index]);
    }
  }

  private onMove(touch: Touch) {
    const dy = touch.point.y - touch.start.y;
    // Each finger changes the panel once.
    if (touch.taken || Math.abs(dy) <= PULL) return;
    touch.take(this.node);
    if (dy > 0) this.slide(0, this.nodePlayer, this.nodeTopPlayer);
    else this.pullTop();
  }

  /** The three best may have been lost with the connection. */
  private askAgain() {
    if (this.initTop) MatchPto.rpc_server_match_top();
  }

  private pullTop() {
    if (!this.initTop) MatchPto.rpc_server_match_top();
    this.initTop = true;
    this.slide(-TOP_PANEL, this.nodeTopPlayer, this.nodePlayer);
  }

  private slide(y: number, coming: Node, leaving: Node) {
    stopTweens(this.nodeScroller);
    coming.active = true;
    // A hidden panel has not followed the server.
    this.showChallengers();
    this.showTop();
    tween(this.nodeScroller)
      .to(SLIDE_SECONDS, { y }, ease.cubicOut)
      .call(() => {
        leaving.active = false;
      })
      .start();
  }
}
