import { RankMatchItem } from "../rank/RankMatchItem";

/** A row of the ladder's own dialog. */
export class PvpMatchRankItem extends RankMatchItem {}
