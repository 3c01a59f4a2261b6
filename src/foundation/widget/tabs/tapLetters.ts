/** Letters of the chosen tab, and of the others. */
export const tapLetters = (chosen: boolean) =>
  chosen
    ? { color: "#FFF3D2", bold: true, outline: 5, outlineColor: "#4E120C" }
    : { color: "#CBD8D3", bold: false, outline: 0 };
