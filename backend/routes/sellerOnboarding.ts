import { InvoiceType } from 'app/domain/invoice';
import { type MerchantUpdate, PayeeType } from 'app/domain/merchant';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { findSellerAccount, updateSellerAccount } from '../domain/shops/sellerOnboarding';
import { getShop, SIGNBOARDS } from '../domain/shops/shops';
import { sellerBanks } from '../domain/wallet/banks';
import { resetAttempts, verifyAmount, verifySmsCode } from '../domain/wallet/bankVerification';
import { HttpError } from '../httpError';
import { integer, nonEmptyText, objectOf, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

const PERSONAL_PAYOUT_FIELDS = {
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

const INVOICE_FIELDS = {
  invoiceType: oneOf(InvoiceType.electronic, InvoiceType.vat),
  fullName: nonEmptyText,
  taxCode: nonEmptyText,
  businessLicenseUrl: nonEmptyText,
  basicAccountOpeningCertificate: text,
};

/**
 * Builds on INVOICE_FIELDS, so a field added there is also parsed for VAT invoices.
 */
const VAT_INVOICE_FIELDS = {
  ...INVOICE_FIELDS,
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

/**
 * The sections are parsed together, so an error thrown for one of them refuses the whole update.
 */
const SELLER_FIELDS = {
  id: integer,
  type: oneOf(PayeeType.company, PayeeType.person),
  payInfoMap: objectOf(PERSONAL_PAYOUT_FIELDS),
  // A fixed objectOf would not do, because the fields to parse depend on invoiceType inside the
  // same object.
  invoiceInfoMap: (sent: unknown) => {
    // null and undefined are replaced so that the destructuring does not throw, and parseFields
    // gets to judge what was really sent.
    const { invoiceType } = (sent ?? {}) as Record<string, unknown>;
    // Number lets the type match whether it was sent as a number or as text. Other types, even
    // invalid ones, take the shorter set, whose oneOf then checks them.
    return parseFields(sent, Number(invoiceType) === InvoiceType.vat ? VAT_INVOICE_FIELDS : INVOICE_FIELDS);
  },
  cpcnInfoMap: objectOf({
    legalPersonName: nonEmptyText,
    legalCredentialNumber: nonEmptyText,
    legalCredentialImageA: nonEmptyText,
    legalCredentialImageB: nonEmptyText,
  }),
  isOpenAccount: oneOf(0, 1),
};

/** Returns the user if they own this shop. Others get a 403. */
function requireShopOwner(request: FastifyRequest, shopId: number) {
  const person = requireUser(request);
  // An undefined o2oShopId yields NaN, which equals no id, so users without a shop are refused as
  // well.
  if (Number(person.extra.o2oShopId) !== shopId) throw new HttpError(403, '没有权限');
  return person;
}

/** Creates a document for word processors, because sellers download templates that they have to print. */
const createRtf = (text: string) =>
  `{\\rtf1 ${[...text].map((sign) => `\\u${sign.charCodeAt(0)}?`).join('')}}`;

/** The onboarding of partner shops, and the shop data that their owners can change. */
export function sellerOnboardingRoutes(app: FastifyInstance) {
  app.get('/api/quorvel/o2o/shop/agreements/current', () => app.state.sellerAgreement);
  app.put('/api/quorvel/o2o/shop/agreements/confirm', (request) => {
    const { agreementId } = parseFields(request.query, { agreementId: integer });
    // Accepting works for the current agreement only; the id of an older one gets the request to
    // read it again.
    if (agreementId !== app.state.sellerAgreement.id) throw new HttpError(400, '协议已更新，请重新阅读');
    // The shop comes from the user's own record and not from the request, so there is no shop id
    // to compare.
    findSellerAccount(app.state, Number(requireUser(request).extra.o2oShopId)).hasAcceptedAgreement = true;
    return true;
  });

  app.get('/api/quorvel/o2o/customer/bank/list', () => sellerBanks);
  app.get<{ Params: { shopId: string } }>('/api/quorvel/o2o/customer/detail/:shopId', (request) => {
    const shopId = integer(request.params.shopId, 'shopId');
    requireShopOwner(request, shopId);
    return findSellerAccount(app.state, shopId).detail;
  });
  app.put('/api/quorvel/o2o/customer/detail/confirm', (request) => {
    // The whole body is parsed before the owner check, because the shop id is inside it. The cast
    // below can hide differences between the parsed fields and MerchantUpdate, so SELLER_FIELDS
    // and that type have to change together.
    const sent = parseFields(request.body, SELLER_FIELDS);
    return updateSellerAccount(app.state, requireShopOwner(request, sent.id), sent as MerchantUpdate);
  });

  app.post('/api/quorvel/o2o/customer/detail/bind/check-amount', (request) =>
    verifyAmount(app.state, requireUser(request).id, parseFields(request.body, { amount: integer }).amount),
  );
  app.get('/api/quorvel/newretail/trade/bank/bind/check-sms', (request) =>
    verifySmsCode(
      app.state,
      requireUser(request).id,
      parseFields(request.query, { code: nonEmptyText }).code,
    ),
  );
  /** Sends a new amount to a company's account, or a new SMS code to a person. */
  app.post('/api/quorvel/newretail/trade/bank/bindCardResend', (request) => {
    // The type is only validated; both kinds of account get the same reset.
    parseFields(request.body, { bankAccountType: oneOf('11', '12') });
    resetAttempts(app.state, requireUser(request).id);
    return true;
  });

  app.get('/api/quorvel/o2o/shops/getDefault', (request) => {
    const { shopId } = parseFields(request.query, { shopId: integer });
    return { logo: getShop(app.state, shopId).logo, logoURLs: SIGNBOARDS };
  });
  app.put('/api/quorvel/o2o/shops', (request) => {
    // The choice is limited to the list that getDefault offers, so other image addresses are
    // refused.
    const { id, logo } = parseFields(request.body, { id: integer, logo: oneOf(...SIGNBOARDS) });
    requireShopOwner(request, id);
    app.state.partnerShops[id].logo = logo;
    return true;
  });
  app.put('/api/quorvel/o2o/shops/renewal', (request) => {
    const { id } = parseFields(request.query, { id: integer });
    requireShopOwner(request, id);
    // authShow decides whether renewal is open; while it is not set, the old authorizedAt stays.
    if (!getShop(app.state, id).authShow) throw new HttpError(400, '未到续签时间');
    // The time is replaced by the current one, not extended from the old one.
    app.state.partnerShops[id].authorizedAt = app.state.now();
    return true;
  });

  /** Templates of the documents that sellers have to upload. */
  app.get<{ Params: { name: string } }>('/img/:name.docx', ({ params: { name } }, reply) =>
    reply.type('application/msword').send(createRtf(`${name}：请打印后填写并盖章。`)),
  );
}
