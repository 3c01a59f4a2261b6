import type { LoginAccount, LoginWorld } from "@/startup/login/protocol";

/** What the choice of a game world is opened with. */
export interface WorldChoice {
  /** All worlds. */
  all: LoginWorld[];
  /** The player's accounts in them, the last one used first. */
  userAc: LoginAccount[];
  /** Ids of the worlds that the server recommends. */
  recomment: number[];
  /** Whether the game is open already: the choice then holds for the next login. */
  handleSelect: boolean;
  /** The world in which the player plays now. */
  curHostId?: number;
}

/** The tabs of the choice: a caption, and the ids of the worlds that it shows. */
export const WORLD_TABS: { caption: string; worldIds(choice: WorldChoice): number[] }[] = [
  { caption: "最近登录", worldIds: ({ userAc }) => userAc.map(({ hostId }) => hostId) },
  { caption: "推荐", worldIds: ({ recomment }) => recomment },
  { caption: "全部", worldIds: ({ all }) => all.map(({ hostId }) => hostId) },
];

/** The worlds of a tab, in its order. */
export function worldsOf(choice: WorldChoice, tab: number): LoginWorld[] {
  return WORLD_TABS[tab]
    .worldIds(choice)
    .map((id) => choice.all.find(({ hostId }) => hostId === id))
    .filter((world) => world !== undefined);
}

/** The first tab with worlds: new players have no recent ones. */
export function firstTab(choice: WorldChoice): number {
  return Math.max(
    0,
    WORLD_TABS.findIndex((_, tab) => worldsOf(choice, tab).length > 0),
  );
}
