/** A general who could take a place in the team. */
export class GeneralChangeItem extends GeneralCell {
  @BindView() private chosen!: Node;

  /** Fills the cell. */
  updateData({ gTmpId, star }: GeneralRecord) {
    this.showGeneral(gTmpId, star);
  }

  override itemChoose(isChosen: boolean) {
    this.chosen.active = isChosen;
  }
}
