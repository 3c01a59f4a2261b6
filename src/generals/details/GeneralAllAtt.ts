/*
 * Shows a general's attributes in a popup, either looked up by `gid` or taken from the record and
 * attributes handed in. `initView` resets the view and sets up the refresh, whose result goes to
 * `fill`. That stores the values and sets `rowIndex` to 0, from where `update` draws one line of
 * each group a frame until no group has a line left.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { latest } from "@/foundation/service/latest";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { getFightName, getTroopsFightByType } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick, showRules } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralAttributes, GeneralProperty, GeneralRecord } from "../protocol";
import { AttLabelItem } from "./AttLabelItem";
import { type AttributeValues, valuesOf, valueText } from "./attributeValues";

/** The `gid` of one of the player's generals, or any general with its attributes. */
export type AllAttParams = string | { gen: GeneralRecord; att: GeneralProperty };

/** The rules of stuns and their like. */
const CONTROL_RULES = 32;

/** All attributes of a general, in their four groups. */
export class GeneralAllAtt extends Popup {
  @BindView(SpriteExtends) private imgFight!: SpriteExtends;
  @BindView(Label) private lblForce!: Label;
  @BindView(Button) private btnInfo!: Button;
  /** One child for each group, with a child for each line. */
  @BindView() private groups!: Node;

  private readonly request = latest();
  /**
   * Not read while `rowIndex` is undefined, so the empty object is never drawn.
   */
  private values: AttributeValues = {};
  /** The line that each group draws next; nothing while there is none to draw. */
  private rowIndex: number | undefined;

  override initView(entry: ViewInfo, params: AllAttParams) {
    super.initView(entry, params);
    // Taken once for each `initView` and asked again when an answer arrives, so that a late one
    // can be dropped instead of filling the view for another general.
    const wanted = this.request();
    const general = typeof params === "string" ? GeneralPto.getGeneralInfoById(params) : params.gen;
    const fightType = GeneralTables.getGenTable(general?.gTmpId ?? 0)?.fightType ?? 0;
    this.bg.setTitle(`${getFightName(fightType)}将属性`);
    this.imgFight.loadSpriteFrame(getTroopsFightByType(fightType), UrlConfig.COMMON_ATLAS);
    this.lblForce.text = "--";
    // Stops a drawing that is still under way; otherwise `update` would go on writing the former
    // general's values.
    this.rowIndex = undefined;
    // `update` only turns lines on, so lines left from a former general have to be hidden here.
    for (const line of this.groups.children.flatMap(({ children }) => children)) line.active = false;
    this.keepFresh(() => {
      // Attributes handed in come without the force in the form that `fill` takes, so it is added
      // from the record and no lookup is made.
      if (typeof params !== "string") this.fill({ ...params.att, force: params.gen.force });
      else GeneralLookupPto.getGenAttInfo(params, (answer) => wanted() && this.fill(answer), this);
    }, EventConfig.FORCE_UPDATE);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnInfo) return;
    playClick();
    showRules(CONTROL_RULES);
  }

  /** One line of each group a frame. */
  override update() {
    const idx = this.rowIndex;
    if (idx === undefined) return;
    // Cleared first and set again only by a group that drew a line. With groups of 3, 1, 2 and 2
    // lines, indexes 0 to 2 draw; index 3 finds nothing, so the value stays undefined and later
    // frames return at once.
    this.rowIndex = undefined;
    this.groups.children.forEach(({ children }, group) => {
      // The tables number the groups from 1, the children from 0. A table row without a child node
      // for it is not drawn.
      const [row, line] = [GeneralTables.getBuffAttInfos(group + 1)[idx], children[idx]];
      if (!row || !line) return;
      line.active = true;
      line.getComponent(AttLabelItem)?.updateData({ ...row, num: valueText(row, this.values), idx });
      this.rowIndex = idx + 1;
    });
  }

  private fill(attributes: GeneralAttributes) {
    this.lblForce.text = getNumberSimplify(attributes.force);
    this.values = valuesOf(attributes);
    // Starting over at 0 lets a refresh overwrite the visible lines one by one without hiding them
    // first.
    this.rowIndex = 0;
  }
}

/**
 * Ties the key `ALL_ATT` to this class for the type checker; it has no effect at run time.
 */
declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ALL_ATT: GeneralAllAtt;
  }
}
