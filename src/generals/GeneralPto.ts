import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import type { SkillRow } from "@/foundation/service/rows";
import { TableManager } from "@/foundation/service/TableManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GeneralInfoType } from "./GeneralInfoType";
import { calls, type GeneralProperty, type GeneralRecord } from "./protocol";
import type { GeneralResRow, GeneralRow } from "./rows";
import { updateStarDots } from "./starDots";

/** Takes a general that was looked up, with its attributes. */
type LookCallback = (general: GeneralRecord, attributes: GeneralProperty) => void;

/** The player's generals and the team of four. */
export class GeneralPto {
  private static _generalInfos: GeneralRecord[] | undefined;
  private static _teamGenerals: GeneralRecord[] = [];
  /** The general that is looked up, owned or not. */
  private static _looked: GeneralRecord | undefined;
  private static _onLooked: LookCallback | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.WJ, () => GeneralPto.itemUpdate([]));
    FeatureLinks.showGeneral = (gTmpId, star = 0, grade = 1) =>
      GeneralPto.lookGenInfo(gTmpId, star, grade, (gen, arrt) =>
        Stage.views.showView(ViewConfig.GENERAL_DESC, { type: GeneralInfoType.WJ, gen, arrt }),
      );
  }

  /** All generals of the player, in the server's order; nothing before it has sent them. */
  static get generalInfos(): GeneralRecord[] | undefined {
    return GeneralPto._generalInfos;
  }

  /** The team: one place for each fight type, in their order; a free place has no `gid`. */
  static get teamGenerals(): GeneralRecord[] {
    return GeneralPto._teamGenerals;
  }

  /** A general's row of the design table. */
  static getGenTable(gTmpId: number): GeneralRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_GENERALS, gTmpId);
  }

  /** A general's pictures. */
  static getGenResTable(gTmpId: number): GeneralResRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_GENERALS_RES, gTmpId);
  }

  /** Name and description of a buff or an attribute. */
  static getBuffDescTabel(buffId: string): SkillRow | undefined {
    return TableManager.Instance.getTable(TableConfig.INFO_BUFF_DESC, buffId);
  }

  /** Lights the dots of generals whose next star these items pay for; no items: looks at all generals. */
  static itemUpdate(itemIds: number[]): void {
    updateStarDots(GeneralPto._generalInfos ?? [], GeneralPto._teamGenerals, itemIds);
  }

  /** Asks what a general would be like with these stars, at this level. */
  static lookGenInfo(gTmpId: number, star: number, grade: number, callback: LookCallback): void {
    GeneralPto._onLooked = callback;
    GeneralPto._looked = { gid: "", gTmpId, name: "", grade, star, headSkinId: 0, force: [] };
    GeneralPto.rpc_server_general_property_custom(gTmpId, star, grade);
  }

  @c2s(calls) static rpc_server_general_property_custom: Send<
    typeof calls.rpc_server_general_property_custom
  >;

  @s2c(calls) static rpc_client_general_property_custom(
    _gTmpId: number,
    force: number[],
    attributes: GeneralProperty,
  ): void {
    if (GeneralPto._looked) GeneralPto._onLooked?.({ ...GeneralPto._looked, force }, attributes);
  }

  @s2c(calls) static rpc_client_general_list(generals: GeneralRecord[]): void {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, GeneralPto.itemUpdate, GeneralPto);
    GeneralPto._generalInfos = generals;
    GeneralPto.itemUpdate([]);
  }

  @s2c(calls) static rpc_client_general_formation_info(slots: GeneralRecord[]): void {
    GeneralPto._teamGenerals = slots;
    GeneralPto.itemUpdate([]);
    EventManager.Instance.emit(EventConfig.GENERAL_UPDATE);
  }
}
