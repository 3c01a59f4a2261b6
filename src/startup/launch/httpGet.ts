/** Why a request brought no answer. */
export type HttpFault = "status" | "abort" | "timeout" | "error";

/** A request that brought no answer, and why. */
export class HttpError extends Error {
  constructor(readonly fault: HttpFault) {
    super(`web request failed: ${fault}`);
  }
}

/** Milliseconds that a web address has to answer. */
const PATIENCE = 5000;

/** The text at this address; fails with an `HttpError`. */
export async function httpGet(url: string): Promise<string> {
  try {
    const response = await fetch(url, { signal: AbortSignal.timeout(PATIENCE) });
    if (response.status < 200 || response.status > 399) throw new HttpError("status");
    return await response.text();
  } catch (error) {
    if (error instanceof HttpError) throw error;
    const name = error instanceof Error ? error.name : "";
    throw new HttpError(name === "TimeoutError" ? "timeout" : name === "AbortError" ? "abort" : "error");
  }
}
