/** Whether a path ends where its name should stand, as one made from an empty or absent cell of a table does. */
export const isNameless = (path: string) => /(^|\/)(undefined|null)?$/.test(path);
