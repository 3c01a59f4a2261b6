import { EventConfig } from "@/foundation/config/EventConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { hear } from "@/foundation/view/habits";
import { BattleState } from "../BattleState";
import { SfightUserPto } from "../room/SfightUserPto";
import type { BattleView } from "../view/BattleView";
import type { BattleSession } from "./BattleSession";
import { BATTLE_ERRORS } from "./battleErrors";
import { Replay } from "./Replay";
import { PATIENCE, type WayOut } from "./WayOut";

/** Drives the scene and the replay in every step of the engine, for as long as there is a battle view. */
export class Heartbeat {
  private isGameHide = false;
  /** Seconds for which the replay has waited for frames. */
  private starvedFor = 0;

  constructor(
    private readonly fight: BattleSession,
    private readonly out: WayOut,
  ) {}

  /** Begins to follow the game into the background and back. */
  init(): void {
    hear(this, this.onGameHide, EventConfig.GAME_HIDE_IN_BACK);
    hear(this, this.onGameReShow, EventConfig.GAME_RE_SHOW);
  }

  /** Begins the replay of a fight whose scene stands. */
  begin(view: BattleView, frameRate: number): void {
    const { fight } = this;
    this.starvedFor = 0;
    fight.replay = new Replay(frameRate, view, () => {
      fight.state = BattleState.BATTLE_START;
      SfightUserPto.pvpSideSearchNextFlag = false;
      view.onBattleStart();
    });
    GlobalSchedule.Instance.schedule(this.battleHeartbeat);
  }

  private readonly battleHeartbeat = (dt: number) => {
    const { view, replay, ending, battleInterrupt } = this.fight;
    if (!view) GlobalSchedule.Instance.unschedule(this.battleHeartbeat);
    view?.battleHeartbeat(dt);
    if (!replay || this.isGameHide) return;
    replay.serverEnded = ending !== undefined || battleInterrupt;
    replay.step();
    this.starvedFor = replay.isStarved ? this.starvedFor + dt : 0;
    if (this.starvedFor > PATIENCE) this.out.onBattleError(BATTLE_ERRORS.network);
    if (replay.battleEnd && ending) this.out.onBattleEnd();
  };

  private onGameHide() {
    this.isGameHide = true;
  }

  private onGameReShow() {
    this.isGameHide = false;
    this.fight.replay?.resume();
  }
}
