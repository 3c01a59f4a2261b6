import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { insertAndLight } from "@/foundation/service/light";
import { ServerList } from "@/foundation/service/ServerList";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralProperty } from "../protocol";
import { AtlasType } from "./AtlasType";
import { type CardHonorInfo, type CardHorse, type CardStar, calls } from "./protocol";
import { type StageRow, type Stages, stagesAt } from "./stages";

export { AtlasType } from "./AtlasType";

/** Row of `info_card_misc`: the honour that a thing brings, by its quality; for seals by the step. */
export type CardMiscRow = Record<
  "gQua2Honor" | "bw2Honor" | "horse2Honor" | "jiangyin2Honor",
  Record<string, number>
>;

const STAGE_TABLES = {
  [AtlasType.GENERAL]: TableConfig.INFO_CARD_GENERAL,
  [AtlasType.TREASURE]: TableConfig.INFO_CARD_TREASURE,
  [AtlasType.SEAL]: TableConfig.INFO_CARD_JIANGYIN,
  [AtlasType.HORSE]: TableConfig.INFO_CARD_HORSE,
};

/** The collection atlas: honour for what the player has collected, and the attributes that it gives. */
export class CardPto {
  /** The horses' cards; nothing before the server has told. */
  static cardHorse: CardHorse[] | undefined;
  /** The generals' cards by their templates. */
  static readonly genMap = new ServerList(({ gid }: CardStar) => gid);

  private static readonly honors = new Map<AtlasType, CardHonorInfo>();
  private static onProperty: ((force: number[], property: GeneralProperty) => void) | undefined;

  static {
    for (const event of [
      EventConfig.GENERAL_ADD_ALL,
      EventConfig.GENERAL_STAR_UP,
      EventConfig.USER_LOGIN_FINISH,
    ])
      EventManager.Instance.on(event, CardPto.cardRedUpdate, CardPto);
  }

  // ---- honour and its stages ---------------------------------------------------------------------------------------

  /** The progress of one kind, or nothing. */
  static getCardInfo(type: AtlasType): CardHonorInfo | undefined {
    return CardPto.honors.get(type);
  }

  /** What things are worth in honour. */
  static get cardMisc(): CardMiscRow | undefined {
    return tableRow(TableConfig.INFO_CARD_MISC, 1);
  }

  /** All stages of a kind. */
  static getStages(type: AtlasType): Stages {
    return wholeTable<StageRow>(STAGE_TABLES[type]);
  }

  /** The stage of a kind that needs exactly this much honour. */
  static getCardTabel(type: AtlasType, honor: number | string): StageRow | undefined {
    return CardPto.getStages(type)[honor];
  }

  /** The stage of the generals' atlas that needs exactly this much honour. */
  static getGenCard = (honor: number | string) => CardPto.getCardTabel(AtlasType.GENERAL, honor);
  /** The stage of the treasures' atlas that needs exactly this much honour. */
  static getTreasureCard = (honor: number | string) => CardPto.getCardTabel(AtlasType.TREASURE, honor);
  /** The stage of the seals' atlas that needs exactly this much honour. */
  static getSealCard = (honor: number | string) => CardPto.getCardTabel(AtlasType.SEAL, honor);
  /** The stage of the horses' atlas that needs exactly this much honour. */
  static getHorseCard = (honor: number | string) => CardPto.getCardTabel(AtlasType.HORSE, honor);

  /** How many stages of a kind are active. */
  static getLevel(type: AtlasType): number {
    return stagesAt(CardPto.getStages(type), CardPto.honors.get(type)?.lastAttrHonor ?? 0);
  }

  /** Whether honour has reached a stage whose attributes are not active. */
  static canActivate(type: AtlasType): boolean {
    return (
      stagesAt(CardPto.getStages(type), CardPto.honors.get(type)?.curHonor ?? 0) > CardPto.getLevel(type)
    );
  }

  /** Lights the dot while a stage can be activated; only generals have one. */
  static redUpdate(type: AtlasType): void {
    if (type === AtlasType.GENERAL) insertAndLight(RedDotConfig.ATLAS_TAG_0_UP, CardPto.canActivate(type));
  }

  /** Activates all stages that are reached. */
  @c2s(calls) static rpc_server_card_active_attr: Send<typeof calls.rpc_server_card_active_attr>;

  @s2c(calls) static rpc_client_card_honor_info(honors: CardHonorInfo[]): void {
    for (const honor of honors) {
      CardPto.honors.set(honor.type, honor);
      CardPto.redUpdate(honor.type);
    }
  }

  @s2c(calls) static rpc_client_card_honor_update(honor: CardHonorInfo): void {
    CardPto.rpc_client_card_honor_info([honor]);
    EventManager.Instance.emit(EventConfig.CARD_UPDATE, honor.type);
  }

  @s2c(calls) static rpc_client_card_active_attr(type: number, result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.ATLAS_UP_UPDATE, type);
  }

  // ---- cards -------------------------------------------------------------------------------------------------------

  /** The star on a general's card; −1 without a card. */
  static getStar(gTmpId: number): number {
    return CardPto.genMap.get(gTmpId)?.star ?? -1;
  }

  /** Whether the player's general is ahead of its card. */
  static canRecord(gTmpId: number): boolean {
    return (GeneralPto.getGeneralInfoByTmpId(gTmpId)?.star ?? -1) > CardPto.getStar(gTmpId);
  }

  /** Lights the dot while some card can be recorded. */
  static cardRedUpdate(): void {
    insertAndLight(RedDotConfig.ATLAS_TAG_0_CRAD, GeneralTables.atlasGenerals.some(CardPto.canRecord));
  }

  /** Asks what a thing of the atlas is like at its best; the callback hears all answers until the next one is given. */
  static getMaxInfo(
    type: AtlasType,
    tmpId: number,
    callback: (force: number[], property: GeneralProperty) => void,
  ): void {
    CardPto.onProperty = callback;
    CardPto.rpc_server_card_property(type, tmpId);
  }

  /** Records a general's card at the star that it has now. */
  @c2s(calls) static rpc_server_card_general_update: Send<typeof calls.rpc_server_card_general_update>;
  @c2s(calls) static rpc_server_card_property: Send<typeof calls.rpc_server_card_property>;

  @s2c(calls) static rpc_client_card_general_rec(cards: CardStar[]): void {
    CardPto.genMap.take(cards);
    CardPto.cardRedUpdate();
    EventManager.Instance.emit(EventConfig.ATLAS_NUM_UPDATE);
  }

  @s2c(calls) static rpc_client_card_general_update(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.CARD_ACT);
  }

  @s2c(calls) static rpc_client_card_horse_list(cards: CardHorse[]): void {
    CardPto.cardHorse = cards;
  }

  @s2c(calls) static rpc_client_card_horse_update(card: CardHorse): void {
    CardPto.cardHorse ??= [];
    const place = CardPto.cardHorse.findIndex(({ hsTmpId }) => hsTmpId === card.hsTmpId);
    CardPto.cardHorse[place < 0 ? CardPto.cardHorse.length : place] = card;
    EventManager.Instance.emit(EventConfig.HORSE_CARD_UPDATE, card.hsTmpId);
  }

  @s2c(calls) static rpc_client_card_property(
    _type: number,
    _tmpId: number,
    force: number[],
    property: GeneralProperty,
  ): void {
    CardPto.onProperty?.(force, property);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CARD_UPDATE]: [type: number];
    [EventConfig.ATLAS_UP_UPDATE]: [type: number];
    [EventConfig.HORSE_CARD_UPDATE]: [tmpId: number];
  }
}
