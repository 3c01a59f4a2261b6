export { default } from "./tx_ui_kuang_08.prefab";
