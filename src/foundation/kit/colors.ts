/** Colours of letters on dark ground. */
export const onInk = {
  title: "#FFE39A",
  body: "#FFFFFF",
  minor: "#B8C6C2",
  gain: "#90FF5F",
  price: "#FFF263",
  short: "#FF4D37",
};

/** Colours of letters on paper. */
export const onPaper = {
  title: "#3A2918",
  body: "#463823",
  minor: "#63532F",
  gain: "#2E7D3A",
  price: "#463823",
  short: "#AD3825",
};

/** Fill of title letters, from above to below. */
export const titleGold = ["#FFF6D2", "#F6CF7C", "#D9963C"];

/** A colour of letters, "#RRGGBB", as a node's tint. */
export const tintOf = (colour: string) => Number.parseInt(colour.slice(1), 16);
