import { EventConfig } from "@/foundation/config/EventConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { DONE } from "../HorseConst";
import { HorsePto } from "../HorsePto";
import * as dots from "../horseDots";
import { calls, type HookPlaces, type HookReward, type HorseRecord } from "../protocol";
import { HorseStablePto } from "../stable/HorseStablePto";
import { misc, qualityOf } from "../tables";
import { waitingIncome } from "./patrolRules";

type Calls = typeof calls;

/** The places on patrol and the feed that they earn. */
export class HorsePatrolPto {
  /** The places on patrol, and the income that the server has put aside; nothing before it has told. */
  static hookInfo: HookPlaces[] | undefined;
  static hookRewards: HookReward[] | undefined;
  /** Feed collected towards the patrol's extra reward. */
  static curDrawedCnt = 0;

  /** Hids of the horses that the player has sent out last. */
  private static readonly leaving = new Set<string>();

  /** When the patrol can hold no more. */
  private static readonly full = new Deadline(() => HorsePatrolPto.sendOnhook());

  /** The horses on patrol, and all others. */
  static getOnHookList(): [onPatrol: HorseRecord[], idle: HorseRecord[]] {
    const all = HorsePto.getAllHorse();
    return [all.filter(({ hookTs }) => hookTs > 0), all.filter(({ hookTs }) => hookTs <= 0)];
  }

  /** The horses that are neither on patrol nor ridden. */
  static getFressList(): HorseRecord[] {
    return HorseStablePto.getBreakList(0).filter(({ hookTs }) => hookTs <= 0);
  }

  /** The first horse of the highest quality among those that are not on patrol. */
  static get highQuaIdleHorse(): HorseRecord | undefined {
    return HorsePatrolPto.getOnHookList()[1].sort((a, b) => qualityOf(b) - qualityOf(a))[0];
  }

  /** Whether this horse holds a place on patrol. */
  static isOnPatrol(hid: string): boolean {
    return HorsePatrolPto.hookInfo?.some(({ hids }) => hids.includes(hid)) ?? false;
  }

  private static get isPosting(): boolean {
    return HorsePatrolPto.posts.some(PendingCall.awaits);
  }

  private static get posts() {
    return [HorsePatrolPto.rpc_server_horse_on_hook, HorsePatrolPto.rpc_server_horse_hook_switch];
  }

  /** Whether horses have been sent out, and a button has to wait for the server's answer. */
  static holdsUp(): boolean {
    return PendingCall.holdsUp(...HorsePatrolPto.posts);
  }

  /** Whether this horse is among them. */
  static isLeaving(hid: string): boolean {
    return HorsePatrolPto.isPosting && HorsePatrolPto.leaving.has(hid);
  }

  /** Sends horses to free places of a kind. */
  static post(type: number, hids: string[]): void {
    HorsePatrolPto.noteLeaving(hids);
    HorsePatrolPto.rpc_server_horse_on_hook(type, hids);
  }

  /** Lets one horse take the place of another. */
  static relieve(type: number, oldHid: string, newHid: string): void {
    HorsePatrolPto.noteLeaving([newHid]);
    HorsePatrolPto.rpc_server_horse_hook_switch(type, oldHid, newHid);
  }

  private static noteLeaving(hids: string[]) {
    if (!HorsePatrolPto.isPosting) HorsePatrolPto.leaving.clear();
    for (const hid of hids) HorsePatrolPto.leaving.add(hid);
  }

  /** Asks how the patrol stands. */
  static sendOnhook(): void {
    HorsePatrolPto.rpc_server_horse_hook_info();
  }

  /** Sets the dot of a full patrol, or asks the server again at the time by which it must be full. */
  static calculateOnhookTime(): void {
    HorsePatrolPto.full.cancel();
    dots.checkOnHookRewardRed();
    const { income, cap, rate } = waitingIncome();
    if (income >= cap || !rate) return;
    HorsePatrolPto.full.at(ServerTime.now() + Math.ceil((cap - income) / rate) * misc().hookIncomeRate);
  }

  @c2s(calls) static rpc_server_horse_hook_info: Send<Calls["rpc_server_horse_hook_info"]>;
  /** Filling all places at once sends several of these two. */
  @c2s(calls) static rpc_server_horse_on_hook: Send<Calls["rpc_server_horse_on_hook"]>;
  @c2s(calls) static rpc_server_horse_hook_switch: Send<Calls["rpc_server_horse_hook_switch"]>;
  @c2s(calls)
  static rpc_server_horse_get_hook_reward: Send<Calls["rpc_server_horse_get_hook_reward"]>;
  @c2s(calls)
  static rpc_server_horse_extend_hook_slot: Send<Calls["rpc_server_horse_extend_hook_slot"]>;

  @s2c(calls) static rpc_client_horse_on_hook_info(kinds: HookPlaces[], curDrawedCnt: number): void {
    HorsePatrolPto.hookInfo = kinds;
    HorsePatrolPto.curDrawedCnt = curDrawedCnt;
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_UPDATE);
    dots.checkOnHookReplaceRed();
  }

  @s2c(calls) static rpc_client_horse_on_hook_reward(rewards: HookReward[]): void {
    HorsePatrolPto.hookRewards = rewards;
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_REWARD_UPDATE);
    HorsePatrolPto.calculateOnhookTime();
  }

  @s2c(calls) static rpc_client_horse_on_hook(result: number, type: number, hids: string[]): void {
    if (result !== DONE) return;
    // The record comes later, and who taps on before must not find their places free.
    HorsePatrolPto.hookInfo = HorsePatrolPto.hookInfo?.map((kind) =>
      kind.onHookType === type ? { ...kind, hids: [...new Set([...kind.hids, ...hids])] } : kind,
    );
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_UPDATE);
    HorsePatrolPto.sendOnhook();
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_UPDATE_LIST);
  }

  @s2c(calls) static rpc_client_horse_hook_switch(result: number): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_UPDATE_LIST);
  }

  @s2c(calls) static rpc_client_horse_get_hook_reward(result: number): void {
    if (result !== DONE) return;
    HorsePatrolPto.hookRewards = [];
    EventManager.Instance.emit(EventConfig.HORSE_ONHOOK_GET_REWARD);
  }

  @s2c(calls) static rpc_client_horse_extend_hook_slot(result: number): void {
    if (result === DONE) showTips("购买成功");
  }
}
