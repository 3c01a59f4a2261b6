/*
 * Shows one tactic with its attributes, its skill text and the price of its next level, and sends
 * the upgrade when the button is pressed. `initView` stores the id and draws; `ZHANFA_LIST` and
 * `ZHANFA_UPDATE` draw again, so a new level appears through the event and not through `raise`.
 * `show` also leaves the price in `_need`, which `raise` checks against the stock before it asks
 * the server.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { attrName, attrValueText } from "@/foundation/text/attrText";
import { getFloorValue } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { followDot, hear, openView, playEffect, writeName } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { Growth } from "@/foundation/widget/Growth";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ItemPto } from "@/home/items/ItemPto";
import { whenDone } from "@/startup/rpc/whenDone";
import { skillGradeOf, skillText, tacticAttrs } from "./rules";
import { ZhanfaPto } from "./ZhanfaPto";

/** One tactic: what it gives, what its next level adds, and the button that pays for it. */
export class WarDescView extends Popup {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(SpriteExtends) private fightImg!: SpriteExtends;
  @BindView(Label) private nName!: Label;
  @BindView() private attNode!: Node;
  @BindView(RichText) private skillDesc!: RichText;
  @BindView(PriceLabel) private buy!: PriceLabel;
  @BindView(Button) private btnUp!: Button;
  @BindView(Label) private lblUp!: Label;
  @BindView() private upRed!: Node;
  @BindView(Button) private btnSkill!: Button;
  @BindView() private max!: Node;
  @BindView() private actNode!: Node;

  private zfid = 0;
  /** Fragments that the next level costs. */
  private _need = 0;

  override onEnable() {
    hear(this, this.show, EventConfig.ZHANFA_LIST, EventConfig.ZHANFA_UPDATE);
  }

  override initView(entry: ViewInfo, zfid: number) {
    super.initView(entry, zfid);
    followDot(this, ZhanfaPto.getZhanfaKey(zfid), this.upRed);
    this.zfid = zfid;
    this.show();
  }

  override onClickHandler(button: Button) {
    if (button === this.btnSkill) openView(ViewConfig.WAR_SKILL, this.zfid);
    if (button === this.btnUp) this.raise();
  }

  private show() {
    const { zfid } = this;
    const row = ZhanfaPto.getZhanfaTable(zfid);
    if (!row) return;
    const lv = ZhanfaPto.getLv(zfid);
    this.icon.loadSpriteFrame(row.icon, UrlConfig.ZHANFA_ATLAS);
    this.fightImg.loadSpriteFrame(`icon_zhanfa_sign0${row.fightType}`, UrlConfig.ZHANFA_ATLAS);
    writeName(this.nName, `${row.name}Lv.${lv}`, row.quality);
    tacticAttrs(zfid).forEach(({ key, value, gain }, i) => {
      // A gain of zero or less passes undefined, so the line gets no next value. With value 100
      // and gain 20, it gets 100 and 120.
      const next = gain > 0 ? attrValueText(key, value + gain, "") : undefined;
      // Attributes fill the cells by position, and one without a cell is skipped.
      this.attNode.children[i]
        ?.getComponent(Growth)
        ?.show(attrValueText(key, value, ""), next, attrName(key));
    });
    // The text is written at grade 0 too; the colour tells whether the skill has a grade.
    this.skillDesc.color = skillGradeOf(zfid) ? "#5e5550" : "#484848";
    this.skillDesc.text = skillText(zfid);
    // `max` is set first because the next line reads it back: at the top grade the button and the
    // price go, and this node shows instead.
    this.max.active = lv >= row.maxGrade;
    this.btnUp.node.active = this.buy.node.active = !this.max.active;
    // Reckoned twice: here and in standin/server/equipment/tactics.ts.
    this._need = getFloorValue(lv, row.upGradeInfo)?.cost ?? 0;
    this.buy.show(row.fragItemId, this._need);
    // Level 0 means not yet active, so the first payment activates and the later ones upgrade.
    this.lblUp.text = lv ? "升级" : "激活";
  }

  private raise() {
    const row = ZhanfaPto.getZhanfaTable(this.zfid);
    // Checks the amount that `show` last displayed, so `show` must have run for this tactic.
    if (!row || !ItemPto.checkItemEnough(row.fragItemId, this._need)) return;
    // Effect and sound wait until the request is done instead of starting at the press.
    whenDone(this, ZhanfaPto.rpc_server_zhanfa_upgrade(this.zfid), () => {
      playEffect("tx_ui_zf_shengji", this.actNode);
      AudioManager.ins.playSound(AudioConfig.BTN_EQUIP);
    });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WAR_DESC: WarDescView;
  }
}
