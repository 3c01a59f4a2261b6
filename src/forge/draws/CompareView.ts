import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { Toggle } from "@/engine/components/Toggle";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { stopTweens, tween } from "@/engine/tween";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { onInk, tintOf } from "@/foundation/kit/colors";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { closeViews } from "@/foundation/unlock/closeViews";
import { BaseView } from "@/foundation/view/BaseView";
import { hear, playClick, writeName } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { BasicPto } from "@/home/player/BasicPto";
import type { setType } from "@/home/player/setType";
import type { DrawCycle } from "./DrawCycle";
import type { Drawn } from "./Pile";

/** One of the two pieces that are compared. */
export interface Side {
  name: string;
  quality: number;
  force: number;
}

/** Ids of the piece that can be sold, and of the one that is worn in its place or "". */
interface Pair {
  loose: string;
  worn: string;
}

/** Height of the drawn piece above both sides, and above its own side alone. */
const HEAD_Y = { compared: 458, alone: 75 };
/** Each further piece lies so far right of the one before, so much smaller, and shows so many seconds later. */
const STACK = { step: 70, shrink: 0.92, delay: 0.15 };

/**
 * Sets a drawn piece against the one that is worn in its place: the player swaps them or sells the loose one. Further
 * pieces wait in a stack. It goes on listening while it makes room for a question.
 */
export abstract class CompareView<T extends Drawn> extends BaseView {
  @BindView() private box!: Node;
  @BindView() private rays!: Node;
  @BindView(Label) private nName!: Label;
  @BindView(CellRack) private list!: CellRack;

  @BindView() private selfNode!: Node;
  @BindView() private selfLight!: Node;
  @BindView(Label) private selfItemName!: Label;
  @BindView(Label) private myWarNum!: Label;
  @BindView() private selfBetter!: Node;

  @BindView() private light!: Node;
  @BindView(Label) private itemName!: Label;
  @BindView(Label) private warNum!: Label;
  @BindView(SpriteExtends) private upImg!: SpriteExtends;
  @BindView(Label) private lblDifference!: Label;
  @BindView() private better!: Node;
  @BindView() private new!: Node;

  @BindView(Button) private btnChange!: Button;
  @BindView(SpriteExtends) private changeImg!: SpriteExtends;
  @BindView(Button) private btnOut!: Button;
  @BindView(Button) private btnClose!: Button;
  @BindView(Button) private touchNode!: Button;
  @BindView(Toggle) private btnTick!: Toggle;

  /** What there is to decide on; the first is compared. */
  protected _infos: T[] = [];
  /** What is compared; a swap exchanges the two. */
  protected pair: Pair = { loose: "", worn: "" };
  /** Whether a swap was asked for since the compared piece came up. */
  protected _isChange = false;

  protected abstract readonly cycle: DrawCycle<T>;
  /** Asked before the stronger piece is sold. */
  protected abstract readonly question: string;
  /** The player's setting that sells after each swap, and whether it is on. */
  protected abstract readonly tickSetting: setType;
  protected abstract readonly isTicked: boolean;

  /** The id of what is worn in the place of a drawn piece; "" for nothing. */
  protected abstract rivalOf(drawn: T): string;
  protected abstract sideOf(id: string): Side;
  /** Fills the cell of the head or of a card. */
  protected abstract showLarge(holder: Node, id: string): void;
  /** Fills cell and attributes of the worn side, and of the loose one. */
  protected abstract showWorn(): void;
  protected abstract showLoose(): void;
  /** Asks the server; false when it cannot now. */
  protected abstract swap(drawn: T): boolean;

  /** By how much the loose piece is stronger than the worn one. */
  private get _forceNum() {
    const { loose, worn } = this.pair;
    return worn ? this.sideOf(loose).force - this.sideOf(worn).force : 0;
  }

  override onLoad() {
    super.onLoad();
    this.btnTick.change.on(({ checked }) => {
      playClick();
      BasicPto.setUp(this.tickSetting, String(checked));
    });
    hear(this, this.onSwapped, this.cycle.events.swap);
    hear(this, this.onSold, this.cycle.events.sale);
    // Whether a swap on its way has been made is not known any more.
    hear(this, this.finish, EventConfig.GAME_NETWORK_DISCONN);
  }

  override onDisable() {}

  override onDestroy() {
    super.onDestroy();
    EventManager.Instance.removeAll(this);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.btnTick.checked = this.isTicked;
    this._init();
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  /** Picks what there is to decide on. */
  private _init() {
    this._isChange = false;
    this._infos = this.cycle.choices;
    const [first, ...others] = this._infos;
    if (!first) return;
    const worn = this.rivalOf(first);
    this.pair = { loose: worn === first.openId ? first.swapId : first.openId, worn };
    // The farthest card is drawn first.
    this.list.show(knownBy(others.toReversed(), "openId"), (card, { openId }, i) => {
      const k = others.length - i;
      this.showLarge(card, openId);
      // The card before it would leave no more than the last digits of its level.
      card.seek("lv")!.active = false;
      stopTweens(card);
      Object.assign(card, { x: STACK.step * k, scale: STACK.shrink ** k, opacity: 0 });
      tween(card)
        .delay(STACK.delay * (k + 1))
        .to(0.1, { opacity: 255 })
        .start();
    });
  }

  /** Draws all of it; what stood under the finger has been sold or has changed sides. */
  protected show() {
    engine.touches.ground.change(this.node.worldBox);
    this.updateBg();
    this.updateSelf();
    this.updateOpenBox();
  }

  /** Draws the head with the drawn piece. */
  protected updateBg() {
    const [drawn] = this._infos;
    if (!drawn) return;
    this.box.y = this.pair.worn ? HEAD_Y.compared : HEAD_Y.alone;
    this.showLarge(this.box, drawn.openId);
    showName(this.nName, this.rays, this.sideOf(drawn.openId));
  }

  /** Draws the worn side. */
  protected updateSelf() {
    this.selfNode.active = this.pair.worn !== "";
    if (!this._infos.length || !this.pair.worn) return;
    const worn = this.sideOf(this.pair.worn);
    showName(this.selfItemName, this.selfLight, worn);
    this.myWarNum.text = getNumberSimplify(worn.force);
    this.selfBetter.active = this._forceNum < 0;
    this.showWorn();
  }

  /** Draws the loose side and the buttons. */
  protected updateOpenBox() {
    const [drawn] = this._infos;
    if (!drawn) return;
    const [loose, gain] = [this.sideOf(this.pair.loose), this._forceNum];
    showName(this.itemName, this.light, loose);
    this.warNum.text = getNumberSimplify(loose.force);
    this.upImg.node.active = gain !== 0;
    this.upImg.loadSpriteFrame(gain > 0 ? "icon_sign_up01" : "icon_sign_down01", UrlConfig.COMMON_ATLAS);
    this.lblDifference.text = gain ? getNumberSimplify(Math.abs(gain)) : "";
    this.lblDifference.color = gain > 0 ? onInk.gain : onInk.short;
    this.better.active = gain > 0;
    this.new.active = this.pair.loose === drawn.openId;
    this.btnOut.node.active = this.pair.worn !== "";
    this.changeImg.loadSpriteFrame(
      this.pair.worn ? "btn_unbox_plate02" : "btn_unbox_plate06",
      UrlConfig.BOX_ATLAS,
    );
    this.showLoose();
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    const [drawn] = this._infos;
    if (button === this.btnClose) playClick();
    if (button === this.btnClose || button === this.touchNode) this.closeView();
    else if (button === this.btnOut) this.sell();
    else if (button === this.btnChange && drawn && this.swap(drawn)) {
      this._isChange = true;
      AudioManager.ins.playSound(AudioConfig.BTN_EQUIP);
    }
  }

  /** Sells the loose piece; the stronger one only after a question, for which it makes room. */
  private sell(isStronger = this._forceNum > 0) {
    const [drawn] = this._infos;
    if (!drawn || this.cycle.holdsUp()) return;
    const sureFun = () => {
      if (this._infos[0] === drawn) this.cycle.sell([drawn.index]);
    };
    if (!isStronger) {
      sureFun();
      return;
    }
    this.node.active = false;
    const closeFun = () => {
      if (this.isValid) this.node.active = true;
    };
    SureTipView.openSureTip({ text: this.question, sureFun, closeFun });
  }

  private onSwapped() {
    const [before] = this._infos;
    if (!before) return;
    const after = this.cycle.pile.records.find(({ index }) => index === before.index);
    if (!after) {
      this.showNext();
      return;
    }
    const wasGain = this._forceNum > 0;
    this._infos[0] = after;
    this.pair = { loose: this.pair.worn, worn: this.pair.loose };
    if (this.btnTick.checked && wasGain) this.sell(false);
    else {
      this.show();
      if (this.btnTick.checked) this.sell();
    }
  }

  private onSold(reason?: "sell") {
    if (reason === "sell" && this._infos.length) this.showNext();
  }

  private showNext() {
    if (!this.cycle.choices.length) {
      this.finish();
      return;
    }
    this._init();
    this.show();
  }

  /** Nothing is left to decide, nor to ask about. */
  protected finish() {
    if (!this.node.active) closeViews(ViewConfig.SURE_TIP);
    this.closeView();
    this._infos = [];
  }
}

/** Writes a piece's name, and gives it and the light behind the piece the colour of its quality. */
function showName(label: Label, light: Node, { name, quality }: Side) {
  writeName(label, name, quality);
  light.tint = tintOf(label.color);
}
