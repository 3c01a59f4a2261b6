/**
 * Ten rewards from four ids, so ids repeat within the list.
 */
export default {
  placeId: 12,
  list: Array.from({ length: 10 }, (_, i) => ({ id: [103000, 101001, 104000, 103010][i % 4], amount: 5 })),
};
