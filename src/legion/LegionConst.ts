/** What a member is in a legion. */
export enum Legion_Position {
  Leader = 1,
  Deputy = 2,
  Member = 3,
}

/** What is done in a legion, both in requests and in notices. */
export enum Legion_Op {
  Agree = 1,
  Reject = 2,
  Promotion = 3,
  Demoted = 4,
  Transfer = 5,
  KickOut = 6,
  Leave = 7,
  Chat = 8,
  Sign = 9,
  Visit = 10,
  /** Takes over from a leader who stays away. */
  Seize = 11,
  Edit = 12,
  Apply = 13,
  /** An applicant has joined another legion. */
  JoinAnother = 14,
  AddExp = 100,
}

/** What has become of a reward of the legion's contests. */
export enum RewardState {
  None = 0,
  Ready = 1,
  Claimed = 2,
}

/** The `offlineTime` of a member who is in the game. */
export const ONLINE = -1;

/** Whether this position is the leader's or the deputy's. */
export const isOfficer = (pos?: number) => pos === Legion_Position.Leader || pos === Legion_Position.Deputy;
