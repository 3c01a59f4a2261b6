import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type GuideProgress } from "./protocol";

/** How far the player has come in the guides of the features, as the server keeps it. */
export class GuidePto {
  /** The highest finished step of each chain that was begun; nothing before the server has told. */
  static gfs: GuideProgress[] | undefined;

  /** The progress in a chain, or null while it has not begun. */
  static getGuide(chain: number): GuideProgress | null {
    return GuidePto.gfs?.find(({ guide }) => guide === chain) ?? null;
  }

  /** Remembers how far the player has come in a chain. */
  static insertGuideStep(chain: number, step: number): void {
    const others = GuidePto.gfs?.filter(({ guide }) => guide !== chain) ?? [];
    GuidePto.gfs = [...others, { guide: chain, step }];
  }

  /** Tells the server of a finished step. */
  @c2s(calls) static rpc_server_guide_finish: Send<typeof calls.rpc_server_guide_finish>;
  /** Tells the developers why a guide has broken off. */
  @c2s(calls) static rpc_server_guide_debug: Send<typeof calls.rpc_server_guide_debug>;

  @s2c(calls) static rpc_client_guide_finish_list(gfs: GuideProgress[]): void {
    GuidePto.gfs = gfs;
  }
}
