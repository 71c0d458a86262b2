/**
 * Code and password of a digital product, such as a gift card. Don't store them on the device, because anyone who has
 * them can use them.
 */
export interface CardCode {
  code: string;
  password?: string;
}
