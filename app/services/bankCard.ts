import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { AccountType, type BankCard, type NewCard, type NewCompanyAccount } from 'app/domain/bankCard';

/** Loads the user's bank cards. If there is only one, the server may send it without an array. */
export const getUserBankCards = async (): Promise<BankCard[]> => {
  const cards = await httpClient
    .get<BankCard[] | BankCard | undefined>(url`/api/quorvel/newretail/trade/bank/queryByUserId`)
    .then(({ body }) => body);
  return [cards ?? []].flat();
};

/** Starts adding a card. The bank sends a verification code to the card holder, which `checkSmsCode` then confirms. */
export const preBindBankCardAndSendSMSCode = ({ idCardNumber: idcard, ...card }: NewCard) =>
  httpClient
    .post(url`/api/quorvel/newretail/trade/bank/add`)
    .send({ bankAccountType: AccountType.personal, ...card, idcard })
    .succeeded();

interface BindingResponse {
  /** 53: the account was added. */
  status?: number;
  message?: string;
}

export const bindCompanyAccount = (account: NewCompanyAccount) =>
  httpClient
    .post<BindingResponse>(url`/api/quorvel/newretail/trade/bank/bind/bankCard`)
    .send({ bankAccountType: AccountType.company, ...account })
    .body();

const REMOVED = 20;

export const removeBankCard = (id: Id) =>
  httpClient.post(url`/api/quorvel/newretail/trade/bank/edit`).send({ id, status: REMOVED }).succeeded();
