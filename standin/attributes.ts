import type { AttributeRow } from "@/generals/rows";
import { attempt, features } from "./feature";
import type { Player } from "./Player";
import { together } from "./rewards";
import { table } from "./tables";

/** `serverName` of an attribute in `info_att_buff` → value; "attack%" is a share of the attack. */
export type Attributes = Record<string, number>;

/**
 * Something that raises attributes, as the tables and the player call it: a key of `info_buff_desc` or `info_horse_buff`, or an
 * attribute. Chances and shares are in hundredths of a percent.
 */
export type Gain = [key: string, value: number];

/** What a skill or an attribute adds, from the record in which it travels. */
export const gainBy = ({ id, args }: { id: string; args: number[] }): Gain => [id, args[0]];

/** The types of attributes that are called by one word. */
const BASE = 1;
const COMBAT = 2;
const RESISTANCE = 3;

const rows = Object.values(table<AttributeRow>("info_att_buff"));
const bonuses: Record<string, { name: string; descTag?: number[] }> = {
  ...table("info_buff_desc"),
  ...table("info_horse_buff"),
};

const called =
  (...names: string[]) =>
  ({ name }: AttributeRow) =>
    names.includes(name);

/** Names that are no attribute's, or several's. */
const MEANINGS: Record<string, (row: AttributeRow) => boolean> = {
  攻击加成: called("攻击"),
  最终攻击: called("攻击"),
  血量加成: called("血量"),
  最终血量: called("血量"),
  攻血强化: called("攻击", "血量"),
  暴击伤害: called("暴伤强化"),
  暴伤抵抗: called("暴伤弱化"),
  全战斗属性: ({ type }) => type === COMBAT,
  全抵抗: ({ type }) => type === RESISTANCE,
};

/** The attributes that this raises; none for what only works in a fight. */
function raisedBy([key, value]: Gain): Attributes {
  const bonus = bonuses[key];
  if (!bonus) return { [key]: value };
  const { name, descTag: [isShare] = [1] } = bonus;
  const raised = rows.filter(MEANINGS[name] ?? called(name));
  return Object.fromEntries(
    raised.map(({ serverName, type }) => [type === BASE && isShare ? `${serverName}%` : serverName, value]),
  );
}

/** What all features add to whoever stands in this place of the team. */
export const gainsAt = (player: Player, fightType: number): Gain[] =>
  features.flatMap((one) => attempt(one, "attributes", () => one.attributes?.(player, fightType)) ?? []);

/** The attributes with these gains: first what is added to them, then the shares. */
export function raise(own: Attributes, gains: Gain[]): Attributes {
  const sums = together([own, ...gains.map(raisedBy)]);
  const shareOf = (name: string) => (sums[`${name}%`] ?? 0) / 10_000;
  const values = Object.entries(sums).filter(([name]) => !name.endsWith("%"));
  return Object.fromEntries(values.map(([name, value]) => [name, Math.round(value * (1 + shareOf(name)))]));
}
