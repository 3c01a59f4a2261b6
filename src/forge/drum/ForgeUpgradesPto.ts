import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { playClick, showTips } from "@/foundation/view/habits";
import { ItemPto } from "@/home/items/ItemPto";
import { Renewal } from "@/startup/ads/Renewal";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type MboxGradeInfo } from "../protocol";
import { BoxLevel } from "./BoxLevel";
import { type BoxLevelRow, type BoxRow, FORGE_AD } from "./rows";
import type { UpType } from "./UpType";

/** The forge's tables, and the way to its next level. */
export class ForgeUpgradesPto {
  static {
    firstRequests.register({ rank: 5, fun: () => ForgeUpgradesPto.rpc_server_mbox_grade() });
  }

  /** The shortening of the wait for the next level. */
  static readonly hurry = new Renewal(
    FORGE_AD,
    () => [RewardAdPto.rpc_server_ads_skip, ForgeUpgradesPto.rpc_server_mbox_upgrade_accelerate],
    () => ForgeUpgradesPto.rpc_server_mbox_grade(),
  );

  /** What holds at all levels. */
  static get boxOtherTabel(): BoxRow {
    return tableRow<BoxRow>(TableConfig.INFO_MAGIC_BOX_MISC, 1)!;
  }

  /** A quality's colour as red, green, blue and opacity from 0 to 1. */
  static getColorByType(quality: number): number[] {
    const digits = getQualityColor(quality).match(/\w\w/g) ?? [];
    return [0, 1, 2, 3].map((i) => Number.parseInt(digits[i] ?? "FF", 16) / 255);
  }

  /** The forge's level; nothing before the server has told. */
  static get boxGrade(): MboxGradeInfo | undefined {
    return BoxLevel.info;
  }

  /** What the next level waits for. */
  static get boxType(): UpType | undefined {
    return BoxLevel.upType;
  }

  /** A level's row of the design table. */
  static getBoxLvTabel(level: number): BoxLevelRow | undefined {
    return tableRow(TableConfig.INFO_BOX_LV, level);
  }

  /** Lights the dot while the player can pay for the next level, or for the time to it. */
  static updateBoxLvRed(): void {
    BoxLevel.updateRed();
  }

  /** Takes the level whose time is over. */
  static boxGradeUp(): void {
    ForgeUpgradesPto.rpc_server_mbox_grade();
  }

  /** Pays for the next level, whose time then begins to run. */
  static boxStageUp(): void {
    const price = BoxLevel.row?.costAmount ?? 0;
    if (ItemPto.checkItemEnough(ForgeUpgradesPto.boxOtherTabel.upstageCostItemId, price))
      ForgeUpgradesPto.rpc_server_mbox_upstage();
    else playClick();
  }

  /** Spends so many hourglasses on that time. */
  static boxTimeClear(count: number): boolean {
    return ForgeUpgradesPto.rpc_server_mbox_upgrade_accelerate(count);
  }

  @c2s(calls) static rpc_server_mbox_grade: Send<typeof calls.rpc_server_mbox_grade>;
  @c2s(calls)
  static rpc_server_mbox_upstage: Send<typeof calls.rpc_server_mbox_upstage>;
  @c2s(calls)
  static rpc_server_mbox_upgrade_accelerate: Send<typeof calls.rpc_server_mbox_upgrade_accelerate>;

  @s2c(calls) static rpc_client_mbox_grade(info: MboxGradeInfo): void {
    ForgeUpgradesPto.hurry.end();
    BoxLevel.set(info);
  }

  @s2c(calls) static rpc_client_mbox_upstage(isDone: number): void {
    if (!isDone) showTips("升阶失败");
  }

  @s2c(calls) static rpc_client_mbox_upgrade_accelerate(isDone: number): void {
    if (!isDone) showTips("加速失败");
  }
}
