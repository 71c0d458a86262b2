import { BillFlowList } from 'app/components/bill/BillFlowList';
import { Screen } from 'app/components/screen/Screen';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { Period } from 'app/domain/bill';

export interface Params extends Partial<Period> {
  title?: string;
  typeStr: string;
  /** 2 lists the commissions that the shop pays to its promoters. */
  source?: number | string;
}

/** The bills behind an amount on a partner shop's income screen. */
export default function DynamicBillFlow({ params }: ScreenProps<Params>) {
  const { title = '账单流水', ...query } = params;
  const dispatch = useDispatch();
  const isPayers = Number(query.source) === 2;
  return (
    <Screen headerTitle={title}>
      <BillFlowList
        kind="goods"
        isPayerView={isPayers}
        emptyText="暂无账单哦～"
        fetchPage={({ pageNo }) =>
          dispatch({
            type: isPayers ? 'bill/getPayCommissionBills' : 'bill/getBills',
            payload: { pageNo, ...query },
          })
        }
      />
    </Screen>
  );
}
