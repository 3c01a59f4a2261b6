/*
 * Stages one general with scene, pedestal, glow, name and force. `show` takes everything but the
 * force from the tables by template, and `showForce` writes the force separately, so a change of
 * general needs both calls.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { GeneralQuality } from "@/foundation/config/ToolConst";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { getMainFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { EffectPlace } from "../cells/EffectPlace";
import { GENERAL_ART } from "../cells/GeneralCard";
import { GeneralTables } from "../GeneralTables";

/** Colour of what drifts through each camp's land: snow, petals, sparks, sand. */
const DRIFT = [0xffffff, 0xffb9b6, 0xffc46a, 0xf1d7b0];

/** A general on a pedestal in the land of its camp, with name and force. */
export class GeneralFigure extends BaseComponent {
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView() private hero!: Node;
  @BindView() private drift!: Node;
  @BindView(SpriteExtends) private pedestal!: SpriteExtends;
  @BindView(SpriteExtends) private body!: SpriteExtends;
  @BindView(SpineExtends) private spine!: SpineExtends;
  @BindView(EffectPlace) private eftBelow!: EffectPlace;
  @BindView(EffectPlace) private eftAbove!: EffectPlace;
  @BindView(SpriteExtends) private namePlate!: SpriteExtends;
  @BindView(SpriteExtends) private imgFight!: SpriteExtends;
  @BindView(Label) private lblGeneral!: Label;
  @BindView(Label) private lblForce!: Label;

  /** Shows the general of this template, under its own name unless another is given. */
  show(gTmpId: number, name = "") {
    const row = GeneralTables.getGenTable(gTmpId);
    // A template that is not known hides the hero and returns, which leaves the scene and texts of
    // the one before untouched.
    this.hero.active = row !== undefined;
    if (!row) return;
    const { anima, card } = GeneralTables.getGenResTable(gTmpId) ?? {};
    this.imgScene.picture = `${GENERAL_ART}/bg_hero_force0${row.home}`;
    // `home` counts from 1, so 3 picks `DRIFT[2]`, 0xffc46a; a camp outside the list gets the
    // first colour.
    this.drift.tint = DRIFT[row.home - 1] ?? DRIFT[0];
    this.pedestal.picture = `${GENERAL_ART}/pedestal_${row.quality}`;
    this.spine.node.active = !!anima;
    if (anima) this.spine.loadSpine(`${UrlConfig.GENERAL_SPINE}/${anima}/${anima}`);
    // Spine and still picture exclude each other: with an `anima` the body is given an empty name,
    // without one the spine node is off and `card` is shown.
    this.body.loadSpriteFrame(anima ? "" : card, UrlConfig.GENERAL_BIG_IMG);
    const glow = `tx_ui_dj_wj_daiji_0${row.quality}`;
    this.eftBelow.show(`${glow}_di`);
    // Below purple the name is `false`, which makes `EffectPlace` destroy the upper glow left by a
    // better general; the lower one plays for every quality.
    this.eftAbove.show(row.quality >= GeneralQuality.PURPLE && glow);
    this.namePlate.picture = `${GENERAL_ART}/name_plate_${row.quality}`;
    this.imgFight.loadSpriteFrame(getMainFightByType(row.fightType), UrlConfig.ARRAY_ATLAS);
    // With `||` an empty name falls back to the table's name as well.
    this.lblGeneral.text = name || row.name;
  }

  /** Writes the force above the general. */
  showForce(force: number | number[]) {
    this.lblForce.text = getNumberSimplify(force);
  }
}
