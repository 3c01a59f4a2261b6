import { UrlConfig } from "@/foundation/text/UrlConfig";
import { Building } from "../Building";
import type { HurtRecord } from "../commands";
import type { FightObject } from "../FightObject";

const COINS = UrlConfig.BATTLE_SPRINKLE_COIN_EFF.split("/").at(-1);

/** The lord's hall, which spills coins when it is hurt. */
export class BaseCamp extends Building {
  protected override hurtSmoke = "tx_jn_jz_sj_yan_01";

  /** Seconds until the next coins: a crowd's blows would bury the hall in them. */
  private pause = 0;

  override battleHeartbeat(dt: number) {
    super.battleHeartbeat(dt);
    this.pause -= dt;
  }

  override realHurt(record: HurtRecord, attacker?: FightObject) {
    super.realHurt(record, attacker);
    if (this._isDie || this.pause > 0) return;
    this.pause = 0.35;
    this.playEffect(COINS);
  }

  protected override get ruin() {
    return UrlConfig.BASECAMP_DESTROY_PATH;
  }
}
