import { StringUtils } from "@/foundation/text/StringUtils";

/** A text in double quotes with a comma behind it. */
const PATTERN = /"([^"].+?)",/s;

/**
 * The words of a notice that the server writes as a list: a text in quotes, then what fills its placeholders, with quotes or
 * without. Plain words are shown as they came.
 */
export function noticeText(notice: string): string {
  if (!notice.startsWith("[") || !notice.endsWith("]")) return notice;
  const json = readJson(notice);
  if (json) return StringUtils.format(...json);
  const list = notice.slice(1, -1);
  const found = PATTERN.exec(list);
  if (!found) return /^".*"$/s.test(list) ? list.slice(1, -1) : notice;
  const [whole, pattern] = found;
  return StringUtils.format(pattern, ...list.replace(whole, () => "").split(","));
}

/** The text of a JSON list and what fills its placeholders: texts and numbers. */
function readJson(list: string): [string, ...(string | number)[]] | undefined {
  try {
    const values = JSON.parse(list);
    const isPlain = (value: unknown) => typeof value === "string" || typeof value === "number";
    return typeof values[0] === "string" && values.every(isPlain) ? values : undefined;
  } catch {
    return undefined;
  }
}
