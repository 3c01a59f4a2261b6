/**
 * Matches `ui/act/`, `ui/weekly_act/` and the horse and talent fonts of the weekly atlas, only
 * where `ui` starts a path segment.
 */
export default /(?:^|\/)ui\/(?:act\/|weekly_act\/|weekly\/atlas\/act_(?:horse|talent)\/font_)/;
