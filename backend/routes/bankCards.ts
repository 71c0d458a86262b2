/*
 * Shows, adds and removes the bank card in a user's wallet, which is found in app.state.wallets by
 * user id. A personal card only starts a verification here, while a company or sole trader card is
 * set at once. Both ways refuse a wallet that already has a card, so replacing one means removing
 * it through the edit endpoint first.
 */
import { AccountType } from 'app/domain/bankCard';
import type { FastifyInstance } from 'fastify';
import { sellerBanks } from '../domain/wallet/banks';
import { startBankVerification } from '../domain/wallet/bankVerification';
import { requireWallet, setBankCard } from '../domain/wallet/wallets';
import { HttpError } from '../httpError';
import { integer, nonEmptyText, oneOf, parseFields } from '../parseFields';
import { requireUser } from '../session';

const ACCOUNT = {
  userName: nonEmptyText,
  bankName: oneOf(...sellerBanks.map(({ bankName }) => bankName)),
  bankId: nonEmptyText,
  bankAccountNumber: nonEmptyText,
  bankAccountName: nonEmptyText,
  phone: nonEmptyText,
};

/**
 * Takes 16 to 19 digits without a leading zero: one digit from 1 to 9, then 15 to 18 more.
 */
const CARD_NUMBER = /^[1-9]\d{15,18}$/;
const REMOVED = 20;
const BOUND = 53;

/** The bank account that withdrawals go to. Each wallet has at most one. */
export function bankCardRoutes(app: FastifyInstance) {
  const bank = '/api/quorvel/newretail/trade/bank';

  app.get(`${bank}/queryByUserId`, (request) => {
    const card = app.state.wallets.get(requireUser(request).id)?.card;
    return card ? [card] : [];
  });

  /** Starts to add a bank card. The user completes it with the bank's SMS code. */
  app.post(`${bank}/add`, (request) => {
    const { id } = requireUser(request);
    const { idcard, userName, ...card } = parseFields(request.body, {
      ...ACCOUNT,
      bankAccountType: oneOf(AccountType.personal),
      idcard: nonEmptyText,
    });
    const { identity, card: bound } = requireWallet(app.state, id);
    if (bound) throw new HttpError(400, '已绑定银行卡，请先删除原银行卡');
    if (!CARD_NUMBER.test(card.bankAccountNumber)) throw new HttpError(400, '银行卡号有误，请核对后重试');
    // A wallet without an identity skips this comparison. With one, both the name and the number
    // must be equal to what was sent.
    if (identity && (identity.name !== userName || identity.number !== idcard))
      throw new HttpError(400, '持卡人与实名信息不符');
    // The card passed on no longer holds idcard and userName, which were split off for the
    // identity check.
    startBankVerification(app.state, id, card);
    return true;
  });

  app.post(`${bank}/bind/bankCard`, (request) => {
    const { id } = requireUser(request);
    const sent = parseFields(request.body, {
      ...ACCOUNT,
      bankAccountType: oneOf(AccountType.company, AccountType.soleTrader),
      bankBranchName: nonEmptyText,
      bankProvince: nonEmptyText,
      bankProvinceId: nonEmptyText,
      bankCity: nonEmptyText,
      bankCityId: nonEmptyText,
    });
    // This refusal is an ordinary response with its own status, not an HttpError as in the add
    // endpoint, so clients must look at status.
    if (app.state.wallets.get(id)?.card) return { status: 40, message: '已绑定银行卡，请先删除原银行卡' };
    // The bankId sent here is compared with the bank's id as text, but the card stores that bank's
    // own bankId, or undefined if none matches.
    const existing = sellerBanks.find((one) => String(one.id) === sent.bankId);
    const { bankAccountType, bankName, bankAccountNumber, bankAccountName, phone } = sent;
    setBankCard(app.state, id, {
      bankAccountType,
      bankId: existing?.bankId,
      bankName,
      bankAccountNumber,
      bankAccountName,
      phone,
    });
    return { status: BOUND };
  });

  app.post(`${bank}/edit`, (request) => {
    const { id } = parseFields(request.body, { id: integer, status: oneOf(REMOVED) });
    const wallet = app.state.wallets.get(requireUser(request).id);
    // Also covers a missing wallet or card, since undefined never equals the parsed id. Removing
    // the same card twice therefore gives 404 the second time.
    if (wallet?.card?.id !== id) throw new HttpError(404, '银行卡不存在');
    wallet.card = undefined;
    return true;
  });
}
