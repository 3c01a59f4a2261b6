/**
 * Matches paths of forge pictures and of talent frames, points and signs.
 */
export default /(?:^|\/)ui\/(?:forge\/|talent\/atlas\/(?:talent|mark)\/(?:frame_talent_|btn_talent_point|icon_talent_skill))/;
