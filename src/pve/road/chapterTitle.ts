import { numberToChinese } from "@/foundation/text/NumberText";
import { PvePto } from "./PvePto";

/** 第三章 - 长安 */
export const chapterTitle = (chapter: number) =>
  `第${numberToChinese(chapter)}章 - ${PvePto.getChapterTable(chapter)?.name ?? ""}`;
