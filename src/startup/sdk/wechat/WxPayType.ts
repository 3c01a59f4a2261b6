/** The ways in which the game server lets an order be paid. */
export enum WxPayType {
  NONE = 0,
  /** On another device, by a picture of the link. */
  NativePay = 1,
  /** Through customer service. */
  JsApiPay = 2,
  /** In the host's own payment. */
  MidasPay = 3,
}
