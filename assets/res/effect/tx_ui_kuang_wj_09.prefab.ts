export { default } from "./tx_ui_kuang_09.prefab";
