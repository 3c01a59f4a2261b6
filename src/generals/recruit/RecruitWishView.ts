/*
 * Keeps a working copy of one pool's wishes and lets taps on the candidate list add or remove
 * them. Loading gathers the candidates and wires both lists; `initView` then reads the stored
 * wishes, which both lists draw from. A tap changes the copy and redraws the lists, and nothing
 * reaches `RecruitPto` until the dialog is left.
 */
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { wholeTable } from "@/foundation/service/tables";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, playClick, showRules, showTips, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { RecruitPto } from "./RecruitPto";
import { RecruitWishItem } from "./RecruitWishItem";
import { WISHES } from "./rows";

/** The rules of the wish list. */
const WISH_RULES = 43;

/** Lets the player choose the four generals to wish for; closing stores them. */
export class RecruitWishView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Button) private btnBg!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(List) private wishList!: List;
  @BindView(List) private list!: List;

  /**
   * Template ids in the order of the cells in `list`, so a chosen index can be looked up here
   * directly.
   */
  private candidates: number[] = [];
  private wishes: number[] = [];
  private recruitId = 0;

  override onLoad() {
    super.onLoad();
    // Twice the screen, so that it also covers it while the dialog slides.
    const { width, height } = engine.screen.size;
    this.btnBg.node.resize(2 * width, 2 * height);
    this.bg.setCloseCallBack(this.leave, this);
    const rows = wholeTable<{ gid: number }>(TableConfig.INFO_CARD_3);
    this.candidates = Object.values(rows).map(({ gid }) => gid);
    this.list.repeatEventSingle = true;
    whenChosen(this.list, (i) => this.toggle(this.candidates[i]));
    this.wishList.setRenderHandler(this, (row, i) =>
      row.getComponent(RecruitWishItem)?.updateData(this.wishes[i]),
    );
  }

  override initView(entry: ViewInfo, recruitId: number) {
    super.initView(entry, recruitId);
    this.recruitId = recruitId;
    this.wishes = RecruitPto.getWishes(recruitId);
    // The row count is fixed at four, so with two wishes the last two rows receive `undefined`.
    this.wishList.numItems = WISHES;
    fillList(this.list, RecruitWishItem, this.candidates, (cell, gTmpId) =>
      cell.updateData(gTmpId, this.wishes.includes(gTmpId)),
    );
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnTips) showRules(WISH_RULES);
    else this.leave();
  }

  /**
   * Builds a new array for each change, so the one handed out by `RecruitPto.getWishes` is not
   * altered before storing. With four wishes, a fifth candidate only brings the tip; tapping a
   * wished one frees its place, and the next choice joins at the end.
   */
  private toggle(gTmpId: number) {
    if (this.wishes.includes(gTmpId)) this.wishes = this.wishes.filter((wish) => wish !== gTmpId);
    else if (this.wishes.length < WISHES) this.wishes = [...this.wishes, gTmpId];
    else showTips("最多选择4名武将");
    this.list.updateAll();
    this.wishList.updateAll();
  }

  /**
   * Four wishes are stored at once; with fewer, storing and closing wait for the player's consent,
   * and declining stores nothing.
   */
  private leave() {
    const store = () => {
      RecruitPto.setWish(this.recruitId, this.wishes);
      this.closeView();
    };
    if (this.wishes.length >= WISHES) store();
    else
      SureTipView.openSureTip({
        text: "需选择4名武将才能启用心愿单，是否仍要关闭？",
        sureFun: store,
      });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    RECUIIT_WISH: RecruitWishView;
  }
}
