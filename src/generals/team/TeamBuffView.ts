/** What three or four generals of one camp bring the team. */
export class TeamBuffView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(List) private list!: List;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    const rows = Object.values(TableManager.Instance.getWholeTable<TeamBuffRow>(TableConfig.INFO_GENERAL_TEAM_BUFF) ?? {});
    const homes = [...new Set(rows.map(({ homeCond }) => homeCond))];
    const rowsOf = (home: number) => rows.filter(({ homeCond }) => homeCond === home);
    this.list.setRenderHandler(this, (row, i) => row.getComponent(TeamBuffItem)?.updateData(homes[i], rowsOf(homes[i])));
    this.list.numItems = homes.length;
  }
}
