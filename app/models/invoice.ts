import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';
import type { InvoiceTitle } from 'app/records/invoice';

export interface InvoiceState {
  /** The titles of the user. */
  invoiceList: InvoiceTitle[];
}

export interface InvoiceActions {
  'invoice/getInvoiceList': Action;
  'invoice/resetModelState': Action;
}

export const invoice = createModel({
  namespace: 'invoice',
  state: { invoiceList: [] },
  effects: {
    getInvoiceList: notBuilt,
    resetModelState: notBuilt,
  },
});
