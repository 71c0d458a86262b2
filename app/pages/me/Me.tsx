import { isO2OShopId } from 'app/core/http/shopId';
import { isTrue } from 'app/core/parse';
import { useAppState } from 'app/core/store/hooks';
import { UserPage } from './header/UserPage';
import { MenuSection } from './MenuSection';
import { menuOf } from './menu';
import { OrdersSection } from './OrdersSection';
import { useMyNumbers } from './useMyNumbers';
import { useWays } from './useWays';
import { WalletDashboard } from './wallet/WalletDashboard';

/** The user's own tab: all that is theirs is one tap from here. */
export default function Me() {
  const user = useAppState((state) => state.user);
  const isInPartnerShop = useAppState(({ system }) => isO2OShopId(system.shopIdToken));
  const unReadNoticeNum = useAppState(({ seller }) => seller.unReadNoticeNum);
  const auditRetailer = useAppState(({ order }) => order.orderCount.auditRetailer);
  const reload = useMyNumbers();
  const ways = useWays();
  const isReportAppUser = isTrue(user.loginInfo.extra?.isReportAppUser);
  return (
    <UserPage title="个人中心" showSettings onRefresh={reload}>
      {user.isBuildState && !user.isNormal && <WalletDashboard />}
      <OrdersSection />
      {menuOf({ ...user, isReportAppUser, isInPartnerShop }).map(({ title, entries }) => (
        <MenuSection
          key={title}
          title={title}
          cells={entries.map(({ open, badge, ...entry }) => ({
            ...entry,
            badge: badge?.({ unReadNoticeNum, auditRetailer }),
            onPress: () => open(ways),
          }))}
        />
      ))}
    </UserPage>
  );
}
