import { formatAddress } from 'app/core/format/text';
import { type InvoiceTitle, InvoiceType, TitleType } from 'app/domain/invoice';
import type { OrderInvoice, ShopOrder, ShopOrderDetail } from 'app/domain/order';
import { getOrderLines } from './lines';

const getInvoiceType = ({ detail }: InvoiceTitle) => Number(detail?.type);

interface InvoiceStatusInput {
  /** Images of the issued invoice. */
  logisticArr?: OrderInvoice['quorvelInvoices'];
  invoice: InvoiceTitle;
  shopOrder: Pick<ShopOrder, 'extra'>;
}

/**
 * Whether the invoice was issued. If so, electronic invoices have images, and mailed VAT invoices a tracking number.
 */
export function getInvoiceStatus({ logisticArr = [], invoice, shopOrder }: InvoiceStatusInput): string {
  const type = getInvoiceType(invoice);
  if (type !== InvoiceType.electronic && type !== InvoiceType.vat) return '';
  const isIssued = type === InvoiceType.vat ? shopOrder.extra?.shipmentSerialNo : logisticArr.length;
  return isIssued ? '发票已开' : '发票未开';
}

/** Order lines whose invoice the partner shop issues itself. The official shop has none. */
export const getStoreInvoicedLines = (order: ShopOrderDetail) =>
  Number(order.shopOrder.shopId) === 1
    ? []
    : getOrderLines(order).filter(({ skuOrder: { source, sign } }) => source === 2 || sign === 2);

export interface InvoiceRow {
  title: string;
  content?: string;
}

/** The contents of an invoice as labeled rows. */
export function getInvoiceRows({ title, detail }: InvoiceTitle): InvoiceRow[] {
  if (Number(detail?.type) !== InvoiceType.vat) {
    const isCompany = Number(detail?.titleType) === TitleType.company;
    return [
      { title: '发票类型：', content: '电子发票' },
      { title: '发票抬头：', content: title },
      ...(isCompany ? [{ title: '企业税号：', content: detail.taxRegisterNo }] : []),
      { title: '发票内容：', content: '商品明细' },
    ];
  }
  return [
    { title: '发票类型：', content: '增值税发票' },
    { title: '公司名称：', content: detail.companyName },
    { title: '企业税号：', content: detail.taxRegisterNo },
    { title: '注册地址：', content: detail.registerAddress },
    { title: '注册电话：', content: detail.registerPhone },
    { title: '开户银行：', content: detail.registerBank },
    { title: '银行账号：', content: detail.bankAccount },
  ];
}

/** The address that a VAT invoice is mailed to. Empty for electronic invoices. */
export function getMailingRows({ detail }: InvoiceTitle): InvoiceRow[] {
  if (Number(detail?.type) !== InvoiceType.vat) return [];
  const { receiveUserName, mobile, phone, province, city, region } = detail;
  const address = formatAddress({ province, city, region, detail: detail.detail || detail.detailAddress });
  return [
    { title: '收件人：', content: receiveUserName },
    { title: '联系电话：', content: mobile },
    ...(phone ? [{ title: '固定电话：', content: phone }] : []),
    { title: '收件地址：', content: address },
  ];
}
