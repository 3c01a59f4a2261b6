import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { ItemInfo } from "@/home/items/protocol";
import { BattleType } from "../BattleType";
import type { FightResultRecord } from "../protocol";
import { BattleOverViewItem } from "./BattleOverViewItem";
import { signed, splitRewards } from "./resultRules";

/** Room on the scroll above and below its lines, and its least height. */
const ABOVE = 96;
const BELOW = 40;
const LEAST = 280;
/** Rewards that fit side by side at their full size. */
const FULL_SIZE_REWARDS = 5;
/** The flags of a siege's stars, in the order of the shields: half of the base, its camp, all of it. */
const SHIELD_FLAGS = [2, 0, 1];

/** What the results of fought and skipped fights share: the headline, the rewards, and a scroll as long as its lines. */
export class ResultScroll extends BaseComponent {
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView() private nodeSheild!: Node;
  @BindView() private lines!: Node;
  @BindView() private nodeResTips!: Node;
  @BindView(SpriteExtends) private iconZhangong!: SpriteExtends;
  @BindView(Label) private lblZhangong!: Label;
  @BindView() private lblTip!: Node;
  @BindView(CellRack) private listResource!: CellRack;

  /** Victory or defeat, with so many stars if given; a siege has its shields instead. */
  showHeadline({ battleType, starInfoList }: FightResultRecord, isWon: boolean, stars?: number): void {
    const isSiege = battleType === BattleType.PvPSiege;
    this.bg.setCrest(isWon ? "win" : "defeat");
    this.bg.setTitleImg(isSiege ? "攻城战报" : isWon ? "战斗胜利" : "战斗失败");
    this.bg.setStars(isWon && !isSiege ? stars : undefined);
    this.nodeSheild.active = isSiege && isWon;
    let wait = 0.5;
    SHIELD_FLAGS.forEach((flag, step) => {
      const shield = this.nodeSheild.seek(`sheild${step + 1}`);
      if (!shield) return;
      stopTweens(shield);
      shield.active = false;
      if (!this.nodeSheild.active || !starInfoList[flag]) return;
      const appear = () => Object.assign(shield, { active: true, scale: 1 });
      tween(shield)
        .delay(wait)
        .call(appear)
        .to(0.3, { scale: 2 }, ease.cubicOut)
        .to(0.2, { scale: 1 }, ease.quadIn)
        .start();
      wait += 0.6;
    });
  }

  /** The music of the outcome, once. */
  playMusic(isWon: boolean): void {
    AudioManager.ins.playMusic(isWon ? AudioConfig.BATTLE_VICTORY : AudioConfig.BATTLE_FAIL, false);
  }

  /** War merit or the trial's item on a line, the other rewards in cells below it. */
  showRewards(items: ItemInfo[]): void {
    const { merit, others } = splitRewards(items);
    this.nodeResTips.active = items.length > 0;
    this.lblTip.active = !merit;
    this.iconZhangong.src = merit ? UrlConfig.getItemIconById(merit.id) : "";
    this.lblZhangong.text = merit ? signed(merit.amount) : "";
    this.lblZhangong.color = merit && merit.amount > 0 ? "#8DFB51" : "#FC4F3D";
    this.listResource.node.active = others.length > 0;
    this.listResource.node.scale = Math.min(1, FULL_SIZE_REWARDS / others.length);
    this.listResource.show(others, (cell, { id, amount }) =>
      cell.getComponent(BattleOverViewItem)?.updateData(id, amount),
    );
  }

  /** Lays the lines that show below each other, fits the scroll to them, and answers its height. */
  fit(): number {
    const shown = this.lines.children.filter(({ active }) => active);
    const filled = shown.reduce((sum, { height }) => sum + height, 0);
    const height = Math.max(LEAST, ABOVE + filled + BELOW);
    let top = (filled - ABOVE + BELOW) / 2;
    for (const line of shown) {
      line.y = top - line.height / 2;
      top -= line.height;
    }
    this.bg.node.height = height;
    this.nodeSheild.y = height / 2;
    return height;
  }
}
