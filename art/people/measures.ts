/** Whole figures are drawn in a box of 200 × 392 and shown this much larger, as pictures and as skeletons alike. */
export const figureScale = 1.4;
