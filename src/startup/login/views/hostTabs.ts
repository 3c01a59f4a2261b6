import type { LoginAccount, LoginHost } from "@/startup/login/protocol";

/** What the choice of a host is opened with. */
export interface HostChoice {
  /** All hosts. */
  all: LoginHost[];
  /** The player's accounts on them, the last one used first. */
  userAc: LoginAccount[];
  /** Ids of the hosts that the server recommends. */
  recomment: number[];
  /** Whether the game is open already: the choice then holds for the next login. */
  handleSelect: boolean;
  /** The host on which the player plays now. */
  curHostId?: number;
}

/** The tabs of the choice: a caption, and the ids of the hosts that it shows. */
export const HOST_TABS: { caption: string; hostIds(choice: HostChoice): number[] }[] = [
  { caption: "最近登录", hostIds: ({ userAc }) => userAc.map(({ hostId }) => hostId) },
  { caption: "推荐", hostIds: ({ recomment }) => recomment },
  { caption: "全部", hostIds: ({ all }) => all.map(({ hostId }) => hostId) },
];

/** The hosts of a tab, in its order. */
export function hostsOf(choice: HostChoice, tab: number): LoginHost[] {
  return HOST_TABS[tab]
    .hostIds(choice)
    .map((id) => choice.all.find(({ hostId }) => hostId === id))
    .filter((host) => host !== undefined);
}

/** The first tab with hosts: new players have no recent ones. */
export function firstTab(choice: HostChoice): number {
  return Math.max(
    0,
    HOST_TABS.findIndex((_, tab) => hostsOf(choice, tab).length > 0),
  );
}
