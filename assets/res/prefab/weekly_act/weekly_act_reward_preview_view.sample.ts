/*
 * Sample data for the reward preview. The weights add up to 10000, so 2100 stands for 21 percent.
 */
import { UrlConfig } from "@/foundation/text/UrlConfig";

export default {
  weightList: [
    [2100, { 108003: 3 }],
    [2200, { 106001: 5 }],
    [100, { 104001: 1 }],
    [100, { 103005: 1 }],
    [1000, { 103001: 5 }],
    [4500, { 104000: 5 }],
  ],
  title: "font_weekly_04",
  titleAtlas: UrlConfig.ACT_HORSE_ATLAS,
  str: "打造",
};
