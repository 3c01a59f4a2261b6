/** Whom an addition serves: all generals, or those of one fight type. */
export enum AdditionType {
  All,
  Sheild,
  Sword,
  Bow,
  Fan,
}

export const AdditionTypeName: Record<AdditionType, string> = {
  [AdditionType.All]: " 通用",
  [AdditionType.Sheild]: " 盾类",
  [AdditionType.Sword]: " 剑类",
  [AdditionType.Bow]: " 弓类",
  [AdditionType.Fan]: " 扇类",
};

export enum LayerType {
  NOREMAL = 1,
  /** The last layer of a chapter. */
  BOSS = 2,
}

/** What the pavilion's main button does. */
export enum FightBtnStatus {
  Fight = 1,
  FastFight = 2,
  SelProp = 3,
  PassAll = 4,
}

export const FightBtnStatusLabel: Record<FightBtnStatus, string> = {
  [FightBtnStatus.Fight]: "挑战",
  [FightBtnStatus.FastFight]: "快速挑战",
  [FightBtnStatus.SelProp]: "选择加成",
  [FightBtnStatus.PassAll]: "已通关",
};

/** Slots for additions. */
export const MAX_PROP_COUNT = 8;

/** Seconds for which the last chosen addition is shown before the choice closes. */
export const SEL_WAITTING_TIME = 2;
