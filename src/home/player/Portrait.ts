/*
 * Looks an avatar up through BasicPto and switches between two child nodes, so that after `show`
 * exactly one of them is active.
 */
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BasicPto } from "./BasicPto";

/** The whole figure of a player's avatar: moving where there is a skeleton, else a picture. */
export class Portrait extends BaseComponent {
  @BindView(SpriteExtends) private body!: SpriteExtends;
  @BindView(SpineExtends) private spine!: SpineExtends;

  show(avatar: string) {
    const skeleton = BasicPto.getPlayerSpine(avatar);
    const body = BasicPto.getPlayerBody(avatar);
    this.spine.node.active = skeleton !== undefined;
    this.body.node.active = skeleton === undefined;
    // A skeleton's folder and file bear the same name.
    if (skeleton) this.spine.loadSpine(`${UrlConfig.GENERAL_SPINE}/${skeleton}/${skeleton}`);
    else this.body.loadSpriteFrame(body && `${UrlConfig.GENERAL_BIG_IMG}/${body}`);
  }
}
