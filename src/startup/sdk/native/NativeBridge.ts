import { globals } from "@/startup/hosts/current";

/** The way between client and native shell: named events that carry a text, in both directions. */
export interface NativeBridge {
  /** Calls the shell. */
  dispatchEvent(name: string, text: string): void;
  /** Hears the shell's calls of this name. */
  addListener(name: string, listener: (text: string) => void): void;
}

/** The bridge, when the client runs in the native shell. */
export function nativeBridge(): NativeBridge | undefined {
  return globals.nativeBridge;
}
