import { Text } from 'app/components/kit/Text';
import { ListEmpty } from 'app/components/list/ListEmpty';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { useDispatch } from 'app/core/store/hooks';
import { type MaterialChannel, type MaterialItem, MaterialType } from 'app/domain/material';
import { type Ref, useState } from 'react';
import { View } from 'react-native';
import { MaterialRow } from './MaterialRow';

const tabs = [
  { name: '活动素材', type: MaterialType.activity },
  { name: '商品素材', type: MaterialType.product },
  { name: '运营素材', type: MaterialType.operation },
  { name: '文章素材', type: MaterialType.article },
];
const PAGE_SIZE = 10;

interface MaterialTabsProps {
  channel: MaterialChannel;
  type: MaterialType;
  onTypeChange: (type: MaterialType) => void;
  /** Called when the user returns from a material. */
  onReturn: () => void;
  ref: Ref<PagedListRef<MaterialItem>>;
}

/** A tab for each type of material, with the number of materials. */
export function MaterialTabs({ channel, type, onTypeChange, onReturn, ref }: MaterialTabsProps) {
  const dispatch = useDispatch();
  const [counts, setCounts] = useState<ReadonlyMap<number, number>>(new Map());
  const load = async ({ pageNo, pageSize }: { pageNo: number; pageSize?: number }) => {
    const found = await dispatch({
      type: 'material/getMaterialList',
      param: { type, pageNo, pageSize, channel },
    });
    setCounts(new Map(found.counts.map((count) => [Number(count.type), count.num])));
    return found.page;
  };
  return (
    <View style={styles.box}>
      <CustomTabBar
        autoWidth
        tabs={tabs.map((tab) => ({
          key: tab.type,
          title: <TabTitle name={tab.name} count={counts.get(tab.type)} isActive={tab.type === type} />,
        }))}
        activeTab={tabs.findIndex((tab) => tab.type === type)}
        onTabClick={(_, index) => onTypeChange(tabs[index].type)}
        style={styles.strip}
        tabStyle={styles.tab}
      />
      <PagedList
        // Remount the list for each type, so that it never shows rows of another one.
        key={type}
        ref={ref}
        pageSize={PAGE_SIZE}
        onFetch={load}
        renderItem={({ item }) => (
          <MaterialRow material={item} isArticle={type === MaterialType.article} onReturn={onReturn} />
        )}
        keyExtractor={({ id }) => id}
        ListEmpty={<NoMaterials />}
      />
    </View>
  );
}

export const NoMaterials = () => (
  <ListEmpty emptyIconType="kongyemianQuanbudingdan" text="您还没有相关素材" />
);

interface TabTitleProps {
  name: string;
  count?: number;
  isActive: boolean;
}

const TabTitle = ({ name, count = 0, isActive }: TabTitleProps) => (
  <View style={styles.title}>
    <Text style={[font.body, isActive && styles.active]}>{name}</Text>
    <View style={styles.room}>
      {count > 0 && (
        <View style={[styles.badge, isActive && styles.activeBadge]}>
          <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>
        </View>
      )}
    </View>
  </View>
);

const styles = createStyles({
  box: { flex: 1 },
  strip: { paddingHorizontal: space.sm },
  tab: { paddingHorizontal: space.xs },
  title: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  /** Reserves space for the count, to avoid a layout shift when it has loaded. */
  room: { minWidth: 26, alignItems: 'flex-start' },
  active: { color: colors.accent },
  badge: { paddingHorizontal: 4, borderRadius: 7, backgroundColor: colors.inkSoft },
  activeBadge: { backgroundColor: colors.red },
  count: { ...font.tag, color: colors.white },
});
