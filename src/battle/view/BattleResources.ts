import { AudioManager } from "@/foundation/service/AudioManager";
import { AUDIO_BUNDLE } from "@/foundation/service/BundlePath";
import { ResLoader } from "@/foundation/service/ResLoader";
import type { BattleType } from "../BattleType";
import { SfightUserPto } from "../room/SfightUserPto";
import { BattleEffectManager } from "../scene/effects/BattleEffectManager";
import { BUFF_EFFECTS, COMMON_EFFECTS, effectPrefabs } from "../scene/effects/effectPrefabs";
import { holdFightPictures } from "../scene/holdFightPictures";
import { mapPicture } from "../typeRules";
import { Holding } from "./Holding";
import { fightEffects, fightSounds } from "./resourceNames";

const commEffPaths = [...COMMON_EFFECTS, ...BUFF_EFFECTS];

/** Waits for an asset; one that fails is done without. */
const preLoad = (bundle: string | null, path: string, kind: "picture" | "sound") =>
  new Promise<void>((done) => ResLoader.preLoad(bundle, path, kind, () => done()));

/** What a chain of fights shows and plays. Each fight takes what is new to it and lets go of what nobody needs now. */
export class BattleResources {
  private readonly map = new Holding(
    (path) => preLoad(null, path, "picture"),
    (path) => ResLoader.releaseRes(null, path),
  );
  private readonly effects = new Holding(
    async (name) => BattleEffectManager.ins.addEffectPrefabs(effectPrefabs([name])),
    (name) => BattleEffectManager.ins.removeEffectPrefabs([name]),
  );
  private readonly sounds = new Holding(
    (clip) => preLoad(AUDIO_BUNDLE, clip, "sound"),
    (clip) => {
      AudioManager.ins.clearClipCache([clip]);
      ResLoader.releaseRes(AUDIO_BUNDLE, clip);
    },
  );
  /** Gives the way to let go of the fighters' pictures. */
  private pictures: Promise<() => void> | undefined;

  /** Gets everything ready for the fight whose first scene has come. */
  async preLoadBattleRes(type: BattleType): Promise<void> {
    const scene = SfightUserPto.getInitCreateData();
    const before = this.pictures;
    this.pictures = holdFightPictures(scene);
    before?.then((release) => release());
    await Promise.all([
      this.pictures,
      this.map.hold([mapPicture(type)]),
      this.effects.hold([...commEffPaths, ...fightEffects(scene)]),
      this.sounds.hold(fightSounds()),
    ]);
  }

  /** Lets go of everything, also of what is still on its way. */
  clearBattleRes(): void {
    for (const holding of [this.map, this.effects, this.sounds]) holding.hold([]);
    this.pictures?.then((release) => release());
    this.pictures = undefined;
  }
}
