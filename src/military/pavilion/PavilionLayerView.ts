/*
 * Draws one wave in three separate steps: the layer with its rewards, the soldiers, and the
 * generals. DefensePavilionView calls the first two from table data, and the third when the
 * generals' data has arrived. The steps share no state, so each can be repeated without the
 * others.
 */
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { GeneralCard } from "@/generals/cells/GeneralCard";
import { GeneralTables } from "@/generals/GeneralTables";
import type { GeneralRecord } from "@/generals/protocol";
import { MilitaryPicture, soldierBody } from "../cells/MilitaryPicture";
import { SoldierPto } from "../SoldierPto";
import { DefenceWarPto, LayerType } from "./DefenceWarPto";

/** One wave of the pavilion: who comes, and what it brings to beat them for the first time. */
export class PavilionLayerView extends BaseComponent {
  @BindView(Label) private lblLayer!: Label;
  @BindView() private imgBoss!: Node;
  @BindView(ProgressBar) private barChapter!: ProgressBar;
  @BindView(SpriteExtends) private imgLeader!: SpriteExtends;
  @BindView() private troops!: Node;
  @BindView(CellRack) private generals!: CellRack;
  @BindView(MilitaryPicture) private soldier!: MilitaryPicture;
  @BindView(Label) private lblSoldierCount!: Label;
  @BindView(Label) private lblSoldierLv!: Label;
  @BindView(RewardStrip) private rewards!: RewardStrip;

  /** Shows a layer; the rewards of one that the player has passed before are ticked off. */
  setLayerInfo(layerId: number, passed: boolean) {
    const row = DefenceWarPto.InfoLayer(layerId);
    const chapter = row && DefenceWarPto.InfoChapter(row.cid);
    // Without both rows nothing is touched, and the layer drawn before stays in view.
    if (!row || !chapter) return;
    const isBoss = row.layerType === LayerType.BOSS;
    // A boss layer adds its own set to the chapter's; the two are listed one after the other, not
    // summed.
    const rewards = [chapter.firstPassReward, isBoss ? chapter.bossFirstPassReward : {}];
    this.lblLayer.text = DefenceWarPto.layerLabel(layerId);
    this.imgBoss.active = isBoss;
    // Share of the chapter up to and including this layer: layerIdx 3 of 10 gives 0.3.
    this.barChapter.progress = row.layerIdx / DefenceWarPto.InfoMisc().chapterLayerNum;
    this.rewards.show(
      rewards.flatMap((one) => rewardsToArray(one)),
      passed,
    );
  }

  /** Shows the wave's soldiers. */
  setLayerSoldier(sid: number, grade: number, count: number) {
    const row = SoldierPto.getSoldierTable(sid);
    if (!row) return;
    // Every sprite under `troops` gets the same body; the size of the wave shows only in the count
    // label.
    for (const trooper of this.troops.getComponentsInChildren(SpriteExtends))
      trooper.loadSpriteFrame(soldierBody(row));
    this.soldier.showSoldier(row);
    this.lblSoldierCount.text = `×${count}`;
    this.lblSoldierLv.text = `#${grade}`;
  }

  /** Shows the wave's generals; the first leads it. */
  setLayerGenerals(team: GeneralRecord[]) {
    // Entries with a gTmpId of 0 are left out before the leader is taken, so if the first place is
    // empty, the next general leads.
    const generals = team.filter(({ gTmpId }) => gTmpId);
    const body = GeneralTables.getGenResTable(generals[0]?.gTmpId)?.card;
    // With no general left, or none with a card, `body` is undefined and no path is built from it.
    this.imgLeader.loadSpriteFrame(body && `${UrlConfig.GENERAL_BIG_IMG}/${body}`);
    this.generals.show(knownBy(generals, "gid"), (cell, { gTmpId, grade }) => {
      cell.getComponentInChildren(GeneralCard)?.show(gTmpId);
      // Each cell must have a child `lblLv` with a Label, or this throws; a missing GeneralCard is
      // merely passed over.
      cell.find("lblLv")!.getComponent(Label)!.text = `#${grade}`;
    });
  }
}
