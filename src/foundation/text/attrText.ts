import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { getNumberSimplify } from "./NumberText";

const rowOf = (key: string) =>
  tableRow<{ name: string; descTag?: number[] }>(TableConfig.INFO_BUFF_DESC, key);

/** The name of an attribute: 暴击. */
export const attrName = (key: string) => rowOf(key)?.name ?? "";

/** An attribute's value behind a sign: "+12.5%" for one that counts in hundredths of a percent, else "+1.2万". */
export function attrValueText(key: string, value: number, sign = "+"): string {
  return sign + (rowOf(key)?.descTag?.[0] ? `${value / 100}%` : getNumberSimplify(value));
}
