import { DoubleItem } from 'app/components/item/card/DoubleItem';
import { toPairs } from 'app/components/item/card/toPairs';
import { TabListView } from 'app/components/list/TabListView';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { eventBus } from 'app/core/eventBus';
import { getShopId, isO2OShopId } from 'app/core/http/shopId';
import { type Id, sameId } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import type { ItemCard } from 'app/domain/item';
import { CategorySearchHeader } from 'app/pages/home/Category/CategorySearchHeader';
import { HomeTabBar } from 'app/pages/home/HomeTabBar';
import { trackShop } from 'app/services/shop';
import { useEffect } from 'react';
import { View } from 'react-native';
import { ShopHeader } from './ShopHeader';

export interface Params {
  shopId?: Id;
  /** The tab to open first. */
  currentTab?: number | string;
}

/** A partner shop with its banner and its products. */
export default function Shop({ navigation, params }: ScreenProps<Params>) {
  const { shopId, currentTab } = params;
  const dispatch = useDispatch();
  const { goBack } = navigation;
  const { data: shop, error, refetch } = useActionRequest({ type: 'shop/getShopInfo', shopId });
  useAutoRetry(refetch, error !== undefined);
  const isGone = shop?.status === -1 || shop?.status === -2;
  useEffect(() => {
    if (isGone) Toast.info('店铺不存在！', 1, goBack);
  }, [isGone, goBack]);
  useEffect(
    () =>
      // Wait for the CSRF token, because the server doesn't count the visit without it.
      eventBus.register('csrf', { callback: () => shopId && void trackShop(shopId).catch(() => {}) }),
    [shopId],
  );

  return (
    <View style={styles.screen}>
      <CategorySearchHeader />
      <ShopHeader shop={shop ?? {}} />
      <TabListView<ItemCard[]>
        initialTab={sameId(currentTab, 1) ? 1 : 0}
        tabList={[
          {
            text: '店铺推荐',
            fetchData: async (page) => {
              const query = { ...page, ...params };
              const response = await dispatch({ type: 'shop/getShopRecommendItem', params: query });
              return { ...response, data: toPairs(response.data) };
            },
          },
          {
            text: '全部商品',
            fetchData: async (page) => {
              // While a partner shop is active, every search already contains its ID.
              const query = isO2OShopId(getShopId()) ? page : { ...page, shopId };
              const { entities } = await dispatch({ type: 'shop/getSearchResult', params: query });
              return { ...entities, data: toPairs(entities.data) };
            },
          },
        ]}
        renderRow={(row) => (
          <DoubleItem rowData={row} noSales goItemDetail={(target) => navigation.navigate('Item', target)} />
        )}
        emptyText="暂无数据"
        emptyBtn={{ text: '随便逛逛', onPress: goBack }}
      />
      <HomeTabBar hasNoActiveTab />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.background } });
