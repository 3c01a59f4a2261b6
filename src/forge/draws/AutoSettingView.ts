import { Button } from "@/engine/components/Button";
import { Toggle } from "@/engine/components/Toggle";
import type { Node } from "@/engine/Node";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableIds } from "@/foundation/service/tables";
import { attrName } from "@/foundation/text/attrText";
import { getQualityColor, getQualityName } from "@/foundation/text/QualityArt";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { PageSelectView, type SelectOption } from "@/foundation/widget/list/PageSelectView";
import type { Switches, SwitchKey } from "./Switches";

/** What the player may choose, and what is stored. */
export interface Offer {
  qua: number;
  /** Pieces in one draw. */
  amount: number;
  switches: Switches;
  /** The attributes for the first wish of a fight type, and for the second. */
  wishes: [string[], string[]];
}

/** What opens the larger draws. */
export interface AmountLock {
  /** As `PageSelectView` knows it. */
  lockType: number;
  /** Pieces in one draw → the level that allows so many. */
  levels: Record<string, number>;
  reached(): number;
  /** Said to who has not reached this level. */
  refusal(needed: number): string;
}

/** The places of the selectors: quality, two wishes for each fight type, amount. */
const QUALITY = 0;
const WISHES = [1, 2, 3, 4, 5, 6, 7, 8];
const AMOUNT = 9;

/** Lets the player say what an automatic draw keeps, and start it. Nothing is stored before that. */
export abstract class AutoSettingView extends Popup {
  @BindView() private tog!: Node;
  @BindView(Button) private btnPage!: Button;
  @BindView(Button) private btnStart!: Button;
  @BindView(Toggle) private btnTickD!: Toggle;
  @BindView(Toggle) private btnTickJ!: Toggle;
  @BindView(Toggle) private btnTickG!: Toggle;
  @BindView(Toggle) private btnTickS!: Toggle;
  @BindView(Toggle) private btnForceTaick!: Toggle;
  @BindView(Toggle) private btnNumTick!: Toggle;

  private qua = 0;
  private amount = 0;
  private _idxInfos: string[] = [];

  protected abstract readonly lock: AmountLock;
  protected abstract offer(): Offer;
  /** Sends the choices; `extra` is the JSON text of the switches. */
  protected abstract send(qua: number, amount: number, extra: string): void;

  /** The single switches, in the order in which they are stored. */
  protected get singles(): [SwitchKey, Toggle][] {
    return [
      ["zl", this.btnForceTaick],
      ["dz", this.btnNumTick],
    ];
  }

  private get typeTicks() {
    return [this.btnTickD, this.btnTickJ, this.btnTickG, this.btnTickS];
  }

  private get selectors() {
    return this.tog.children.flatMap((child) => child.getComponent(PageSelectView) ?? []);
  }

  private get amounts() {
    return Object.keys(this.lock.levels).map(Number);
  }

  override onLoad() {
    super.onLoad();
    PageSelectView.locks[this.lock.lockType] = this.lock;
    for (const tick of [...this.typeTicks, ...this.singles.map(([, tick]) => tick)])
      tick.change.on(() => playClick());
    this.btnNumTick.change.on(() => this.onSeveral());
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    const { qua, amount, switches, wishes } = this.offer();
    this.qua = qua;
    this.amount = amount;
    this.btnStart.interactable = true;
    this.showQualities();
    this._idxInfos = WISHES.map((_, i) => switches.get("tapIdx")[i] ?? "");
    for (const i of WISHES.keys()) this.showWish(i, ["", ...wishes[i % 2]]);
    this.showAmounts();
    for (const [i, tick] of this.typeTicks.entries()) tick.checked = Boolean(switches.get("type")[i]);
    for (const [key, tick] of this.singles) tick.checked = switches.isOn(key);
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnPage) for (const selector of this.selectors) selector.setArrow(false);
    if (button === this.btnStart) this.begin();
  }

  private showQualities() {
    const qualities = tableIds(TableConfig.INFO_BOX_QUA);
    const options = qualities.map((one) => ({
      str: `${getQualityName(one)}色以上`,
      color: getQualityColor(one),
    }));
    this.fill(QUALITY, options, qualities.indexOf(this.qua), (chosen) => {
      this.qua = qualities[chosen];
    });
  }

  private showWish(i: number, keys: string[]) {
    const options = keys.map((key) => ({ str: key ? attrName(key) : "未选择" }));
    this.fill(WISHES[i], options, keys.indexOf(this._idxInfos[i]), (chosen) => {
      this._idxInfos[i] = keys[chosen];
    });
  }

  /** Shows which amounts are open by now. */
  protected showAmounts() {
    const { amounts } = this;
    const { lockType, levels } = this.lock;
    const options = amounts.map((amount) => {
      const lock = levels[amount];
      const isLocked = this.lock.reached() < lock;
      return {
        str: isLocked ? `${amount}(Lv.${lock})` : `${amount}`,
        color: isLocked ? "#fe4e37" : "#FFFFFF",
        lockType,
        lock,
      };
    });
    this.fill(AMOUNT, options, amounts.indexOf(this.amount), (chosen) => {
      this.amount = amounts[chosen];
    });
  }

  /** A stored choice that is not offered shows as the first. */
  private fill(place: number, options: SelectOption[], chosen: number, choose: (index: number) => void) {
    const selector = this.selectors[place];
    selector.setSelectHandler(this, choose, this.btnPage.node);
    selector.setInfos(options, Math.max(0, chosen));
  }

  private onSeveral() {
    const [least] = this.amounts;
    const needed = this.lock.levels[least];
    if (this.lock.reached() >= needed) {
      this.amount = Math.max(this.amount, least);
      return;
    }
    this.btnNumTick.checked = !this.btnNumTick.checked;
    showTips(this.lock.refusal(needed));
  }

  private begin() {
    this.btnStart.interactable = false;
    const extra = {
      type: this.typeTicks.map(({ checked }) => (checked ? "1" : "")),
      tapIdx: this._idxInfos,
      ...Object.fromEntries(this.singles.map(([key, { checked }]) => [key, checked ? ["1"] : []])),
    };
    this.closeView();
    this.send(this.qua, this.amount, JSON.stringify(extra));
  }
}
