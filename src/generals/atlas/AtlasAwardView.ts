/** All stages of one kind of the atlas. */
export class AtlasAwardView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Label) private lblHonor!: Label;
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, type = AtlasType.GENERAL) {
    super.initView(entry, type);
    const level = CardPto.getLevel(type);
    const steps = Object.entries(CardPto.getStages(type)).map(([honor, { attr }], i) => {
      const gains = Object.entries(attr).map(stageAttribute);
      const gain = gains.map(({ name, num }) => `${name} +${num}`).join("  ");
      return { level: i + 1, need: `图鉴荣誉达到${honor}`, gain, isReached: i < level };
    });
    this.lblHonor.text = `当前图鉴荣誉：${CardPto.getCardInfo(type)?.curHonor ?? 0}`;
    this.list.setRenderHandler(this, (row, i) => row.getComponent(LadderRow)?.show(steps[i]));
    this.list.numItems = steps.length;
    this.list.scrollTo(Math.min(level, steps.length - 1));
  }
}
