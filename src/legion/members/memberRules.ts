import { DAY, HOUR } from "@/foundation/text/DurationText";
import { getInt64 } from "@/foundation/text/NumberText";
import { isOfficer, Legion_Op, Legion_Position, ONLINE } from "../LegionConst";
import type { LegionMember } from "../protocol";
import { positionRow } from "../rows";

/** A member as the list shows one. */
export interface MemberEntry {
  /** The position, by which the list is sorted first. */
  sort: number;
  /** Whether the member waits for help. */
  helpTag: boolean;
  info: LegionMember;
}

/** A line of the member menu. */
export interface OperationEntry {
  id: Legion_Op;
  /** The position that it gives, and the one that it takes away. */
  pos?: Legion_Position;
  originPos?: Legion_Position;
}

const { Leader, Deputy, Member } = Legion_Position;
/** Seconds in the units of an absence, the largest first. */
const UNITS: [seconds: number, words: string][] = [
  [30 * DAY, "个月以上"],
  [DAY, "天"],
  [HOUR, "小时"],
  [60, "分钟"],
];

/** Members by position; among equals first those who wait for help, then those in the game, then the stronger. */
export function sortMembers(members: LegionMember[], needsHelp: (uid: number) => boolean): MemberEntry[] {
  const isOnline = ({ info }: MemberEntry) => Number(info.offlineTime === ONLINE);
  return members
    .map((info) => ({ sort: info.position, helpTag: needsHelp(info.uid), info }))
    .sort(
      (a, b) =>
        a.sort - b.sort ||
        Number(b.helpTag) - Number(a.helpTag) ||
        isOnline(b) - isOnline(a) ||
        getInt64(b.info.force) - getInt64(a.info.force),
    );
}

/** So many seconds of absence, in the largest unit alone. */
export function absenceText(seconds: number): string {
  const unit = UNITS.find(([length]) => seconds >= length);
  return unit ? `${Math.floor(seconds / unit[0])}${unit[1]}` : "1分钟";
}

/** What a member in the position `own` is offered for another one. */
export function operationsFor(
  own: number,
  { position }: LegionMember,
  members: LegionMember[],
): OperationEntry[] {
  const privilegeOf = (of: number) => positionRow(of)?.privilege ?? 0;
  const deputies = members.filter((member) => member.position === Deputy).length;
  const leads = own === Leader;
  const offers: [isOffered: boolean, entry: OperationEntry][] = [
    [true, { id: Legion_Op.Visit }],
    [leads && position === Deputy, { id: Legion_Op.Demoted, pos: Member, originPos: Deputy }],
    [
      leads && position === Member && deputies < (positionRow(Deputy)?.cnt ?? 0),
      { id: Legion_Op.Promotion, pos: Deputy },
    ],
    [leads, { id: Legion_Op.Transfer }],
    [isOfficer(own) && privilegeOf(position) <= privilegeOf(own), { id: Legion_Op.KickOut }],
    [!leads && position === Leader, { id: Legion_Op.Seize }],
  ];
  return offers.filter(([isOffered]) => isOffered).map(([, entry]) => entry);
}
