/*
 * Fills a list row with a player's picture, name, rank and force, and opens that player's card
 * from the head. `updateData` stores the person whom the click handler reads later, so it has to
 * run before the first touch. A subclass that overrides either method must call the base one to
 * keep this.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { rankLine } from "@/home/lord/lordRank";
import { PlayerType } from "@/home/lord/PlayerType";
import type { Friend } from "./protocol";

/** Base of the rows about another player; a touch on the head opens the player's card. */
export abstract class PersonItem extends ListItem {
  @BindView(Button) private btnHead!: Button;
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblRank!: Label;
  @BindView(Label) private lblForce!: Label;

  /** Whom the row is about. */
  protected person!: Friend;

  updateData(person: Friend) {
    this.person = person;
    this.img.loadHeadSpriteFrame(person.avatar);
    this.lblName.text = person.name;
    this.lblRank.text = rankLine(person.grade, person.lordLv);
    // `force` is the pair [high, low], not a plain number, and is handed on whole.
    this.lblForce.text = getNumberSimplify(person.force);
  }

  /**
   * The click sounds before the button is looked at, so a subclass that calls this for its own
   * buttons need not play it again.
   */
  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnHead)
      openView(ViewConfig.PLAYER_INFO, { uid: this.person.uid, type: PlayerType.FRIEND });
  }
}
