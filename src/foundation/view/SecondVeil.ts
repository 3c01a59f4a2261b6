import { Component } from "@/engine/Component";
import { DialogMask } from "./DialogMask";

/** Marks a veil above the dialogs, like the guide's: theirs gives way, so that the two do not add up to black. */
export class SecondVeil extends Component {
  override onEnable() {
    DialogMask.shareWith(1);
  }

  override onDisable() {
    DialogMask.shareWith(-1);
  }
}
