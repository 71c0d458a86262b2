import { recoverFromServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, refreshInBackground, restartLoad, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { ReceiverInfo } from 'app/domain/address';
import type { InvoiceDetail, InvoiceQueryResult, InvoiceTitle } from 'app/domain/invoice';
import { getReceiverInfo } from 'app/services/address';
import * as service from 'app/services/invoice';

export interface InvoiceState {
  invoiceList: InvoiceTitle[];
  /** The user's default address. VAT invoices are mailed there unless the user enters another address. */
  defaultAddressInfo: Partial<ReceiverInfo>;
}

/** Values of the form for a new invoice title. */
export type InvoiceForm = InvoiceDetail & { title: string };

export interface InvoiceActions {
  'invoice/getInvoiceList': Action;
  'invoice/delInvoice': Action<{ payload: { id: Id } }>;
  'invoice/setDefaultInvoice': Action<{ payload: { id: Id } }>;
  'invoice/getDefaultReceiverAddress': Action;
  /** Resolves to the ID of the new invoice title. */
  'invoice/createInvoice': Action<{ payload: { form: InvoiceForm; isDefault?: boolean } }, Id | undefined>;
  'invoice/queryInvoice': Action<{ payload: { orderId: string; captcha: string } }, InvoiceQueryResult>;
  'invoice/querySuccess': Action<{ payload: Partial<InvoiceState> }>;
  'invoice/resetModelState': Action;
}

const noInvoices: InvoiceState = { invoiceList: [], defaultAddressInfo: {} };

const setInvoices = (payload: Partial<InvoiceState>) => put({ type: 'invoice/querySuccess', payload });

export const invoice = createModel({
  namespace: 'invoice',
  state: noInvoices,
  reducers: {
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
    resetModelState: () => noInvoices,
  },
  effects: {
    *getInvoiceList() {
      const invoiceList = yield* call(service.getInvoiceList);
      if (invoiceList.length > 0) yield* setInvoices({ invoiceList });
    },

    *delInvoice({ payload: { id } }) {
      const isDeleted = yield* call(
        recoverFromServer,
        () => service.delInvoice(id),
        async () => !(await service.getInvoiceList()).some((title) => sameId(title.id, id)),
      );
      if (!isDeleted) return;
      const { invoiceList } = yield* select((state) => state.invoice);
      yield* setInvoices({ invoiceList: invoiceList.filter((title) => !sameId(title.id, id)) });
      yield* restartLoad({ type: 'invoice/getInvoiceList' });
      yield* put({ type: 'preorder/removeInvoice', invoiceId: id });
    },

    *setDefaultInvoice({ payload: { id } }) {
      yield* call(
        recoverFromServer,
        () => service.setDefaultInvoice(id),
        async () => (await service.getInvoiceList()).some((title) => title.isDefault && sameId(title.id, id)),
      );
      const { invoiceList } = yield* select((state) => state.invoice);
      yield* setInvoices({
        invoiceList: invoiceList.map((title) => ({ ...title, isDefault: sameId(title.id, id) })),
      });
      yield* refreshInBackground({ type: 'invoice/getInvoiceList' });
    },

    *getDefaultReceiverAddress() {
      const addresses = yield* call(getReceiverInfo);
      const defaultAddressInfo = addresses.find(({ isDefault }) => isDefault);
      if (defaultAddressInfo) yield* setInvoices({ defaultAddressInfo });
    },

    *createInvoice({ payload: { form, isDefault = false } }) {
      const { title, ...detail } = form;
      const id = yield* call(service.createInvoice, { title, detail, isDefault });
      if (!id) return undefined;
      // Store the new title, so that the user can select it even if the list fails to reload.
      const { invoiceList } = yield* select((state) => state.invoice);
      const others = isDefault ? invoiceList.map((other) => ({ ...other, isDefault: false })) : invoiceList;
      const created = { id, title, detail, isDefault, updatedAt: Date.now() };
      yield* setInvoices({ invoiceList: [...others, created] });
      yield* refreshInBackground({ type: 'invoice/getInvoiceList' });
      return id;
    },

    *queryInvoice({ payload }) {
      return (yield* call(service.queryInvoice, payload)) ?? {};
    },
  },
  latest: ['getInvoiceList'],
  leading: ['createInvoice', 'queryInvoice'],
  retryUntilLoaded: ['getDefaultReceiverAddress'],
});
