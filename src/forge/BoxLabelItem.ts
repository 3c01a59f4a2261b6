import { Label } from "@/engine/components/Label";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/ListItem";

/** A value with its name, and an arrow when it is another one than before. */
export class BoxLabelItem extends ListItem {
  @BindView(Label) private aName!: Label;
  @BindView(Label) private aNum!: Label;
  @BindView(SpriteExtends) private arraw!: SpriteExtends;

  /** `arrawNum` is the difference: the arrow points up above 0 and down below. */
  updateDate({ name, num, arrawNum = 0 }: { name: string; num: string; arrawNum?: number }) {
    this.aName.text = name;
    this.aNum.text = num;
    this.arraw.node.active = arrawNum !== 0;
    this.arraw.picture = `${KIT}/${arrawNum > 0 ? "up" : "down"}`;
  }
}
