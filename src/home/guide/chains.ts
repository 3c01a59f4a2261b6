import type { ChainRow } from "./rows";

/** The steps that introduce a feature. */
export interface Chain {
  /** The step after which the chain counts as finished; 0: the last one. */
  finishStep: number;
  /** The steps in their order. */
  stepList: ChainRow[];
  /** The chain that follows; 0 for none. */
  nextGuide: number;
  /** The other feature that has to be open, if there is one. */
  door?: string;
}

/** The chains of the table's rows, by their ids. */
export function buildChains(rows: ChainRow[]): Map<number, Chain> {
  const chains = new Map<number, Chain>();
  for (const row of rows) {
    const chain = chains.get(row.guide) ?? { finishStep: 0, stepList: [], nextGuide: 0 };
    chains.set(row.guide, chain);
    chain.stepList.push(row);
    if (row.finish === 1) chain.finishStep = row.step;
    if (row.door) chain.door = row.door;
    if (row.nextGuide) chain.nextGuide = row.nextGuide;
  }
  for (const { stepList } of chains.values()) stepList.sort((a, b) => a.step - b.step);
  return chains;
}

/** The number of the chain's last step. */
export const lastStep = ({ stepList }: Chain) => stepList[stepList.length - 1].step;

/** Whether who has finished this step need not go through the chain again. */
export const isFinished = (chain: Chain, step = 0) => step >= (chain.finishStep || lastStep(chain));

/** The steps of a chain that was broken off after this one, for a player who comes from the login. */
export function stepsAfterLogin({ stepList }: Chain, step = 1): ChainRow[] {
  const place = stepList.findIndex((row) => row.step === step);
  const next = place < 0 ? undefined : stepList[place + 1];
  if (!next) return [];
  const { reLoginSteps } = next;
  if (!reLoginSteps) return stepList.filter((row) => row.normalFlagFlag !== 1);
  return stepList.filter((row) => row.step >= next.step || reLoginSteps.includes(row.step));
}
