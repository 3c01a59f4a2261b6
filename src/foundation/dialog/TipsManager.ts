import { Label } from "@/engine/components/Label";
import { build, type NodeSpec } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { ease, stopTweens, tween } from "@/engine/tween";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { tableRow } from "@/foundation/service/tables";
import { inOneLine } from "@/foundation/text/inOneLine";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { Managers } from "@/foundation/view/Managers";
import { ViewManager } from "@/foundation/view/ViewManager";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { itemsBand, PER_BAND, textBand } from "./tipBands";

/** Where a new tip comes to rest, above the middle of the screen, and how far it rises to get there. */
const REST = 336;
const RISE = 40;
const GAP = 8;
/** Seconds of its coming, staying and going. */
const COME = 0.2;
const STAY = 1.4;
const GO = 0.25;
/** Seconds in which a result opens that came with gained things, and between two looks whether it has gone. */
const PATIENCE = 0.3;
/** More than these would reach the upper edge. */
const MOST = 4;

/** Tells the player something in passing: a short text, or what was gained. */
export class TipsManager {
  /** The one manager of the run. */
  static readonly Instance = new TipsManager();

  /** The newest one first. */
  private tips: Node[] = [];
  /** Gained things that nobody has been told of yet, a band each. */
  private gained: ItemAmount[][] = [];

  constructor() {
    Managers.tips = this;
  }

  /** Gets ready for the game behind the login: what was told on the way there is forgotten. */
  init() {
    for (const tip of this.tips.splice(0)) tip.destroy();
    this.gained = [];
  }

  /** Floats a short message over the screen; one that still stands there stays longer. */
  showTips(words: string) {
    const text = inOneLine(words);
    const standing = this.tips.find(
      (tip) => tip.isValid && tip.seek("label")?.getComponent(Label)?.text === text,
    );
    if (standing) this.float(standing);
    else this.show(textBand(text));
  }

  /** Floats what the player has just gained, as soon as it covers no draw or result. */
  showItemTips(items: readonly ItemAmount[]) {
    const known = items.filter(({ id }) => tableRow(TableConfig.INFO_ITEMS, id));
    for (let i = 0; i < known.length; i += PER_BAND) this.gained.push(known.slice(i, i + PER_BAND));
    GlobalSchedule.Instance.schedule(this.showGained, PATIENCE);
  }

  private readonly showGained = () => {
    if (Triumph.isOn(ViewManager.Instance.getTopView()?.node)) return;
    // Many things take their turns: a band beyond the most would push out one that has just come.
    const room = MOST - this.tips.filter((tip) => tip.isValid).length;
    for (const items of this.gained.splice(0, room)) {
      const tip = this.show(itemsBand(items));
      tip.getComponentsInChildren(ItemBase).forEach((cell, place) => {
        cell.updateData(items[place].id, 0, false);
      });
    }
    if (!this.gained.length) GlobalSchedule.Instance.unschedule(this.showGained);
  };

  private show(look: NodeSpec): Node {
    // The place moves when newer tips come, the band on it comes and goes.
    const tip = ViewManager.Instance.tipsNode.addChild(new Node("tip"));
    const band = tip.addChild(build(look));
    tip.resize(band.width, band.height);
    tip.y = REST - RISE;
    this.tips = [tip, ...this.tips.filter((one) => one.isValid)];
    for (const old of this.tips.splice(MOST)) old.destroy();
    this.moveUp();
    band.opacity = 0;
    this.float(tip);
    return band;
  }

  /** Lets a tip come, stay and go. */
  private float(tip: Node) {
    const [band] = tip.children;
    stopTweens(band);
    tween(band)
      .to(COME, { opacity: 255 })
      .delay(STAY)
      .to(GO, { opacity: 0 })
      .call(() => tip.destroy())
      .start();
  }

  private moveUp() {
    let low = REST - this.tips[0].height / 2;
    for (const tip of this.tips) {
      stopTweens(tip);
      tween(tip)
        .to(COME, { y: low + tip.height / 2 }, ease.cubicOut)
        .start();
      low += tip.height + GAP;
    }
  }
}
