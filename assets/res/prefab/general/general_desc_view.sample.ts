/*
 * Sample data: a general at star 1, with attributes given as JSON text.
 */
import { GeneralInfoType } from "@/generals/GeneralInfoType";
import { guanYu } from "./samples";

export default {
  type: GeneralInfoType.WJ,
  gen: { ...guanYu, gid: "", gTmpId: 204010, star: 1 },
  arrt: { extra: JSON.stringify({ attack: 86_400, hp: 1_263_000, atkSpeed: 165 }) },
};
