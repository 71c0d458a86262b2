/*
 * Takes in the owners of partner shops: agreement, payee and invoice data, proof of the bank
 * account, then the shop's signboard and renewal. A member's shop is the `o2oShopId` in their
 * `extra`; calls that change a shop named in the request go through `ownerOf`, while the bank
 * proofs go by the member's id. What is sent is read by field tables before it reaches the records
 * in `app.state`.
 */
import { InvoiceType } from 'app/records/invoice';
import { type MerchantUpdate, PayeeType } from 'app/records/merchant';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, filled, oneOf, optional, record, text, whole } from '../fields';
import { checkAmount, checkSmsCode, remitAgain } from '../records/bankProofs';
import { merchantBanks } from '../records/banks';
import { merchantOf, updateMerchant } from '../records/merchants';
import { SIGNBOARDS, shopNow } from '../records/shops';
import { Refusal } from '../refusal';
import { member } from '../session';

const PERSONS_PAY = {
  payAccountName: filled,
  payBankAccount: filled,
  payBankId: filled,
  payBankName: filled,
  subBank: filled,
  provinceId: filled,
  province: filled,
  cityId: filled,
  city: filled,
  phone: optional(filled),
  bankNumber: optional(text),
  authUrl: text,
  bankAccountName: filled,
  bankAccountType: oneOf(11, 12),
  idcard: filled,
};

const INVOICE = {
  invoiceType: oneOf(InvoiceType.electronic, InvoiceType.vat),
  fullName: filled,
  taxCode: filled,
  businessLicenseUrl: filled,
  basicAccountOpeningCertificate: text,
};

/**
 * Spreads the plain invoice in, so a VAT invoice asks for those fields and, beyond them, for
 * address, bank and receiver.
 */
const VAT_INVOICE = {
  ...INVOICE,
  address: filled,
  telephone: filled,
  bankId: filled,
  bankAccount: filled,
  invoiceUrl: text,
  receiverName: filled,
  receiverMobile: filled,
  receiverProvinceId: text,
  receiverProvince: text,
  receiverCityId: text,
  receiverCity: text,
  receiverRegionId: text,
  receiverRegion: text,
  receiverDetail: filled,
};

/**
 * The whole body of an update; `id` is the shop's id, as it is handed to `ownerOf`.
 */
const UPDATE = {
  id: whole,
  type: oneOf(PayeeType.company, PayeeType.person),
  payInfoMap: record(PERSONS_PAY),
  // The invoice type decides which table reads the rest. `Number` lets the type come as text or
  // number, and `?? {}` keeps a null from throwing here, so that `fields` deals with it. A missing
  // or unknown type goes to `INVOICE`, whose `oneOf` judges it.
  invoiceInfoMap: (sent: unknown) => {
    const { invoiceType } = (sent ?? {}) as Record<string, unknown>;
    return fields(sent, Number(invoiceType) === InvoiceType.vat ? VAT_INVOICE : INVOICE);
  },
  cpcnInfoMap: record({
    legalPersonName: filled,
    legalCredentialNumber: filled,
    legalCredentialImageA: filled,
    legalCredentialImageB: filled,
  }),
  isOpenAccount: oneOf(0, 1),
};

/** The person, when the shop is theirs. */
function ownerOf(request: FastifyRequest, shopId: number) {
  const person = member(request);
  // An undefined `o2oShopId` becomes NaN, which equals no shop id, so a member without a shop is
  // refused like the owner of another one.
  if (Number(person.extra.o2oShopId) !== shopId) throw new Refusal(403, '没有权限');
  return person;
}

/** A page that word processors open. */
const written = (text: string) => `{\\rtf1 ${[...text].map((sign) => `\\u${sign.charCodeAt(0)}?`).join('')}}`;

/** How the owners of partner shops are taken in, and what they keep of their shops. */
export function merchantCalls(app: FastifyInstance) {
  app.get('/api/quorvel/o2o/shop/agreements/current', () => app.state.entryAgreement);
  app.put('/api/quorvel/o2o/shop/agreements/confirm', (request) => {
    const { agreementId } = fields(request.query, { agreementId: whole });
    // Agreeing counts for the agreement in force; an id from a page opened before a change is
    // refused.
    if (agreementId !== app.state.entryAgreement.id) throw new Refusal(400, '协议已更新，请重新阅读');
    // The shop comes from the member, not from the request.
    merchantOf(app.state, Number(member(request).extra.o2oShopId)).hasAgreed = true;
    return true;
  });

  app.get('/api/quorvel/o2o/customer/bank/list', () => merchantBanks);
  app.get<{ Params: { shopId: string } }>('/api/quorvel/o2o/customer/detail/:shopId', (request) => {
    const shopId = whole(request.params.shopId, 'shopId');
    ownerOf(request, shopId);
    return merchantOf(app.state, shopId).detail;
  });
  app.put('/api/quorvel/o2o/customer/detail/confirm', (request) => {
    const sent = fields(request.body, UPDATE);
    // `ownerOf` is evaluated as an argument, so a stranger is refused before `updateMerchant`
    // runs.
    return updateMerchant(app.state, ownerOf(request, sent.id), sent as MerchantUpdate);
  });

  app.post('/api/quorvel/o2o/customer/detail/bind/check-amount', (request) =>
    checkAmount(app.state, member(request).id, fields(request.body, { amount: whole }).amount),
  );
  app.get('/api/quorvel/newretail/trade/bank/bind/check-sms', (request) =>
    checkSmsCode(app.state, member(request).id, fields(request.query, { code: filled }).code),
  );
  /** A new remittance to a company, or a new code to a person. */
  app.post('/api/quorvel/newretail/trade/bank/bindCardResend', (request) => {
    fields(request.body, { bankAccountType: oneOf('11', '12') });
    remitAgain(app.state, member(request).id);
    return true;
  });

  app.get('/api/quorvel/o2o/shops/getDefault', (request) => {
    const { shopId } = fields(request.query, { shopId: whole });
    return { logo: shopNow(app.state, shopId).logo, logoURLs: SIGNBOARDS };
  });
  app.put('/api/quorvel/o2o/shops', (request) => {
    // A logo has to be one of the signboards that `getDefault` offers.
    const { id, logo } = fields(request.body, { id: whole, logo: oneOf(...SIGNBOARDS) });
    ownerOf(request, id);
    app.state.partnerShops[id].logo = logo;
    return true;
  });
  app.put('/api/quorvel/o2o/shops/renewal', (request) => {
    const { id } = fields(request.query, { id: whole });
    ownerOf(request, id);
    // Renewal is open while `authShow` is set; the new `authorisedAt` is the present time, not the
    // old one moved on by a term.
    if (!shopNow(app.state, id).authShow) throw new Refusal(400, '未到续签时间');
    app.state.partnerShops[id].authorisedAt = app.state.now();
    return true;
  });

  /** Templates of the papers that are asked for. */
  app.get<{ Params: { name: string } }>('/img/:name.docx', ({ params: { name } }, reply) =>
    reply.type('application/msword').send(written(`${name}：请打印后填写并盖章。`)),
  );
}
