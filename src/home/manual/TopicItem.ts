/*
 * Draws one topic in the manual's list: `GameDescView` passes a `Topic` to `updateData`, which
 * looks its picture up by name in the main atlas and writes its name on the label.
 */
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { Topic } from "./topics";

/** A topic, as a picture with its name. */
export class TopicItem extends ListItem {
  @BindView(SpriteExtends) private icon!: SpriteExtends;
  @BindView(Label) private lblName!: Label;

  updateData({ name, icon }: Topic) {
    this.icon.loadSpriteFrame(icon, UrlConfig.MAIN_ATLAS);
    this.lblName.text = name;
  }
}
