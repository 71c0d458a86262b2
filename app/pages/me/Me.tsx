import { isO2OShopId } from 'app/core/http/shopId';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import { isTrue } from 'app/core/parse';
import { useAppState } from 'app/core/store/hooks';
import type { RootState } from 'app/models';
import { shallowEqual } from 'react-redux';
import { UserPage } from './header/UserPage';
import { MenuSection } from './MenuSection';
import { getMenu, type Viewer } from './menu';
import { OrdersSection } from './OrdersSection';
import { useLoadBadgeCounts } from './useLoadBadgeCounts';
import { useMenuActions } from './useMenuActions';
import { WalletDashboard } from './wallet/WalletDashboard';

/** Selects only the data that the menu depends on, so that other changes of the user don't re-render it. */
const getViewer = ({ user, system }: RootState): Viewer => ({
  authStatus: user.authStatus,
  isO2OShop: user.isO2OShop,
  isMiniShop: user.isMiniShop,
  isRetailer: user.isRetailer,
  isRetailerInShop: user.isRetailerInShop,
  isNormal: user.isNormal,
  isBuildState: user.isBuildState,
  isReportAppUser: isTrue(user.loginInfo.extra?.isReportAppUser),
  isInPartnerShop: isO2OShopId(system.shopIdToken),
});

/** The Me tab, with links to all of the user's own screens. */
export default function Me() {
  const hasWallet = useAppState(({ user }) => user.isBuildState && !user.isNormal);
  const reload = useLoadBadgeCounts();
  useRefetchOn('stale', reload);
  return (
    <UserPage title="个人中心" showSettings onRefresh={reload}>
      {hasWallet && <WalletDashboard />}
      <OrdersSection />
      <Menu />
    </UserPage>
  );
}

function Menu() {
  const viewer = useAppState(getViewer, shallowEqual);
  const unReadNoticeNum = useAppState(({ seller }) => seller.unReadNoticeNum);
  const auditRetailer = useAppState(({ order }) => order.orderCount.auditRetailer ?? 0);
  const menuActions = useMenuActions();
  return getMenu(viewer).map(({ title, entries }) => (
    <MenuSection
      key={title}
      title={title}
      cells={entries.map(({ open, badge, ...entry }) => ({
        ...entry,
        badge: badge?.({ unReadNoticeNum, auditRetailer }),
        onPress: () => open(menuActions),
      }))}
    />
  ));
}
