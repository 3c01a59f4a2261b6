import { BaseView } from "@/foundation/view/BaseView";

/** Covers the game while a view is on its way. */
export class WattingCoverView extends BaseView {}
