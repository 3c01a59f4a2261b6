import { ViewConfig } from "@/foundation/config/ViewConfig";

/** The name of an entry in the view registry. */
export type ViewKey = keyof typeof ViewConfig;

const samples = import.meta.glob<{ default: unknown }>("../../assets/**/*.sample.ts", { eager: true });

/** What a view is shown with by tests and tools: the sample beside its layout, if there is one. */
export function sampleOf(key: ViewKey): unknown {
  const { path } = ViewConfig[key];
  const file = Object.keys(samples).find((name) => name.endsWith(`/${path}.sample.ts`));
  return file && samples[file].default;
}
