import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { lordRow } from "@/home/lord/lordRank";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { PvePto } from "@/pve/road/PvePto";
import { MatchPto } from "../match/MatchPto";
import { isPlaceholder } from "../placeholders";
import { Rank_Type } from "../Rank_Type";

/** A row of any board, as far as rows and podium read it. */
export interface RankRow {
  rankOrder: number;
  name: string;
  uid?: number;
  avatar?: string;
  lordLv?: number;
  legionId?: string;
  icon?: string | number;
  /** The server of a player or a legion in the brawl. */
  host?: { name: string };
  score?: number;
  actVal?: number;
  layerId?: number;
  chapterId?: number;
  levelId?: number;
  force?: number[];
  totalDamage?: number[];
}

/** A stage of the chapter road: 3-12. */
function stageText({ levelId = 0 }: RankRow, between = "-") {
  const row = PvePto.getPassTable(levelId);
  return row ? `${row.cid}${between}${row.lid}` : "无";
}

/** A level of the trial: 选卒1-3. */
function trialText({ chapterId = 0, levelId }: RankRow) {
  const table = TableConfig.INFO_PVE_TRIAL_CHAPTER;
  const row = tableRow<{ name: string; cshow: number }>(table, chapterId);
  return row ? `${row.name}${row.cshow}-${levelId}` : "未通关";
}

const forceText = ({ force }: RankRow) => getNumberSimplify(force ?? 0);
const activityText = ({ actVal }: RankRow) => getNumberSimplify(actVal ?? 0);
const scoreText = ({ score }: RankRow) => String(score);

const VALUES: { [T in Rank_Type]?: (row: RankRow) => string } = {
  [Rank_Type.FORCE]: forceText,
  [Rank_Type.LEGION]: forceText,
  [Rank_Type.PVE]: (row) => stageText(row),
  [Rank_Type.PVE_ADVENTURE]: (row) => stageText(row, "~"),
  [Rank_Type.PVP]: scoreText,
  [Rank_Type.TRIAL]: trialText,
  [Rank_Type.TREA_HUNT]: activityText,
  [Rank_Type.WAR_SIMULATE]: activityText,
  [Rank_Type.MILLION_FORGE]: activityText,
  [Rank_Type.DEFENSE_PAVILION]: ({ layerId }) => DefenceWarPto.layerLabel(layerId ?? 0),
  [Rank_Type.MANEUVER]: ({ score }) => getNumberSimplify(score ?? 0),
  [Rank_Type.ALIEN_INVADE]: ({ totalDamage }) => getNumberSimplify(totalDamage ?? 0),
  [Rank_Type.LEGION_BRAWL_PERSON]: scoreText,
  [Rank_Type.LEGION_BRAWL_LEGION]: scoreText,
};

/** What a board ranks by, in words; the ladder of matched fights has nothing but its places. */
export function rankValue(row: RankRow, type: Rank_Type): string {
  return VALUES[type]?.(row) ?? "";
}

/** The player's own place on a board; far down the ladder of matched fights they are not told apart. */
export function placeText(place = 0, type?: Rank_Type): string {
  if (place < 1) return "未上榜";
  return type === Rank_Type.MATCH ? MatchPto.getShowRank(place) : String(place);
}

/** The title of a row's lord; "" for a row without one. */
export function lordTitle({ lordLv = 0 }: RankRow): string {
  return lordRow(lordLv)?.name ?? "";
}

/** Whose profile a touch on this row opens; "" for a placeholder or a legion. */
export function profileOf({ uid, name }: Pick<RankRow, "uid" | "name">): number | "" {
  return uid === undefined || isPlaceholder({ uid, name }) ? "" : uid;
}
