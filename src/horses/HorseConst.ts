/** Kinds of places on patrol. */
export enum HookType {
  Normal = 1,
  MonthCard = 2,
}

/** Ways to bring other horses to the catch ground. */
export enum RefreshKind {
  Premium = 0,
  Normal = 1,
}

/** The result of a request that the server has done. */
export const DONE = 1;
/** `listUpdate` of a push that brings the horses on offer. */
export const NEW_LIST = 2;
/** The advertisement that pays for a normal refresh. */
export const REFRESH_AD = 8;
/** The reason with which a tamed horse arrives. */
export const TAMED = "horse.accquire";
