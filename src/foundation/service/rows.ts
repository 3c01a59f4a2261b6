// Rows of the design tables that the foundation itself reads.

/** Row of `info_items`. */
export interface ItemRow {
  name: string;
  desc?: string;
  icon: string;
  smallIcon?: string;
  quality: number;
  category: number;
  /** Jumps to where the item is gained. */
  source?: number[];
  /** What an item that stands for a whole general or weapon shows. */
  extraData?: { star?: number; grade?: number; sbTmpId?: number };
}

/** Row of `info_quality_config`: a grade's name, colours and art. */
export interface QualityRow {
  name: string;
  color: string;
  bgColor?: string;
  starColor?: string;
  bg?: string;
  frame?: string;
  bigFrame?: string;
  bgItem?: string;
  frameItem?: string;
  bgTipsItem?: string;
  bgWeapon?: string;
  bgTreasure?: string;
  innerTreasure?: string;
  iconFrameTreasure?: string;
  headBgImg?: string;
  headTopImg?: string;
  talentBg?: string;
  mainHorseBg?: string;
  trasureRecruitName?: string;
  zhanfaBg?: string;
  heroBg?: string;
  atlasBg?: string;
  warBg?: string;
  countryBg?: string;
  taskBg?: string;
  militaryBg?: string;
  recruitBg?: string;
  guyHuntBg?: string;
}

/** Row of `info_lock_lv`: what a feature needs to open, and what happens then. */
export interface LockRow {
  /** Place in the order of announcement. */
  id: number;
  /** Player level. */
  unlockCondition?: number;
  /** Main mission. */
  unlockMission?: number;
  /** Days since the server opened. */
  unlockWorldDay?: number;
  /** Guide to start. */
  guide?: number;
  /** Jump to take. */
  showView?: number;
  preViewDesc?: string;
  preViewIcon?: string;
}

/** Row of `info_jump`: a way to a destination. */
export interface JumpRow {
  /** The jump's name in `JumpViewUtils`. */
  funName: string;
  /** Unlock id of the destination. */
  openId?: string;
  Icon?: string;
  desc?: string;
  /** 1 when the view that offered the jump stays open. */
  isStayView?: number;
}

/** Row of `info_jump_text`: a term of the game and its explanation. */
export interface TermRow {
  name: string;
  desc: string;
}

/** Row of `info_skill` or `info_buff_desc`, as far as texts go. */
export interface SkillRow {
  name: string;
  /** The description, with a "%s" for each number. */
  desc: string;
  /** One flag a number: set when it is in hundredths of a percent. */
  descTag?: (number | boolean)[];
}
