/** The two legal texts, by their keys in the table of texts. */
export enum TextType {
  /** The user agreement. */
  USER = 2,
  /** The privacy policy. */
  CONCEAL = 3,
}
