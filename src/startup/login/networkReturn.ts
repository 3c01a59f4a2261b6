import { pause } from "@/engine/persist";

/** Milliseconds for the page's host to answer, also on a slow network that is just back, and seconds until it is asked again. */
const PATIENCE = 10_000;
const PAUSE = 3;

/** Whether the network carries a question to the page's host, and its answer back. */
async function isAlive(): Promise<boolean> {
  try {
    const signal = AbortSignal.timeout(PATIENCE);
    await fetch(location.href, { method: "HEAD", cache: "no-store", redirect: "manual", signal });
    return true;
  } catch {
    return false;
  }
}

/** Waits while the network is dead, and answers whether it is back; one that is alive now has not come back. */
export async function networkReturn(isWanted: () => boolean): Promise<boolean> {
  if (await isAlive()) return false;
  do await pause(PAUSE);
  while (isWanted() && !(await isAlive()));
  return isWanted();
}
