import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { lightRun } from "../common/lightChase";
import { GuyHuntEdge } from "./GuyHuntEdge";
import { GuyHuntPto } from "./GuyHuntPto";
import { GuyHuntReward } from "./GuyHuntReward";

/** Seconds between two hops of the light. */
const HOP = 0.2;

/** The cells of the guy hunt, and the light that hops over them before those of a pick open. */
export class GuyHuntBoard extends BaseComponent {
  @BindView() private nodeEdge!: Node;
  @BindView() private nodeReward!: Node;

  /** Cells that the light has still to visit, and those that open after it. */
  private run: number[] = [];
  private won: number[] = [];
  private lit: number | undefined;
  private onOpened: (() => void) | undefined;

  /** Shows every cell as it is now. */
  show() {
    for (const id of GuyHuntPto.edgeArr) this.edge(id)?.updateData(id);
    for (const id of GuyHuntPto.rewardArr) this.inner(id)?.updateData(id);
    this.light(undefined);
  }

  /** Lets the light come to rest on the first inner cell of these, and opens them all. */
  reveal(cells: number[], onOpened: () => void) {
    const { rewardArr } = GuyHuntPto;
    const last = rewardArr.find((id) => cells.includes(id));
    const closed = rewardArr.filter((id) => cells.includes(id) || !GuyHuntPto.checkGuyHuntRewardIsOpen(id));
    this.run = last ? [...lightRun(closed), last] : [];
    this.won.push(...cells);
    this.onOpened = onOpened;
    this.unschedule(this.step);
    this.schedule(this.step, HOP);
    this.step();
  }

  override onDisable() {
    this.unschedule(this.step);
    this.won = [];
  }

  private readonly step = () => {
    if (this.run.length) {
      this.light(this.run.shift());
      AudioManager.ins.playSound(AudioConfig.XF_CHOOSE);
    }
    if (this.run.length) return;
    this.unschedule(this.step);
    for (const id of this.won.splice(0)) {
      this.edge(id)?.updateOpen();
      this.inner(id)?.updateOpen();
      this.inner(id)?.playEft();
    }
    AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);
    AudioManager.ins.playSound(AudioConfig.XF_SHOW);
    this.onOpened?.();
  };

  private light(id: number | undefined) {
    if (this.lit) this.inner(this.lit)?.updateLight(false);
    this.lit = id;
    if (id) this.inner(id)?.updateLight(true);
  }

  private edge(id: number) {
    return this.nodeEdge.find(`edge_${placeOf(id)}`)?.getComponent(GuyHuntEdge);
  }

  private inner(id: number) {
    return this.nodeReward.find(`reward_${placeOf(id)}`)?.getComponent(GuyHuntReward);
  }
}

const placeOf = (id: number) => GuyHuntPto.getCell(id)?.coord.join("_");
