/** What opens goods that come without a parcel. It is shown, and kept nowhere. */
export interface CardCode {
  code: string;
  password?: string;
}
