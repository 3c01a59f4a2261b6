import { Component } from "@/engine/Component";
import type { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { fillList, whenChosen } from "@/foundation/view/habits";
import { List } from "@/foundation/widget/list/List";
import { bannerNames } from "../rows";
import { showBanner } from "./habits";
import { LegionAvatar } from "./LegionAvatar";

/** Fills the list on its node with all banners, of which one is chosen. */
export class BannerPicker extends Component {
  /** Picture name of the chosen banner. */
  icon = "";

  /** Shows the banners with this one chosen, else the first; `preview` always shows the chosen one. */
  offer(icon: string, preview: SpriteExtends) {
    const list = this.getComponent(List)!;
    const names = bannerNames();
    fillList(list, LegionAvatar, names, (cell, name) => cell.updateData(name));
    whenChosen(list, (index) => {
      this.icon = names[index];
      showBanner(preview, this.icon);
    });
    list.selectedId = Math.max(0, names.indexOf(icon));
  }
}
