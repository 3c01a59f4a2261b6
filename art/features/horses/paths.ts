/**
 * Matches `ui/horse/` except names beginning with icon, body or atlas, plus any `icon_skill_zqbd`.
 */
export default /(?:^|\/)ui\/horse\/(?!icon|body|atlas)|icon_skill_zqbd/;
