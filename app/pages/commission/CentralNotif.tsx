import { CountBadge } from 'app/components/kit/CountBadge';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { ListView } from 'app/components/list/ListView';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { ArticleSearchBar } from 'app/components/search/ArticleSearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { getScale } from 'app/components/style/windowSize';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type Id, sameId } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { HeadquartersNotice, NoticeMenu } from 'app/domain/notice';
import { useState } from 'react';
import { View } from 'react-native';

const NOTICE_MENU_ID = 135;

/** Notices from headquarters for the owners of partner shops. */
export default function CentralNotif({ navigation }: ScreenProps) {
  const request = useStoreRequest(
    { type: 'seller/getSellerNoticeMenus', payload: { menuId: NOTICE_MENU_ID } },
    ({ seller }) => seller.menus,
    { refetchOn: 'focus' },
  );
  return (
    <Screen headerTitle="总部通知" onGoBack={() => navigation.navigate('Me')}>
      <ArticleSearchBar onPress={() => navigation.navigate('ArticleList', { menuId: NOTICE_MENU_ID })} />
      <AsyncContent {...request} empty={<Notices menuId={0} />}>
        {(menus) => <NoticeTabs menus={menus} />}
      </AsyncContent>
    </Screen>
  );
}

/** How much of the previous tabs stays visible when the tab bar scrolls to the active one. */
const SCROLL_MARGIN = 100;

function NoticeTabs({ menus }: { menus: readonly NoticeMenu[] }) {
  const [selectedId, setSelectedId] = useState<Id>();
  const active = Math.max(
    menus.findIndex(({ id }) => sameId(id, selectedId)),
    0,
  );
  return (
    <>
      <CustomTabBar
        autoWidth
        tabs={menus.map(({ id, name, noRead = 0 }, index) => ({
          key: id,
          title: (
            <View style={styles.tab}>
              <Text style={index === active ? font.link : font.body}>{name}</Text>
              <CountBadge count={noRead} style={[styles.badge, index === active && styles.activeBadge]} />
            </View>
          ),
        }))}
        activeTab={active}
        getScrollOffset={({ x }) => Math.max(0, x - SCROLL_MARGIN * getScale())}
        onTabClick={({ key }) => setSelectedId(key)}
      />
      <Notices key={menus[active].id} menuId={menus[active].id} />
    </>
  );
}

function Notices({ menuId }: { menuId: Id }) {
  const dispatch = useDispatch();
  return (
    <ListView
      // Reload when the user returns from a notice, because it then counts as read.
      refetchOn="focus"
      pageSize={20}
      pullable={false}
      onFetch={(page) => dispatch({ type: 'seller/getSellerCentralNotif', payload: { ...page, menuId } })}
      renderRow={renderRow}
      emptyText="暂无相关内容哦"
      emptyIconType="kongyemianwenzhangliebiao-"
    />
  );
}

const renderRow = (notice: HeadquartersNotice) => <NoticeRow notice={notice} />;

function NoticeRow({ notice: { id, name, extraMap } }: { notice: HeadquartersNotice }) {
  const { navigate } = useNavigation();
  const open = () =>
    navigate('ArticleDetail', { id, headerText: '通知详情', needReload: true, route: 'CentralNotif' });
  return (
    <ListItem onClick={open}>
      <View style={styles.notice}>
        <Text style={styles.name}>{name}</Text>
        {!extraMap?.isRead && <View style={styles.dot} accessibilityRole="image" accessibilityLabel="未读" />}
      </View>
    </ListItem>
  );
}

const styles = createStyles({
  tab: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  badge: { position: 'relative', backgroundColor: colors.inkSoft },
  activeBadge: { backgroundColor: colors.orange },
  notice: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  name: { ...font.body, flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.orange },
});
