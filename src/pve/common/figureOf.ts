import { UrlConfig } from "@/foundation/text/UrlConfig";
import { GeneralTables } from "@/generals/GeneralTables";

/** The picture of a general from head to foot; none for one who is not known. */
export function figureOf(generalId: number): string {
  const card = GeneralTables.getGenResTable(generalId)?.card;
  return card ? `${UrlConfig.GENERAL_BIG_IMG}/${card}` : "";
}
