export { default } from "./tx_ui_kuang_06.prefab";
