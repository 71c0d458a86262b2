import { confirmChange } from 'app/components/dialog/confirmChange';
import { showCommonDialog } from 'app/components/dialog/showCommonDialog';
import { ListView } from 'app/components/list/ListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { Screen } from 'app/components/screen/Screen';
import { useDispatch } from 'app/core/store/hooks';
import type { BankCard } from 'app/domain/bankCard';
import { useRef } from 'react';
import { BankCardItem } from './BankCardItem';
import { useOpenAddCard } from './useOpenAddCard';

/** Shows the bank card that withdrawals are paid to, or offers to add one. */
export default function BankCardList() {
  const dispatch = useDispatch();
  const list = useRef<ListViewRef>(null);
  const refresh = () => list.current?.refresh();
  const addCard = useOpenAddCard();

  const confirmDelete = ({ id }: BankCard) =>
    confirmChange({
      content: '确认删除该银行卡？',
      submit: () => dispatch({ type: 'bankCard/removeBankCard', id }),
      reload(isDone) {
        void dispatch({ type: 'wallet/getWalletAccountStatus' });
        return isDone ? showCommonDialog({ text: '银行卡删除成功', onDismiss: refresh }) : refresh();
      },
    });

  return (
    <Screen headerTitle="绑定银行卡">
      <ListView
        ref={list}
        refetchOn="focus"
        onFetch={() => dispatch({ type: 'bankCard/getBankCards' })}
        renderRow={(card: BankCard) => <BankCardItem card={card} onRemove={() => confirmDelete(card)} />}
        emptyIconType="kongyemianDaifukuan"
        emptyText="您还没有绑定银行卡，快去绑定吧～"
        emptyBtn={{ text: '添加银行卡', onPress: addCard }}
      />
    </Screen>
  );
}
