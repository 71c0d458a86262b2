import { callPhone } from 'app/components/links/callPhone';
import { ShopBanner } from 'app/components/shop/ShopBanner';
import { getScale } from 'app/components/style/windowSize';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { ShareInfo } from 'app/domain/share';
import { findStore } from './findStore';

/** In the designer's units. */
export const SHOP_SIGN_HEIGHT = 152;

type Shop = NonNullable<ShareInfo['shopSign']>;

/** The partner shop whose app this is, with the ways to it. */
export function ShopSign({ shop }: { shop: Shop }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  return (
    <ShopBanner
      shop={shop}
      height={SHOP_SIGN_HEIGHT * getScale()}
      onOpen={async () => navigation.navigate('StoreDetail', { store: await findStore(shop, dispatch) })}
      onCall={() => shop.id && callPhone(shop.username || shop.servicePhone || '')}
    />
  );
}
