import { Button } from 'app/components/kit/Button';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useAppState, useDispatch, useLoadState } from 'app/core/store/hooks';
import type { ItemRanking } from 'app/records/report';
import { useState } from 'react';
import { View } from 'react-native';
import { ItemRankRow } from './ItemRankRow';
import { ReportTab } from './ReportTab';
import { rankings } from './rankings';

/** The goods that lead the mall, counted in five ways. */
export function ItemAnalysisTab() {
  const dispatch = useDispatch();
  const [type, setType] = useState<ItemRanking>('saleFee');
  const ranking = useAppState(({ dataCenter }) => dataCenter.item[type]);
  const request = useLoadState({ type: 'dataCenter/getItemTopListByType', payload: { type } });
  const choose = (next: ItemRanking) => {
    setType(next);
    return dispatch({ type: 'dataCenter/getItemTopListByType', payload: { type: next } });
  };
  return (
    <ReportTab
      question={request}
      answer={ranking?.data}
      summaryAt={ranking?.summaryAt}
      head={
        <View style={styles.types}>
          {rankings.map(({ name, title }) => (
            <Button
              key={name}
              size="small"
              type={name === type ? 'primary' : 'default'}
              onClick={() => choose(name)}
            >
              {title}
            </Button>
          ))}
        </View>
      }
    >
      {(entries) =>
        entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a rank has no other name than its place
          <ItemRankRow key={index} type={type} index={index} entry={entry} />
        ))
      }
    </ReportTab>
  );
}

const styles = createStyles({
  types: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.sm,
    paddingHorizontal: space.md,
    paddingBottom: space.md,
  },
});
