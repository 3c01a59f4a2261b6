import type { Component } from "@/engine/Component";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { Questions } from "@/foundation/service/Questions";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { ItemPto } from "@/home/items/ItemPto";
import { c2s, c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send, SendOnce } from "@/startup/rpc/vocabulary";
import { GeneralInfoType } from "./GeneralInfoType";
import { GeneralTables } from "./GeneralTables";
import { canRaise, concerns, lightIfOpen } from "./generalDots";
import { calls, type GeneralAttributes, type GeneralProperty, type GeneralRecord } from "./protocol";

/** The player's generals and the team of four. */
export class GeneralPto extends GeneralTables {
  /** Fight type of the tab that was chosen last, on the generals' page or on the horses'. */
  static tapFightType: number | undefined;

  private static _generalInfos: GeneralRecord[] | undefined;
  private static _teamGenerals: GeneralRecord[] = [];
  private static readonly _attributes = new Questions<GeneralAttributes>();
  private static readonly _previews = new Questions<GeneralAttributes>();
  private static _starUpGid = "";

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.WJ, () => GeneralPto.itemUpdate([]));
    FeatureLinks.showGeneral = (gTmpId, star = 0, grade = 1) => GeneralPto.showPreview(gTmpId, star, grade);
  }

  // ---- roster and team ---------------------------------------------------------------------------------------------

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
      ({ gid, gTmpId }) => gid && GeneralPto.getGenTable(gTmpId)?.home,
    );
    return [1, 2, 3, 4].map((home) => homes.filter((one) => one === home).length);
  }

  /** Does nothing: a new head frame comes with the general's record. */
  static updateGeneralSkin(_general?: unknown): void {}

  @c2s(calls) static rpc_server_general_set: Send<typeof calls.rpc_server_general_set>;
  @c2s(calls) static rpc_server_general_change_fragment: Send<
    typeof calls.rpc_server_general_change_fragment
  >;

  @s2c(calls) static rpc_client_general_list(generals: GeneralRecord[]): void {
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, GeneralPto.itemUpdate, GeneralPto);
    GeneralPto._generalInfos = generals;
    // The list opens every connection: what was asked on the one before stays without an answer.
    GeneralPto._attributes.clear();
    GeneralPto._previews.clear();
    GeneralPto.bagRedUpdate([]);
  }

  @s2c(calls) static rpc_client_general_add(generals: GeneralRecord[]): void {
    for (const general of generals) {
      GeneralPto._generalInfos = [...(GeneralPto._generalInfos ?? []), general];
      GeneralPto.updateChangeRed(general);
      EventManager.Instance.emit(EventConfig.GENERAL_ADD_MISSION, general.gTmpId);
    }
    EventManager.Instance.emit(EventConfig.GENERAL_ADD_ALL);
    GeneralPto.bagRedUpdate([]);
  }

  @s2c(calls) static rpc_client_general_update(general: GeneralRecord): void {
    GeneralPto._generalInfos = GeneralPto._generalInfos?.map((one) =>
      one.gid === general.gid ? general : one,
    );
    GeneralPto.itemUpdate([GeneralPto.getGenTable(general.gTmpId)?.fragment ?? 0]);
    EventManager.Instance.emit(EventConfig.GENERAL_STAR_UP, general);
  }

  @s2c(calls) static rpc_client_general_formation_info(slots: GeneralRecord[]): void {
    GeneralPto._teamGenerals = slots;
    GeneralPto.teamRedUpdate([]);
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

  // ---- attributes --------------------------------------------------------------------------------------------------

  /** Asks for the attributes of one of the player's generals; an owner that is hidden by then is not called. */
  static getGenAttInfo(
    gid: string,
    callback: (attributes: GeneralAttributes) => void,
    owner?: Component,
  ): void {
    GeneralPto._attributes.add(gid, callback, owner);
    GeneralPto.rpc_server_general_property(gid);
  }

  /** Asks what a general would be like with these stars, at this level. */
  static lookGenInfo(
    gTmpId: number,
    star: number,
    grade: number,
    callback: (general: GeneralRecord, attributes: GeneralAttributes) => void,
    owner?: Component,
  ): void {
    const looked = { gid: "", gTmpId, name: "", grade, star, headSkinId: 0 };
    GeneralPto._previews.add(gTmpId, (answer) => callback({ ...looked, force: answer.force }, answer), owner);
    GeneralPto.rpc_server_general_property_custom(gTmpId, star, grade);
  }

  /** Looks a general up and opens its card. */
  static showPreview(gTmpId: number, star: number, grade: number, owner?: Component): void {
    const show = (gen: GeneralRecord, arrt: GeneralProperty) =>
      Stage.views.showView(ViewConfig.GENERAL_DESC, { type: GeneralInfoType.WJ, gen, arrt });
    GeneralPto.lookGenInfo(gTmpId, star, grade, show, owner);
  }

  @c2s(calls) static rpc_server_general_property: Send<typeof calls.rpc_server_general_property>;
  @c2s(calls) static rpc_server_general_property_custom: Send<
    typeof calls.rpc_server_general_property_custom
  >;

  @s2c(calls) static rpc_client_general_property(
    gid: string,
    force: number[],
    property: GeneralProperty,
  ): void {
    GeneralPto._attributes.answer(gid, { ...property, force });
  }

  @s2c(calls) static rpc_client_general_property_custom(
    gTmpId: number,
    force: number[],
    property: GeneralProperty,
  ): void {
    GeneralPto._previews.answer(gTmpId, { ...property, force });
  }

  // ---- stars -------------------------------------------------------------------------------------------------------

  /** Raises a general by one star; asks first when universal fragments have to make up for its own. */
  static generalStarUp(gid: string): void {
    GeneralPto._starUpGid = gid;
    const general = GeneralPto.getGeneralInfoById(gid);
    const row = general && GeneralPto.getGenTable(general.gTmpId);
    if (!row) return;
    const { superFragmentId, fragmentConvert } = GeneralPto.genMiscTable;
    const own = ItemPto.getItemCounts(row.fragment);
    const missing = GeneralPto.getStarCost(general) - own;
    const fragment = ItemPto.getTable(row.fragment)?.name ?? "";
    const send = () => void GeneralPto.rpc_server_general_up_star(gid);
    if (missing <= 0) send();
    else if (fragmentConvert.includes(row.quality) && ItemPto.getItemCounts(superFragmentId) >= missing) {
      const text = `是否使用${own > 0 ? `${own}个${fragment}和` : ""}${missing}个万能碎片进行升星？`;
      Stage.views.showView(ViewConfig.SURE_TIP, { text, sureFun: send });
    } else Stage.tips.showTips(`${fragment}不足,无法升星`);
  }

  @c2sOnce(calls, "rpc_client_general_up_star") static rpc_server_general_up_star: SendOnce<
    typeof calls.rpc_server_general_up_star
  >;

  @s2c(calls) static rpc_client_general_up_star(
    result: number,
    oldInfo: GeneralRecord,
    newInfo: GeneralRecord,
  ): void {
    if (result !== 1) return;
    const gid = GeneralPto._starUpGid;
    AudioManager.ins.playSound(AudioConfig.GENERAL_STAR);
    Stage.views.showView(ViewConfig.STAR_UP_WIN, { gid, oldInfo, newInfo });
    EventManager.Instance.emit(EventConfig.GENERAL_STAR_END, gid, newInfo);
  }

  // ---- red dots ----------------------------------------------------------------------------------------------------

  /** Dot of a general in the roster. */
  static getGeneralBagKey(home: number, gid: string): string {
    return `${RedDotConfig.GENERAL_BAG}|${home}|${gid}`;
  }

  /** Dot of a place in the team whose general can rise by a star. */
  static getGeneralStarKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|star`;
  }

  /** Dot of a place whose general has earned a new head frame. */
  static getGeneralStyleKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|style`;
  }

  /** Dot of a place for which a better general has come. */
  static getGeneralChangeKey(fightType: number): string {
    return `${RedDotConfig.GENERAL_TEAM}|${fightType}|change`;
  }

  /** Lights the dots of generals whose next star these items pay for; no items: looks at all generals. */
  static itemUpdate(itemIds: number[]): void {
    GeneralPto.bagRedUpdate(itemIds);
    GeneralPto.teamRedUpdate(itemIds);
  }

  /** The same for the roster alone. */
  static bagRedUpdate(itemIds: number[]): void {
    for (const general of GeneralPto._generalInfos ?? []) {
      const row = GeneralPto.getGenTable(general.gTmpId);
      if (row && concerns(itemIds, general))
        lightIfOpen(GeneralPto.getGeneralBagKey(row.home, general.gid), canRaise(general));
    }
  }

  /** The same for the team alone. */
  static teamRedUpdate(itemIds: number[]): void {
    GeneralPto._teamGenerals.forEach((slot, i) => {
      const general = GeneralPto.getGeneralInfoById(slot.gid);
      if (concerns(itemIds, slot))
        lightIfOpen(GeneralPto.getGeneralStarKey(i + 1), !!general && canRaise(general));
    });
  }

  /** Says whether this newcomer is of a higher quality than the general in its place. */
  static updateChangeRed({ gTmpId }: GeneralRecord): void {
    const row = GeneralPto.getGenTable(gTmpId);
    if (!row) return;
    const slot = GeneralPto._teamGenerals[row.fightType - 1];
    const quality = slot?.gid ? (GeneralPto.getGenTable(slot.gTmpId)?.quality ?? 0) : 0;
    lightIfOpen(GeneralPto.getGeneralChangeKey(row.fightType), row.quality > quality);
  }
}
