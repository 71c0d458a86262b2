import { Text } from 'app/components/kit/Text';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { IntegralExchangeGroup } from 'app/domain/exchange';
import type { WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useState } from 'react';
import { View } from 'react-native';
import { PointsItem } from './PointsItem';

/** Items that can be bought with points, in the server's groups. Operators can't select them in the page designer. */
export default function DesignPointShop({ designContext }: WidgetProps) {
  const request = useStoreRequest(
    { type: 'mall/getIntegralExchangeItems' },
    ({ mall }) => mall.integralExchangeItems,
  );
  return (
    <View style={getStyles(designContext.style, ['margin'])}>
      <AsyncContent {...request} empty={<NothingForPoints />}>
        {(groups) => <Groups groups={groups} />}
      </AsyncContent>
    </View>
  );
}

const NothingForPoints = () => <EmptyState icon="kongyemianJifenduihuan" text="暂无积分兑换商品" />;

function Groups({ groups }: { groups: readonly IntegralExchangeGroup[] }) {
  const [selected, setSelected] = useState(0);
  const active = Math.min(selected, groups.length - 1);
  const tabs = groups.map(({ groupName }, index) => {
    const color = index === active && styles.activeText;
    return {
      key: groupName,
      title: (
        <View style={styles.title}>
          <Text style={[font.heading, color]}>{groupName}</Text>
          <Text style={[font.small, color]}>积分兑换区</Text>
        </View>
      ),
    };
  });
  return (
    <>
      <CustomTabBar
        autoWidth
        tabs={tabs}
        activeTab={active}
        onTabClick={(_, index) => setSelected(index)}
        tabStyle={styles.tab}
        activeTabStyle={styles.activeTab}
      />
      <View style={styles.items}>
        {groups[active].items?.map((entry) => (
          <PointsItem key={entry.item.id} entry={entry} />
        ))}
      </View>
    </>
  );
}

const styles = createStyles({
  tab: { minWidth: 112, height: 48 },
  activeTab: { backgroundColor: colors.accent },
  activeText: { color: colors.white },
  title: { alignItems: 'center' },
  items: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 5,
    paddingHorizontal: 12,
    paddingVertical: space.sm,
  },
});
