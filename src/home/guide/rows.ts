import type { ActionFinishCond, GuideActionType } from "./GuideConfig";

/** Row of `info_guide`: what a step asks for, and where. All names are those of nodes. */
export interface GuideRow {
  action: GuideActionType;
  /** Path to the view, from the topmost one on; a path of one name takes whatever view is on top. */
  actionView: string;
  /** Path from there to the node that holds the button. */
  focusNode?: string;
  /** The child of that node which holds it, counted from 1. */
  listIndex?: number;
  /** Finds that child by what its row says of itself, like `{ _info: { btnName: "点将" } }`. */
  listIndexByInfo?: { _info?: { lock?: string } };
  /** Finds that child by a function of `GuideDynamicNodeUtil`. */
  funName?: string;
  /** The button; "a/b" is the first of them that can be seen. */
  btnName?: string;
  finishCond?: ActionFinishCond;
  /** The view whose opening ends the step. */
  finishParams?: { viewName?: string };
  /** Name of the check that tells whether the step is done already. */
  stepCheckFun?: string;
  /**
   * Name of what the press does, where its only sign is a view: after an outage that may never come. Without a
   * `finishCond` the finger comes back until it is done.
   */
  deed?: string;
  /** Name of what the press may have to wait for: then the player is told so, and no finger comes. */
  obstacle?: string;
  /** Moves finger and hole away from the button's middle. */
  fingerOffset?: [x: number, y: number];
  /** Turns the finger, in degrees. */
  rotation?: number;
  /** 2: the finger taps twice. */
  animation?: number;
}

/** Row of `info_dialog_guide`: who says what. */
export interface DialogRow {
  avatar: string;
  desc: string;
}

/** Row of `info_sys_guide`: a step of the chain that introduces a feature. */
export interface ChainRow {
  /** The chain. */
  guide: number;
  /** Number in the chain; some are left out. */
  step: number;
  /** 1: `stepId` is a row of `info_guide`; 2: of `info_dialog_guide`. */
  type: number;
  stepId: number;
  /** 1: who has come so far has finished the chain. */
  finish?: number;
  /** The chain that follows. */
  nextGuide?: number;
  /** Unlock id of another feature whose screen the chain leads through; it waits until that one is open too. */
  door?: string;
  /** 1: leads back to where the chain goes on, for those who come from the login. */
  reLoginFlag?: number;
  /** Name of the check that runs when the button has been pressed. */
  clickCheck?: string;
  /** Steps before this one that are repeated when the chain goes on here after a login. */
  reLoginSteps?: number[];
  /** 1: left out when the chain goes on after a login. */
  normalFlagFlag?: number;
}
