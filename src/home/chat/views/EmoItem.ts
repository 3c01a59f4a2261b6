import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ChatPto } from "../ChatPto";
import { EmoType } from "./EmoType";

/** An emoticon: to be chosen, or as a message. */
export class EmoItem extends ListItem {
  @BindView(SpriteExtends) private imgEmo!: SpriteExtends;
  @BindView() private ground!: Node;

  /** Shows the emoticon with this number; only those to choose from lie on a ground. */
  updateData(id: number, type: EmoType) {
    this.imgEmo.loadSpriteFrame(ChatPto.getChatEmoTabel(id)?.image, UrlConfig.MAIN_ATLAS);
    this.ground.active = type === EmoType.LIST;
  }
}
