import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { stepAt, type Target, targetsOf } from "./damageSteps";
import { type AlienInvadeInfo, calls } from "./protocol";
import type { HurtRow, InvasionRow } from "./rows";

/** The alien invasion: one boss a day whom all players fight, for a box at each target of damage. */
export class AlienInvadePto {
  private static _info: AlienInvadeInfo | undefined;
  private static _hurtArr: Target[] | undefined;
  private static readonly challengesStop = new Deadline(() => AlienInvadePto.checkFightRed());

  static {
    const fetch = () => AlienInvadePto.rpc_server_alien_invade_info();
    dailyRequests.register({ rank: 10, fun: fetch });
    FuncOpenManager.ins.whenOpened(UnLockConfig.MZRQ, fetch);
    keepDots(UnLockConfig.MZRQ, AlienInvadePto.checkFightRed);
  }

  /** This day's boss and the player's attempts; nothing before the server has told. */
  static get alienInvade(): AlienInvadeInfo | undefined {
    return AlienInvadePto._info;
  }

  /** What holds for every invasion. */
  static get misc(): InvasionRow {
    return tableRow<InvasionRow>(TableConfig.INFO_ALIEN_INVADE_MISC, 1)!;
  }

  /** Attempts left today. */
  static get leftTimes(): number {
    return AlienInvadePto.misc.fightTimes - (AlienInvadePto._info?.fightTimes ?? 0);
  }

  /** The targets of damage, the lowest first. */
  static get hurtArr(): Target[] {
    AlienInvadePto._hurtArr ??= targetsOf(wholeTable<HurtRow>(TableConfig.INFO_ALIEN_INVADE_HURT_REWARD));
    return AlienInvadePto._hurtArr;
  }

  /** Boxes earned by this damage. */
  static getCurReward(damage: number): number {
    return stepOf(damage).boxes;
  }

  /** Boxes earned at the next target. */
  static getNextReward(damage: number): number {
    return stepOf(damage).next;
  }

  /** Damage dealt since the last target. */
  static getCurVal(damage: number): number {
    return stepOf(damage).value;
  }

  /** Damage from the last target to the next one. */
  static getCurMax(damage: number): number {
    return stepOf(damage).size;
  }

  /** Lights the dot while the player may fight. */
  static checkFightRed(): void {
    const { _info, leftTimes } = AlienInvadePto;
    if (!_info) return;
    const canFight = !openLock(UnLockConfig.MZRQ) && ServerTime.now() < _info.endTime && leftTimes > 0;
    light(RedDotConfig.ALIEN_INVADE_FIGHT, canFight);
  }

  @c2s(calls) static rpc_server_alien_invade_info: Send<typeof calls.rpc_server_alien_invade_info>;
  @c2s(calls)
  static rpc_server_alien_invade_fight: Send<typeof calls.rpc_server_alien_invade_fight>;

  @s2c(calls) static rpc_client_alien_invade_info(info: AlienInvadeInfo): void {
    AlienInvadePto._info = info;
    AlienInvadePto.checkFightRed();
    AlienInvadePto.challengesStop.at(info.endTime);
    EventManager.Instance.emit(EventConfig.ALIEN_INVADE_INFO_UPDATE);
  }

  /** The fight comes by itself. */
  @s2c(calls) static rpc_client_alien_invade_fight(): void {}
}

const stepOf = (damage: number) => stepAt(damage, AlienInvadePto.hurtArr, AlienInvadePto.misc);
