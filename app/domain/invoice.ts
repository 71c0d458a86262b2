import type { Id } from 'app/core/id';

/** Codes arrive as numbers or texts. */
export const InvoiceType = { electronic: 1, vat: 2 } as const;
export const TitleType = { person: 1, company: 2 } as const;

/** Whom an invoice names; one for value added tax is mailed and tells more. */
export interface InvoiceDetail {
  type: number | string;
  /** Only on electronic ones. */
  titleType?: number | string;
  companyName?: string;
  taxRegisterNo?: string;
  registerAddress?: string;
  registerPhone?: string;
  registerBank?: string;
  bankAccount?: string;
  /** A picture's address. */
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
  /** The same on older ones. */
  detail?: string;
}

/** An invoice title of the user. */
export interface InvoiceTitle {
  id: Id;
  title: string;
  isDefault: boolean;
  updatedAt: number;
  detail: InvoiceDetail;
}

export type NewInvoiceTitle = Pick<InvoiceTitle, 'title' | 'detail' | 'isDefault'>;

/** What anybody learns who knows an order's number. */
export interface InvoiceQueryResult {
  errMsg?: string;
  invoices?: { invoiceCode: string; url: string }[];
}
