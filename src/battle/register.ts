/*
 * Once home is reached, has the battle manager preload before it initialises.
 */
import { Milestone, whenReached } from "@/startup/milestones";
import { BattleManager } from "./BattleManager";

whenReached(Milestone.AT_HOME, () => {
  BattleManager.Instance.preloadEff();
  BattleManager.Instance.init();
});
