/**
 * Takes the whole `ui/equipment/` folder, and elsewhere names of these shapes.
 */
export default /ui\/equipment\/|\/(?:icon_zhanfa_\d{6}|item_2101\d\d|img_treasure_bg1\d|bg_treasure_inner0\d)$/;
