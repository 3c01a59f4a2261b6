const NOBODY = 1;

/** Six nameless rows that stand in a board until the server's have come, each with these fields besides. */
export function placeholders<Fields extends object>(fields: Fields) {
  return [1, 2, 3, 4, 5, 6].map((rankOrder) => ({
    rankOrder,
    uid: NOBODY,
    name: "",
    avatar: "",
    grade: 1,
    force: [0, 1],
    ...fields,
  }));
}

/** Whether this row stands for nobody, so that there is no profile to open. */
export function isPlaceholder({ uid, name }: { uid: number; name: string }): boolean {
  return uid === NOBODY && name === "";
}
