import { StringUtils } from "@/foundation/text/StringUtils";

/** A text in double quotes with a comma behind it. */
const PATTERN = /"([^"].+?)",/s;

/** The words of a notice that the server writes as a list: a text in quotes, then what fills its placeholders. */
export function noticeText(notice: string): string {
  const list = notice.slice(1, -1);
  const found = PATTERN.exec(list);
  if (!found) return list.slice(1, -1);
  const [whole, pattern] = found;
  return StringUtils.format(pattern, ...list.replace(whole, () => "").split(","));
}
