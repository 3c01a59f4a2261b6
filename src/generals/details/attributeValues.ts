import { getNumberSimplify } from "@/foundation/text/NumberText";
import type { GeneralProperty } from "../protocol";
import type { AttributeRow } from "../rows";

/** The group of the base attributes; all others are in hundredths of a percent. */
const BASE = 1;

/** Attribute → value. */
export type AttributeValues = Partial<Record<string, number>>;

/** Reads a record of attributes; a broken one has none. */
export function valuesOf({ extra }: GeneralProperty): AttributeValues {
  try {
    return JSON.parse(extra) ?? {};
  } catch {
    console.error(`attributes that are no JSON: ${extra}`);
    return {};
  }
}

/** An attribute as the player reads it: 1.5, 12.34万 or 12.5%. */
export function valueText(
  { type, serverName }: Pick<AttributeRow, "type" | "serverName">,
  values: AttributeValues,
): string {
  const value = values[serverName] ?? 0;
  if (type !== BASE) return `${value / 100}%`;
  // Counted in hundredths, so that 115 is 1.15 and not a hair below it.
  const hundredths = serverName === "atkSpeed" ? value : value * 100;
  return hundredths > 100_000 * 100
    ? getNumberSimplify(hundredths / 100)
    : String(Math.floor(hundredths + 1e-6) / 100);
}
