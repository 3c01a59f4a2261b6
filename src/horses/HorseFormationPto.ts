import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { DONE } from "./HorseConst";
import { HorsePto } from "./HorsePto";
import * as dots from "./horseDots";
import { calls } from "./protocol";

type Calls = typeof calls;

/** Which horse each fight type's general rides. */
export class HorseFormationPto {
  private static _formationList: string[] | undefined;

  /** The horse of each fight type's general, "" for none; nothing before the server has told. */
  static getFormation(): string[] | undefined {
    return HorseFormationPto._formationList;
  }

  /** The horse in this slot, "" for none. */
  static getFormationHid(fightType: number): string {
    return HorseFormationPto._formationList?.[fightType - 1] ?? "";
  }

  /** A ridden horse's hid → its slot, 1 to 4. */
  static get formationMap(): Map<string, number> {
    return new Map(
      HorseFormationPto._formationList?.flatMap((hid, i) => (hid ? [[hid, i + 1] as const] : [])),
    );
  }

  /** A ridden kind of horse → the hid of the one that is ridden. */
  static get formationTmpIdMap(): Map<number, string> {
    const ridden = HorseFormationPto._formationList?.flatMap((hid) => HorsePto.getHorseItem(hid) ?? []);
    return new Map(ridden?.map(({ tmpId, hid }) => [tmpId, hid]));
  }

  @c2s(calls) static rpc_server_horse_apply: Send<Calls["rpc_server_horse_apply"]>;

  @s2c(calls) static rpc_client_horse_apply(result: number, fightType: number, hid: string): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_APPLY_BACK, fightType, hid);
  }

  @s2c(calls) static rpc_client_horse_formation(hids: string[]): void {
    HorseFormationPto._formationList = hids;
    EventManager.Instance.emit(EventConfig.HORSE_MAINVIEW_UPDATE);
    EventManager.Instance.emit(EventConfig.HORSE_APPLY_UPDATE);
    dots.checkHorseDots();
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.HORSE_APPLY_BACK]: [fightType: number, hid: string];
  }
}
