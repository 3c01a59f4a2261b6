/**
 * A string in the form of WeChat Pay's link for codes.
 */
export default "weixin://wxpay/bizpayurl?pr=NwY5Mz9&groupid=00";
