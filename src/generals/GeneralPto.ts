import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { keepDots } from "@/foundation/unlock/keepDots";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { showTips } from "@/foundation/view/habits";
import { ItemPto } from "@/home/items/ItemPto";
import { askFirst } from "@/startup/rpc/askFirst";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GeneralDots } from "./GeneralDots";
import { GeneralLookupPto } from "./GeneralLookupPto";
import { GeneralTables } from "./GeneralTables";
import { calls, type GeneralRecord } from "./protocol";

/** The player's generals and the team of four, and what changes them: newcomers, places in the team, stars. */
export class GeneralPto {
  private static _generalInfos: GeneralRecord[] | undefined;
  private static _teamGenerals: GeneralRecord[] = [];

  /** Fight type of the tab that was chosen last, on the generals' page or on the horses'. */
  static tapFightType: number | undefined;

  static {
    keepDots(UnLockConfig.WJ, () => GeneralDots.itemUpdate([]));
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, (ids) => GeneralDots.itemUpdate(ids), GeneralPto);
    FeatureLinks.showGeneral = (gTmpId, star = 0, grade = 1, owner) =>
      GeneralLookupPto.showPreview(gTmpId, star, grade, owner);
  }

  /** All generals of the player, in the server's order; nothing before it has sent them. */
  static get generalInfos(): GeneralRecord[] | undefined {
    return GeneralPto._generalInfos;
  }

  /** The team: one place for each fight type, in their order; a free place has no `gid`. */
  static get teamGenerals(): GeneralRecord[] {
    return GeneralPto._teamGenerals;
  }

  /** A general of the player. */
  static getGeneralInfoById(gid: string): GeneralRecord | null {
    return GeneralPto._generalInfos?.find((general) => general.gid === gid) ?? null;
  }

  /** The player's general of this template. */
  static getGeneralInfoByTmpId(gTmpId: number): GeneralRecord | null {
    return GeneralPto._generalInfos?.find((general) => general.gTmpId === gTmpId) ?? null;
  }

  /** Whether the general of this template fights in the team. */
  static isInTeam(gTmpId: number): boolean {
    return GeneralPto._teamGenerals.some((slot) => slot.gid && slot.gTmpId === gTmpId);
  }

  /** How many of the team are of 魏, 蜀, 吴 and 群. */
  static getBuffInfo(): number[] {
    const homes = GeneralPto._teamGenerals.map(
      ({ gid, gTmpId }) => gid && GeneralTables.getGenTable(gTmpId)?.home,
    );
    return [1, 2, 3, 4].map((home) => homes.filter((one) => one === home).length);
  }

  // ---- roster and team ---------------------------------------------------------------------------------------------

  /** Does nothing: a new head frame comes with the general's record. */
  static updateGeneralSkin(_general?: unknown): void {}

  @c2s(calls) static rpc_server_general_set: Send<typeof calls.rpc_server_general_set>;
  @c2s(calls) static rpc_server_general_change_fragment: Send<
    typeof calls.rpc_server_general_change_fragment
  >;

  @s2c(calls) static rpc_client_general_list(generals: GeneralRecord[]): void {
    GeneralPto._generalInfos = generals;
    GeneralDots.bagRedUpdate([]);
  }

  @s2c(calls) static rpc_client_general_add(generals: GeneralRecord[]): void {
    for (const general of generals) {
      GeneralPto._generalInfos = [...(GeneralPto._generalInfos ?? []), general];
      GeneralDots.updateChangeRed(general);
      EventManager.Instance.emit(EventConfig.GENERAL_ADD_MISSION, general.gTmpId);
    }
    EventManager.Instance.emit(EventConfig.GENERAL_ADD_ALL);
    GeneralDots.bagRedUpdate([]);
  }

  @s2c(calls) static rpc_client_general_update(general: GeneralRecord): void {
    GeneralPto._generalInfos = GeneralPto._generalInfos?.map((one) =>
      one.gid === general.gid ? general : one,
    );
    GeneralDots.itemUpdate([GeneralTables.getGenTable(general.gTmpId)?.fragment ?? 0]);
    EventManager.Instance.emit(EventConfig.GENERAL_STAR_UP, general);
  }

  @s2c(calls) static rpc_client_general_formation_info(slots: GeneralRecord[]): void {
    GeneralPto._teamGenerals = slots;
    GeneralDots.teamRedUpdate([]);
    EventManager.Instance.emit(EventConfig.GENERAL_UPDATE);
  }

  @s2c(calls) static rpc_client_general_single_formation_info(fightType: number, slot: GeneralRecord): void {
    const slots = [...GeneralPto._teamGenerals];
    slots[fightType - 1] = slot;
    GeneralPto.rpc_client_general_formation_info(slots);
  }

  /** The new team comes by itself. */
  @s2c(calls) static rpc_client_general_set(): void {}
  @s2c(calls) static rpc_client_general_change_fragment(): void {}

  @s2c(calls) static rpc_client_general_extra_gain(): void {
    EventManager.Instance.emit(EventConfig.BOX_ITEM_UPDATE);
  }

  // ---- stars -------------------------------------------------------------------------------------------------------

  /** Raises a general by one star; asks first when universal fragments have to make up for its own. */
  static generalStarUp(gid: string): void {
    const general = GeneralPto.getGeneralInfoById(gid);
    const row = general && GeneralTables.getGenTable(general.gTmpId);
    if (!row) return;
    const { superFragmentId, fragmentConvert } = GeneralTables.genMiscTable;
    const fragment = ItemPto.nameOf(row.fragment);
    const cost = GeneralTables.getStarCost(general);
    const send = () => GeneralPto.rpc_server_general_up_star(gid);
    const ask = (): SureTipParams | undefined => {
      const own = ItemPto.getItemCounts(row.fragment);
      const missing = cost - own;
      // A star that was still on its way may have come since: the next one costs more.
      const isNext = GeneralPto.getGeneralInfoById(gid)?.star === general.star;
      if (!isNext || missing <= 0 || ItemPto.getItemCounts(superFragmentId) < missing) return undefined;
      const text = `是否使用${own > 0 ? `${own}个${fragment}和` : ""}${missing}个万能碎片进行升星？`;
      const sureFun = () => ask() !== undefined && !send();
      return { text, sureFun, renewal: { after: EventConfig.ITEM_UPDATE, ask } };
    };
    const question = fragmentConvert.includes(row.quality) && ask();
    if (ItemPto.getItemCounts(row.fragment) >= cost) send();
    else if (question) askFirst(question, GeneralPto.rpc_server_general_up_star, gid);
    else showTips(`${fragment}不足,无法升星`);
  }

  @c2s(calls) static rpc_server_general_up_star: Send<typeof calls.rpc_server_general_up_star>;

  @s2c(calls) static rpc_client_general_up_star(
    result: number,
    oldInfo: GeneralRecord,
    newInfo: GeneralRecord,
  ): void {
    if (result !== 1) return;
    const { gid } = newInfo;
    AudioManager.ins.playSound(AudioConfig.GENERAL_STAR);
    ShowQueue.show(ViewConfig.STAR_UP_WIN, { gid, oldInfo, newInfo });
    EventManager.Instance.emit(EventConfig.GENERAL_STAR_END, gid, newInfo);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GENERAL_ADD_MISSION]: [gTmpId: number];
    [EventConfig.GENERAL_STAR_UP]: [general: GeneralRecord];
    [EventConfig.GENERAL_STAR_END]: [gid: string, general: GeneralRecord];
  }
}
