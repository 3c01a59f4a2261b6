import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type HelpInfo } from "./protocol";

/** The members who wait for help in their forge. */
export class LegionHelpPto {
  private static _helpInfoList: HelpInfo[] = [];
  private static readonly helpExpiry = new Deadline(() => LegionHelpPto.deletHelpInfo());

  /** Members who wait for help. */
  static get helpInfoList(): HelpInfo[] {
    return LegionHelpPto._helpInfoList;
  }

  /** Whether a member waits for help. */
  static hesHelpInfo(): boolean {
    return LegionHelpPto._helpInfoList.length > 0;
  }

  /** Whether this member does. */
  static needHelp(uid: number): boolean {
    return LegionHelpPto._helpInfoList.some((help) => help.uid === uid);
  }

  /** Tells who waits, and looks again when the first of them is over. */
  static updateHelpInfo(): void {
    const ends = LegionHelpPto._helpInfoList.map(({ endTime }) => endTime);
    if (ends.length) LegionHelpPto.helpExpiry.at(Math.min(...ends));
    else LegionHelpPto.helpExpiry.cancel();
    light(RedDotConfig.LEGION_HELP, ends.length > 0);
    EventManager.Instance.emit(EventConfig.LEGION_HELP_INFO_UPDATE);
  }

  /** Forgets those whose time is over. */
  static deletHelpInfo(): void {
    LegionHelpPto._helpInfoList = LegionHelpPto._helpInfoList.filter(
      ({ endTime }) => endTime > ServerTime.now(),
    );
    LegionHelpPto.updateHelpInfo();
  }

  /** Asks the legion to speed up the forge. */
  @c2s(calls) static rpc_server_legion_help_send_help: Send<typeof calls.rpc_server_legion_help_send_help>;
  @c2s(calls) static rpc_server_legion_help_do_help: Send<typeof calls.rpc_server_legion_help_do_help>;
  @c2s(calls) static rpc_server_legion_help_do_help_all: Send<
    typeof calls.rpc_server_legion_help_do_help_all
  >;

  @s2c(calls) static rpc_client_legion_help_info(asking: HelpInfo[]): void {
    LegionHelpPto._helpInfoList = asking;
    LegionHelpPto.updateHelpInfo();
  }
}
