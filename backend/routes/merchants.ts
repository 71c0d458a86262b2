/*
 * Takes in the owners of partner shops: they confirm the agreement, send payment and invoice
 * details, prove their bank account and then maintain logo and renewal. Request bodies are checked
 * against the field tables at the top before anything is stored. Routes that get a shop ID for
 * reading details or changing the shop pass it through `ownerOf`; the bank proofs go by the
 * logged-in person instead. The merchant records and `partnerShops` live in `app.state`.
 */
import { InvoiceType } from 'app/records/invoice';
import { type MerchantUpdate, PayeeType } from 'app/records/merchant';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, integer, nonEmptyText, oneOf, optional, record, text } from '../fields';
import { HttpError } from '../httpError';
import { checkAmount, checkSmsCode, remitAgain } from '../records/bankProofs';
import { merchantBanks } from '../records/banks';
import { merchantOf, updateMerchant } from '../records/merchants';
import { SIGNBOARDS, shopNow } from '../records/shops';
import { member } from '../session';

/**
 * The bank account to be paid to. `phone` may be left out but not sent empty, while `authUrl` must
 * be sent but is a plain `text` field.
 */
const PERSONS_PAY = {
  payAccountName: nonEmptyText,
  payBankAccount: nonEmptyText,
  payBankId: nonEmptyText,
  payBankName: nonEmptyText,
  subBank: nonEmptyText,
  provinceId: nonEmptyText,
  province: nonEmptyText,
  cityId: nonEmptyText,
  city: nonEmptyText,
  phone: optional(nonEmptyText),
  bankNumber: optional(text),
  authUrl: text,
  bankAccountName: nonEmptyText,
  bankAccountType: oneOf(11, 12),
  idcard: nonEmptyText,
};

const INVOICE = {
  invoiceType: oneOf(InvoiceType.electronic, InvoiceType.vat),
  fullName: nonEmptyText,
  taxCode: nonEmptyText,
  businessLicenseUrl: nonEmptyText,
  basicAccountOpeningCertificate: text,
};

/**
 * Everything an ordinary invoice needs, plus the bank account and the recipient of the paper. A
 * field added to `INVOICE` is therefore required here too.
 */
const VAT_INVOICE = {
  ...INVOICE,
  address: nonEmptyText,
  telephone: nonEmptyText,
  bankId: nonEmptyText,
  bankAccount: nonEmptyText,
  invoiceUrl: text,
  receiverName: nonEmptyText,
  receiverMobile: nonEmptyText,
  receiverProvinceId: text,
  receiverProvince: text,
  receiverCityId: text,
  receiverCity: text,
  receiverRegionId: text,
  receiverRegion: text,
  receiverDetail: nonEmptyText,
};

const UPDATE = {
  id: integer,
  type: oneOf(PayeeType.company, PayeeType.person),
  payInfoMap: record(PERSONS_PAY),
  // The required fields depend on a value inside the same object, so `invoiceType` is read first,
  // unchecked, to choose the table. `Number` lets "2" and 2 select the same one, for instance. A
  // missing object counts as one without a type, and `fields` then checks what was really sent
  // against `INVOICE`.
  invoiceInfoMap: (sent: unknown) => {
    const { invoiceType } = (sent ?? {}) as Record<string, unknown>;
    return fields(sent, Number(invoiceType) === InvoiceType.vat ? VAT_INVOICE : INVOICE);
  },
  cpcnInfoMap: record({
    legalPersonName: nonEmptyText,
    legalCredentialNumber: nonEmptyText,
    legalCredentialImageA: nonEmptyText,
    legalCredentialImageB: nonEmptyText,
  }),
  isOpenAccount: oneOf(0, 1),
};

/** The person, when the shop is theirs. */
function ownerOf(request: FastifyRequest, shopId: number) {
  // The shop ID on the person is converted to a number before the comparison. If it is undefined,
  // the result is NaN, which equals no ID, so the request ends with a 403.
  const person = member(request);
  if (Number(person.extra.o2oShopId) !== shopId) throw new HttpError(403, '没有权限');
  return person;
}

/** A page that word processors open. */
const written = (text: string) => `{\\rtf1 ${[...text].map((sign) => `\\u${sign.charCodeAt(0)}?`).join('')}}`;

/** How the owners of partner shops are taken in, and what they keep of their shops. */
export function merchantCalls(app: FastifyInstance) {
  app.get('/api/quorvel/o2o/shop/agreements/current', () => app.state.entryAgreement);
  app.put('/api/quorvel/o2o/shop/agreements/confirm', (request) => {
    const { agreementId } = fields(request.query, { agreementId: integer });
    // Only the agreement that is current now can be confirmed. Someone who still has an older one
    // on the screen must load and read the new one first.
    if (agreementId !== app.state.entryAgreement.id) throw new HttpError(400, '协议已更新，请重新阅读');
    merchantOf(app.state, Number(member(request).extra.o2oShopId)).hasAgreed = true;
    return true;
  });

  app.get('/api/quorvel/o2o/customer/bank/list', () => merchantBanks);
  app.get<{ Params: { shopId: string } }>('/api/quorvel/o2o/customer/detail/:shopId', (request) => {
    // Path parameters arrive as strings, and `ownerOf` compares strictly with a number, so the ID
    // is converted first.
    const shopId = integer(request.params.shopId, 'shopId');
    ownerOf(request, shopId);
    return merchantOf(app.state, shopId).detail;
  });
  app.put('/api/quorvel/o2o/customer/detail/confirm', (request) => {
    const sent = fields(request.body, UPDATE);
    // `sent.id` is the ID of the shop. The arguments are evaluated before the call, so `ownerOf`
    // throws before `updateMerchant` can change anything.
    return updateMerchant(app.state, ownerOf(request, sent.id), sent as MerchantUpdate);
  });

  // No shop ID is sent: the amount is checked for the logged-in person.
  app.post('/api/quorvel/o2o/customer/detail/bind/check-amount', (request) =>
    checkAmount(app.state, member(request).id, fields(request.body, { amount: integer }).amount),
  );
  app.get('/api/quorvel/newretail/trade/bank/bind/check-sms', (request) =>
    checkSmsCode(app.state, member(request).id, fields(request.query, { code: nonEmptyText }).code),
  );
  /** A new remittance to a company, or a new code to a person. */
  app.post('/api/quorvel/newretail/trade/bank/bindCardResend', (request) => {
    // The account type must be one of the two values, here as strings, but it isn't passed on;
    // `remitAgain` gets only the person.
    fields(request.body, { bankAccountType: oneOf('11', '12') });
    remitAgain(app.state, member(request).id);
    return true;
  });

  app.get('/api/quorvel/o2o/shops/getDefault', (request) => {
    const { shopId } = fields(request.query, { shopId: integer });
    // Sends the present logo together with the full choice, which is the same list that the update
    // accepts.
    return { logo: shopNow(app.state, shopId).logo, logoURLs: SIGNBOARDS };
  });
  app.put('/api/quorvel/o2o/shops', (request) => {
    // Only a logo from `SIGNBOARDS` passes, so an uploaded image can't be set here.
    const { id, logo } = fields(request.body, { id: integer, logo: oneOf(...SIGNBOARDS) });
    ownerOf(request, id);
    // Writes to the stored shop, not to the result of `shopNow`. The ownership check above has to
    // stay before it.
    app.state.partnerShops[id].logo = logo;
    return true;
  });
  app.put('/api/quorvel/o2o/shops/renewal', (request) => {
    const { id } = fields(request.query, { id: integer });
    ownerOf(request, id);
    // `authShow` decides whether renewal is open at this moment; before that, the request is
    // refused and the date stays.
    if (!shopNow(app.state, id).authShow) throw new HttpError(400, '未到续签时间');
    // The new authorisation counts from the moment of renewal, not from the end of the old one.
    app.state.partnerShops[id].authorisedAt = app.state.now();
    return true;
  });

  /** Templates of the papers that are asked for. */
  app.get<{ Params: { name: string } }>('/img/:name.docx', ({ params: { name } }, reply) =>
    reply.type('application/msword').send(written(`${name}：请打印后填写并盖章。`)),
  );
}
