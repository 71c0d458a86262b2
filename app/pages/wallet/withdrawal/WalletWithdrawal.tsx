import { Answered } from 'app/components/Answered';
import { Screen } from 'app/components/Screen';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';
import { FirstStep } from '../FirstStep';
import { WithdrawalForm } from './WithdrawalForm';

/** Takes out what somebody has earned. */
export default function WalletWithdrawal({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const ask = useCallback(async () => {
    const [[card]] = await Promise.all([
      dispatch({ type: 'bankCard/getBankCards' }),
      dispatch({ type: 'wallet/getWalletAmount' }),
      dispatch({ type: 'wallet/getWalletAccountStatus' }),
    ]);
    return card;
  }, [dispatch]);
  const question = useAnswer(ask);
  return (
    <Screen headerTitle="余额提现">
      <Answered
        {...question}
        empty={
          <FirstStep
            text="您还没有绑定银行卡，快去绑定吧～"
            title="添加银行卡"
            onPress={() => navigation.navigate('BankCardList')}
            askAgain={question.askAgain}
          />
        }
      >
        {(card) => <WithdrawalForm card={card} />}
      </Answered>
    </Screen>
  );
}
