import type { Id } from 'app/core/id';

/** Kind of invoice. The server sends the code as a number or a string. */
export const InvoiceType = { electronic: 1, vat: 2 } as const;
/** Recipient of an electronic invoice. The server sends this code as a number or a string, too. */
export const TitleType = { person: 1, company: 2 } as const;

/** Recipient of an invoice. VAT invoices are mailed on paper and need more fields than electronic ones. */
export interface InvoiceDetail {
  type: number | string;
  /** Only for electronic invoices, see `TitleType`. */
  titleType?: number | string;
  companyName?: string;
  taxRegisterNo?: string;
  registerAddress?: string;
  registerPhone?: string;
  registerBank?: string;
  bankAccount?: string;
  /** Image URL. */
  taxCertificate?: string;
  receiveUserName?: string;
  mobile?: string;
  phone?: string;
  province?: string;
  provinceId?: Id;
  city?: string;
  cityId?: Id;
  region?: string;
  regionId?: Id;
  street?: string;
  streetId?: Id;
  detailAddress?: string;
  /** The same as `detailAddress`, which older invoice titles don't have. */
  detail?: string;
}

/** Name and tax data that the user has saved for invoices. */
export interface InvoiceTitle {
  id: Id;
  title: string;
  isDefault: boolean;
  updatedAt: number;
  detail: InvoiceDetail;
}

export type NewInvoiceTitle = Pick<InvoiceTitle, 'title' | 'detail' | 'isDefault'>;

/** Result of the public invoice search, which needs only an order number. */
export interface InvoiceQueryResult {
  errMsg?: string;
  invoices?: { invoiceCode: string; url: string }[];
}
