/*
 * Shows one owned general and keeps it current while the dialog is open. Only the `gid` is stored;
 * `refresh` looks the record up anew on each followed event, fills the star panel and asks for the
 * attributes, whose answer arrives later through `showAttributes`.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { follow, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GeneralInfoType } from "../GeneralInfoType";
import { GeneralLookupPto } from "../GeneralLookupPto";
import { GeneralPto } from "../GeneralPto";
import { GeneralTables } from "../GeneralTables";
import type { GeneralAttributes, GeneralRecord } from "../protocol";
import { GeneralSheet } from "./GeneralSheet";

/** One of the player's generals, in the team or not: here it rises, takes its place and changes its frame. */
export class GeneralDatailView extends GeneralSheet {
  @BindView(Button) private btnChange!: Button;
  @BindView(Button) private btnStyle!: Button;
  @BindView() private inTeam!: Node;

  private gid = "";

  override onEnable() {
    const { GENERAL_UPDATE, GENERAL_STAR_UP, PLAYER_GRADE_UP, FORCE_UPDATE, GAME_RECONNECT } = EventConfig;
    follow(
      this,
      this.refresh,
      GENERAL_UPDATE,
      GENERAL_STAR_UP,
      PLAYER_GRADE_UP,
      FORCE_UPDATE,
      GAME_RECONNECT,
    );
  }

  override initView(entry: ViewInfo, general: GeneralRecord) {
    super.initView(entry, general);
    this.gid = general.gid;
    this.showGeneral(general.gTmpId);
    // The record's force bridges the time until the attributes arrive and replace it; an empty one
    // is shown as 0.
    this.head.showForce(general.force.length ? general.force : 0);
    this.btnStyle.node.active = !openLock(UnLockConfig.ZS);
    this.refresh();
  }

  override onClickHandler(button: Button) {
    playClick();
    // If the record or its row cannot be found, the change button does nothing, since the request
    // needs the row's `fightType`; the style button needs only the `gid`.
    const row = GeneralTables.getGenTable(GeneralPto.getGeneralInfoById(this.gid)?.gTmpId ?? 0);
    if (button === this.btnStyle) openView(ViewConfig.STYLE, this.gid);
    else if (button === this.btnChange && row) GeneralPto.rpc_server_general_set(row.fightType, this.gid);
  }

  private refresh() {
    const general = GeneralPto.getGeneralInfoById(this.gid);
    // The general may no longer be among the player's; the dialog then keeps what it last showed.
    if (!general) return;
    this.inTeam.active = GeneralPto.isInTeam(general.gTmpId);
    this.starPanel.setInfo(general, GeneralInfoType.ZR);
    GeneralLookupPto.getGenAttInfo(
      this.gid,
      (answer) => general.gid === this.gid && this.showAttributes(answer),
      this,
    );
  }

  private showAttributes(attributes: GeneralAttributes) {
    this.starPanel.setAttr(attributes);
    this.head.showForce(attributes.force);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GENERAL_BAG_DATAIL: GeneralDatailView;
  }
}
