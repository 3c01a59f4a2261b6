/*
 * Lets the player pick one of the additions on offer and sends the pick to the server, or hands it
 * to the swap popup when no open slot is free. New offers and a new count of choices arrive as
 * separate events and redraw their own part, so the popup can stay open from one choice to the
 * next. Once no choice is left, it hides the button and closes itself after a delay.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList, openView, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { DefenceWarPto, MAX_PROP_COUNT, SEL_WAITTING_TIME } from "./DefenceWarPto";
import { AdditionStatus, PavilionAdditionItem } from "./PavilionAdditionItem";

/** The additions on offer, of which the player takes one, as often as choices are left. */
export class PavilionAddSelView extends Popup {
  @BindView(List) private listOffer!: List;
  @BindView(Label) private lblLeft!: Label;
  @BindView(Button) private btnSure!: Button;

  private curChapter = 1;

  override onLoad() {
    super.onLoad();
    whenChosen(this.listOffer);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.DEFENSE_WAR_PROP_LIST, this.showOffers, this);
    events.on(
      EventConfig.DEFENSE_WAR_INFO,
      () => this.showLeft(DefenceWarPto.getDefenseInfo()?.selectPropCnt ?? 0),
      this,
    );
  }

  override initView(entry: ViewInfo, params: { curChapter: number; leftSelctNum: number }) {
    super.initView(entry, params);
    this.curChapter = params.curChapter;
    this.showOffers();
    this.showLeft(params.leftSelctNum);
  }

  /** After the last choice nothing is on offer: what was chosen stays in sight. */
  private showOffers() {
    const offers = DefenceWarPto.getPropSelectList();
    if (!offers.length) return;
    // Other ones are a new choice, even if one of them was chosen before; after an outage the same ones come again.
    if (String(offers) !== String(this.listOffer.ids)) this.listOffer.selectedIdNoCallBack = -1;
    fillList(this.listOffer, PavilionAdditionItem, offers, (card, addition, i) =>
      card.setAddition(i + 1, AdditionStatus.FILL, addition),
    );
  }

  private showLeft(choices: number) {
    this.lblLeft.text = choices ? `剩余选择次数：${choices}` : "加成已选择完毕";
    this.btnSure.node.active = choices > 0;
    // Drops a pending close first, so that repeated info starts the wait afresh and a new choice
    // keeps the popup open.
    this.unschedule(this.leave);
    if (!choices) this.scheduleOnce(this.leave, SEL_WAITTING_TIME);
  }

  /**
   * An arrow function in a field keeps `this` and stays the same reference, which unschedule needs
   * to find what scheduleOnce was given.
   */
  private readonly leave = () => this.closeView();

  override onClickHandler() {
    playClick();
    const offer = this.listOffer.selectedId;
    const nextSlot = DefenceWarPto.getCurPropList().length + 1;
    // With two additions held the next slot is 3; if that opened at chapter 5 and curChapter is 4,
    // there is no room and the pick goes to the swap popup.
    const hasRoom = nextSlot <= MAX_PROP_COUNT && DefenceWarPto.InfoPropUnlock(nextSlot) <= this.curChapter;
    // Offers count from 0, so 0 is a valid pick and only a negative id means that nothing is
    // selected.
    if (offer < 0) showTips("请先选择一项加成");
    else if (hasRoom) DefenceWarPto.rpc_server_defence_war_select_prop(offer);
    else openView(ViewConfig.PAVILION_ADDITION_SWAP_VIEW, { offer });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PAVILION_ADDITION_SEL_VIEW: PavilionAddSelView;
  }
}
