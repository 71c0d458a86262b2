import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { SetupRequired } from '../SetupRequired';
import { WithdrawalForm } from './WithdrawalForm';

/** Withdraws the user's earnings to their bank card. */
export default function WalletWithdrawal({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const request = useRequest(
    async () => {
      const [[card]] = await Promise.all([
        dispatch({ type: 'bankCard/getBankCards' }),
        dispatch({ type: 'wallet/getWalletAmount' }),
        dispatch({ type: 'wallet/getWalletAccountStatus' }),
      ]);
      return card;
    },
    [dispatch],
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="余额提现">
      <AsyncContent
        {...request}
        empty={
          <SetupRequired
            text="您还没有绑定银行卡，快去绑定吧～"
            title="添加银行卡"
            onPress={() => navigation.navigate('BankCardList')}
            refetch={request.refetch}
          />
        }
      >
        {(card) => <WithdrawalForm card={card} />}
      </AsyncContent>
    </Screen>
  );
}
