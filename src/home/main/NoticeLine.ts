import { Component } from "@/engine/Component";
import { RichText } from "@/engine/components/RichText";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { NodePool } from "@/engine/NodePool";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { inOneLine } from "@/foundation/text/inOneLine";
import { GonggaoPto } from "@/home/notice/GonggaoPto";

/** Units a second. */
const SPEED = 100;
/** Units between two notices. */
const GAP = 40;

/**
 * Lets notices run from right to left, each of them once, and hides when the last one has left. A fight that hides the
 * home screen does not stop them.
 */
export class NoticeLine extends Component {
  /** Layout of one notice; its place is its left end. */
  noticeLabel!: Prefab;

  /** Labels on their way, the first of them for the first notice, and so on. */
  private labels: { node: Node; width: number }[] = [];
  private readonly _noticePools = new NodePool();

  /** Begins to run if notices wait. */
  run() {
    if (this.node.active || !GonggaoPto.tipsGG.length) return;
    this.node.active = true;
    GlobalSchedule.Instance.schedule(this.move);
  }

  override onDestroy() {
    GlobalSchedule.Instance.unschedule(this.move);
    this._noticePools.clear();
  }

  private move = (dt: number) => {
    const notices = GonggaoPto.tipsGG;
    const edge = this.node.width / 2;
    const last = this.labels.at(-1);
    const hasRoom = !last || edge - last.node.x >= last.width + GAP;
    if (hasRoom && notices.length > this.labels.length) this.add(notices[this.labels.length].content, edge);
    for (const { node } of this.labels) node.x -= SPEED * dt;
    const [first] = this.labels;
    if (first && first.node.x <= -edge - first.width) {
      this._noticePools.give(first.node);
      this.labels.shift();
      notices.shift();
    }
    if (notices.length) return;
    this.node.active = false;
    GlobalSchedule.Instance.unschedule(this.move);
  };

  private add(content: string, x: number) {
    const node = this._noticePools.take(this.noticeLabel);
    const label = node.getComponent(RichText)!;
    label.text = inOneLine(content);
    node.position = { x, y: 0 };
    this.node.addChild(node);
    this.labels.push({ node, width: label.textWidth });
  }
}
