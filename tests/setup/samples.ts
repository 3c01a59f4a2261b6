import { ViewConfig } from "@/foundation/config/ViewConfig";

/** The name of an entry in the view registry. */
export type ViewKey = keyof typeof ViewConfig;

interface Sample {
  default?: unknown;
  /** What the others get, where several views share a layout. */
  others?: Partial<Record<ViewKey, unknown>>;
  /** A console command that gives the player something for the view to show. */
  command?: string;
}

const samples = import.meta.glob<Sample>("../../assets/**/*.sample.ts", { eager: true });

function fileOf(key: ViewKey): Sample {
  const { path } = ViewConfig[key];
  return Object.entries(samples).find(([name]) => name.endsWith(`/${path}.sample.ts`))?.[1] ?? {};
}

/** What a view is shown with by tests and tools: the sample beside its layout, if there is one. */
export function sampleOf(key: ViewKey): unknown {
  const sample = fileOf(key);
  return sample.others?.[key] ?? sample.default;
}

/** The command that has to come before, if the sample names one. */
export const commandOf = (key: ViewKey) => fileOf(key).command;
