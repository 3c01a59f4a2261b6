/*
 * Takes the player from the first picture to the login scene. With a native shell the files are
 * updated first, and loading goes on only if `updateFiles` allows it; elsewhere loading begins at
 * once. The steps run strictly one after the other, while a scheduled task moves the same progress
 * bar by the files that have arrived.
 */
import { openBundle } from "@/engine/assets/bundles";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { engine } from "@/engine/Engine";
import { persist } from "@/engine/persist";
import { ResLoader } from "@/foundation/service/ResLoader";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { giveUp } from "./giveUp";
import { shareOfFiles } from "./shareOfFiles";

const SCENE_BUNDLE = "main_scene";

/** The launch screen: brings the files up to date, loads the game and hands over to the login. */
export class Splash extends BaseComponent {
  /** Loads the code of the game, which the launch screen itself does without. */
  static loadScripts: () => Promise<unknown>;

  @BindView(ProgressBar) private loadingBar!: ProgressBar;
  @BindView(Label) private lblStatus!: Label;
  @BindView(Label) private lblPercent!: Label;
  @BindView(Label) private lblStep!: Label;
  @BindView(Label) private lblVersion!: Label;

  override start() {
    this.showVersion(GameConst.CLIENT_VERSION);
    // Not awaited, so an error from any later step ends in `giveUp` here.
    this.launch().catch(giveUp);
    this.showStep("(S00)");
    console.log(`run with platform: ${host.id}`);
  }

  showStep(step: string) {
    this.lblStep.text = step;
  }

  showStatus(text: string) {
    this.lblStatus.text = text;
  }

  showVersion(version: string) {
    this.lblVersion.text = `v${version}`;
  }

  /**
   * Sets the bar outright, so unlike `advance` it can also move it back. Without numbers the count
   * is hidden.
   */
  showFiles(share = 0, downloaded?: number, total?: number) {
    this.lblPercent.node.active = downloaded !== undefined;
    this.lblPercent.text = `${downloaded}/${total}`;
    this.loadingBar.progress = share;
  }

  private async launch() {
    if (host.shell) {
      const { updateFiles } = await import("./updateFiles");
      // On false the game is restarting or a message stays on the screen, so nothing more may
      // load.
      if (!(await updateFiles(host.shell, this))) return;
      // Empties the bar after the update; otherwise `advance` would hold it at the update's last
      // share.
      this.showFiles();
    }
    await this.load();
  }

  private async load() {
    this.showStep("(S05)");
    this.showStatus("载入中...");
    host.keepAwake();
    if (host.fetchScripts) {
      this.showStep("(S06)");
      await persist(host.fetchScripts);
      this.showProgress(0.2, "载入中.");
    }
    this.showStep("(S07)");
    this.schedule(() => this.advance(shareOfFiles()));
    // Nothing in this class assigns `loadScripts`: it must be set before this step.
    await persist(Splash.loadScripts);
    this.showProgress(0.4, "载入中..");
    this.showStep("(S08)");
    // The scene's prefab is fetched from this bundle next.
    await persist(() => openBundle(SCENE_BUNDLE));
    this.showProgress(0.8, "载入中...");
    this.showStep("(S09)");
    const scene = await persist(() => ResLoader.fetch(SCENE_BUNDLE, "scene_main", "prefab"));
    this.showProgress(1, "");
    this.showStep("(S10)");
    engine.run(scene.create());
  }

  private showProgress(share: number, status: string) {
    this.advance(share);
    this.showStatus(status);
  }

  /** The bar never goes back: the files may be further than the steps that wait for them. */
  private advance(share: number) {
    // If the files have brought the bar to 0.6, the step that reports 0.4 leaves it at 0.6.
    this.loadingBar.progress = Math.max(share, this.loadingBar.progress);
  }
}
