import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { EmptyState } from 'app/components/list/EmptyState';
import { useDispatch } from 'app/core/store/hooks';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';
import { View } from 'react-native';
import { walletStyles } from '../walletStyles';
import { WithdrawalForm } from './WithdrawalForm';

/** Takes out what somebody has earned. */
export default function WalletWithdrawal() {
  const dispatch = useDispatch();
  const ask = useCallback(async () => {
    const [[card]] = await Promise.all([
      dispatch({ type: 'bankCard/getBankCards' }),
      dispatch({ type: 'wallet/getWalletAmount' }),
      dispatch({ type: 'wallet/getWalletAccountStatus' }),
    ]);
    return card;
  }, [dispatch]);
  return (
    <View style={walletStyles.screen}>
      <Header headerTitle="余额提现" />
      <Answered {...useAnswer(ask)} empty={<EmptyState text="您还没有绑定银行卡，快去绑定吧～" />}>
        {(card) => <WithdrawalForm card={card} />}
      </Answered>
    </View>
  );
}
