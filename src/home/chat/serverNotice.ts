import { StringUtils } from "@/foundation/text/StringUtils";

/** A text in double quotes with a comma behind it. */
const PATTERN = /"([^"].+?)",/s;

/**
 * The words of a notice that the server writes as a list: a text in quotes, then what fills its placeholders, with quotes or
 * without. Plain words are shown as they came.
 */
export function noticeText(notice: string): string {
  if (!notice.startsWith("[") || !notice.endsWith("]")) return notice;
  const texts = readTexts(notice);
  if (texts) return StringUtils.format(...texts);
  const list = notice.slice(1, -1);
  const found = PATTERN.exec(list);
  if (!found) return list.slice(1, -1);
  const [whole, pattern] = found;
  return StringUtils.format(pattern, ...list.replace(whole, () => "").split(","));
}

/** The texts of a JSON list that holds nothing else. */
function readTexts(list: string): [string, ...string[]] | undefined {
  try {
    const values = JSON.parse(list);
    return values.length && values.every((value: unknown) => typeof value === "string") ? values : undefined;
  } catch {
    return undefined;
  }
}
