export { GuideType } from "@/foundation/view/GuideType";

/** What a step asks of the player. */
export enum GuideActionType {
  ClickButton = 1,
  ShowDialog = 2,
}

/** What has to follow the press of a button before its step is done; without it the press is enough. */
export enum ActionFinishCond {
  ViewOpen = 1,
  ViewClose = 2,
  SubViewChange = 3,
}
