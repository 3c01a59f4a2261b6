import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ViewManager } from "@/foundation/view/ViewManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { OpenTalentState } from "./OpenTalentState";
import { calls, type TalentDrawInfo, type TalentInfo } from "./protocol";
import { TalentCycle } from "./TalentCycle";
import { TalentPto } from "./TalentPto";

/** The requests and answers of a draw, which `TalentCycle` plays. */
export class TalentDrawsPto {
  private static _changeTid: number | undefined;

  static {
    FeatureLinks.watchesDraw.push(() => TalentCycle.ins.isAtWork && ViewManager.Instance.checkIsInTalent());
  }

  /** Where a draw is between the stone and the decision on what it has brought. */
  static get state(): OpenTalentState {
    return TalentCycle.ins.state;
  }

  /** The drawn talents that wait for the player's decision. */
  static get retInfo(): TalentDrawInfo[] {
    return TalentCycle.ins.pile.records;
  }

  /** The first of them, or nothing. */
  static getDrawTalentId(): TalentDrawInfo | undefined {
    return TalentCycle.ins.pile.first;
  }

  /** The talent of the first draw that waits. */
  static getDrawTalent(): TalentInfo | undefined {
    return TalentPto.getTalentInfo(TalentDrawsPto.getDrawTalentId()?.openId ?? "");
  }

  /** The kind of talent that was last swapped. */
  static get changeTid(): number | undefined {
    return TalentDrawsPto._changeTid;
  }

  /** Forgets which kind was swapped last. */
  static forgetSwap(): void {
    TalentDrawsPto._changeTid = undefined;
  }

  /** Draws, by hand one talent; false when the sphere is not free or the player has no stone. */
  static talentClick(auto = false): boolean {
    return TalentCycle.ins.draw(auto);
  }

  /** Puts a drawn talent into its slot; false while something else is going on. */
  static changeTalent({ index, openId }: TalentDrawInfo): boolean {
    if (TalentCycle.ins.holdsUp()) return false;
    TalentDrawsPto._changeTid = TalentPto.getTalentInfo(openId)?.tfTmpId;
    return TalentCycle.ins.swap(index);
  }

  /** Sells these drawn talents. */
  static sellTalent(indexes: number[]): void {
    TalentCycle.ins.sell(indexes);
  }

  @c2s(calls) static rpc_server_talent_draw: Send<typeof calls.rpc_server_talent_draw>;
  @c2s(calls) static rpc_server_talent_swap: Send<typeof calls.rpc_server_talent_swap>;
  @c2s(calls) static rpc_server_talent_sell: Send<typeof calls.rpc_server_talent_sell>;

  @s2c(calls) static rpc_client_talent_draw_info(drawn: TalentDrawInfo[]): void {
    TalentCycle.ins.pile.records = drawn;
  }

  @s2c(calls) static rpc_client_talent_draw(count: number, result: number): void {
    if (result !== 1) {
      TalentCycle.ins.giveUp();
      return;
    }
    TalentCycle.ins.drawn();
    EventManager.Instance.emit(EventConfig.TALENT_DRAW_SUCCESS_MISSION, count);
  }

  @s2c(calls) static rpc_client_talent_swap(drawn: TalentDrawInfo): void {
    TalentCycle.ins.swapped(drawn);
  }

  @s2c(calls) static rpc_client_talent_sell(indexes: number[], _result: number): void {
    TalentCycle.ins.sold(indexes);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TALENT_DRAW_SUCCESS_MISSION]: [count: number];
  }
}
