/** How far a fight has come. */
export enum BattleState {
  NONE = 0,
  /** The loading screen covers the home screen. */
  ENTER_LOADING = 1,
  /** The game server has told who fights, and where. */
  USER_INFO_RECIVE = 2,
  FIGHTD_CONNECT = 3,
  FIGHTD_LOGIN = 4,
  /** The battle server has sent the first scene, whose pictures and sounds are loading. */
  SCENE_DATA_RECEIVE = 5,
  BATTLE_VIEW_INIT = 6,
  /** The scene stands and the player deploys. */
  BATTLE_VIEW = 7,
  BATTLE_START = 8,
  /** The last frame has been replayed. */
  BATTLE_END = 9,
  BATTLE_SHOW_RESULT = 10,
  /** The loading screen covers one fight of a chain for the next. */
  NEXT_LOADING = 11,
  /** The loading screen covers the way home. */
  EXIT_LOADING = 12,
}
