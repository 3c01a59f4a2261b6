export { default } from "./tx_ui_kuang_07.prefab";
