import { Button } from 'app/components/kit/Button';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ItemRanking } from 'app/domain/report';
import { useState } from 'react';
import { View } from 'react-native';
import { ItemRankRow } from './ItemRankRow';
import { ReportTab } from './ReportTab';
import { rankings } from './rankings';

/** The top items, ranked by a metric that the user selects. */
export function ItemAnalysisTab() {
  const [type, setType] = useState<ItemRanking>('saleFee');
  const request = useStoreRequest(
    { type: 'dataCenter/getItemTopListByType', payload: { type } },
    ({ dataCenter }) => dataCenter.item[type],
    { refetchOn: 'stale' },
  );
  return (
    <ReportTab
      request={{ ...request, data: request.data?.data }}
      summaryAt={request.data?.summaryAt}
      header={
        <View style={styles.types}>
          {rankings.map(({ name, title }) => (
            <Button
              key={name}
              size="small"
              type={name === type ? 'primary' : 'default'}
              onClick={() => setType(name)}
            >
              {title}
            </Button>
          ))}
        </View>
      }
    >
      {(entries) =>
        entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a rank is identified only by its position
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
