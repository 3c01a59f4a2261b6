import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getTroopsFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { FighterFace } from "../view/FighterFace";
import type { DropRow } from "./DeployBarModel";

/** How far a deployed general's head rises, to make room for his bars. */
const RISE = 18;

/** A general, or the soldiers of one kind, in the deploy bar. */
export class BattleUiDropItem extends BaseComponent {
  @BindView() private content!: Node;
  @BindView(FighterFace) private face!: FighterFace;
  @BindView() private imgSelect!: Node;
  @BindView(Label) private leftCount!: Label;
  @BindView(SpriteExtends) private typeImg!: SpriteExtends;
  @BindView(ProgressBar) private barHp!: ProgressBar;
  @BindView(ProgressBar) private barEnergy!: ProgressBar;
  @BindView(ClipAnimation) private performEff!: ClipAnimation;

  private totalNum = 0;
  private isSoldier = false;

  /** Shows a row as it is before the fight. */
  setItemData({ record, key, left }: DropRow): void {
    this.isSoldier = "sid" in record;
    this.totalNum = left;
    if ("sid" in record) this.face.showSoldier(record.sid);
    else this.face.showGeneral(record.gid, record.quality);
    this.typeImg.loadSpriteFrame(this.isSoldier ? "" : getTroopsFightByType(key), UrlConfig.COMMON_ATLAS);
    this.face.isGone = false;
    this.leftCount.node.active = this.isSoldier;
    this.performEff.node.active = false;
    stopTweens(this.content);
    this.content.y = 0;
    this.barHp.progress = 1;
    this.barEnergy.progress = 0;
    this.barHp.node.active = this.barEnergy.node.active = false;
    this.setItemLeft(left);
  }

  /** So many have not been deployed. */
  setItemLeft(left: number): void {
    if (this.isSoldier) {
      this.leftCount.text = `${left}/${this.totalNum}`;
      this.face.isGone = left <= 0;
    } else if (left <= 0 && !this.barHp.node.active) this.onDropGeneral();
  }

  /** Marks the chosen row. */
  selectChange(isChosen: boolean): void {
    this.imgSelect.active = isChosen;
  }

  /** The general's life. */
  onHpUpdate(hp: number, max: number): void {
    this.barHp.progress = hp / max;
  }

  /** The general's energy. */
  onEnergyUpdate(energy: number, max: number): void {
    this.barEnergy.progress = energy / max;
  }

  /** The general has fallen. */
  onGeneralDie(): void {
    this.face.isGone = true;
    this.barHp.progress = this.barEnergy.progress = 0;
  }

  /** The general casts his skill. */
  onGeneralPerformSkill(): void {
    const flash = this.performEff;
    flash.node.active = true;
    flash.play(() => {
      flash.node.active = false;
    });
  }

  private onDropGeneral() {
    tween(this.content).to(0.16, { y: RISE }, ease.cubicOut).start();
    this.barHp.node.active = this.barEnergy.node.active = true;
  }
}
