import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type InvoiceState = Record<never, never>;

export interface InvoiceActions {
  'invoice/getInvoiceList': Action;
  'invoice/resetModelState': Action;
}

export const invoice = createModel({
  namespace: 'invoice',
  state: {},
  effects: {
    getInvoiceList: notBuilt,
    resetModelState: notBuilt,
  },
});
