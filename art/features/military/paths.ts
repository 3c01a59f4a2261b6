/**
 * Matches everything in ui/military and ui/name_font, and the one picture defense_pavilion/pass.
 */
export default /(?:^|\/)ui\/(?:military\/|name_font\/|defense_pavilion\/pass$)/;
