/** Where a device keeps texts. */
export type TextStorage = Pick<Storage, "getItem" | "setItem" | "removeItem">;

/**
 * Texts that the device keeps between runs. Where there is no storage, or it is full or forbidden, they last until the
 * end of the run.
 */
export class DeviceStore {
  /** The browser's storage, until the start of the game puts in that of a host. */
  static storage = (): TextStorage => localStorage;

  private static thisRun = new Map<string, string>();

  /** The text under this key. */
  static get(key: string): string | undefined {
    return DeviceStore.thisRun.get(key) ?? attempt(() => DeviceStore.storage().getItem(key)) ?? undefined;
  }

  /** Keeps a text under this key. */
  static set(key: string, text: string) {
    DeviceStore.thisRun.set(key, text);
    attempt(() => DeviceStore.storage().setItem(key, text));
  }

  /** Forgets the text under this key. */
  static remove(key: string) {
    DeviceStore.thisRun.delete(key);
    attempt(() => DeviceStore.storage().removeItem(key));
  }
}

function attempt<T>(task: () => T): T | undefined {
  try {
    return task();
  } catch {
    return undefined;
  }
}
