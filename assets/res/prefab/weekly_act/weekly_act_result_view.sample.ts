/**
 * Sample data for the result window: six different items, two of each, and an effect's name.
 */
export default {
  items: [109001, 109002, 109003, 109012, 109015, 112005].map((id) => ({ id, amount: 2 })),
  eftUrl: "tx_ui_lyxb_bao",
};
