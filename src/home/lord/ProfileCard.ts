/*
 * Fills a card with the public data of one player. The method show sets rank, server and id itself
 * and leaves name, picture and legion to three helpers. Two of these are public, so that a new
 * name or avatar can be shown without a whole PlayerCard.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Portrait } from "@/home/player/Portrait";
import { memberLimit } from "@/legion/rows";
import { rankLine } from "./lordRank";
import type { PlayerCard } from "./protocol";

/** What everybody may know of a player: figure, name, rank, server and legion. */
export class ProfileCard extends BaseComponent {
  @BindView(SpriteExtends) private head!: SpriteExtends;
  @BindView(Portrait) private portrait!: Portrait;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblRank!: Label;
  @BindView(Label) private lblServer!: Label;
  @BindView(Label) private lblId!: Label;
  @BindView(SpriteExtends) private legionIcon!: SpriteExtends;
  @BindView(Label) private lblLegion!: Label;
  @BindView(Label) private lblMembers!: Label;
  @BindView(Label) private lblLegionLv!: Label;
  @BindView() private noLegion!: Node;

  show(player: PlayerCard) {
    this.lblRank.text = rankLine(player.grade, player.lordLv);
    this.lblServer.text = `区服：${player.serverName}`;
    this.lblId.text = `ID: ${player.uid}`;
    this.showName(player.name);
    this.showHead(player.avatar);
    this.showLegion(player);
  }

  showName(name: string) {
    this.lblName.text = name;
  }

  showHead(avatar: string) {
    // The small head and the large portrait come from the same avatar and have to change together.
    this.head.loadHeadSpriteFrame(avatar);
    this.portrait.show(avatar);
  }

  private showLegion({ legionId, legionName, legionLv, legionMemCnt, legionIcon }: PlayerCard) {
    // Decides about every legion field below. Without a legion they are emptied, not skipped, so
    // that a card shown again for another player keeps nothing of the one before.
    const isIn = legionId !== "";
    this.noLegion.active = !isIn;
    this.legionIcon.loadSpriteFrame(isIn ? UrlConfig.getLegionIcon(legionIcon) : "");
    this.lblLegion.text = isIn ? legionName : "";
    // The limit is not part of PlayerCard; it follows from the legion's level.
    this.lblMembers.text = isIn ? `成员：${legionMemCnt}/${memberLimit(legionLv)}` : "";
    this.lblLegionLv.text = isIn ? `等级：${legionLv}` : "";
  }
}
