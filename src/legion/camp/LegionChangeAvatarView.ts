/*
 * Lets the player pick a banner, starting from the one the legion has now, and sends the choice to
 * the server as part of a full legion edit.
 */
import { Button } from "@/engine/components/Button";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { LegionPto } from "../LegionPto";
import { BannerPicker } from "../parts/BannerPicker";

/** Where leader and deputy choose the legion's banner. */
export class LegionChangeAvatarView extends Popup {
  @BindView(SpriteExtends) private imgChosen!: SpriteExtends;
  @BindView(BannerPicker) private banners!: BannerPicker;
  @BindView(Button) protected btnSure!: Button;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.banners.offer(LegionPto.myInfo?.icon ?? "", this.imgChosen);
  }

  /**
   * An edit carries banner, notice and joining force together, so the last two are sent back just
   * as the detail holds them. Without a detail there is nothing to send back, and the press does
   * no more than click.
   */
  override onClickHandler() {
    playClick();
    const detail = LegionPto.detailInfo;
    if (detail)
      closeWhenDone(
        this,
        LegionPto.rpc_server_legion_edit(this.banners.icon, detail.intro, detail.joinForce),
      );
  }
}
