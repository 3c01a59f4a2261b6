import { Label } from "@/engine/components/Label";
import { Particles } from "@/engine/components/Particles";
import type { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { EffectManager, EffectType } from "@/foundation/picture/EffectManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { tableRow } from "@/foundation/service/tables";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { getQualityColor } from "@/foundation/text/QualityArt";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { EffectPlace } from "../cells/EffectPlace";
import { GeneralCard } from "../cells/GeneralCard";
import { type Drawn, drawnOf } from "./drawn";

/** Columns of `info_quality_config`: the effects of a card that has been turned. */
interface CardEffects {
  flipEft?: string;
  shineEft?: string;
}

const DROP_EFFECT = "tx_ui_dj_ck2_chuxian_00";
/** Seconds from a single card's drop to its smoke. */
const SMOKE_AFTER = 0.1;
/** Seconds from a single card's landing to its turn. */
const FLIP_AFTER = 0.4;
/** Seconds from a card's turn to its shine. */
const SHINE_AFTER = 0.8;

/** One card of a draw: it drops, turns and shines. */
export class RecuritGeneralItem extends ListItem {
  /** Cards of the draw that have landed. */
  static playedCnt = 0;

  @BindView(GeneralCard) private card!: GeneralCard;
  @BindView() private imgFragment!: Node;
  @BindView() private namePlate!: Node;
  @BindView(Label) private lblName!: Label;
  @BindView() private eftNode!: Node;
  @BindView() private back!: Node;
  @BindView(Particles) private smoke!: Particles;

  /** Where it shines: behind all cards, not only behind itself. */
  shine: EffectPlace | undefined;

  private index = 0;
  private drawn: Drawn | undefined;
  /** The drop while the card lies face down, then the flash of its turn. */
  private effect: EffectBase | undefined;

  /** Takes the item at this place of the draw; one that is not `animated` shows at once. */
  updateData({ id, amount }: ItemAmount, index: number, animated: boolean) {
    this.unscheduleAll();
    this.effect?.destroy();
    this.shine?.show("");
    stopTweens(this.back, this.card.node);
    this.index = index;
    this.drawn = drawnOf(id);
    const { gTmpId = 0, row, isFragment = false } = this.drawn ?? {};
    this.card.show(gTmpId);
    this.imgFragment.active = isFragment;
    this.lblName.text = row ? row.name + (isFragment ? `碎片*${amount}` : "") : "";
    Object.assign(this.lblName, {
      color: getQualityColor(row?.quality ?? 0),
      size: isFragment ? 22 : 28,
      serif: !isFragment,
    });
    this.card.node.scaleX = animated ? 0 : 1;
    this.back.active = false;
    this.namePlate.active = !animated;
    if (animated) return;
    this.playShineEft();
    EventManager.Instance.emit(EventConfig.RECRUIT_ANIMATION_COMPLETE);
  }

  /** Drops the card: alone at once, as one of `count` after so many seconds. */
  playEft(delay: number, count = 1) {
    if (count > 1) this.scheduleOnce(() => this.playDropEft(count), delay);
    else this.playDropEft(count);
  }

  /** Lets the card fall face down; the last of `count` to land has them all turned. */
  playDropEft(count: number) {
    if (count === 1) this.scheduleOnce(() => this.playYan(), SMOKE_AFTER);
    AudioManager.ins.playSound(AudioConfig.DRAW_DOWN);
    this.play(DROP_EFFECT, () => this.land(count), { keep: true });
  }

  /** Raises the dust of its landing. */
  playYan() {
    this.smoke.restart();
  }

  /** Turns the card, lets it shine, so many seconds later than it could, and names it. */
  playFlipEft(delay = 0) {
    this.effect?.destroy();
    Object.assign(this.back, { active: true, scaleX: 1 });
    tween(this.back).to(0.2, { scaleX: 0 }, ease.quadIn).start();
    tween(this.card.node).delay(0.2).to(0.4, { scaleX: 1 }, ease.backOut).start();
    this.scheduleOnce(() => {
      const flash = this.getQualityTable()?.flipEft;
      this.playShineEft();
      if (flash) this.play(flash, () => this.finish());
      else this.finish();
    }, SHINE_AFTER + delay);
  }

  /** Lets the card shine in the colour of its quality. */
  playShineEft() {
    this.shine?.show(this.getQualityTable()?.shineEft);
  }

  /** The effects of its quality. */
  getQualityTable(): CardEffects | undefined {
    return tableRow(TableConfig.INFO_QUALITY_CONFIG, this.drawn?.row.quality ?? 0);
  }

  private play(name: string, onEnd: () => void, options?: { keep: boolean }) {
    this.effect = EffectManager.Instance.showEft(name, 1, onEnd, EffectType.ACTION, this.eftNode, options);
  }

  private land(count: number) {
    if (count === 1) {
      this.scheduleOnce(() => {
        this.playFlipEft();
        AudioManager.ins.playSound(AudioConfig.DRAW_TURN);
      }, FLIP_AFTER);
      return;
    }
    this.playYan();
    if (++RecuritGeneralItem.playedCnt !== count) return;
    EventManager.Instance.emit(EventConfig.RECRUIT_ANIMATION_PLAYFLIPEFT);
    AudioManager.ins.playSound(AudioConfig.DRAW_TURN);
  }

  private finish() {
    this.namePlate.active = true;
    if (this.index === 0) EventManager.Instance.emit(EventConfig.RECRUIT_ANIMATION_COMPLETE);
  }
}
