import { openChat } from 'app/components/chat/openChat';
import { isO2OShopId } from 'app/core/http/shopId';
import type { ScreenProps } from 'app/core/navigation/page';
import { isTrue } from 'app/core/parse';
import { callUs } from 'app/core/phone';
import { useAppState } from 'app/core/store/hooks';
import { UserPage } from './header/UserPage';
import { MenuSection } from './MenuSection';
import { menuOf, type Ways } from './menu';
import { OrdersSection } from './OrdersSection';
import { useMyNumbers } from './useMyNumbers';
import { useOpenShopInfo } from './useOpenShopInfo';
import { useWalletGates } from './wallet/useWalletGates';
import { WalletDashboard } from './wallet/WalletDashboard';

/** The user's own tab: all that is theirs is one tap from here. */
export default function Me({ navigation }: ScreenProps) {
  const user = useAppState((state) => state.user);
  const shopInfo = useAppState(({ shop }) => shop.shopInfo);
  const isInPartnerShop = useAppState(({ system }) => isO2OShopId(system.shopIdToken));
  const unReadNoticeNum = useAppState(({ seller }) => seller.unReadNoticeNum);
  const auditRetailer = useAppState(({ order }) => order.orderCount.auditRetailer);
  const reload = useMyNumbers();
  const openShopInfo = useOpenShopInfo();
  const { openPayPassword } = useWalletGates();

  const { loginInfo } = user;
  const isReportAppUser = isTrue(loginInfo.extra?.isReportAppUser);
  const ways: Ways = {
    navigate: navigation.navigate,
    openShopInfo: () => openShopInfo?.(),
    openPayPassword,
    openChat: () => openChat({}, navigation),
    callUs: () => callUs({ loginInfo, shopInfo }),
  };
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
