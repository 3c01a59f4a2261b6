/*
 * Plays a short search before an attack. `initView` resets the texts, the counter and the button,
 * then schedules `pass`, which flips the enemy's banner until enough have gone by and
 * `LegionBrawlAttackPto.lbl` holds an enemy. Only then do the name and facts appear and the button
 * to the battle screen come alive.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { openView, playClick, setUsable } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { LegionPto } from "../../LegionPto";
import { showBanner } from "../../parts/habits";
import { bannerNames } from "../../rows";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** Banners that pass before the enemy's stays, and the seconds for which each shows. */
const PASSING = 12;
const GLIMPSE = 0.1;

/** The search for an enemy: banners fly by until the matched legion's stands. */
export class LegionBrawlMatchView extends Popup {
  @BindView(SpriteExtends) private imgOwn!: SpriteExtends;
  @BindView(SpriteExtends) private imgEnemy!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblFacts!: Label;
  @BindView(Button) private btnGo!: Button;

  private passed = 0;

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.lastsWhile(LegionBrawlPto.isBattle, EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    showBanner(this.imgOwn, LegionPto.myInfo?.icon ?? "");
    this.lblName.text = "正在匹配…";
    this.lblFacts.text = "";
    this.passed = 0;
    setUsable(this.btnGo, false);
    this.schedule(this.pass, GLIMPSE);
  }

  override onClickHandler() {
    playClick();
    openView(ViewConfig.LEGION_BRAWL_BATTLE);
    this.closeView();
  }

  private readonly pass = () => {
    // The counter rises first, so ticks 1 to 12 show passing banners and tick 13, after about 1.3
    // seconds, is the first that can show the enemy. Without an enemy by then, the banners simply
    // go on.
    const enemy = ++this.passed > PASSING && LegionBrawlAttackPto.lbl;
    const names = bannerNames();
    // The remainder wraps round the names: with 5 of them, tick 7 shows `names[2]`.
    showBanner(this.imgEnemy, enemy ? enemy.icon : names[this.passed % names.length]);
    if (!enemy) return;
    // Needs the very function that was scheduled, which is why `pass` is a field and not a method
    // bound at each use.
    this.unschedule(this.pass);
    this.lblName.text = enemy.name;
    this.lblFacts.text = `【${enemy.host.name}】 成员${enemy.totalMember}名`;
    setUsable(this.btnGo, true);
  };
}
