/*
 * Paints one avatar of a list. `updateData` takes lock and tick from what BasicPto holds at that
 * moment, while the ring follows the list's choice through `itemChoose`.
 */
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { BasicPto } from "../BasicPto";

/** An avatar to choose. */
export class HeadChangeItem extends ListItem {
  @BindView(SpriteExtends) private head!: SpriteExtends;
  @BindView() private lock!: Node;
  /** Marks the avatar in use. */
  @BindView() private tick!: Node;
  @BindView() private ring!: Node;

  updateData(avatarId: string) {
    const isUsed = avatarId === BasicPto.avatarId;
    // The avatar in use is not locked even if the owned ids lack it, as they do until the server
    // has sent them.
    const isLocked = !isUsed && !BasicPto.avatarIds.includes(avatarId);
    this.head.loadHeadSpriteFrame(avatarId);
    this.head.grey = isLocked;
    this.lock.active = isLocked;
    this.tick.active = isUsed;
  }

  override itemChoose(chosen: boolean) {
    this.ring.active = chosen;
  }
}
