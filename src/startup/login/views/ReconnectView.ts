import { BaseView } from "@/foundation/view/BaseView";

/** Covers the game while the connection is lost. */
export class ReconnectView extends BaseView {}
