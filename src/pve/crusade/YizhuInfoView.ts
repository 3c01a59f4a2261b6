/*
 * Shows the force and the generals of one enemy of the crusade. Name and head come from the design
 * table and appear at once; the rest is asked of the server, stored in FightAlienPto and drawn
 * when its event arrives. The popup closes by itself when the crusade ends.
 */
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { FightAlienPto } from "./FightAlienPto";
import { YzGeneralItem } from "./YzGeneralItem";

/** An enemy from close by: his force and his generals. */
export class YizhuInfoView extends Popup {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(Label) private lblForce!: Label;
  @BindView(CellRack) private generals!: CellRack;

  private id = 0;

  override onEnable() {
    hear(this, this.refresh, EventConfig.YZ_ENEMY_UPDATE);
    hear(this, this.end, EventConfig.YZ_END);
  }

  override initView(entry: ViewInfo | undefined, id: number) {
    super.initView(entry, id);
    const row = FightAlienPto.getYzEnemy(id);
    // Must be the id that the request below asks for, because `refresh` compares the answer with
    // it.
    this.id = id;
    this.bg.setTitle(row?.name ?? "");
    this.imgHead.loadSpriteFrame(row?.head, UrlConfig.YZ_ATLAS);
    // The enemies grow with the player.
    this.keepFresh(() => FightAlienPto.rpc_server_fight_alien_monster_detail(id), EventConfig.FORCE_UPDATE);
  }

  /**
   * FightAlienPto keeps the details of one enemy, the last that was answered. A late answer for
   * another enemy is therefore ignored, and so is a missing one, whose undefined id equals no
   * number.
   */
  private refresh() {
    const detail = FightAlienPto.enemyInfo;
    if (detail?.idx !== this.id) return;
    this.lblForce.text = `战力 ${getNumberSimplify(detail.force)}`;
    this.generals.show(knownBy(detail.generals, "gTmpId"), (cell, general) =>
      cell.getComponent(YzGeneralItem)?.updateData(general),
    );
  }
}

/**
 * Ties the view's key to its class for the type checker; it has no effect at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    YZ_INFO: YizhuInfoView;
  }
}
