/*
 * Builds the legion ranking by giving the shared boardPopup its view and a row that carries
 * LegionRankItem.
 */
import { prefab } from "@/engine/layout";
import { LegionRankItem } from "@/legion/camp/LegionRankItem";
import { LegionRankView } from "@/legion/camp/LegionRankView";
import { boardPopup, legionRankRow } from "./boards";

export default prefab(() =>
  boardPopup(LegionRankView, "legion_rank_view", "军团排行", legionRankRow(LegionRankItem)),
);
