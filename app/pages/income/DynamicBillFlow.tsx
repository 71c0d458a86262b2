import { BillFlowList } from 'app/components/bill/BillFlowList';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import type { Period } from 'app/records/bill';
import { View } from 'react-native';

export interface Params extends Partial<Period> {
  title?: string;
  typeStr: string;
  /** 2: what the shop pays its promoters. */
  source?: number | string;
}

/** The bills behind a figure of a shop's income. */
export default function DynamicBillFlow({ params }: ScreenProps<Params>) {
  const { title = '账单流水', ...query } = params;
  const dispatch = useDispatch();
  const isPayers = Number(query.source) === 2;
  return (
    <View style={styles.screen}>
      <Header headerTitle={title} />
      <BillFlowList
        kind="goods"
        isPayers={isPayers}
        emptyText="暂无账单哦～"
        fetchPage={({ pageNo }) =>
          dispatch({
            type: isPayers ? 'bill/getPayCommissionBills' : 'bill/getBills',
            payload: { pageNo, ...query },
          })
        }
      />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
