export default /(?:^|\/)ui\/horse\/(?!icon|body|atlas)|icon_skill_zqbd|icon_sign_lock03$/;
