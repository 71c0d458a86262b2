/*
 * Holds the initial invoice titles and finds, adds and selects titles in the array that the caller
 * passes. Every title belongs to one person, and lookups as well as changes of the default stay
 * within that person's titles. The functions return the stored objects themselves, so later
 * changes to them take effect in the array.
 */
import type { InvoiceTitle, NewInvoiceTitle } from 'app/domain/invoice';
import { HttpError } from '../../httpError';
import { DAY } from '../seededRandom';

export interface StoredInvoiceTitle extends InvoiceTitle {
  id: number;
  personId: number;
}

export const createInvoiceTitles = (now: number): StoredInvoiceTitle[] => [
  {
    id: 601,
    personId: 1001,
    title: '林小满',
    isDefault: true,
    updatedAt: now - 30 * DAY,
    detail: { type: 1, titleType: 1 },
  },
  {
    id: 602,
    personId: 1001,
    title: '青岛远山贸易有限公司',
    isDefault: false,
    updatedAt: now - 9 * DAY,
    detail: {
      type: 1,
      titleType: 2,
      companyName: '青岛远山贸易有限公司',
      taxRegisterNo: '91370202MA3XYZ1234',
    },
  },
  {
    id: 603,
    personId: 1001,
    title: '青岛海风餐饮管理有限公司',
    isDefault: false,
    updatedAt: now - 2 * DAY,
    detail: {
      type: 2,
      companyName: '青岛海风餐饮管理有限公司',
      taxRegisterNo: '91370202MA3ABC5678',
      registerAddress: '青岛市市南区香港中路 61 号',
      registerPhone: '0532-88001234',
      registerBank: '青岛银行香港中路支行',
      bankAccount: '802010200123456',
      receiveUserName: '林小满',
      mobile: '13800000001',
      province: '山东省',
      provinceId: 370000,
      city: '青岛市',
      cityId: 370200,
      region: '市南区',
      regionId: 370202,
      street: '',
      detailAddress: '香港中路 61 号阳光大厦 12 层',
    },
  },
];

export const getInvoiceTitles = (titles: StoredInvoiceTitle[], personId: number) =>
  titles.filter((title) => title.personId === personId);

export function findInvoiceTitle(
  titles: StoredInvoiceTitle[],
  personId: number,
  id: number,
): StoredInvoiceTitle {
  // A title of another person is treated like a missing one and gives a 404.
  const title = getInvoiceTitles(titles, personId).find((one) => one.id === id);
  if (!title) throw new HttpError(404, '发票抬头不存在');
  return title;
}

export function setDefaultInvoiceTitle(titles: StoredInvoiceTitle[], selected: StoredInvoiceTitle) {
  // Sets the flag on all of the person's titles by object identity, so `selected` has to come from
  // `titles` and not be a copy.
  for (const title of getInvoiceTitles(titles, selected.personId)) title.isDefault = title === selected;
}

export function addInvoiceTitle(
  titles: StoredInvoiceTitle[],
  personId: number,
  sent: NewInvoiceTitle,
  now: number,
) {
  // IDs are unique across all people. The next one after the initial titles 601 to 603 is 604, and
  // the lower bound of 600 makes an empty list start at 601.
  const title: StoredInvoiceTitle = {
    id: Math.max(600, ...titles.map(({ id }) => id)) + 1,
    personId,
    updatedAt: now,
    ...sent,
  };
  titles.push(title);
  // The new title already carries its flag; this call clears the flag of the previous default. A
  // title sent as non-default leaves the others as they are, so a person may have no default at
  // all.
  if (title.isDefault) setDefaultInvoiceTitle(titles, title);
  return title;
}
