import { recoverFromServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { BankCard, NewCard } from 'app/domain/bankCard';
import { getUserBankCards, preBindBankCardAndSendSMSCode, removeBankCard } from 'app/services/bankCard';

export type BankCardState = Record<never, never>;

/** Bank cards are sensitive, so they are returned to the screen and never stored in the state. */
export interface BankCardActions {
  'bankCard/getBankCards': Action<Record<never, never>, BankCard[]>;
  'bankCard/preBindBankCardAndSendSMSCode': Action<{ payload: NewCard }>;
  'bankCard/removeBankCard': Action<{ id: Id }>;
}

export const bankCard = createModel({
  namespace: 'bankCard',
  state: {},
  effects: {
    getBankCards: () => call(getUserBankCards),
    preBindBankCardAndSendSMSCode: ({ payload }) => call(preBindBankCardAndSendSMSCode, payload),
    *removeBankCard({ id }) {
      yield* call(
        recoverFromServer,
        () => removeBankCard(id),
        async () => !(await getUserBankCards()).some((card) => sameId(card.id, id)),
      );
    },
  },
  leading: ['preBindBankCardAndSendSMSCode', 'removeBankCard'],
});
