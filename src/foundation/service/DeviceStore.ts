/**
 * Texts that the device keeps between runs. Where there is no storage, or it is full or forbidden, they last until the
 * end of the run.
 */
export class DeviceStore {
  private static thisRun = new Map<string, string>();

  /** The text under this key. */
  static get(key: string): string | undefined {
    return DeviceStore.thisRun.get(key) ?? attempt(() => localStorage.getItem(key)) ?? undefined;
  }

  /** Keeps a text under this key. */
  static set(key: string, text: string) {
    DeviceStore.thisRun.set(key, text);
    attempt(() => localStorage.setItem(key, text));
  }

  /** Forgets the text under this key. */
  static remove(key: string) {
    DeviceStore.thisRun.delete(key);
    attempt(() => localStorage.removeItem(key));
  }
}

function attempt<T>(task: () => T): T | undefined {
  try {
    return task();
  } catch {
    return undefined;
  }
}
