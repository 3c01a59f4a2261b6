import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { wholeTable } from "@/foundation/service/tables";
import type { ItemAmount, Rewards } from "@/foundation/text/MapTools";
import { showTips } from "@/foundation/view/habits";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ACT_Id } from "../ACT_Id";
import { lastEntry, setPickDots } from "../rules";
import { weeklyMisc } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { checkExchangeRed } from "../weekly/weeklyDots";
import { weeklyGame } from "../weekly/weeklyGames";
import { calls } from "./protocol";

/** Row of `info_guy_hunt`: a cell's place, from 1, and what it holds in each round. */
export interface CellRow {
  coord: [x: number, y: number];
  [round: `round_${number}`]: Rewards | undefined;
}

/** The guy hunt: a board whose inner cells are flipped by picks, and whose edge opens with them. */
export class GuyHuntPto {
  private static _filpeds = new Set<number>();
  private static _drawedReward: number[] = [];
  private static _guyHuntRound = 0;
  private static _curItemGot = 0;

  static {
    weeklyGame(ACT_Id.GUY_HUNT, {
      round: () => GuyHuntPto.guyHuntRound,
      checkRed: () => GuyHuntPto.checkRed(),
    });
  }

  /** The cells flipped in this round. */
  static get filpeds(): number[] {
    return [...GuyHuntPto._filpeds];
  }

  /** The round, from 1; 0 before the server has told. */
  static get guyHuntRound(): number {
    return GuyHuntPto._guyHuntRound;
  }

  /** The scores of this round whose reward has been claimed. */
  static get drawedReward(): number[] {
    return GuyHuntPto._drawedReward;
  }

  /** The score of this round. */
  static get curItemGot(): number {
    return GuyHuntPto._curItemGot;
  }

  /** The cells of the edge, ascending. */
  static get edgeArr(): number[] {
    return cellIds().filter((id) => GuyHuntPto.checkIsEdge(...cells()[id].coord));
  }

  /** The inner cells, ascending. */
  static get rewardArr(): number[] {
    return cellIds().filter((id) => !GuyHuntPto.checkIsEdge(...cells()[id].coord));
  }

  /** Inner cells that are still to be picked. */
  static get cellsLeft(): number {
    return GuyHuntPto.rewardArr.length - GuyHuntPto.getRewardNum();
  }

  /** Whether every cell of this round is flipped. */
  static get isBoardComplete(): boolean {
    return GuyHuntPto._filpeds.size >= cellIds().length;
  }

  /** The rewards of this round's score, the lowest first. */
  static get targets(): { score: number; reward: Rewards }[] {
    const rewards = WeeklyActPto.misc.guy_hunting_reward[GuyHuntPto._guyHuntRound - 1] ?? {};
    return Object.entries(rewards).map(([score, reward]) => ({ score: Number(score), reward }));
  }

  /** A cell of the board, or nothing. */
  static getCell(cellId: number): CellRow | undefined {
    return cells()[cellId];
  }

  /** What a cell holds in this round. */
  static getCellReward(cellId: number): Rewards {
    return cells()[cellId]?.[`round_${GuyHuntPto._guyHuntRound}`] ?? {};
  }

  /** Whether this place lies on the edge. */
  static checkIsEdge(x: number, y: number): boolean {
    const [columns, lines] = WeeklyActPto.misc.guy_hunting_rect_spec;
    return x === 1 || y === 1 || x === columns || y === lines;
  }

  /** How many inner cells are flipped. */
  static getRewardNum(): number {
    return GuyHuntPto.rewardArr.filter(GuyHuntPto.checkGuyHuntRewardIsOpen).length;
  }

  /** Whether the cell is flipped. */
  static checkGuyHuntRewardIsOpen(cellId: number): boolean {
    return GuyHuntPto._filpeds.has(cellId);
  }

  /** Sets the dots of the picks and of the score's rewards. */
  static checkRed(): void {
    GuyHuntPto.checkGuyHuntDoHuntRed();
    GuyHuntPto.checkGuyHuntTargetRed();
  }

  private static checkGuyHuntDoHuntRed() {
    const { pickCost, multiTimes } = weeklyMisc(ACT_Id.GUY_HUNT);
    const { guyHuntRound, cellsLeft } = GuyHuntPto;
    const canPick = WeeklyActPto.canPlay(ACT_Id.GUY_HUNT) && guyHuntRound > 0 && cellsLeft > 0;
    setPickDots(
      [RedDotConfig.GUY_HUNT_DO_1, RedDotConfig.GUY_HUNT_DO_10],
      canPick,
      lastEntry(pickCost),
      multiTimes,
    );
  }

  private static checkGuyHuntTargetRed() {
    const { curItemGot, drawedReward, targets } = GuyHuntPto;
    const isDue = targets.some(({ score }) => score <= curItemGot && !drawedReward.includes(score));
    light(RedDotConfig.GUY_HUNT_TARGET, WeeklyActPto.checkGuyHuntIsOpen() && isDue);
  }

  @c2s(calls) static rpc_server_guy_hunting_hunt: Send<typeof calls.rpc_server_guy_hunting_hunt>;
  /** Claims all rewards that the score has reached. */
  @c2s(calls) static rpc_server_guy_hunting_draw: Send<typeof calls.rpc_server_guy_hunting_draw>;
  /** Begins the next round. */
  @c2s(calls) static rpc_server_guy_hunting_iterate: Send<typeof calls.rpc_server_guy_hunting_iterate>;

  @s2c(calls) static rpc_client_guy_hunting_info(
    flipped: number[],
    claimed: number[],
    round: number,
    score: number,
  ): void {
    GuyHuntPto._filpeds = new Set(flipped);
    GuyHuntPto._drawedReward = claimed;
    GuyHuntPto._guyHuntRound = round;
    GuyHuntPto._curItemGot = score;
    EventManager.Instance.emit(EventConfig.GUY_HUNT_INFO_UPDATE);
    GuyHuntPto.checkRed();
    checkExchangeRed(ACT_Id.GUY_HUNT);
  }

  @s2c(calls) static rpc_client_guy_hunting_hunt(flipped: number[], items: ItemAmount[]): void {
    if (!GuyHuntPto._guyHuntRound) return;
    if (!flipped.length) showTips("寻访失败");
    const scoreItem = WeeklyActPto.misc.guy_hunting_cost_id;
    const gain = flipped.reduce((sum, id) => sum + (GuyHuntPto.getCellReward(id)[scoreItem] ?? 0), 0);
    const picks = GuyHuntPto.rewardArr.filter((id) => flipped.includes(id)).length;
    for (const id of flipped) GuyHuntPto._filpeds.add(id);
    GuyHuntPto._curItemGot += gain;
    GuyHuntPto.checkRed();
    EventManager.Instance.emit(EventConfig.GUY_HUNT_HUNT_BACK, flipped, items, gain > 0);
    EventManager.Instance.emit(EventConfig.GUY_HUNT_HUNT_MISSION, picks);
  }

  @s2c(calls) static rpc_client_guy_hunting_draw(result: number, claimed: number[]): void {
    if (result !== 1) return;
    GuyHuntPto._drawedReward.push(...claimed);
    GuyHuntPto.checkGuyHuntTargetRed();
    EventManager.Instance.emit(EventConfig.GUY_HUNT_TARGET_SUCC);
  }

  /** The new round comes in a push of its own. */
  @s2c(calls) static rpc_client_guy_hunting_iterate(_result: number): void {}
}

const cells = () => wholeTable<CellRow>(TableConfig.INFO_GUY_HUNT);
const cellIds = () => Object.keys(cells()).map(Number);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GUY_HUNT_HUNT_BACK]: [flipped: number[], items: ItemAmount[], isLucky: boolean];
    [EventConfig.GUY_HUNT_HUNT_MISSION]: [picks: number];
  }
}
