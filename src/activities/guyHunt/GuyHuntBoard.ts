import { AudioConfig } from "@/foundation/config/AudioConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { lightRun } from "../common/lightChase";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { GuyHuntCell } from "./GuyHuntCell";
import { GuyHuntEdge } from "./GuyHuntEdge";
import { GuyHuntPto } from "./GuyHuntPto";
import { GuyHuntReward } from "./GuyHuntReward";

/** Seconds between two hops of the light. */
const HOP = 0.2;

/** Distance of two cells, and how many of them fill the board at their own size. */
const PITCH = 91;
const SIDE = 7;

/** The cells of the guy hunt, and the light that hops over them before those of a pick open. */
export class GuyHuntBoard extends BaseComponent {
  @BindView(CellRack) private nodeEdge!: CellRack;
  @BindView(CellRack) private nodeReward!: CellRack;

  /** Cells that the light has still to visit, and those that open after it. */
  private run: number[] = [];
  private won: number[] = [];
  private lit: number | undefined;
  private onOpened: (() => void) | undefined;

  /** Shows every cell as it is now. */
  show() {
    this.lay(this.nodeEdge, "edge", GuyHuntPto.edgeArr);
    this.lay(this.nodeReward, "reward", GuyHuntPto.rewardArr);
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

  /** Puts these cells in their places; the board keeps its size however many it has. */
  private lay(rack: CellRack, name: string, cells: number[]) {
    const [columns, lines] = WeeklyActPto.misc.guy_hunting_rect_spec;
    rack.node.scale = SIDE / Math.max(columns, lines);
    rack.show(cells, (cell, id) => {
      const [x, y] = GuyHuntPto.getCell(id)!.coord;
      cell.name = `${name}_${x}_${y}`;
      cell.x = (x - (columns + 1) / 2) * PITCH;
      cell.y = ((lines + 1) / 2 - y) * PITCH;
      cell.getComponent(GuyHuntCell)?.updateData(id);
    });
  }

  private edge(id: number) {
    return this.nodeEdge.node.find(`edge_${placeOf(id)}`)?.getComponent(GuyHuntEdge);
  }

  private inner(id: number) {
    return this.nodeReward.node.find(`reward_${placeOf(id)}`)?.getComponent(GuyHuntReward);
  }
}

const placeOf = (id: number) => GuyHuntPto.getCell(id)?.coord.join("_");
