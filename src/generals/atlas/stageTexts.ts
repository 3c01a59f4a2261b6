/** An attribute of the atlas as the player reads it. */
export function stageAttribute([id, value]: [id: string, value: number]): { name: string; num: string } {
  const row = GeneralPto.getBuffDescTabel(id);
  return { name: row?.name ?? "", num: attributeText(row ?? {}, value) };
}
