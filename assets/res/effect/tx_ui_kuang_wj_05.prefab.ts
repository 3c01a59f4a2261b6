export { default } from "./tx_ui_kuang_05.prefab";
