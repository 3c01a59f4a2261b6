import { StringUtils } from "@/foundation/text/StringUtils";
import { CloseReasonType } from "./protocol";

const CLOSING = [CloseReasonType.SERVER_CLOSE, CloseReasonType.SERVER_CLOSE_WITH_TIME];

/** What the player reads when the server has closed the connection for good. */
export function closeNotice(reason: CloseReasonType, desc: string): { title: string; text: string } {
  return {
    title: CLOSING.includes(reason) ? "系统提示" : "与服务器断开连接",
    text: `${words(desc)}(${reason})`,
  };
}

/** The server sends a format and its values as a JSON list; anything else is shown as it came. */
function words(desc: string): string {
  try {
    const [format, ...values] = JSON.parse(desc);
    return StringUtils.format(format, ...values);
  } catch {
    return desc;
  }
}
