import { Component } from "@/engine/Component";
import type { Point } from "@/engine/geometry";
import type { Prefab } from "@/engine/layout";
import type { YzRoomPlayer } from "./protocol";
import { YzPlayerItem } from "./YzPlayerItem";

/** Units that a figure keeps from the edges. */
const MARGIN = 50;
/** Steps that a newcomer tries, to take the one that leaves the most room. */
const TRIES = 40;
/** Size of a figure with its name. */
const FIGURE = { width: 130, height: 78 };

/** The players of the room, each a step by chance from the one who came before. */
export class YzCrowd extends Component {
  /** Layout of a figure. */
  figure!: Prefab;

  private last = { x: 0, y: 0 };

  /** Shows these players in place of all others. */
  show(players: YzRoomPlayer[]) {
    this.node.destroyChildren();
    this.last = { x: 0, y: 0 };
    for (const player of players) this.add(player);
  }

  /** Lets one more come. */
  add(player: YzRoomPlayer) {
    const { node, last } = this;
    // From 1 on, figures stand side by side or one above the other.
    const roomAt = ({ x, y }: Point) =>
      Math.min(
        ...node.children.map((other) =>
          Math.max(Math.abs(other.x - x) / FIGURE.width, Math.abs(other.y - y) / FIGURE.height),
        ),
      );
    this.last = Array.from({ length: TRIES }, () => ({
      x: stepFrom(last.x, node.width),
      y: stepFrom(last.y, node.height),
    })).reduce((best, place) => (roomAt(place) > roomAt(best) ? place : best));
    const figure = node.addChild(this.figure.create());
    figure.position = this.last;
    figure.getComponent(YzPlayerItem)?.updateData(player);
  }
}

function stepFrom(place: number, room: number) {
  const most = room / 2 - MARGIN;
  const step = (Math.random() < 0.5 ? -1 : 1) * (30 + 70 * Math.random());
  return Math.max(-most, Math.min(most, place + step));
}
